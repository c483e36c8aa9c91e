/*
 * Makes two kinds of steering wheel: a plain mesh that is built once and shared, and a detailed
 * one that Build assembles for a given interior. Build looks up a Design by the form of the wheel,
 * chooses a curve for the rim and lets the helpers add their pieces to one MeshBuilder. Places on
 * the rim are counted in turns, so 0.25 is the top, 0.5 the left and 0.75 the bottom. Spokes, seam
 * and marker follow the chosen curve, even where it is flattened, while rivets and horn ring
 * follow the plain circle.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Builds the meshes of a steering wheel. It turns about its z axis, and the driver looks at it from -z.</summary>
public static class SteeringWheel
{
    /// <summary>
    /// Metres from the middle to the centre line of the rim. DriverFigure places the hands with it,
    /// so they follow a change.
    /// </summary>
    public const float Radius = 0.175f;
    /// <summary>
    /// Metres. The designs scale it: Sport's 1.14 makes a section of 18.8 mm radius, Classic's 0.74
    /// one of 12.2 mm.
    /// </summary>
    public const float Grip = 0.0165f;

    /// <summary>
    /// DriverFigure puts the hips at the negative of this, so a change here moves the whole driver
    /// relative to the wheel.
    /// </summary>
    public static readonly Vector3 FromHips = new(0, 0.44f, 0.52f);

    /// <summary>
    /// The colours have to stay above Designs and Mesh: static fields get their values in the order
    /// of the text, and those two read them.
    /// </summary>
    private static readonly Color Plastic = Color.Hex(0x3C3E44);
    private static readonly Color Aluminium = Color.Hex(0xB0B4BC, CabinGrain.Brushed);
    private static readonly Color Chrome = Color.Hex(0xC8CCD4, CabinGrain.Smooth);
    private static readonly Color Hole = Color.Hex(0x101012);

    /// <summary>
    /// Each WheelForm needs an entry, because Build indexes the table without a fallback. Modern's
    /// lower spokes at 0.71 and 0.79 turns lie 14.4 degrees to either side of the bottom; Classic's
    /// negative turns are simply below the right.
    /// </summary>
    private static readonly Dictionary<WheelForm, Design> Designs = new()
    {
        [WheelForm.Modern] = new(Grip, Hub: new(0.041f, 0.034f), HubRoundness: 0.6f)
        {
            Spokes =
            [
                new(0, 0.03f, 0.016f, Plastic),
                new(0.5f, 0.03f, 0.016f, Plastic),
                new(0.71f, 0.009f, 0.009f, Aluminium),
                new(0.79f, 0.009f, 0.009f, Aluminium),
            ],
            IsSewn = true,
            HasPaddles = true,
        },
        [WheelForm.Sport] = new(Grip * 1.14f, Hub: new(0.037f), HubRoundness: 1)
        {
            Spokes =
            [
                new(0, 0.024f, 0.019f, Plastic, Holes: 2),
                new(0.5f, 0.024f, 0.019f, Plastic, Holes: 2),
                new(0.75f, 0.024f, 0.019f, Plastic, Holes: 2),
            ],
            IsFlatBottomed = true,
            Badge = (0.023f, null),
            HasMarker = true,
            IsSewn = true,
        },
        [WheelForm.Wooden] = new(Grip * 0.8f, Hub: new(0.036f), HubRoundness: 1)
        {
            Spokes =
            [
                new(0, 0.026f, 0.016f, Aluminium, Holes: 3),
                new(0.5f, 0.026f, 0.016f, Aluminium, Holes: 3),
                new(0.75f, 0.026f, 0.016f, Aluminium, Holes: 3),
            ],
            IsRiveted = true,
            Badge = (0.026f, Aluminium),
        },
        [WheelForm.Classic] = new(Grip * 0.74f, Hub: new(0.034f), HubRoundness: 1)
        {
            Spokes =
            [
                new(0.02f, 0.0045f, 0.0045f, Chrome),
                new(-0.02f, 0.0045f, 0.0045f, Chrome),
                new(0.48f, 0.0045f, 0.0045f, Chrome),
                new(0.52f, 0.0045f, 0.0045f, Chrome),
            ],
            HasHornRing = true,
            Badge = (0.024f, Color.Hex(0xE8DCC0, CabinGrain.Smooth)),
        },
    };

    /// <summary>The simple steering wheel, for the view from outside.</summary>
    public static readonly Mesh Mesh = BuildPlain();

    public static readonly Material[] Materials = [CarLook.CabinMaterial()];

    /// <param name="Grip">The radius of the rim's section.</param>
    /// <param name="Hub">Half the size of the hub.</param>
    private sealed record Design(float Grip, Vector2 Hub, float HubRoundness)
    {
        public required Spoke[] Spokes { get; init; }
        /// <summary>
        /// Also shortens a spoke at the bottom, since the spokes end on the same curve as the rim.
        /// </summary>
        public bool IsFlatBottomed { get; init; }

        /// <summary>The rim is covered with leather, whose seam shows.</summary>
        public bool IsSewn { get; init; }

        /// <summary>The rim is wood on metal.</summary>
        public bool IsRiveted { get; init; }

        /// <summary>A band round the top of the rim shows where straight ahead is.</summary>
        public bool HasMarker { get; init; }
        public bool HasHornRing { get; init; }

        /// <summary>The radius of the badge on the hub, in metres, and its ground; null for the colour of the instruments' light.</summary>
        public (float Radius, Color? Ground) Badge { get; init; } = (0.019f, Hole);

        /// <summary>Paddles behind the rim change gears, and the spokes carry buttons.</summary>
        public bool HasPaddles { get; init; }
    }

    /// <param name="Turns">Where it meets the rim, anticlockwise from the right.</param>
    private sealed record Spoke(float Turns, float HalfWidthAtHub, float HalfWidthAtRim, Color Color, int Holes = 0);

    /// <summary>The detailed steering wheel, for the view from the seat.</summary>
    public static Mesh Build(Interior look)
    {
        var design = Designs[look.Wheel];
        var mesh = new MeshBuilder();
        Func<float, Vector3> rim = design.IsFlatBottomed ? OnFlatBottomedRim : OnRim;
        // The grain of a wooden rim advances by 44 radians in one round, almost exactly seven
        // waves, so its shade meets itself where the sweep closes.
        mesh.Sweep(rim, _ => new(design.Grip), Vector3.UnitZ, (t, outward) => RimColor(look, design, t, outward), steps: 60, sides: 10);
        foreach (var spoke in design.Spokes)
            AddSpoke(mesh, spoke, rim(spoke.Turns));
        if (design.IsSewn)
            AddSeam(mesh, rim, design.Grip, Color.Lerp(look.WheelRim, look.Glow, 0.5f));
        if (design.IsRiveted)
            AddRivets(mesh, design.Grip);
        // Runs from 0.242 to 0.258 turns, which is about 18 mm with the top in its middle. The
        // extra millimetre of radius lifts the band off the leather, whose surface would otherwise
        // coincide with it.
        if (design.HasMarker)
            mesh.Sweep(
                t => rim(0.242f + t * 0.016f),
                _ => new(design.Grip + 0.001f),
                Vector3.UnitZ,
                (_, _) => look.Glow,
                steps: 1,
                sides: 12
            );
        // The lower half of a circle, from the left over the bottom to the right, at 0.52 of the
        // rim's radius or 91 mm.
        if (design.HasHornRing)
            mesh.Sweep(t => OnRim(0.5f + t / 2) * 0.52f, _ => new(0.0028f), Vector3.UnitZ, (_, _) => Chrome, steps: 16, sides: 6);
        if (design.HasPaddles)
        {
            AddPaddles(mesh);
            AddButtons(mesh, look.Glow);
        }
        AddHub(mesh, design, look.Glow);
        return CabinGrain.Cover(mesh.Build("steering wheel"), part: 0);
    }

    /// <param name="turns">Anticlockwise from the right.</param>
    private static Vector3 OnRim(float turns) => new(MathF.Cos(turns * MathF.Tau) * Radius, MathF.Sin(turns * MathF.Tau) * Radius, 0);

    /// <inheritdoc cref="OnRim"/>
    private static Vector3 OnFlatBottomedRim(float turns)
    {
        // The bottom of the circle lies at 1.28 times this limit. The tenth power of that is 12,
        // and the tenth root of 13 is 1.29, so -0.175 m becomes -0.135 m. At half the limit the
        // divisor is only 1.0001, which leaves the sides round. The even power also removes the
        // sign.
        const float MinHeight = -Radius * 0.78f;
        var place = OnRim(turns);
        if (place.Y >= 0)
            return place;
        // A soft limit: the corners are the rounder the lower the power is.
        return place with { Y = place.Y / MathF.Pow(1 + MathF.Pow(place.Y / MinHeight, 10), 0.1f) };
    }

    /// <summary>Wood has a grain; leather is darker at the sides, where it is perforated.</summary>
    private static Color RimColor(Interior look, Design design, float turns, Vector3 outward) =>
        look.WheelRim
        * (
            design.IsRiveted ? 0.92f + 0.08f * MathF.Sin(turns * 44 + outward.Z * 5)
            : design.IsSewn && MathF.Abs(OnRim(turns).Y) < Radius * 0.72f ? 0.6f
            : 1
        );

    /// <summary>The thread that holds the leather together, on the inner side of the rim.</summary>
    private static void AddSeam(MeshBuilder mesh, Func<float, Vector3> rim, float grip, Color thread)
    {
        // The rim is 1.1 m round, so a stitch comes every 10.6 mm and gaps of about 4 mm stay
        // between threads of 6.4 mm.
        const int Stitches = 104;
        const float HalfLength = 0.0032f;
        const float HalfThickness = 0.0008f;
        // The calls below pass no colour, so the builder has to hold it before the first point is
        // made.
        mesh.Color = thread;
        for (var i = 0; i < Stitches; i++)
        {
            var onRim = rim((i + 0.5f) / Stitches);
            var outward = Vector3.Normalize(onRim);
            // Halfway between the driver and the hub: 42 degrees inwards from -z, so that the seam
            // is seen from the seat.
            var facing = Vector3.Normalize(-Vector3.UnitZ - outward * 0.9f);
            // The direction of increasing turns: at the right of the wheel, outward is +x and this
            // is +y.
            var along = Vector3.Cross(Vector3.UnitZ, outward);
            var across = Vector3.Cross(facing, along) * HalfThickness;
            // The 0.3 mm keep the thread above the leather. Across already has the length of half
            // the thickness, so its share in half slants the stitch by 0.72 mm to each side.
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
        // Half a step of offset keeps the rivets off the wooden wheel's spokes: the nearest ones
        // to the spoke at 0 turns are at 0.025 and 0.975, 9 degrees away.
        const int Rivets = 20;
        for (var i = 0; i < Rivets; i++)
            mesh.Fill(new(OnRim((i + 0.5f) / Rivets) - new Vector3(0, 0, grip + 0.0003f), new(0.0019f), 1, 8), Aluminium);
    }

    /// <summary>A flat bar, whose holes get smaller towards the rim.</summary>
    private static void AddSpoke(MeshBuilder mesh, Spoke spoke, Vector3 end)
    {
        const float HalfThickness = 0.004f;
        mesh.Sweep(
            t => end * t,
            t => new(float.Lerp(spoke.HalfWidthAtHub, spoke.HalfWidthAtRim, t), HalfThickness),
            Vector3.UnitZ,
            (_, _) => spoke.Color,
            steps: 3,
            sides: 10
        );
        // The holes are dark discs 1 mm in front of the bar, not openings. A spoke has either none
        // or at least two, because their spacing divides by one less than their number.
        for (var i = 0; i < spoke.Holes; i++)
        {
            // Three holes lie at 0.4, 0.57 and 0.74 of the way to the rim, two at the first and
            // last of these, clear of the hub and the rim.
            var along = float.Lerp(0.4f, 0.74f, i / (spoke.Holes - 1f));
            // A hole takes 0.4 of the bar's width at its place: on the wooden wheel the radius
            // falls from 8.8 mm to 7.4 mm.
            var radius = 0.4f * float.Lerp(spoke.HalfWidthAtHub, spoke.HalfWidthAtRim, along);
            mesh.Fill(new(end * along - new Vector3(0, 0, HalfThickness + 0.001f), new(radius), 1, 12), Hole);
        }
    }

    private static void AddPaddles(MeshBuilder mesh)
    {
        // Behind the rim means +z. At 22 mm, with 2.5 mm of half thickness, the paddles clear the
        // back of a rim of 16.5 mm by 3 mm.
        foreach (var side in (int[])[-1, 1])
            mesh.Sweep(
                t => new(side * float.Lerp(0.105f, 0.135f, t), float.Lerp(0.01f, 0.058f, t), 0.022f),
                t => new(0.011f + 0.004f * t, 0.0025f),
                Vector3.UnitZ,
                (_, _) => Aluminium * 0.4f,
                steps: 2,
                sides: 8
            );
    }

    private static void AddButtons(MeshBuilder mesh, Color glow)
    {
        // They lie on the horizontal spokes, 1 mm in front of their 4 mm half thickness, so a
        // design with paddles also needs spokes at 0 and 0.5 turns.
        foreach (var x in (float[])[-0.105f, -0.08f, 0.08f, 0.105f])
        {
            // The inner pair at 80 mm is metal, and the outer pair at 105 mm has the colour of the
            // light.
            var color = MathF.Abs(x) < 0.1f ? Aluminium * 0.7f : glow;
            mesh.Bezel(new(new(x, 0, -0.005f), new(0.006f), 1, 10), (0.002f, 0.003f, Hole), (0, -0.002f, color), (-1, -0.003f, color));
        }
    }

    private static void AddHub(MeshBuilder mesh, Design design, Color glow)
    {
        // The second number of each ring is its depth: the hub starts 40 mm behind the wheel's
        // plane and comes forward to -26 mm.
        mesh.Bezel(
            new(default, design.Hub, design.HubRoundness),
            (0, 0.04f, Hole),
            (0.002f, -0.008f, Plastic),
            (-0.008f, -0.022f, Plastic * 1.3f),
            (-1, -0.026f, Plastic * 1.3f)
        );
        // The mark has to stand out from its ground: it glows on the default dark badge and is
        // dark on one that is lit, metal or cream.
        var (ground, mark) = (design.Badge.Ground ?? glow * 0.9f, design.Badge.Ground == Hole ? glow : Hole);
        // Its outermost ring lies 4 mm behind this middle, at -26 mm, and so meets the front of
        // the hub.
        var badge = new RoundedFrame(new(0, 0, -0.03f), new(design.Badge.Radius));
        mesh.Bezel(badge, (0.005f, 0.004f, Aluminium * 0.5f), (0.002f, -0.002f, Aluminium), (0, 0, Aluminium * 0.6f));
        mesh.Fill(badge, ground);
        // Two parallel strokes that lean towards +x at the top. Their middle is 2 mm in front of
        // the badge and their half thickness is 2.5 mm, so they are sunk into it and leave no gap.
        foreach (var x in (float[])[-0.005f, 0.005f])
            mesh.Sweep(
                t => new Vector3(x + (t - 0.5f) * 0.007f, (t - 0.5f) * 0.02f, -0.032f),
                _ => new(0.0025f),
                Vector3.UnitZ,
                (_, _) => mark,
                1,
                4
            );
    }

    /// <summary>
    /// Takes no Interior, which is why one mesh can serve all cars. Few steps and a single bar
    /// through the middle, as long as the rim is wide, replace the spokes and trimmings.
    /// </summary>
    private static Mesh BuildPlain()
    {
        var mesh = new MeshBuilder();
        mesh.Sweep(t => OnRim(t), _ => new(Grip), Vector3.UnitZ, (_, _) => Plastic, steps: 16, sides: 4);
        mesh.Tube(new(0, -0.01f, 0.03f), new(0, -0.01f, -0.004f), 0.058f, 0.05f, 8);
        mesh.Box(default, new(Radius * 2, 0.035f, 0.015f));
        return mesh.Build("plain steering wheel");
    }
}
