/*
 * Turns simple shapes into vertices and triangles that are appended to a PatchedSurface, with the
 * given patch on each triangle. Flat shapes go through its Wall; the others add their own vertices
 * with normals, then join them by index. That indexing relies on new vertices landing at the end
 * of Corners, one after another, so nothing else may add to the sheet in between. Tube closes its
 * end with Disc, and Rounded gives a softer path that Pipe can take. No state is kept here between
 * calls.
 */
namespace Slipline.Content.Cars;

/// <summary>Adds small solid parts to the right half of a car's surface.</summary>
public static class DetailMeshes
{
    /// <summary>A block; the upper face may be smaller and moved. A face in the car's middle plane is left out.</summary>
    public static void Block(
        this PatchedSurface sheet,
        Patch patch,
        Vector3 centre,
        Vector3 size,
        Vector2? top = null,
        Vector3 lean = default
    )
    {
        var half = size / 2;
        // The upper face is given as a share of the lower one, and its Y stands for the Z
        // direction: a top of (0.5, 1) halves the width and keeps the length.
        var upper = (top ?? Vector2.One) * new Vector2(half.X, half.Z);
        Vector3 Low(float x, float z) => centre + new Vector3(x * half.X, -half.Y, z * half.Z);
        Vector3 High(float x, float z) => centre + new Vector3(x * upper.X, half.Y, z * upper.Y) + lean;
        sheet.Wall(Low(-1, 1), Low(1, 1), High(1, 1), High(-1, 1), patch);
        sheet.Wall(Low(1, -1), Low(-1, -1), High(-1, -1), High(1, -1), patch);
        sheet.Wall(Low(1, 1), Low(1, -1), High(1, -1), High(1, 1), patch);
        // Only the lower face is tested. With a centre at X 0.3 and a width of 0.6 the inner side
        // lies at 0 and is skipped, since the mirrored half would meet it there.
        if (centre.X - half.X > 0.001f)
            sheet.Wall(Low(-1, -1), Low(-1, 1), High(-1, 1), High(-1, -1), patch);
        sheet.Wall(High(-1, 1), High(1, 1), High(1, -1), High(-1, -1), patch);
        sheet.Wall(Low(-1, -1), Low(1, -1), Low(1, 1), Low(-1, 1), patch);
    }

    /// <summary>The right half of a block across the car's middle. Its upper and upright edges are cut off and catch the light.</summary>
    public static void BevelledBlock(this PatchedSurface sheet, Patch patch, Vector3 centre, Vector3 size, float bevel)
    {
        var half = size / 2;
        // Where the flat faces end and the bevels begin: a size of (0.4, 0.1, 0.2) with a bevel of
        // 0.01 gives (0.19, 0.04, 0.09). In X and Z the bevel must stay below half the size, or
        // these edges would cross the middle.
        var inner = half - new Vector3(bevel);
        int Add(float x, float y, float z, Vector3 normal) => sheet.Add(centre + new Vector3(x, y, z), normal);
        void Face(int a, int b, int c, int d)
        {
            sheet.Add(a, b, c, patch);
            sheet.Add(a, c, d, patch);
        }

        // The vertices of the front end, kept until the back end exists and the long faces can
        // join the two.
        var last = default((int Side, int SideFoot, int Top, int TopMiddle));
        foreach (var way in (int[])[1, -1])
        {
            var (z, facing) = (inner.Z * way, Vector3.UnitZ * way);
            // Each vertex takes the normal of the flat face it borders. A bevel joins vertices of
            // two such faces, so its shading turns smoothly from one to the other. X runs from 0
            // to half the width, so the block is whole after mirroring only if its centre has X 0.
            var now = (
                Side: Add(half.X, inner.Y, z, Vector3.UnitX),
                SideFoot: Add(half.X, -half.Y, z, Vector3.UnitX),
                Top: Add(inner.X, half.Y, z, Vector3.UnitY),
                TopMiddle: Add(0, half.Y, z, Vector3.UnitY)
            );
            var (corner, foot) = (Add(inner.X, inner.Y, half.Z * way, facing), Add(inner.X, -half.Y, half.Z * way, facing));
            var (middle, middleFoot) = (Add(0, inner.Y, half.Z * way, facing), Add(0, -half.Y, half.Z * way, facing));
            Face(corner, middle, middleFoot, foot);
            Face(corner, foot, now.SideFoot, now.Side);
            Face(corner, now.Top, now.TopMiddle, middle);
            // The small triangle where the three bevels of a corner meet.
            sheet.Add(corner, now.Side, now.Top, patch);
            // Runs in the second pass only, when both ends are there. The underside gets no face.
            if (way < 0)
            {
                Face(last.Side, now.Side, now.SideFoot, last.SideFoot);
                Face(last.Side, now.Side, now.Top, last.Top);
                Face(last.Top, now.Top, now.TopMiddle, last.TopMiddle);
            }
            last = now;
        }
    }

    /// <summary>An upright rectangle that faces one way.</summary>
    public static void Board(this PatchedSurface sheet, Patch patch, Vector3 centre, Vector2 half, Vector3 facing)
    {
        // Half is half the board's size, unlike the full size that Block takes. The facing must be
        // level and of unit length, or the width shrinks with the cross product.
        var (side, up) = (Vector3.Cross(Vector3.UnitY, facing) * half.X, Vector3.UnitY * half.Y);
        sheet.Wall(centre - side - up, centre + side - up, centre + side + up, centre - side + up, patch);
    }

    /// <summary>A superellipsoid, squarer with a higher power: for the backs of seats and headrests.</summary>
    public static void Pebble(
        this PatchedSurface sheet,
        Patch patch,
        Vector3 centre,
        Vector3 size,
        float power = 3,
        int around = 8,
        int over = 4,
        Quaternion? turn = null
    )
    {
        var first = sheet.Corners.Count;
        var rotation = turn ?? Quaternion.Identity;
        for (var i = 0; i <= over; i++)
        for (var j = 0; j < around; j++)
        {
            var (latitude, longitude) = (MathF.PI * (i / (float)over - 0.5f), MathF.Tau * j / around);
            var ball = new Vector3(
                MathF.Cos(latitude) * MathF.Cos(longitude),
                MathF.Sin(latitude),
                MathF.Cos(latitude) * MathF.Sin(longitude)
            );
            var (x, y, z) = (MathF.Abs(ball.X), MathF.Abs(ball.Y), MathF.Abs(ball.Z));
            // Stretches the unit direction until the powers of its coordinates add up to 1. A
            // power of 2 leaves a ball; with 3, the diagonal grows by about 1.2 while the points
            // on the axes stay, which makes it squarer.
            var reach = MathF.Pow(MathF.Pow(x, power) + MathF.Pow(y, power) + MathF.Pow(z, power), -1 / power);
            // The gradient of the superellipsoid, whose length doesn't matter as it is normalized
            // below. Dividing by the size keeps it upright on a stretched shape, so no side may be
            // zero.
            var normal = new Vector3(Signed(ball.X), Signed(ball.Y), Signed(ball.Z)) / size;
            sheet.Add(
                centre + Vector3.Transform(ball * reach * size / 2, rotation),
                Vector3.Normalize(Vector3.Transform(normal, rotation))
            );
        }
        for (var i = 0; i < over; i++)
        for (var j = 0; j < around; j++)
        {
            var (a, b) = (first + i * around + j, first + i * around + (j + 1) % around);
            // In the lowest row a and b are the same pole, and this triangle would have no area.
            if (i > 0)
                sheet.Add(a, b, b + around, patch);
            if (i < over - 1 || i == 0)
                sheet.Add(a, b + around, a + around, patch);
        }

        float Signed(float v) => MathF.CopySign(MathF.Pow(MathF.Abs(v), power - 1), v);
    }

    /// <summary>A round bar; open at its ends unless a patch closes the far one.</summary>
    public static void Tube(
        this PatchedSurface sheet,
        Patch patch,
        Vector3 from,
        Vector3 to,
        float fromRadius,
        float toRadius,
        int sides = 10,
        Patch? lid = null
    )
    {
        var axis = Vector3.Normalize(to - from);
        // A helper direction nearly parallel to the axis would give a cross product near zero, so
        // steep bars use X instead of Y.
        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, axis));
        var other = Vector3.Cross(axis, side);
        // Tilts the normals towards the thinner end: from radius 0.05 to 0.03 over a length of 0.1
        // the slope is 0.2.
        var slope = (fromRadius - toRadius) / Vector3.Distance(from, to);
        var first = sheet.Corners.Count;
        for (var i = 0; i < sides; i++)
        {
            var outward = side * MathF.Cos(MathF.Tau * i / sides) + other * MathF.Sin(MathF.Tau * i / sides);
            var normal = Vector3.Normalize(outward + axis * slope);
            sheet.Add(from + outward * fromRadius, normal);
            sheet.Add(to + outward * toRadius, normal);
        }
        for (var i = 0; i < sides; i++)
        {
            // Vertices come in pairs, near end first, so a + 1 is the far end of a. The remainder
            // is taken before doubling and joins the last side to the first.
            var (a, b) = (first + i * 2, first + (i + 1) % sides * 2);
            sheet.Add(a, b, b + 1, patch);
            sheet.Add(a, b + 1, a + 1, patch);
        }
        // The lid has vertices of its own, facing along the axis, which keeps the rim sharp. Disc
        // derives the same directions from the axis, so with equal sides its edge falls on the
        // bar's.
        if (lid != null)
            sheet.Disc(lid, to, axis, toRadius, sides);
    }

    /// <summary>A bent bar of one piece, open at its ends. Its rings lie in the planes that halve the angles of its path.</summary>
    public static void Pipe(this PatchedSurface sheet, Patch patch, IReadOnlyList<Vector3> path, float radius, int sides)
    {
        var start = Vector3.Normalize(path[1] - path[0]);
        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(start.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, start));
        var other = Vector3.Cross(start, side);
        // Offsets from the path, carried from joint to joint rather than worked out anew, so the
        // bar doesn't twist.
        var ring = new Vector3[sides];
        for (var i = 0; i < sides; i++)
            ring[i] = (side * MathF.Cos(MathF.Tau * i / sides) + other * MathF.Sin(MathF.Tau * i / sides)) * radius;
        var last = path.Count - 1;
        for (var joint = 0; joint <= last; joint++)
        {
            // At either end both directions are equal, which cuts the bar off square. Neighbouring
            // points must differ, and the path may not turn straight back, as the division below
            // would then be by zero.
            var before = joint == 0 ? start : Vector3.Normalize(path[joint] - path[joint - 1]);
            var after = joint == last ? before : Vector3.Normalize(path[joint + 1] - path[joint]);
            var across = before + after;
            var first = sheet.Corners.Count;
            for (var i = 0; i < sides; i++)
            {
                // Slides along the piece before the joint, and so stays on its surface.
                ring[i] -= before * (Vector3.Dot(ring[i], across) / Vector3.Dot(before, across));
                // In a right-angled bend the outermost offset grows to 1.41 times the radius, so
                // the normal needs its length taken out.
                sheet.Add(path[joint] + ring[i], Vector3.Normalize(ring[i]));
            }
            // Joins this ring to the one before it, which lies exactly one ring back in Corners;
            // the first joint has none.
            for (var i = 0; joint > 0 && i < sides; i++)
            {
                var (a, b) = (first + i, first + (i + 1) % sides);
                sheet.Add(a - sides, b - sides, b, patch);
                sheet.Add(a - sides, b, a, patch);
            }
        }
    }

    /// <summary>Rounds a path by cutting off its corners.</summary>
    public static Vector3[] Rounded(IReadOnlyList<Vector3> path) =>
        [
            path[0],
            .. Enumerable
                .Range(1, path.Count - 1)
                .SelectMany(i => (Vector3[])[Vector3.Lerp(path[i - 1], path[i], 0.25f), Vector3.Lerp(path[i - 1], path[i], 0.75f)]),
            path[^1],
        ];

    /// <summary>
    /// A flat fan of triangles around a middle vertex. The normal must have unit length: it is
    /// stored as given, and it also scales one of the two directions that span the circle.
    /// </summary>
    public static void Disc(this PatchedSurface sheet, Patch patch, Vector3 centre, Vector3 normal, float radius, int sides = 10)
    {
        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, normal));
        var other = Vector3.Cross(normal, side);
        var middle = sheet.Add(centre, normal);
        for (var i = 0; i < sides; i++)
            sheet.Add(centre + (side * MathF.Cos(MathF.Tau * i / sides) + other * MathF.Sin(MathF.Tau * i / sides)) * radius, normal);
        for (var i = 0; i < sides; i++)
            sheet.Add(middle, middle + 1 + i, middle + 1 + (i + 1) % sides, patch);
    }
}
