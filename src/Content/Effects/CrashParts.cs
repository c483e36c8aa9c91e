/*
 * Prepares the solid pieces a car can lose: Add creates them as inactive children of the car and
 * passes them to a CarCrashParts component, with the painted ones listed again so that they can be
 * given the car's paint. Half are bent sheets made by Sheet, which take the paint's material; the
 * others are boxes and tubes that carry their own colours. Meshes are static and shared, but each
 * car gets its own objects and renderers.
 */
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Effects;

/// <summary>The solid pieces that a hard crash breaks off a car and leaves on the road.</summary>
public static class CrashParts
{
    /// <summary>
    /// One array and one material serve the plain pieces of all cars, so a change to it shows on
    /// each of them. Their different colours come from the meshes.
    /// </summary>
    private static readonly Material[] Loose = [new("loose car parts") { Smoothness = 0.06f }];

    /// <summary>The torn corner of a bumper.</summary>
    private static readonly Mesh Bumper = Build(
        "bumper piece",
        static mesh =>
            Sheet(
                mesh,
                (new(-0.46f, 0, -0.02f), new(-0.4f, 0.02f, 0.08f)),
                (new(-0.2f, 0.05f, -0.12f), new(-0.24f, 0.08f, 0.1f)),
                (new(0.08f, 0.06f, -0.09f), new(0.05f, 0.09f, 0.13f)),
                (new(0.27f, 0.04f, -0.13f), new(0.25f, 0.07f, 0.07f)),
                (new(0.37f, -0.06f, -0.08f), new(0.41f, -0.03f, 0.05f))
            )
    );

    private static readonly Mesh Panel = Build(
        "panel piece",
        static mesh =>
            Sheet(
                mesh,
                (new(-0.23f, 0.01f, -0.03f), new(-0.17f, 0.01f, 0.05f)),
                (new(-0.08f, 0.05f, -0.15f), new(-0.1f, 0.04f, 0.1f)),
                (new(0.07f, 0.02f, -0.09f), new(0.04f, 0.06f, 0.16f)),
                (new(0.2f, 0.05f, -0.02f), new(0.16f, 0.02f, 0.06f))
            )
    );

    private static readonly Mesh Grille = Build(
        "grille piece",
        static mesh =>
        {
            mesh.Color = Color.Hex(0x1C1D20);
            foreach (var z in (float[])[-0.1f, -0.035f, 0.03f, 0.095f])
                mesh.Box(new(0, 0.02f, z), new(0.56f, 0.03f, 0.03f));
            foreach (var x in (float[])[-0.27f, 0, 0.27f])
                mesh.Box(new(x, 0.015f, 0), new(0.03f, 0.02f, 0.22f));
        }
    );

    private static readonly Mesh Lamp = Build(
        "lamp piece",
        static mesh =>
        {
            // The colour applies to what is added after it, so the dark case must come before the
            // pale front.
            mesh.Color = Color.Hex(0x2A2B2F);
            mesh.Box(new(0, 0.04f, 0), new(0.24f, 0.08f, 0.15f));
            mesh.Color = Color.Hex(0xD6DCE2);
            mesh.Box(new(0, 0.085f, 0), new(0.2f, 0.015f, 0.12f));
        }
    );

    private static readonly Mesh HubCap = Build(
        "hub cap",
        static mesh =>
        {
            mesh.Color = Color.Hex(0xA9ADB3);
            mesh.Tube(new(0, 0, 0), new(0, 0.03f, 0), 0.2f, 0.17f, 12);
            mesh.Color = Color.Hex(0x3A3C40);
            mesh.Tube(new(0, 0.03f, 0), new(0, 0.036f, 0), 0.06f, 0.05f, 8);
        }
    );

    private static readonly Mesh Plastic = Build(
        "plastic piece",
        static mesh =>
        {
            mesh.Color = Color.Hex(0x26272B);
            mesh.Box(new(0, 0.02f, 0), new(0.2f, 0.03f, 0.11f));
        }
    );

    /// <summary>
    /// Both lists must stay below the meshes they hold and be equally long: Add counts by Plain, so
    /// a shorter Painted would throw and a longer one would lose its last entries. A mesh named
    /// twice gives two pieces.
    /// </summary>
    private static readonly Mesh[] Plain = [Grille, Lamp, HubCap, Plastic, Plastic, Plastic];
    private static readonly Mesh[] Painted = [Bumper, Panel, Panel, Bumper, Panel, Panel];

    public static void Add(SceneObject car, CarModel model)
    {
        var (pieces, painted) = (new List<SceneObject>(), new List<MeshRenderer>());
        for (var i = 0; i < Plain.Length; i++)
        {
            // Painted and plain pieces alternate in the list, beginning with a bumper and a
            // grille, so any run of two or more has both kinds.
            painted.Add(Piece(Painted[i], [model[CarSlot.Paint]]));
            pieces.Add(painted[i].SceneObject);
            pieces.Add(Piece(Plain[i], Loose).SceneObject);
        }
        // Looked up at each call and not here, so that CarWear may be added later or be absent.
        // Its WholePaint is preferred because the paint on the car may by then be the damaged
        // copy.
        car.Add(new CarCrashParts(pieces) { Painted = painted, Paint = () => car.Get<CarWear>()?.WholePaint ?? model[CarSlot.Paint] });

        MeshRenderer Piece(Mesh mesh, Material[] materials)
        {
            var piece = new SceneObject(mesh.Name, car);
            // Hidden from the start, or the pieces would lie under the car before any crash.
            piece.SetActive(false);
            return piece.Add(
                new MeshRenderer
                {
                    Mesh = mesh,
                    Materials = materials,
                    VisibleTo = 90,
                }
            );
        }
    }

    /// <summary>Bent sheet metal through pairs of edge points from left to right, painted on top and dark below.</summary>
    private static void Sheet(MeshBuilder mesh, params ReadOnlySpan<(Vector3 Near, Vector3 Far)> edges)
    {
        // Each pair is joined to the one before it, so five pairs make four strips, and fewer than
        // two make nothing.
        for (var i = 1; i < edges.Length; i++)
        {
            var ((near, far), (nextNear, nextFar)) = (edges[i - 1], edges[i]);
            // White leaves the colour to the paint's material.
            mesh.Color = Color.White;
            mesh.Face(near, far, nextFar, nextNear);
            mesh.Color = Color.Hex(0x1C1D20);
            // The same corners in reverse order, so that this face is seen from below; the sheet
            // has no thickness.
            mesh.Face(near, nextNear, nextFar, far);
        }
    }

    private static Mesh Build(string name, Action<MeshBuilder> shape)
    {
        var mesh = new MeshBuilder();
        shape(mesh);
        return mesh.Build(name);
    }
}
