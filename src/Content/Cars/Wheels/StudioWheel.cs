/*
 * Builds the detailed mesh of a wheel from a rim design. Build hands one MeshBuilder to the tyre,
 * the rim's edge, the brake, the hub and then each spoke, and every step appends its geometry. The
 * builder's Part, Color and Place stay as last set, so a step must set what it depends on and undo
 * a changed Place. Profiles for Lathe are given as x, radius and height in the picture. Slots,
 * main measures and the curve of the spokes come from WheelShape, which keeps this wheel in line
 * with the one used while driving.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The wheel of a <see cref="WheelShape"/> as the garage shows it: round, with bevelled spokes, bolts, and a drilled brake disc.</summary>
public static class StudioWheel
{
    private const int Sides = 48;
    private const int SpokePieces = 7;
    private const int TreadBlocks = 64;
    private const int Bolts = 5;
    private const float Half = WheelShape.Width / 2;
    private const float RimRadius = WheelShape.RimRadius;
    private const float Face = WheelShape.Face;

    /// <summary>The place of the brake disc's outer face.</summary>
    private const float DiscX = Face - 0.24f;

    /// <summary>The brake disc's radius.</summary>
    private const float DiscRadius = 0.585f;

    /// <summary>The height of the bell's colour in the brake's picture.</summary>
    private const float BellV = 0.36f;

    /// <summary>The height of the polished disc in the brake's picture.</summary>
    private const float DiscV = 0.58f;

    /// <summary>The height of the dark round the disc in the brake's picture.</summary>
    private const float DarkV = 1;

    public static Mesh Build(RimDesign design)
    {
        var mesh = new MeshBuilder();
        Tyre(mesh);
        Edge(mesh, design);
        Brake(mesh, design);
        Hub(mesh, design);
        // Spoke sets colours but no slot, so the slot has to be chosen before the loop.
        mesh.Part = WheelShape.Rim;
        foreach (var (hub, edge) in design.SpokeAngles)
            Spoke(mesh, design, hub, edge);
        return mesh.Build("studio wheel");
    }

    private static void Tyre(MeshBuilder mesh)
    {
        mesh.Part = WheelShape.Tyre;
        mesh.Color = Color.White;
        mesh.Lathe(
            [
                (-Half * 0.9f, 0.001f, 0),
                (-Half * 0.9f, 0.93f, 0.14f),
                (-Half * 0.84f, 0.975f, 0.17f),
                (-Half * 0.7f, 0.995f, 0.22f),
                (0, 1, 0.45f),
                (Half * 0.68f, 0.996f, 0.68f),
                Wall(0.84f, 0.975f),
                Wall(0.95f, 0.935f),
                Wall(1, 0.885f),
                Wall(1, 0.84f),
                Wall(0.975f, 0.795f),
                // A ring that guards the rim from the kerb.
                Wall(0.985f, 0.79f),
                Wall(0.97f, RimRadius),
            ],
            Sides
        );
        // Grooves between the blocks of the tread, out over its shoulder.
        mesh.Color = Color.Hex(0x40_40_40);
        for (var i = 0; i < TreadBlocks; i++)
            foreach (var side in (float[])[-1, 1])
            {
                // Each piece starts where the one before it ends, so together they follow the
                // curve of the shoulder. The outer side gets one piece more.
                Groove(i, side, (0.36f, 0.9995f), (0.69f, 0.9975f));
                Groove(i, side, (0.69f, 0.9975f), (0.845f, 0.977f));
                if (side > 0)
                    Groove(i, side, (0.845f, 0.977f), (0.925f, 0.948f));
            }

        // Takes the row from the radius, so that a print lands at the distance from the hub for
        // which it was painted. Radius 0.84 gives row 0.8 + 0.2 * 0.08 / 0.15 = 0.907, and
        // OuterWallRadiusAt turns that back into 0.84.
        static (float, float, float) Wall(float x, float radius) => (Half * x, radius, WheelShape.WallV(radius));

        void Groove(int i, float side, (float X, float R) from, (float X, float R) to)
        {
            // Half the width and the slant are in radians. A groove spans 0.017 of the 0.098
            // between two grooves, about a sixth. The lift keeps it in front of the tyre's
            // surface, with which it would otherwise flicker.
            const float HalfWidth = 0.0085f;
            const float Lift = 0.0015f;
            const float Slant = 0.09f;
            var normal = Vector3.UnitX * (to.X > 0.8f ? side : 0);
            var (p, q, r, s) = (At(from, -HalfWidth), At(from, HalfWidth), At(to, HalfWidth), At(to, -HalfWidth));
            // Mirroring x reverses the winding, so the inner side takes its corners the other way
            // round to face outward as well.
            if (side > 0)
                mesh.Quad(p, q, r, s);
            else
                mesh.Quad(p, s, r, q);

            uint At((float X, float R) place, float aside)
            {
                // The inner side is shifted by half a block, so its grooves lie between those of
                // the outer side. The slant uses the unsigned x, which makes both sides lean the
                // same way round as they go outward.
                var angle = MathF.Tau * (i + (side > 0 ? 0 : 0.5f)) / TreadBlocks + aside + place.X * Slant;
                var (sin, cos) = MathF.SinCos(angle);
                return mesh.Point(
                    new Vector3(side * Half * place.X + normal.X * Lift, cos * (place.R + Lift), sin * (place.R + Lift)),
                    new Vector3(0, cos, sin) + normal,
                    new(0.5f, 0.4f)
                );
            }
        }
    }

    /// <summary>The rim's rounded lip, and the barrel behind it.</summary>
    private static void Edge(MeshBuilder mesh, RimDesign design)
    {
        var inner = RimRadius - design.Lip;
        mesh.Part = WheelShape.Rim;
        mesh.Color = Color.White;
        mesh.Lathe(
            [
                (Half * 0.93f, RimRadius + 0.012f, 0),
                (Half * 0.97f, RimRadius + 0.008f, 0),
                (Half * 0.985f, RimRadius - 0.002f, 0),
                (Half * 0.975f, RimRadius - 0.012f, 0),
                (Half * 0.94f, RimRadius - 0.02f, 0),
                (Face + 0.004f, inner + 0.006f, 0),
                (Face - 0.006f, inner, 0),
            ],
            Sides
        );
        // Three bands, each darker than the one in front, stand in for the light lost in the
        // depth. Step has to stay below 0.17, or the second band would run forward instead of
        // back.
        mesh.Color = Grey(0.62f);
        mesh.Lathe([(Face - 0.006f, inner, 0), (Face - design.Step - 0.03f, inner - 0.006f, 0)], Sides);
        mesh.Color = Grey(0.4f);
        mesh.Lathe([(Face - design.Step - 0.03f, inner - 0.006f, 0), (Face - 0.2f, inner - 0.02f, 0)], Sides);
        mesh.Color = Grey(0.2f);
        mesh.Lathe([(Face - 0.2f, inner - 0.02f, 0), (Face - 0.34f, inner - 0.05f, 0)], Sides);
    }

    private static void Brake(MeshBuilder mesh, RimDesign design)
    {
        const int Holes = 14;
        const int Rows = 3;
        const float Bell = 0.3f;
        const float HoleRadius = 0.0125f;
        mesh.Part = WheelShape.Shade;
        mesh.Color = Color.White;
        mesh.Lathe([(DiscX - 0.08f, RimRadius - design.Lip, DarkV), (DiscX - 0.08f, DiscRadius - 0.02f, DarkV)], Sides / 2);
        mesh.Lathe(
            [
                (DiscX - 0.07f, DiscRadius, BellV),
                (DiscX - 0.004f, DiscRadius, DiscV),
                (DiscX, DiscRadius - 0.006f, DiscV),
                (DiscX, Bell + 0.02f, DiscV),
            ],
            Sides
        );
        // Repeats the last ring of the disc with the bell's height in the picture, so that the
        // colour changes at once instead of blending across a face.
        mesh.Lathe(
            [
                (DiscX, Bell + 0.02f, BellV),
                (DiscX + 0.002f, Bell, BellV),
                (DiscX + 0.05f, Bell - 0.02f, BellV),
                (DiscX + 0.055f, 0.001f, BellV),
            ],
            Sides / 2
        );
        mesh.Color = Grey(0.3f);
        for (var i = 0; i < Holes * Rows; i++)
        {
            // The remainder picks the row and the whole quotient the place in it, and each row is
            // turned 0.34 of a gap further. For i = 5 that is row 2, place 1: radius 0.525 at 360
            // * 1.68 / 14 = 43.2 degrees.
            var (row, radius) = (i % Rows, 0.375f + 0.075f * (i % Rows));
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i / Rows + row * 0.34f) / Holes);
            Disc(mesh, new(DiscX + 0.002f, cos * radius, sin * radius), HoleRadius, 6, new(0, DarkV));
        }
    }

    private static void Hub(MeshBuilder mesh, RimDesign design)
    {
        // The hub's face lies Step + 0.02 in front of the spokes' inner ends, which start at 0.85
        // of its radius and so are hidden in it.
        var (top, radius) = (Face - design.Dish + 0.02f, design.Hub);
        mesh.Part = WheelShape.Rim;
        mesh.Color = Color.White;
        mesh.Lathe(
            [
                (top - 0.1f, radius + 0.05f, 0),
                (top - 0.02f, radius + 0.042f, 0),
                (top - 0.004f, radius + 0.028f, 0),
                (top, radius + 0.01f, 0),
                (top, radius * 0.62f, 0),
                (top + 0.008f, radius * 0.58f, 0),
                (top + 0.01f, radius * 0.54f, 0),
                (top + 0.004f, radius * 0.48f, 0),
            ],
            36
        );
        mesh.Part = WheelShape.Shade;
        mesh.Color = Grey(0.5f);
        mesh.Lathe([(top + 0.004f, radius * 0.48f, 0), (top + 0.01f, 0.001f, 0)], 36);
        // Centres the bolts on the flat ring of the face. Their recesses fit on it while the hub's
        // radius is at least about 0.11.
        var bolts = radius * 0.84f;
        for (var i = 0; i < Bolts; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Bolts);
            var place = new Vector3(top + 0.001f, cos * bolts, sin * bolts);
            (mesh.Part, mesh.Color) = (WheelShape.Shade, Grey(0.2f));
            Disc(mesh, place, 0.024f, 12, Vector2.Zero);
            (mesh.Part, mesh.Color) = (WheelShape.Rim, Grey(0.75f));
            // Lathe turns about the x axis through the origin, so the bolt is moved into place by
            // the matrix. It must be reset, since the next recess and the spokes are given in the
            // wheel's own coordinates.
            mesh.Place = Matrix4x4.CreateTranslation(place);
            mesh.Lathe([(0, 0.016f, 0), (0.012f, 0.015f, 0), (0.016f, 0.011f, 0), (0.017f, 0.001f, 0)], 6);
            mesh.Place = Matrix4x4.Identity;
        }
    }

    private static void Disc(MeshBuilder mesh, Vector3 middle, float radius, int sides, Vector2 uv)
    {
        // A fan around the first point: from the third point on, each adds a triangle with the
        // first and the previous one, so 6 sides give 4 triangles. It relies on points being
        // numbered in sequence.
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            var point = mesh.Point(middle + new Vector3(0, cos, sin) * radius, Vector3.UnitX, uv);
            if (i > 1)
                mesh.Triangle(point - (uint)i, point - 1, point);
        }
    }

    /// <summary>A bar with a slightly rounded top and bevelled edges, which widens into the hub and into the rim's edge.</summary>
    private static void Spoke(MeshBuilder mesh, RimDesign design, float from, float to)
    {
        const float Depth = 0.12f;
        var last = default(uint);
        for (var i = 0; i <= SpokePieces; i++)
        {
            var t = i / (float)SpokePieces;
            var (place, aside) = At(t);
            // At also works a little beyond 0 and 1, so the direction can be measured across both
            // ends.
            var along = At(t + 0.02f).Place - At(t - 0.02f).Place;
            var up = Vector3.Normalize(Vector3.Cross(aside, along));
            up *= MathF.Sign(up.X);
            // 1 at either end, falling to 0 within 0.16 of the hub and 0.12 of the edge. With 7
            // pieces it acts almost only on the first and last section: a width of 0.17 at the hub
            // gives a half of 0.085 + 0.022 = 0.107.
            var ends = MathF.Pow(MathF.Max(0, 1 - t / 0.16f), 2) + MathF.Pow(MathF.Max(0, 1 - (1 - t) / 0.12f), 2);
            var half = float.Lerp(design.Width.Hub, design.Width.Edge, t) / 2 + ends * 0.022f;
            // The second limit leaves at least 40% of a thin spoke's width flat.
            var bevel = MathF.Min(0.016f, half * 0.3f);
            // Less light reaches the hub, which lies deeper.
            var light = float.Lerp(0.74f, 0.96f, t);
            var first = (uint)mesh.VertexCount;
            // Ten points from one flank to the other, in five pairs: flank, bevel, top, bevel,
            // flank. Neighbouring pairs repeat a place with another normal or brightness, which
            // keeps the edges crisp.
            Point(-half - 0.01f, -Depth, -1, 0.2f, 0.2f);
            Point(-half, -bevel * 1.4f, -1, 0.2f, 0.5f);
            Point(-half, -bevel * 1.4f, -1, 0.5f, 1);
            Point(-half + bevel, 0, -0.35f, 1, 1);
            Point(-half + bevel, 0, -0.1f, 1, light);
            Point(half - bevel, 0, 0.1f, 1, light);
            Point(half - bevel, 0, 0.35f, 1, 1);
            Point(half, -bevel * 1.4f, 1, 0.5f, 1);
            Point(half, -bevel * 1.4f, 1, 0.2f, 0.5f);
            Point(half + 0.01f, -Depth, 1, 0.2f, 0.2f);
            // Joins each pair to the same pair of the previous section. The first section has none
            // before it.
            for (uint j = 0; i > 0 && j < 10; j += 2)
                mesh.Quad(last + j, first + j, first + j + 1, last + j + 1);
            last = first;

            void Point(float sideways, float rise, float tilt, float upward, float brightness)
            {
                mesh.Color = Grey(brightness);
                mesh.Point(place + aside * sideways + up * rise, aside * tilt + up * upward);
            }
        }

        (Vector3 Place, Vector3 Aside) At(float t)
        {
            var (radius, height) = (WheelShape.SpokeRadius(design, t), WheelShape.SpokeHeight(design, t));
            // The lean grows with the square of t: a sweep of 22 gives 5.5 degrees half way.
            // WheelShape.Spoke uses the same formula, and the two must agree for the spokes to
            // stay put when the mesh changes.
            var (sin, cos) = MathF.SinCos((float.Lerp(from, to, t) + design.Sweep * t * t) * Angles.ToRadians);
            return (new(height, cos * radius, sin * radius), new(0, -sin, cos));
        }
    }

    private static Color Grey(float light) => new(light, light, light);
}
