using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars.Workshop;

/// <summary>The look of a rim. Everything is a share of the rim's radius; the outer side faces +x.</summary>
public sealed record RimDesign(int Spokes)
{
    /// <summary>Spokes stand in pairs, this far apart in degrees.</summary>
    public float Twin { get; init; }

    /// <summary>A spoke's width at the hub and at the edge.</summary>
    public float Inner { get; init; } = 0.24f;
    public float Outer { get; init; } = 0.16f;

    /// <summary>How deep the hub lies behind the edge, and how far a spoke bulges outward half way.</summary>
    public float Dish { get; init; } = 0.16f;
    public float Bulge { get; init; } = 0.05f;

    /// <summary>How wide the polished edge is.</summary>
    public float Lip { get; init; } = 0.07f;

    /// <summary>Degrees by which a spoke leans on its way out: a turbine.</summary>
    public float Sweep { get; init; }
}

/// <summary>Turns tyres and rims about the x axis, with the outer side facing +x.</summary>
public static class WheelBuilder
{
    /// <summary>Slots of a rim: its paint, and the dark metal of brake disc and barrel.</summary>
    public const int RimPaint = 0, RimShade = 1;

    /// <summary>A tyre of radius 1 and half width 1, to be scaled. Its picture runs around, and from the inner to the outer wall.</summary>
    public static Mesh Tyre(float radius, float width, float rim, bool near)
    {
        var mesh = new MeshBuilder();
        var w = width / 2;
        var profile = near
            ? new (float X, float R, float V)[] { (-w * 0.8f, rim, 0), (-w, radius * 0.9f, 0.18f), (-w * 0.82f, radius * 0.992f, 0.3f), (w * 0.82f, radius * 0.992f, 0.6f), (w, radius * 0.9f, 0.72f), (w * 0.93f, (radius * 0.84f + rim) / 2, 0.86f), (w * 0.78f, rim, 1) }
            : [(-w, rim, 0), (-w, radius, 0.3f), (w, radius, 0.6f), (w, rim, 1)];
        Lathe(mesh, profile, near ? 26 : 10);
        return mesh.Build("tyre");
    }

    public static Mesh Rim(RimDesign design, float radius, float width, bool near)
    {
        var mesh = new MeshBuilder();
        var face = width * 0.36f;
        if (!near)
        {
            mesh.Color = new Color(0.75f, 0.75f, 0.78f);
            Lathe(mesh, [(face, radius, 0), (face - radius * 0.1f, 0.001f, 1)], 8);
            return mesh.Build("rim");
        }
        var edge = radius * (1 - design.Lip);
        Lathe(mesh, [(face + 0.006f, radius * 1.02f, 0), (face + 0.012f, radius * 0.985f, 0.3f), (face - 0.004f, edge, 0.6f), (face - 0.05f, edge * 0.97f, 1)], 26);
        mesh.Part = RimShade;
        mesh.Color = Color.Hex(0x3C3E44);
        Lathe(mesh, [(face - 0.05f, edge * 0.97f, 0), (-width * 0.4f, edge * 0.93f, 1)], 26);
        BrakeDisc(mesh, radius, face - 0.085f);

        mesh.Part = RimPaint;
        mesh.Color = Color.White;
        for (var i = 0; i < design.Spokes; i++)
        {
            var angle = 360f * i / design.Spokes;
            if (design.Twin == 0) Spoke(mesh, design, radius, edge, face, angle);
            else { Spoke(mesh, design, radius, edge, face, angle - design.Twin / 2); Spoke(mesh, design, radius, edge, face, angle + design.Twin / 2); }
        }
        var hub = face - radius * design.Dish;
        Lathe(mesh, [(hub - 0.03f, radius * 0.27f, 0), (hub + 0.004f, radius * 0.24f, 0.4f), (hub + 0.008f, radius * 0.12f, 0.7f), (hub + 0.004f, 0.001f, 1)], 14);
        mesh.Part = RimShade;
        mesh.Color = Color.Hex(0x202227);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / 5);
            var nut = new Vector3(hub + 0.001f, sin * radius * 0.18f, cos * radius * 0.18f);
            mesh.Tube(nut, nut + new Vector3(0.009f, 0, 0), radius * 0.032f, radius * 0.026f, 5, caps: false);
        }
        return mesh.Build("rim");
    }

    private static void BrakeDisc(MeshBuilder mesh, float radius, float x)
    {
        mesh.Color = Color.Hex(0x9A9CA0);
        Lathe(mesh, [(x, radius * 0.78f, 0), (x + 0.002f, radius * 0.36f, 1)], 18);
        mesh.Color = Color.Hex(0x17181B);
        Lathe(mesh, [(x + 0.002f, radius * 0.37f, 0), (x + 0.02f, radius * 0.3f, 1)], 10);
    }

    /// <summary>A bar with sloping flanks from the hub to the edge, in two pieces so that it can bulge and lean.</summary>
    private static void Spoke(MeshBuilder mesh, RimDesign design, float radius, float edge, float face, float angle)
    {
        const int Pieces = 3;
        var corners = new (Vector3 Top, Vector3 Side, Vector3 Along)[Pieces + 1];
        for (var i = 0; i <= Pieces; i++)
        {
            var t = i / (float)Pieces;
            var out_ = float.Lerp(radius * 0.2f, edge * 1.005f, t);
            var depth = face - radius * design.Dish * (1 - t) * (1 - t) + design.Bulge * radius * MathF.Sin(t * MathF.PI) - 0.004f;
            var (sin, cos) = MathF.SinCos((angle + design.Sweep * t * t) * Angles.ToRadians);
            var along = new Vector3(0, cos, sin);
            var across = new Vector3(0, -sin, cos) * (float.Lerp(design.Inner, design.Outer, t) * radius / 2);
            corners[i] = (along * out_ + Vector3.UnitX * depth, across, along);
        }
        for (var i = 0; i < Pieces; i++)
        {
            var (p, q) = (corners[i], corners[i + 1]);
            var rise = Vector3.Normalize(Vector3.Cross(q.Side, q.Top - p.Top));
            if (rise.X < 0) rise = -rise;
            var (deep, narrow) = (new Vector3(-0.035f, 0, 0), 0.72f);
            Strip(p.Top - p.Side * narrow, p.Top + p.Side * narrow, q.Top + q.Side * narrow, q.Top - q.Side * narrow, rise);
            foreach (var side in (float[])[-1, 1])
                Strip(p.Top + p.Side * narrow * side, p.Top + p.Side * 1.25f * side + deep, q.Top + q.Side * 1.25f * side + deep, q.Top + q.Side * narrow * side,
                    Vector3.Normalize(Vector3.Normalize(p.Side) * side + rise * 0.5f));
        }

        void Strip(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 normal)
        {
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), normal) < 0) (b, d) = (d, b);
            mesh.Quad(mesh.Point(a, normal), mesh.Point(b, normal), mesh.Point(c, normal), mesh.Point(d, normal));
        }
    }

    /// <summary>Turns a line of (x, radius, picture height) about the x axis.</summary>
    private static void Lathe(MeshBuilder mesh, (float X, float R, float V)[] profile, int sides)
    {
        for (var i = 0; i + 1 < profile.Length; i++)
        {
            var first = (uint)mesh.VertexCount;
            for (var j = 0; j <= sides; j++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * j / sides);
                foreach (var k in (int[])[i, i + 1])
                {
                    var slope = Slope(k);
                    mesh.Point(new Vector3(profile[k].X, cos * profile[k].R, sin * profile[k].R), new Vector3(slope.X, cos * slope.Y, sin * slope.Y), new(j / (float)sides, profile[k].V));
                }
            }
            for (uint j = 0; j < sides; j++) mesh.Quad(first + j * 2, first + j * 2 + 2, first + j * 2 + 3, first + j * 2 + 1);
        }

        // The line's outer side is on its left: from the inner wall over the tread to the outer wall and the hub.
        Vector2 Slope(int k)
        {
            var (a, b) = (profile[Math.Max(0, k - 1)], profile[Math.Min(profile.Length - 1, k + 1)]);
            return Vector2.Normalize(new Vector2(-(b.R - a.R), b.X - a.X));
        }
    }
}
