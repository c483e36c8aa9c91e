using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>Builds the moving scenery of a map.</summary>
internal sealed class Movers(Material[] materials, bool hasBeams)
{
    private static readonly uint[] Gay = [0xD8483E, 0xF0B23A, 0x2E7FA0, 0x3F8F72, 0xE57B46, 0x8C5AA0];

    private readonly Dictionary<MoverKind, Mesh> _meshes = [];
    private readonly Flags _flags = new();
    private readonly SceneryCars _cars = new(materials, areLampsOn: false);
    private int _balloons;

    public void Add(Mover mover, SceneObject to)
    {
        var item = new SceneObject(mover.Kind.ToString(), to)
        {
            Transform = { Position = mover.Place.Translation, Rotation = Quaternion.CreateFromRotationMatrix(mover.Place) },
        };
        switch (mover.Kind)
        {
            case MoverKind.TurbineRotor:
                Show(item, Rotor);
                item.Add(new Spinner(Vector3.UnitZ, 55));
                break;
            case MoverKind.FerrisWheel:
                Show(item, Wheel);
                item.Add(new Spinner(Vector3.UnitZ, 5));
                break;
            case MoverKind.Balloon:
                var color = Color.Hex(Gay[_balloons++ % Gay.Length]);
                item.Add(
                    new MeshRenderer
                    {
                        Mesh = Make("balloon", b => Balloon(b, color)),
                        Materials = materials,
                        VisibleTo = 6000,
                    }
                );
                item.Add(new Floating(9, 40 + _balloons * 7));
                break;
            case MoverKind.Flag:
                _flags.Add(item);
                break;
            case MoverKind.Gulls:
                var flock = item.Add(new ParticleEmitter(GullFlock.Look));
                item.Add(new Birds(flock, new(-12, 4), new(0, 360)));
                break;
            case MoverKind.ParkedSaloon:
                _cars.Park(item, FamilyCars.Saloon);
                break;
            case MoverKind.ParkedEstate:
                _cars.Park(item, FamilyCars.Estate);
                break;
            case MoverKind.ParkedVan:
                _cars.Park(item, Van.Blueprint);
                break;
            case MoverKind.ParkedLorry:
                _cars.Park(item, Lorry.Blueprint);
                break;
            case MoverKind.LighthouseBeam when hasBeams:
                Beam(item);
                break;
        }
    }

    private void Show(SceneObject item, Action<PropBuilder> shape)
    {
        var kind = Enum.Parse<MoverKind>(item.Name);
        if (!_meshes.TryGetValue(kind, out var mesh))
            _meshes[kind] = mesh = Make(item.Name, shape);
        item.Add(
            new MeshRenderer
            {
                Mesh = mesh,
                Materials = materials,
                VisibleTo = 6000,
            }
        );
    }

    private static Mesh Make(string name, Action<PropBuilder> shape)
    {
        var mesh = new MeshBuilder();
        shape(new PropBuilder(mesh, isFar: false, 1));
        return mesh.Build(name);
    }

    private static void Rotor(PropBuilder b)
    {
        b.In(SurfaceKind.Satin, 0xF3F3F0).Bar(new(0, 0, -0.8f), new(0, 0, 1.6f), 1.1f, 8, 0.3f);
        for (var i = 0; i < 3; i++)
        {
            b.Place = Matrix4x4.CreateRotationZ(MathF.Tau * i / 3);
            b.Frustum(0.6f, -0.9f, 0.9f, -0.25f, 0.25f, 9, 0.1f, -0.15f, 0.15f);
            b.Frustum(9, -0.8f, 0.8f, -0.15f, 0.15f, 27, 0.62f, -0.05f, 0.05f);
        }
    }

    private static void Wheel(PropBuilder b)
    {
        const float radius = 23;
        const int cabins = 14;
        for (var i = 0; i < cabins; i++)
        {
            Vector3 Rim(float at, float z) =>
                new(MathF.Cos(MathF.Tau * at / cabins) * radius, MathF.Sin(MathF.Tau * at / cabins) * radius, z);
            foreach (var z in (ReadOnlySpan<float>)[-1.3f, 1.3f])
            {
                b.In(SurfaceKind.Satin, 0xF0EDE6).Bar(Rim(i, z), Rim(i + 1, z), 0.2f, 3);
                b.Bar(new(0, 0, z * 0.6f), Rim(i, z), 0.08f, 3);
                b.In(SurfaceKind.Lamp, Gay[i % Gay.Length]).Bar(Rim(i + 0.46f, z), Rim(i + 0.54f, z), 0.55f, 3);
            }
            var color = Color.Hex(Gay[i % Gay.Length]);
            b.In(SurfaceKind.Satin, color).Lump(Rim(i, 0), new(1.5f, 1.5f, 1.1f), 4, color * 0.8f, color);
        }
        b.In(SurfaceKind.Satin, 0xD8483E).Drum(new(0, 0, -1.6f), new(0, 0, 1.6f), 1.2f, 10);
    }

    private static void Balloon(PropBuilder b, Color color)
    {
        // The striped envelope of a hot-air balloon: wide above and narrow at its mouth.
        // It glows from inside, and the shade below its widest ring is painted, so it needs one material at any time of day.
        (float Up, float Out)[] rings = [(-8.2f, 1.1f), (-5, 3.6f), (-1, 6.3f), (3, 7.2f), (6.4f, 5.6f), (8.4f, 2.4f), (8.9f, 0)];
        const int sides = 14;
        for (var r = 0; r + 1 < rings.Length; r++)
        for (var i = 0; i < sides; i++)
        {
            Vector3 P((float Up, float Out) ring, int at) =>
                new(MathF.Cos(MathF.Tau * at / sides) * ring.Out, ring.Up, MathF.Sin(MathF.Tau * at / sides) * ring.Out);
            var cloth =
                i % 2 == 0 ? color
                : r == 2 ? Color.Hex(0x2A3A5A)
                : Color.Hex(0xF6EFDF);
            b.In(SurfaceKind.Neon, cloth * float.Lerp(0.6f, 1, Math.Min(1, r / 3f)));
            var (p, q, s, t) = (P(rings[r], i), P(rings[r], i + 1), P(rings[r + 1], i + 1), P(rings[r + 1], i));
            b.Mesh.Quad(b.Mesh.Point(q, q), b.Mesh.Point(p, p), b.Mesh.Point(t, t), b.Mesh.Point(s, s));
        }
        b.In(SurfaceKind.Neon, 0x8A6238).Block(-0.8f, -13, -0.8f, 0.8f, -11.8f, 0.8f);
        b.In(SurfaceKind.Neon, 0xFFB050).Box(-0.25f, -9.4f, -0.25f, 0.25f, -8.6f, 0.25f);
        b.In(SurfaceKind.Neon, 0x5A4A3A);
        foreach (var x in (ReadOnlySpan<float>)[-0.75f, 0.75f])
        foreach (var z in (ReadOnlySpan<float>)[-0.75f, 0.75f])
            b.Bar(new(x, -11.8f, z), new(x * 1.3f, -8.2f, z * 1.3f), 0.04f, 3);
    }

    /// <summary>A round glare and a long level streak, both facing the viewer and fading to their rims.</summary>
    private static void Beam(SceneObject item)
    {
        const int sides = 16;
        var mesh = new MeshBuilder();
        uint P(float x, float y, float alpha)
        {
            mesh.Color = Color.White.WithAlpha(alpha);
            return mesh.Point(new(x, y, 5), Vector3.UnitZ);
        }
        foreach (var (wide, high, alpha) in (ReadOnlySpan<(float, float, float)>)[(6, 6, 1), (18, 18, 0.12f), (80, 2.2f, 0.5f)])
            for (var i = 0; i < sides; i++)
            {
                var ((s0, c0), (s1, c1)) = (MathF.SinCos(MathF.Tau * i / sides), MathF.SinCos(MathF.Tau * (i + 1) / sides));
                mesh.Triangle(P(0, 0, alpha), P(c0 * wide, s0 * high, 0), P(c1 * wide, s1 * high, 0));
            }
        var light = new Material("lighthouse beam")
        {
            Surface = Surface.Glow,
            TwoSided = true,
            BaseColor = Color.Hex(0xFFF0C8),
        };
        var beam = item.Add(
            new MeshRenderer
            {
                Mesh = mesh.Build("lighthouse beam"),
                Materials = [light],
                CastsShadow = false,
                VisibleTo = 6000,
            }
        );
        item.Add(
            new Lighthouse([beam])
            {
                RotatorSpeed = 50,
                FadeOutAngle = 50,
                FadeRange = new(0.02f, 0.9f),
                Ease = Ease.QuadIn,
            }
        );
    }
}
