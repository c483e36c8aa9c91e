/*
 * Builds what lies around the road as a lazy sequence of scene objects: land first, then water,
 * then the roadside piece by piece. Ground turns a distance across and along the road into a point
 * in the world, with HeightAt giving the height relative to the road, so land and trees follow the
 * same bends. The roadside of a piece shares one mesh, to which AddRail, AddLamp and AddTrees add
 * in turn, each choosing materials by Part. Lights and the colliding walls are objects of their
 * own.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Content.TestStrip;

/// <summary>Hills to the right of the road, water to its left, trees, rails and lamps along it.</summary>
internal static class StripLand
{
    private const float Piece = 200;
    private const float Step = 20;
    /// <summary>
    /// Distances from the middle of the road, close together near it and wide apart far off. The
    /// first lies 0.1 inside the asphalt's edge, and the land there about 0.15 below it, so no gap
    /// shows between them.
    /// </summary>
    private static readonly float[] Columns = [StripRoad.HalfWidth - 0.1f, 11, 16, 26, 45, 80, 140, 240, 400, 700];
    private static readonly Color Grass = Color.Hex(0x8A7B3C);
    private static readonly Color DarkGrass = Color.Hex(0x6B6A35);

    public static IEnumerable<SceneObject> Build(float darkness)
    {
        var ground = new Material("grass") { Smoothness = 0.05f };
        // Runs from -200 to 1800, one piece beyond either end of the course, so the land does not
        // stop where the course does.
        for (var from = -Piece; from < StripCourse.Length + Piece; from += Piece)
        {
            var mesh = new MeshBuilder();
            AddSide(mesh, from, 1);
            AddSide(mesh, from, -1);
            var land = Show("land", mesh.Build("land"), false, ground);
            land.Layer = Layers.Ground;
            land.Add(new MeshCollider { Mesh = land.Require<MeshRenderer>().Mesh! });
            yield return land;
        }
        yield return Show("water", Water(), false, new Material("water") { BaseColor = Color.Hex(0x3C5566), Smoothness = 0.85f });

        // The order must match the Part numbers in AddRail, AddLamp and AddTrees. The lamp glass
        // glows from 0.5 at darkness 0 up to 3 at darkness 1.
        Material[] roadside =
        [
            new("steel") { BaseColor = Color.Hex(0xB9BCC2), Metallic = 0.8f, Smoothness = 0.5f },
            new("post") { BaseColor = Color.Hex(0x4A4C52), Metallic = 0.4f, Smoothness = 0.4f },
            new("lamp glass") { BaseColor = Color.Hex(0xFFF2D0), Emission = Color.Hex(0xFFE0A0) * (0.5f + 2.5f * darkness) },
            new("trunk") { BaseColor = Color.Hex(0x5A4030), Smoothness = 0.1f },
            new("needles") { BaseColor = Color.Hex(0x4A6038), Smoothness = 0.1f },
        ];
        for (var from = 0f; from < StripCourse.Length; from += Piece)
        {
            var mesh = new MeshBuilder();
            for (var z = from; z < from + Piece; z += 4) AddRail(mesh, z);
            var lights = new List<Vector3>();
            // Lamps change sides: right at 0, left at 50, right at 100. Their glass and posts go
            // into the shared mesh, while the returned places become Lamp objects below.
            for (var z = from; z < from + Piece; z += 50) lights.Add(AddLamp(mesh, z, z % 100 == 0 ? 1 : -1));
            foreach (var light in lights)
            {
                var lamp = new SceneObject("lamp") { Transform = { Position = light } };
                lamp.Add(new Lamp { Radius = 17 });
                yield return lamp;
            }
            AddTrees(mesh, from);
            yield return Show("roadside", mesh.Build("roadside"), true, roadside);
            yield return Rails(from);
        }
    }

    private static SceneObject Show(string name, Mesh mesh, bool shadow, params Material[] materials)
    {
        var item = new SceneObject(name);
        item.Add(new MeshRenderer { Mesh = mesh, Materials = materials, CastsShadow = shadow });
        return item;
    }

    /// <summary>
    /// Walls with a collider and no renderer, so they are not seen. They stand 0.1 nearer to the
    /// road than the visible rail and reach up to 2.5, so a car meets them first and does not go
    /// over the low rail.
    /// </summary>
    private static SceneObject Rails(float from)
    {
        var mesh = new MeshBuilder();
        for (var z = from; z < from + Piece; z += 10)
        {
            foreach (var side in (int[])[-1, 1])
            {
                Vector3 At(float along, float up) => StripCourse.PointAt(along) + StripCourse.RightAt(along) * (side * (StripRoad.HalfWidth + 0.4f)) + new Vector3(0, up, 0);
                var (a, b, c, d) = (At(z, -0.5f), At(z + 10, -0.5f), At(z + 10, 2.5f), At(z, 2.5f));
                // The corners run the other way round on the left, so that both walls face the
                // road.
                if (side > 0) mesh.Face(a, b, c, d); else mesh.Face(a, d, c, b);
            }
        }
        var rails = new SceneObject("rails") { Layer = Layers.Wall };
        rails.Add(new MeshCollider { Mesh = mesh.Build("rails") });
        return rails;
    }

    /// <summary>
    /// Height relative to the road at z, for x metres to the right of its middle. On the left it
    /// falls 0.12 per metre, by 9 at most. On the right it stays nearly level for 8 metres past the
    /// edge, then the square of rise lifts the hills gently: 138 metres out, rise is 0.5 and a
    /// quarter of the full hill, which is 4 to 72 high, is reached.
    /// </summary>
    private static float HeightAt(float x, float z)
    {
        var out_ = MathF.Abs(x) - StripRoad.HalfWidth;
        if (x < 0) return -0.15f - MathF.Min(out_ * 0.12f, 9);
        var rise = Math.Clamp((out_ - 8) / 260, 0, 1);
        return -0.15f + rise * rise * (38 + 22 * MathF.Sin(z / 170) + 12 * MathF.Sin(z / 71 + x / 90)) + MathF.Min(out_ / 40, 1) * MathF.Sin(z / 23 + x / 17) * 0.8f;
    }

    private static Vector3 Ground(float x, float z) => StripCourse.PointAt(z) + StripCourse.RightAt(z) * x + new Vector3(0, HeightAt(x, z), 0);

    private static void AddSide(MeshBuilder mesh, float from, int side)
    {
        var first = (uint)mesh.VertexCount;
        var rows = (int)(Piece / Step);
        // One row more than there are strips: the last row repeats the first of the next piece, so
        // the pieces meet without a seam.
        for (var row = 0; row <= rows; row++)
        {
            foreach (var column in Columns)
            {
                var (x, z) = (column * side, from + row * Step);
                // Taken from the height function 2 metres to each side and not from the mesh, so
                // the normals of neighbouring pieces agree where they meet. This order of the
                // cross product points up on both sides of the road.
                var normal = Vector3.Normalize(Vector3.Cross(Ground(x, z + 2) - Ground(x, z - 2), Ground(x + 2, z) - Ground(x - 2, z)));
                mesh.Color = Color.Lerp(Grass, DarkGrass, 0.5f + 0.5f * MathF.Sin(x * 0.21f + z * 0.13f));
                mesh.Point(Ground(x, z), normal);
            }
        }
        var width = (uint)Columns.Length;
        for (uint row = 0; row < rows; row++)
        {
            for (uint i = 0; i + 1 < width; i++)
            {
                var a = first + row * width + i;
                // On the left the columns run towards -x, so the corners are taken the other way
                // round to keep the face upward.
                if (side > 0) mesh.Quad(a, a + width, a + width + 1, a + 1);
                else mesh.Quad(a, a + 1, a + width + 1, a + width);
            }
        }
    }

    private static Mesh Water()
    {
        var mesh = new MeshBuilder();
        const float level = -4.5f;
        // Where the road is at height 0, the left bank dips under this level about 36 metres past
        // the road's edge. The border at x = -12 stays hidden along the strip: even where the road
        // swings 22 to the right, the land there is only some 3.2 below it.
        mesh.Face(new(-4000, level, -2000), new(-4000, level, 6000), new(-12, level, 6000), new(-12, level, -2000));
        return mesh.Build("water");
    }

    private static void AddRail(MeshBuilder mesh, float z)
    {
        foreach (var side in (int[])[-1, 1])
        {
            Vector3 At(float along, float up) => StripCourse.PointAt(along) + StripCourse.RightAt(along) * (side * (StripRoad.HalfWidth + 0.5f)) + new Vector3(0, up, 0);
            mesh.Part = 0;
            mesh.Color = Color.White;
            var (a, b, c, d) = (At(z, 0.45f), At(z + 4, 0.45f), At(z + 4, 0.78f), At(z, 0.78f));
            mesh.Face(a, b, c, d);
            // The same face in reverse, so the rail is seen from the road and from behind.
            mesh.Face(d, c, b, a);
            mesh.Part = 1;
            mesh.Tube(At(z, -0.3f), At(z, 0.7f), 0.06f, 0.06f, 5);
        }
    }

    /// <returns>Where its light is.</returns>
    private static Vector3 AddLamp(MeshBuilder mesh, float z, int side)
    {
        // Points away from the road on either side, so subtracting it below brings the arm back
        // over the asphalt.
        var right = StripCourse.RightAt(z) * side;
        var foot = StripCourse.PointAt(z) + right * (StripRoad.HalfWidth + 1.1f);
        var top = foot + new Vector3(0, 8.6f, 0);
        mesh.Part = 1;
        mesh.Tube(foot - Vector3.UnitY, top, 0.12f, 0.07f, 7);
        mesh.Tube(top, top - right * 2.6f + new Vector3(0, 0.35f, 0), 0.06f, 0.05f, 6);
        mesh.Part = 2;
        mesh.Place = Matrix4x4.CreateTranslation(top - right * 2.9f + new Vector3(0, 0.3f, 0));
        mesh.Box(default, new Vector3(0.9f, 0.09f, 0.3f));
        // The same builder goes on to the next lamp and the trees, which would otherwise be
        // shifted to this lamp's head.
        mesh.Place = Matrix4x4.Identity;
        return top - right * 2.9f + new Vector3(0, 0.2f, 0);
    }

    private static void AddTrees(MeshBuilder mesh, float from)
    {
        // The seed is the start of the piece, so a piece gets the same trees in each run. Adding
        // or reordering draws changes all that follow.
        var random = new Random((int)from);
        for (var i = 0; i < 16; i++)
        {
            // The product of two draws leans towards 0, so trees crowd near the road and thin out
            // towards 168 metres.
            var foot = Ground(18 + 150 * random.NextSingle() * random.NextSingle(), from + Piece * random.NextSingle());
            var height = 5 + 6 * random.NextSingle();
            mesh.Part = 3;
            mesh.Tube(foot - Vector3.UnitY * 0.5f, foot + Vector3.UnitY * height * 0.3f, 0.2f, 0.15f, 5, caps: false);
            mesh.Part = 4;
            for (var level = 0; level < 3; level++)
            {
                // Three cones that overlap and narrow: on a tree of height 10 they span 1.6 to
                // 5.6, 4.1 to 8.1 and 6.6 to 10.6.
                var low = foot + Vector3.UnitY * height * (0.16f + level * 0.25f);
                mesh.Tube(low, low + Vector3.UnitY * height * 0.4f, height * (0.24f - level * 0.055f), 0, 7);
            }
        }
    }
}
