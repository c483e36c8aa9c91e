/*
 * Gives a car the pieces it can lose in a crash and the sparks they throw. Add creates an inactive
 * child object for each entry of the shape table and passes them, in table order, to a
 * CarCrashParts component on the car, together with a paint lookup and one spark emitter. The same
 * table feeds the studio picture, which shows each different shape from two sides. The plastic
 * material is shared by the pieces of all cars, so changing it at run time would show on every
 * one.
 */
using Slipline.Content.Effects;
using Slipline.Content.Studio;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;
using static Slipline.Content.Damage.CrashPartShapes;

namespace Slipline.Content.Damage;

/// <summary>The solid pieces that a hard crash breaks off a car and leaves on the road.</summary>
public static class CrashParts
{
    /// <summary>Metres from the camera to which the large and the small pieces are drawn.</summary>
    private const float LargeVisibleTo = 90,
        SmallVisibleTo = 40;

    /// <summary>Of one piece in one frame.</summary>
    private static readonly ParticleLook Sparks = CarEffects.ScrapeSparks with
    {
        Burst = 2,
        MaxCount = 60,
        Lifetime = (0.12f, 0.35f),
        Speed = (1.5f, 5),
        LeastSpread = 10,
        StartBox = new(0.12f, 0.12f, 0),
        Carried = 0,
    };

    private static readonly Material Plastic = new("loose car parts") { Smoothness = 0.35f };

    /// <summary>In the order in which they break off. A crash takes up to three quarters of them.</summary>
    private static readonly (Mesh Mesh, bool HasPaint)[] Shapes =
    [
        (WheelTrim, false),
        (Splinter, true),
        (ArchLining, false),
        (Bumper, true),
        (Chip, true),
        (Clip, false),
        (Splinter, true),
        (Mirror, true),
        (Chip, true),
        (LampPiece, false),
        (Splinter, true),
        (Clip, false),
        (Chip, true),
        (LampPiece, false),
        (Wing, true),
        (Splinter, true),
        (ArchLining, false),
        (Chip, true),
    ];

    /// <summary>Studio subject: one piece of each shape, from its outside and from its inside.</summary>
    public static IEnumerable<StudioSubject> Subjects => [StudioSubject.Of("crash/parts", ShowAll)];

    public static void Add(SceneObject car, CarModel model)
    {
        car.Add(
            new CarCrashParts([.. Shapes.Select(shape => Part(shape.Mesh, shape.HasPaint))])
            {
                // Looked up at each call and not here, so wear that the car gets later still
                // counts. Without a CarWear or a WholePaint it falls back on the model's own
                // paint.
                Paint = () => car.Get<CarWear>()?.WholePaint ?? model[CarSlot.Paint],
                Sparks = new SceneObject("Sparks of parts", car) { Transform = { LocalRotation = Angles.FromEuler(-90, 0, 0) } }.Add(
                    new ParticleEmitter(Sparks)
                ),
            }
        );

        // Painted pieces take two materials, paint first and then plastic. ShowAll uses the same
        // order, so the two have to change together.
        BrokenPart Part(Mesh mesh, bool hasPaint)
        {
            var part = new SceneObject(mesh.Name, car);
            part.SetActive(false);
            var renderer = new MeshRenderer
            {
                Mesh = mesh,
                Materials = hasPaint ? [model[CarSlot.Paint], Plastic] : [Plastic],
                VisibleTo = mesh == Splinter || mesh == Chip || mesh == Clip ? SmallVisibleTo : LargeVisibleTo,
            };
            // Only the wheel trim gets a radius other than 0.
            return new BrokenPart(part.Add(renderer)) { HasPaint = hasPaint, Radius = mesh == WheelTrim ? WheelTrimRadius : 0 };
        }
    }

    private static SceneObject ShowAll()
    {
        const int Columns = 3;
        const float Width = 1.7f,
            Depth = 0.8f;
        var show = new SceneObject("Crash parts");
        var paint = new Material("paint") { BaseColor = Color.Hex(0xE0A010), Smoothness = 0.8f };
        (Mesh Mesh, bool HasPaint)[] shapes = [.. Shapes.Distinct()];
        // Repeats are gone by now, so the nine different shapes fill three rows of three.
        for (var i = 0; i < shapes.Length; i++)
        {
            var (mesh, hasPaint) = shapes[i];
            Material[] materials = hasPaint ? [paint, Plastic] : [Plastic];
            // Whole-number division gives the row: shape 4 lands in column 1 of row 1, at x 1.7
            // and z 1.6. Rows are two depths apart, which leaves room for the turned copy between
            // them.
            var place = new Vector3(i % Columns * Width, 0.4f, i / Columns * 2 * Depth);
            Lay(mesh, materials, place, 0);
            Lay(mesh, materials, place + Vector3.UnitZ * Depth, 180);
        }
        return show;

        void Lay(Mesh mesh, Material[] materials, Vector3 place, float turn) =>
            new SceneObject(mesh.Name, show) { Transform = { LocalPosition = place, LocalRotation = Angles.FromEuler(turn, 0, 0) } }.Add(
                new MeshRenderer { Mesh = mesh, Materials = materials }
            );
    }
}
