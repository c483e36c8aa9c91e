/*
 * Reduces the triangle count of a PatchedSurface in place, in two passes that edit only its
 * triangle list. Weld makes triangles share one index for matching corners; it should run before
 * Thin, because Thin finds neighbours by index and takes an unwelded seam for a border. Thin then
 * pulls one corner at a time onto a neighbour, with OffLine and Fits deciding whether shape and
 * shading survive. Corners are never moved or deleted, so indices stay valid and unused corners
 * stay in the list.
 */
namespace Slipline.Content.Cars;

/// <summary>
/// Simplifies a surface by removing the vertices that change its shape and its normals least. Cutting patches leaves
/// many of them behind.
/// </summary>
public static class MeshSimplifier
{
    /// <summary>Joins vertices that are alike, so that flat areas made of several walls can be simplified as one.</summary>
    public static void Weld(this PatchedSurface sheet)
    {
        var first = new Dictionary<(Vector3, Vector3, float), int>();
        var same = new int[sheet.Corners.Count];
        for (var i = 0; i < same.Length; i++)
        {
            var (position, normal, along) = sheet.Corners[i];
            // Positions match in steps of 0.00005 and normals in steps of 0.001, but the place
            // around the ring must be equal exactly. Near values on either side of a rounding
            // limit stay apart.
            var key = (Vector3.Round(position * 20_000), Vector3.Round(normal * 1000), along);
            same[i] = first.TryGetValue(key, out var known) ? known : first[key] = i;
        }
        for (var i = 0; i < sheet.Triangles.Count; i++)
        {
            var (a, b, c, patch) = sheet.Triangles[i];
            sheet.Triangles[i] = (same[a], same[b], same[c], patch);
        }
        // Triangles with two corners welded together have no area left.
        sheet.Triangles.RemoveAll(static t => t.A == t.B || t.B == t.C || t.A == t.C);
    }

    /// <summary>
    /// A removed corner may lie at most tolerance off the new surface, and the cosine between its
    /// normal and the interpolated one must reach shine: 0.9992 allows about 2.3 degrees.
    /// </summary>
    public static void Thin(this PatchedSurface sheet, float tolerance = 0.0008f, float shine = 0.9992f)
    {
        var around = new List<int>?[sheet.Corners.Count];
        for (var i = 0; i < sheet.Triangles.Count; i++)
        {
            var (a, b, c, _) = sheet.Triangles[i];
            (around[a] ??= []).Add(i);
            (around[b] ??= []).Add(i);
            (around[c] ??= []).Add(i);
        }
        // Removed triangles are only marked until the end, since the lists in around hold triangle
        // indices that must not shift.
        var gone = new bool[sheet.Triangles.Count];
        // Each removal changes the fans of its neighbours, so a later round may remove corners
        // that an earlier one had to keep.
        for (var round = 0; round < 4; round++)
        for (var corner = 0; corner < around.Length; corner++)
            if (around[corner] is { Count: > 0 })
                TryRemove(corner);

        var kept = 0;
        for (var i = 0; i < gone.Length; i++)
            if (!gone[i])
                sheet.Triangles[kept++] = sheet.Triangles[i];
        sheet.Triangles.RemoveRange(kept, sheet.Triangles.Count - kept);

        void TryRemove(int corner)
        {
            var fan = around[corner]!;
            // Edges at this corner that do not join two triangles of one patch belong to a border.
            var spokes = new Dictionary<int, (Patch Patch, int Count)>();
            foreach (var i in fan)
            {
                var (a, b, c, patch) = sheet.Triangles[i];
                foreach (var end in (int[])[a, b, c])
                {
                    if (end == corner)
                        continue;
                    // An inner edge counts 1, then 2. A change of patch sets 9, which can only
                    // grow, so it never passes for 2.
                    spokes[end] = spokes.TryGetValue(end, out var spoke) ? (patch, spoke.Patch == patch ? spoke.Count + 1 : 9) : (patch, 1);
                }
            }
            var border = spokes.Where(static spoke => spoke.Value.Count != 2).Select(static spoke => spoke.Key).ToArray();
            // No border edges means an inner corner, two a corner along a border line. Other
            // counts mark ends or junctions, which must stay.
            if (border.Length is not (0 or 2))
                return;
            var here = sheet.Corners[corner];
            if (border.Length == 2 && OffLine(here, sheet.Corners[border[0]], sheet.Corners[border[1]]))
                return;
            // A border corner may only slide along its border, or the outline of the patch would
            // change.
            var targets =
                border.Length == 2
                    ? border
                    : spokes.Keys.OrderBy(end => Vector3.DistanceSquared(sheet.Corners[end].Position, here.Position)).ToArray();
            foreach (var target in targets)
            {
                if (!Fits(corner, target, border.Length == 2))
                    continue;
                foreach (var i in fan)
                {
                    var (a, b, c, patch) = sheet.Triangles[i];
                    // Triangles that hold the target collapse to a line; the others stay and take
                    // the target in place of the corner.
                    if (a == target || b == target || c == target)
                    {
                        gone[i] = true;
                        foreach (var end in (int[])[a, b, c])
                            if (end != corner)
                                around[end]!.Remove(i);
                        continue;
                    }
                    sheet.Triangles[i] = (a == corner ? target : a, b == corner ? target : b, c == corner ? target : c, patch);
                    around[target]!.Add(i);
                }
                around[corner] = null;
                return;
            }
        }

        bool OffLine(PatchedSurface.Corner p, PatchedSurface.Corner a, PatchedSurface.Corner b)
        {
            var along = b.Position - a.Position;
            var t = Vector3.Dot(p.Position - a.Position, along) / along.LengthSquared();
            return t is <= 0 or >= 1
                || Vector3.Distance(p.Position, a.Position + along * t) > tolerance
                || Vector3.Dot(Vector3.Normalize(Vector3.Lerp(a.Normal, b.Normal, t)), p.Normal) < shine;
        }

        bool Fits(int corner, int target, bool onBorder)
        {
            var (here, there) = (sheet.Corners[corner], sheet.Corners[target]);
            // On a border OffLine has already compared the normals, so only the shape tests
            // remain.
            var covered = onBorder;
            foreach (var i in around[corner]!)
            {
                var (a, b, c, _) = sheet.Triangles[i];
                if (a == target || b == target || c == target)
                    continue;
                // Turned so that the removed corner comes first.
                while (a != corner)
                    (a, b, c) = (b, c, a);
                var (p, q) = (sheet.Corners[b], sheet.Corners[c]);
                var before = Vector3.Cross(p.Position - here.Position, q.Position - here.Position);
                var after = Vector3.Cross(p.Position - there.Position, q.Position - there.Position);
                var size = after.Length();
                // Rejects slivers, faces turned from their normals (three aligned unit normals
                // would give 3 times size) and faces that tilt by more than about 14 degrees.
                if (
                    size < 1e-7f
                    || Vector3.Dot(after, there.Normal + p.Normal + q.Normal) < size
                    || Vector3.Dot(before, after) < 0.97f * before.Length() * size
                )
                    return false;
                var normal = after / size;
                if (MathF.Abs(Vector3.Dot(normal, here.Position - there.Position)) > tolerance)
                    return false;
                if (covered)
                    continue;
                // u and v are the weights of p and q at the removed corner's place in the new
                // triangle; the target has the rest. Outside the triangle, another one must cover
                // it.
                var u = Vector3.Dot(Vector3.Cross(q.Position - there.Position, here.Position - there.Position), -normal) / size;
                var v = Vector3.Dot(Vector3.Cross(p.Position - there.Position, here.Position - there.Position), normal) / size;
                if (u < -0.001f || v < -0.001f || u + v > 1.001f)
                    continue;
                covered = Vector3.Dot(Vector3.Normalize(there.Normal * (1 - u - v) + p.Normal * u + q.Normal * v), here.Normal) >= shine;
                if (!covered)
                    return false;
            }
            // Still false if no new triangle covers the place of an inner corner, which then
            // stays.
            return covered;
        }
    }
}
