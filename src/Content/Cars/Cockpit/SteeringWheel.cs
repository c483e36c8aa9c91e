using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Builds the meshes of a steering wheel. It turns about its z axis, and the driver looks at it from -z.</summary>
public static class SteeringWheel
{
    public const float Radius = 0.175f,
        Grip = 0.0165f;

    public static readonly Vector3 FromHips = new(0, 0.44f, 0.52f);

    private static readonly Color Plastic = Color.Hex(0x3C3E44),
        Aluminium = Color.Hex(0xB0B4BC, CabinGrain.Brushed),
        Chrome = Color.Hex(0x8A8E96, CabinGrain.Smooth),
        Hole = Color.Hex(0x101012);

    /// <summary>The simple steering wheel, for the view from outside.</summary>
    public static readonly Mesh Mesh = BuildPlain();

    public static readonly Material[] Materials = [CarLook.CabinMaterial()];

    /// <summary>The detailed steering wheel, for the view from the seat.</summary>
    public static Mesh Build(Interior look)
    {
        var mesh = new MeshBuilder();
        Func<float, Vector3> rim = look.Wheel == WheelForm.FlatBottomed ? OnFlatBottomedRim : OnRim;
        var grip = look.Wheel is WheelForm.Drilled or WheelForm.TwoSpokes ? Grip * 0.85f : Grip;
        mesh.Sweep(rim, _ => new(grip), Vector3.UnitZ, (t, outward) => RimColor(look, t, outward), steps: 60, sides: 10);
        if (look.Wheel == WheelForm.Drilled)
        {
            AddDrilledSpokes(mesh);
            AddRivets(mesh, grip);
        }
        else
        {
            mesh.Sweep(t => rim(0.242f + t * 0.016f), _ => new(grip + 0.0006f), Vector3.UnitZ, (_, _) => look.Glow, steps: 1, sides: 12);
            AddPaddedSpokes(mesh, look);
            AddSeam(mesh, rim, grip, Color.Lerp(look.Glow, Color.White, 0.35f));
        }
        AddHub(mesh, look);
        return CabinGrain.Cover(mesh.Build("steering wheel"), part: 0);
    }

    /// <param name="turns">Anticlockwise from the right.</param>
    private static Vector3 OnRim(float turns) => new(MathF.Cos(turns * MathF.Tau) * Radius, MathF.Sin(turns * MathF.Tau) * Radius, 0);

    /// <inheritdoc cref="OnRim"/>
    private static Vector3 OnFlatBottomedRim(float turns)
    {
        const float Lowest = -Radius * 0.78f;
        var place = OnRim(turns);
        if (place.Y >= 0)
            return place;
        // A soft limit: the corners are the rounder the lower the power is.
        return place with { Y = place.Y / MathF.Pow(1 + MathF.Pow(place.Y / Lowest, 10), 0.1f) };
    }

    /// <summary>Wood has a grain; leather is darker at the sides, where it is perforated.</summary>
    private static Color RimColor(Interior look, float turns, Vector3 outward) =>
        look.WheelRim
        * (
            look.Wheel == WheelForm.Drilled ? 0.92f + 0.08f * MathF.Sin(turns * 44 + outward.Z * 5)
            : MathF.Abs(OnRim(turns).Y) < Radius * 0.72f ? 0.6f
            : 1
        );

    /// <summary>The thread that holds the leather together, on the inner side of the rim.</summary>
    private static void AddSeam(MeshBuilder mesh, Func<float, Vector3> rim, float grip, Color thread)
    {
        const int Stitches = 104;
        const float HalfLength = 0.0032f,
            HalfThickness = 0.0008f;
        mesh.Color = thread;
        for (var i = 0; i < Stitches; i++)
        {
            var onRim = rim((i + 0.5f) / Stitches);
            var outward = Vector3.Normalize(onRim);
            var facing = Vector3.Normalize(-Vector3.UnitZ - outward * 0.9f);
            var along = Vector3.Cross(Vector3.UnitZ, outward);
            var across = Vector3.Cross(facing, along) * HalfThickness;
            var (middle, half) = (onRim + facing * (grip + 0.0003f), along * HalfLength + across * 0.9f);
            mesh.Quad(
                mesh.Point(middle - half + across, facing),
                mesh.Point(middle - half - across, facing),
                mesh.Point(middle + half - across, facing),
                mesh.Point(middle + half + across, facing)
            );
        }
    }

    /// <summary>The rivets that hold a wooden rim on its metal.</summary>
    private static void AddRivets(MeshBuilder mesh, float grip)
    {
        const int Rivets = 20;
        for (var i = 0; i < Rivets; i++)
            mesh.Fill(new(OnRim((i + 0.5f) / Rivets) - new Vector3(0, 0, grip + 0.0003f), new(0.0019f), 1, 8), Aluminium);
    }

    private static void AddDrilledSpokes(MeshBuilder mesh)
    {
        foreach (var turns in (float[])[0, 0.5f, 0.75f])
        {
            var end = OnRim(turns);
            mesh.Sweep(t => end * t, t => new(0.026f - 0.01f * t, 0.003f), Vector3.UnitZ, (t, _) => Aluminium * (0.7f + 0.3f * t), 3, 8);
            for (var i = 0; i < 3; i++)
                mesh.Fill(new(end * (0.4f + i * 0.17f) - new Vector3(0, 0, 0.004f), new(0.01f - i * 0.0013f), 1, 12), Hole);
        }
    }

    private static void AddPaddedSpokes(MeshBuilder mesh, Interior look)
    {
        foreach (var turns in look.Wheel == WheelForm.TwoSpokes ? (float[])[0, 0.5f] : [0, 0.5f, 0.75f])
        {
            var end = OnRim(turns);
            mesh.Sweep(
                t => end * t,
                t => new(0.046f - 0.028f * t, 0.012f),
                Vector3.UnitZ,
                (_, outward) => outward.Z > -0.15f ? Aluminium : Plastic,
                4,
                12
            );
        }
        foreach (var x in (float[])[-0.118f, -0.09f, 0.09f, 0.118f])
        {
            var color =
                MathF.Abs(x) < 0.1f ? Aluminium * 0.7f
                : x < 0 ? look.Glow
                : Color.Hex(0xE03020);
            mesh.Bezel(new(new(x, 0.004f, -0.012f), new(0.008f), 1, 12), (0.003f, 0.003f, Hole), (0, -0.003f, color), (-1, -0.004f, color));
        }
    }

    private static void AddHub(MeshBuilder mesh, Interior look)
    {
        var hub =
            look.Wheel == WheelForm.Drilled
                ? new RoundedFrame(default, new(0.036f))
                : new RoundedFrame(new(0, -0.008f, 0), new(0.062f, 0.052f), 0.65f);
        mesh.Bezel(hub, (0, 0.04f, Hole), (0.002f, -0.008f, Plastic), (-0.008f, -0.022f, Plastic * 1.3f), (-1, -0.026f, Plastic * 1.3f));
        if (look.Wheel != WheelForm.Drilled)
            mesh.Bezel(
                new(new(0, -0.008f, -0.0215f), new(0.053f, 0.043f), 0.65f),
                (0.0022f, 0.003f, Chrome * 0.3f),
                (0.0008f, -0.0015f, Chrome),
                (-0.001f, 0.001f, Chrome * 0.5f)
            );
        var badge = new RoundedFrame(new(0, 0, -0.03f), new(0.019f));
        mesh.Bezel(badge, (0.005f, 0.004f, Aluminium * 0.5f), (0.002f, -0.002f, Aluminium), (0, 0, Aluminium * 0.6f));
        mesh.Fill(badge, Hole);
        foreach (var x in (float[])[-0.005f, 0.005f])
            mesh.Sweep(
                t => new Vector3(x + (t - 0.5f) * 0.007f, (t - 0.5f) * 0.02f, -0.032f),
                _ => new(0.0025f),
                Vector3.UnitZ,
                (_, _) => look.Glow,
                1,
                4
            );
    }

    private static Mesh BuildPlain()
    {
        var mesh = new MeshBuilder();
        mesh.Sweep(t => OnRim(t), _ => new(Grip), Vector3.UnitZ, (_, _) => Plastic, steps: 16, sides: 4);
        mesh.Tube(new(0, -0.01f, 0.03f), new(0, -0.01f, -0.004f), 0.058f, 0.05f, 8);
        mesh.Box(default, new(Radius * 2, 0.035f, 0.015f));
        return mesh.Build("plain steering wheel");
    }
}
