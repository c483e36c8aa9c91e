/*
 * Adds round, lettered and vehicle shapes to the mesh that a prop is built from. The shapes work
 * out corners in the prop's own space and pass them on counter-clockwise as seen from the front,
 * so mirrored or opposite faces need their order swapped. Axle builds on Drum and Discs, while
 * Digit and Line end in Stroke. Colour is state of the shared mesh: what a shape sets last stays
 * set when it returns.
 */
namespace Slipline.Content.Maps;

internal sealed partial class PropBuilder
{
    /// <summary>A flat disc that faces +z.</summary>
    public void Disc(Vector3 centre, float radius, int sides)
    {
        var middle = mesh.Point(centre, Vector3.UnitZ);
        uint last = 0;
        // One step more than there are sides: the first only stores a corner, and the last repeats
        // it to close the circle. Eight sides take nine corners and give eight triangles.
        for (var i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            var corner = mesh.Point(centre + new Vector3(cos, sin, 0) * radius, Vector3.UnitZ);
            if (i > 0)
                mesh.Triangle(middle, last, corner);
            last = corner;
        }
    }

    /// <summary>A digit of straight strokes, readable from +z.</summary>
    public void Digit(int digit, Vector3 centre, float height)
    {
        // Top, upper left, upper right, middle, lower left, lower right, bottom.
        ReadOnlySpan<byte> strokes =
        [
            0b1110111,
            0b0010010,
            0b1011101,
            0b1011011,
            0b0111010,
            0b1101011,
            0b1101111,
            0b1010010,
            0b1111111,
            0b1111011,
        ];
        // Half the height, the distance of the upright strokes from the middle, and half a
        // stroke's thickness. Strokes reach past their ends by t, so a digit of height 1 is 1.15
        // high and 0.71 wide.
        var (h, w, t) = (height / 2, height * 0.28f, height * 0.075f);
        ReadOnlySpan<(float X, float Y, bool Lies)> places =
        [
            (0, h, true),
            (w, h / 2, false),
            (-w, h / 2, false),
            (0, 0, true),
            (w, -h / 2, false),
            (-w, -h / 2, false),
            (0, -h, true),
        ];
        for (var i = 0; i < places.Length; i++)
        {
            // The highest of the seven bits belongs to the first place. For 4, 0b0111010 skips the
            // top, lower left and bottom. A digit outside 0 to 9 throws here.
            if ((strokes[digit] >> (6 - i) & 1) == 0)
                continue;
            var (x, y, lies) = places[i];
            var (dx, dy) = lies ? (w + t, t) : (t, h / 2 + t);
            var at = centre + new Vector3(x, y, 0);
            Stroke(at + new Vector3(-dx, -dy, 0), at + new Vector3(dx, -dy, 0), at + new Vector3(dx, dy, 0), at + new Vector3(-dx, dy, 0));
        }
    }

    /// <summary>A box whose top is smaller than its base: car bodies and cabins. The sides lean in by <paramref name="lean"/>.</summary>
    public void Frustum(float y0, float x0, float x1, float z0, float z1, float y1, float lean, float topZ0, float topZ1)
    {
        Vector3 L(float x, float z) => new(x, y0, z);
        Vector3 H(float x, float z) => new(x, y1, z);
        // The lean narrows x only: 0 to 2 with a lean of 0.3 leaves a top from 0.3 to 1.7. The
        // ends slope by topZ0 and topZ1, each on its own. There is no underside.
        var (a0, a1) = (x0 + lean, x1 - lean);
        mesh.Face(L(x0, z1), L(x1, z1), H(a1, topZ1), H(a0, topZ1));
        mesh.Face(L(x1, z0), L(x0, z0), H(a0, topZ0), H(a1, topZ0));
        mesh.Face(L(x1, z1), L(x1, z0), H(a1, topZ0), H(a1, topZ1));
        mesh.Face(L(x0, z0), L(x0, z1), H(a0, topZ1), H(a0, topZ0));
        mesh.Face(H(a0, topZ1), H(a1, topZ1), H(a1, topZ0), H(a0, topZ0));
    }

    /// <summary>A lorry's axle: one tyre from side to side, with a steel rim and a hub at both ends.</summary>
    public void Axle(Vector3 from, Vector3 to, float radius)
    {
        var sides =
            IsFar ? 4
            : radius < 0.4f ? 8
            : 12;
        In(SurfaceKind.Matt, 0x202124).Drum(from, to, radius, sides);
        if (IsFar)
            return;
        // Rim and hub lie 0.02 and 0.04 outside the tyre's ends, since discs in one plane would
        // flicker through each other.
        var outward = Vector3.Normalize(to - from) * 0.02f;
        In(SurfaceKind.Matt, 0xB4B8BE).Discs(from - outward, to + outward, radius * 0.58f, 8);
        In(SurfaceKind.Matt, 0x44464C).Discs(from - outward * 2, to + outward * 2, radius * 0.2f, 4);
    }

    /// <summary>A bar with closed ends, which can have another colour.</summary>
    public void Drum(Vector3 from, Vector3 to, float radius, int sides, Color? ends = null)
    {
        mesh.Tube(from, to, radius, radius, sides, caps: false);
        // Set between bar and ends, so that only the ends take it. The bar's colour is not put
        // back afterwards.
        if (ends is { } color)
            mesh.Color = color;
        Discs(from, to, radius, sides);
    }

    /// <summary>Two discs that face away from each other.</summary>
    private void Discs(Vector3 from, Vector3 to, float radius, int sides)
    {
        var axis = Vector3.Normalize(to - from);
        // A bar that is almost upright is crossed with x instead, since the product with y would
        // shrink towards zero and have no usable direction. The two ends must differ for the same
        // reason.
        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, axis));
        var other = Vector3.Cross(axis, side);
        foreach (var (centre, facing) in (ReadOnlySpan<(Vector3, int)>)[(from, -1), (to, 1)])
        {
            var (middle, last) = (mesh.Point(centre, axis * facing), 0u);
            for (var i = 0; i <= sides; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
                var corner = mesh.Point(centre + (side * cos + other * sin) * radius, axis * facing);
                if (i > 0)
                {
                    // Angles run counter-clockwise around the axis, which is right for the end at
                    // to. The other end is seen from behind, so its corners swap.
                    if (facing > 0)
                        mesh.Triangle(middle, last, corner);
                    else
                        mesh.Triangle(middle, corner, last);
                }
                last = corner;
            }
        }
    }

    /// <summary>A flat horizontal ring, seen from above.</summary>
    public void Ring(float height, float inner, float outer, int sides)
    {
        for (var i = 0; i < sides; i++)
        {
            var ((s0, c0), (s1, c1)) = (MathF.SinCos(MathF.Tau * i / sides), MathF.SinCos(MathF.Tau * (i + 1) / sides));
            // The inner edge comes first, in the direction from +x to +z, which turns the front
            // upwards.
            mesh.Face(
                new(c0 * inner, height, s0 * inner),
                new(c1 * inner, height, s1 * inner),
                new(c1 * outer, height, s1 * outer),
                new(c0 * outer, height, s0 * outer)
            );
        }
    }

    /// <summary>A boat's hull with its bow towards +z, the water line at height 0.</summary>
    public void Hull(float length, float width, float freeboard, Color color)
    {
        var (x, z) = (width / 2, length / 2);
        var (bow, keel) = (new Vector3(0, freeboard * 1.25f, z), new Vector3(0, -0.3f, z * 0.82f));
        mesh.Color = color;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 P(float px, float py, float pz) => new(px * side, py, pz);
            var (stern, middle) = (P(x * 0.8f, freeboard, -z), P(x, freeboard, z * 0.25f));
            var (sternLow, middleLow) = (P(x * 0.6f, -0.3f, -z * 0.94f), P(x * 0.75f, -0.3f, z * 0.25f));
            Side(sternLow, middleLow, middle, stern);
            Side(middleLow, keel, bow, middle);

            void Side(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
            {
                // P mirrors x for the side at -1, and mirroring reverses the order of corners.
                // Without the swap one side would face inwards.
                if (side > 0)
                    mesh.Face(b, a, d, c);
                else
                    mesh.Face(a, b, c, d);
            }
        }
        // The stern repeats the factors of stern and sternLow above; change them together or a gap
        // opens.
        mesh.Face(
            new(x * 0.6f, -0.3f, -z * 0.94f),
            new(-x * 0.6f, -0.3f, -z * 0.94f),
            new(-x * 0.8f, freeboard, -z),
            new(x * 0.8f, freeboard, -z)
        );
        mesh.Color = Color.Hex(0xB08A5E);
        // The deck lies below the rim: with a freeboard of 1 it is at 0.8, rising to 0.96 at the
        // bow, whose tip is at 1.25.
        var deck = freeboard * 0.8f;
        mesh.Face(new(-x * 0.8f, deck, -z), new(-x, deck, z * 0.25f), new(x, deck, z * 0.25f), new(x * 0.8f, deck, -z));
        // The bow point is given twice, which makes this face a triangle.
        mesh.Face(new(-x, deck, z * 0.25f), new(0, deck * 1.2f, z), new(0, deck * 1.2f, z), new(x, deck, z * 0.25f));
    }

    /// <summary>A sign from <see cref="SignSheet"/> that faces +z.</summary>
    public void Written(string sign, float x0, float y0, float x1, float y1, float z, bool isLit = false)
    {
        // The sheet's y grows downwards, so the lower edge y0 takes max.Y.
        var (min, max) = SignSheet.PlaceOf(sign);
        In(isLit ? SurfaceKind.LitSign : SurfaceKind.Sign, Color.White);
        // Seen from the front, +x is on the left.
        mesh.Quad(
            mesh.Point(new(x0, y0, z), Vector3.UnitZ, new(max.X, max.Y)),
            mesh.Point(new(x1, y0, z), Vector3.UnitZ, new(min.X, max.Y)),
            mesh.Point(new(x1, y1, z), Vector3.UnitZ, new(min.X, min.Y)),
            mesh.Point(new(x0, y1, z), Vector3.UnitZ, new(max.X, min.Y))
        );
    }

    /// <summary>A line on the ground between two points, given by x and z.</summary>
    public void Line(Vector2 from, Vector2 to, float width)
    {
        // Half the width along the line, then turned by a right angle. From (0, 0) to (0, 10) with
        // width 0.2, side is (0.1, 0) and the line covers x from -0.1 to 0.1, facing up. Equal
        // points have no direction and give NaN.
        var along = Vector2.Normalize(to - from) * (width / 2);
        var side = new Vector2(along.Y, -along.X);
        Vector3 P(Vector2 at) => new(at.X, 0, at.Y);
        Stroke(P(from - side), P(to - side), P(to + side), P(from + side));
    }

    /// <summary>A face in one colour, without the pattern of its texture.</summary>
    private void Stroke(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        // The first three corners decide the normal for all four, so they must lie in one plane
        // and not in one line.
        var normal = Vector3.Cross(b - a, c - a);
        mesh.Quad(mesh.Point(a, normal), mesh.Point(b, normal), mesh.Point(c, normal), mesh.Point(d, normal));
    }
}
