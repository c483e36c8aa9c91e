using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Foundation;

namespace Slipline.Content.Cars;

/// <summary>
/// A tyre on its rim, with a radius of 1, to be scaled to the wheel. It is turned about the x axis and its outer side faces
/// +x. Slots: 0 rim, 1 brake, 2 tyre.
/// </summary>
public static class WheelShape
{
    public const int Rim = 0;
    public const int Shade = 1;
    public const int Tyre = 2;

    /// <summary>The tyre's width at this scale.</summary>
    public const float Width = 0.7f;

    /// <summary>Where the tyre meets the rim.</summary>
    public const float RimRadius = 0.77f;

    /// <summary>The place of the rim's outer face.</summary>
    public const float Face = Half * 0.9f;

    private const int Sides = 22;
    private const float Half = Width / 2;
    private const float ShoulderRadius = 0.92f;
    private const float TreadEndV = 0.7f;
    private const float ShoulderV = 0.8f;

    /// <summary>The material of the plain tyre, shared by all wheels that have it.</summary>
    public static readonly Material Rubber = new("tyre")
    {
        BaseMap = Pictures.Paint("tyre", 1, 128, static (_, v) => RubberAt(v)),
        Smoothness = 0.1f,
    };

    private static readonly Color InShade = new(0.36f, 0.36f, 0.38f);

    /// <summary>The rim's edge at speed. A brighter one shines through tyre smoke as a hoop without a wheel.</summary>
    private static readonly Color BlurredEdge = new(0.42f, 0.42f, 0.43f);

    /// <summary>The colour at a height v of the tyre's texture, which runs from the inner wall over the tread to the outer wall.</summary>
    public static Color RubberAt(float v) =>
        v is > 0.24f and < 0.66f
            ? Color.Hex(0x3C3C41) * (1 - 0.75f * Pictures.Bell(MathF.IEEERemainder(v, 0.1f), 0.014f))
            : Pictures.Between(
                v,
                (0, 0x0C0C0E),
                (0.14f, 0x1A1A1D),
                (0.24f, 0x3C3C41),
                (0.66f, 0x3C3C41),
                (0.71f, 0x1C1C1F),
                (0.86f, 0x202023),
                (0.9f, 0x2C2C30),
                (1, 0x161618)
            );

    /// <summary>How far from the hub a row of the tyre's texture lies; null for the tread and the inner wall.</summary>
    public static float? OuterWallRadiusAt(float v) =>
        v < TreadEndV ? null
        : v < ShoulderV ? v.Remap(TreadEndV, ShoulderV, 1, ShoulderRadius)
        : v.Remap(ShoulderV, 1, ShoulderRadius, RimRadius);

    /// <summary>The row of the tyre's texture that lies at a distance from the hub, on the outer wall.</summary>
    public static float WallV(float radius) =>
        radius > ShoulderRadius
            ? radius.Remap(1, ShoulderRadius, TreadEndV, ShoulderV)
            : radius.Remap(ShoulderRadius, RimRadius, ShoulderV, 1);

    public static Mesh Near(RimDesign design)
    {
        var mesh = WithoutSpokes(design, showsBrake: true);
        foreach (var (hub, edge) in design.SpokeAngles)
            Spoke(mesh, design, hub, edge);
        return mesh.Build("wheel");
    }

    /// <summary>
    /// The wheel at speed, as it looks while it is held still with its +z towards the car's nose. Rings stand in for the spokes:
    /// the less of a ring the spokes cover, the more of disc, caliper and shade shows through. Turned metal shines in two wedges, and the tyre is dark under its arch.
    /// </summary>
    public static Mesh Blurred(RimDesign design)
    {
        const int Rings = 6;
        const float DiscLight = 0.36f;
        const float DarkLight = 0.04f;
        const float Wedge = 0.6f;
        var caliper = Color.Hex(0xA01014);
        var mesh = WithoutSpokes(design, showsBrake: false);
        var spokes = design.Spokes * (design.Pair == null ? 1 : 2);
        for (var i = 0; i <= Rings; i++)
        {
            var t = i / (float)Rings;
            var (height, radius) = (SpokeHeight(design, t), SpokeRadius(design, t));
            var covered = MathF.Min(1, spokes * float.Lerp(design.Width.Hub, design.Width.Edge, t) / (MathF.Tau * radius));
            for (var j = 0; j <= Sides; j++)
            {
                var angle = MathF.Tau * j / Sides;
                var (sin, cos) = MathF.SinCos(angle);
                var shine = MathF.Pow(MathF.Abs(MathF.Cos(angle - Wedge)), 5);
                var behind = Caliper.Covers(radius, angle) ? caliper : Color.White * (radius < Caliper.Outer ? DiscLight : DarkLight);
                mesh.Color = Color.Lerp(behind, Color.White * float.Lerp(0.36f, 1, shine), covered).WithAlpha(1);
                var point = mesh.Point(new(height, cos * radius, sin * radius), new(1, cos * 0.3f, sin * 0.3f));
                if (i > 0 && j > 0)
                    mesh.Quad(point - Sides - 2, point - 1, point, point - Sides - 1);
            }
        }
        return AmbientOcclusion.Darken(
            mesh.Build("blurred wheel"),
            Tyre,
            static place => float.Lerp(1, 0.5f, Smoothing.Ramp(place.Y, -0.4f, 0.4f))
        );
    }

    public static Mesh Far()
    {
        var mesh = new MeshBuilder { Part = Tyre };
        mesh.Lathe([(-Half, 0.98f, 0.3f), (Half, 0.98f, 0.6f), (Half * 0.9f, RimRadius, 1)], 7);
        mesh.Part = Rim;
        mesh.Color = new Color(0.55f, 0.55f, 0.57f);
        mesh.Lathe([(Half * 0.9f, RimRadius, 0), (Face - 0.05f, 0.001f, 1)], 7);
        return mesh.Build("far wheel");
    }

    /// <summary>Builds tyre, rim edge and hub, and leaves the builder on the rim's slot.</summary>
    /// <param name="showsBrake">Adds what is seen between the spokes: the brake disc and the depth of the rim.</param>
    private static MeshBuilder WithoutSpokes(RimDesign design, bool showsBrake)
    {
        var mesh = new MeshBuilder { Part = Tyre };
        // The tyre's picture runs around, and from the inner over the tread to the outer wall. The shoulders are round: they are
        // what the chase camera sees of it.
        mesh.Lathe(
            [
                (-Half * 0.96f, 0.001f, 0),
                (-Half, 0.88f, 0.14f),
                (-Half * 0.66f, 0.995f, 0.24f),
                (Half * 0.6f, 1, 0.66f),
                (Half * 0.88f, 0.96f, WallV(0.96f)),
                (Half, 0.88f, WallV(0.88f)),
                (Half * 0.94f, RimRadius, 1),
            ],
            Sides
        );

        mesh.Part = Rim;
        var inner = RimRadius - design.Lip;
        mesh.Color = showsBrake ? Color.White : BlurredEdge;
        mesh.Lathe([(Half * 0.94f, RimRadius + 0.004f, 0), (Face, inner, 1)], Sides);
        if (showsBrake || design.Step > 0)
        {
            mesh.Color = InShade;
            mesh.Lathe([(Face, inner, 0), (Face - 0.3f, inner - 0.05f, 1)], Sides);
        }
        var hub = Face - design.Dish;
        mesh.Color = Color.White;
        mesh.Lathe([(hub - 0.03f, design.Hub + 0.04f, 0), (hub + 0.025f, design.Hub * 0.6f, 1)], 8);
        mesh.Part = Shade;
        mesh.Color = Color.Hex(0x303030);
        mesh.Lathe([(hub + 0.025f, design.Hub * 0.6f, 0), (hub + 0.03f, 0.001f, 0)], 8);
        if (showsBrake)
            Bolts(mesh, hub + 0.012f, design.Hub * 0.86f);
        mesh.Color = Color.White;
        if (showsBrake)
            mesh.Lathe([(Face - 0.27f, inner + 0.01f, 1), (Face - 0.26f, 0.001f, 0)], 10);
        mesh.Part = Rim;
        return mesh;
    }

    private static void Bolts(MeshBuilder mesh, float height, float radius)
    {
        const int Count = 5;
        const float Size = 0.022f;
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Count);
            var (middle, out_, side) = (
                new Vector3(height, cos * radius, sin * radius),
                new Vector3(0, cos, sin) * Size,
                new Vector3(0, -sin, cos) * Size
            );
            mesh.Face(middle - out_, middle - side, middle + out_, middle + side);
        }
    }

    /// <summary>At a share of the way from the hub to the edge.</summary>
    public static float SpokeRadius(RimDesign design, float t) => float.Lerp(design.Hub * 0.85f, RimRadius - design.Lip + 0.006f, t);

    public static float SpokeHeight(RimDesign design, float t) =>
        Face - design.Step - design.Dish * (1 - t) * (1 - t) + design.Bulge * MathF.Sin(t * MathF.PI);

    /// <summary>A bar with sloping flanks from the hub to the edge.</summary>
    private static void Spoke(MeshBuilder mesh, RimDesign design, float from, float to)
    {
        var pieces =
            design.Pair == null && design.Spokes < 8 ? 3
            : design.Pair != null && design.Spokes > 6 ? 1
            : 2;
        const float Top = 0.72f;
        const float Depth = 0.1f;
        var nodes = new (Vector3 Place, Vector3 Side)[pieces + 1];
        for (var i = 0; i <= pieces; i++)
        {
            var t = i / (float)pieces;
            var out_ = SpokeRadius(design, t);
            var height = SpokeHeight(design, t);
            var (sin, cos) = MathF.SinCos((float.Lerp(from, to, t) + design.Sweep * t * t) * Angles.ToRadians);
            nodes[i] = (
                new Vector3(height, cos * out_, sin * out_),
                new Vector3(0, -sin, cos) * (float.Lerp(design.Width.Hub, design.Width.Edge, t) / 2)
            );
        }
        for (var i = 0; i < pieces; i++)
        {
            var (p, q) = (nodes[i], nodes[i + 1]);
            var rise = Vector3.Normalize(Vector3.Cross(p.Side + q.Side, q.Place - p.Place));
            if (rise.X < 0)
                rise = -rise;
            var (inner, outer) = (Light(i), Light(i + 1));
            Strip(p.Place - p.Side * Top, p.Place + p.Side * Top, q.Place + q.Side * Top, q.Place - q.Side * Top, rise, inner, outer);
            foreach (var side in (float[])[-1, 1])
            {
                var (a, b) = (p.Side * side, q.Side * side);
                var deep = new Vector3(-Depth, 0, 0);
                Strip(
                    p.Place + a * Top,
                    p.Place + a + deep,
                    q.Place + b + deep,
                    q.Place + b * Top,
                    Vector3.Normalize(Vector3.Normalize(a) + rise * 0.35f),
                    InShade,
                    InShade
                );
            }
        }

        // Less light reaches the hub, which lies deeper.
        Color Light(int node) => (Color.White * float.Lerp(0.66f, 1, node / (float)pieces)).WithAlpha(1);

        void Strip(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 normal, Color inner, Color outer)
        {
            mesh.Color = inner;
            var (p, q) = (mesh.Point(a, normal), mesh.Point(b, normal));
            mesh.Color = outer;
            var (r, s) = (mesh.Point(c, normal), mesh.Point(d, normal));
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), normal) < 0)
                mesh.Quad(p, s, r, q);
            else
                mesh.Quad(p, q, r, s);
        }
    }
}
