/*
 * Builds the relief of a building's walls as flat faces in a PropBuilder. Outlines are corners in
 * x and z, centred on the origin and ordered so that a side running towards +x faces +z. Ledge,
 * Relief and AwningRow are the entries; they walk the outline through Sides, which drops what
 * faces away from the road, and take each side's axes from Directions. Upright repeats that test
 * for each single wall, so flanks turned away from the road are dropped too.
 */
namespace Slipline.Content.Maps;

/// <summary>
/// What stands out from a building near the road: ledges, piers, balconies and awnings. Only the front towards +z and the two
/// sides have them, and only the near mesh.
/// </summary>
internal static class StreetFront
{
    /// <summary>Floors above the street up to which the details of single floors can be told apart.</summary>
    private const int DetailedFloors = 7;

    private static readonly (uint Cloth, uint Stripe)[] Awnings =
    [
        (0xC83848, 0xF4ECE0),
        (0x2C7C68, 0xF4ECE0),
        (0xE8A838, 0xF8F0E0),
        (0x3058A0, 0xF0F0F0),
        (0x7C3C70, 0xF0DCE8),
    ];

    /// <summary>A ledge round an outline, with its underside.</summary>
    public static void Ledge(this PropBuilder b, Vector2[] outline, float low, float height, float outward, Color color)
    {
        // Grown keeps the order of the corners, so one index serves both outlines.
        var outer = Grown(outline, outward);
        foreach (var (i, next) in Sides(outline))
        {
            b.Upright(outer[i], outer[next], low, low + height, color);
            // Only the outer face and this underside are built; the ledge has no top.
            if (!b.IsFar)
                b.In(SurfaceKind.Matt, color * 0.62f)
                    .Mesh.Face(At(outline[i], low), At(outline[next], low), At(outer[next], low), At(outer[i], low));
        }
    }

    /// <summary>The relief that goes with a facade's painted one.</summary>
    public static void Relief(this PropBuilder b, Facade facade, Color tint, Vector2[] outline, int floors)
    {
        // Returning here spares the far mesh all relief. Facades without a case below get none in
        // the near mesh either.
        if (b.IsFar)
            return;
        var (wall, trim) = (Tinted(FacadePainter.WallOf(facade), tint), Tinted(FacadePainter.TrimOf(facade), tint));
        switch (facade)
        {
            case Facade.GreenGlass:
                Piers(b, outline, floors, every: 1, 0.3f, 0.5f, trim);
                break;
            case Facade.Bronze:
            case Facade.Limestone:
                Piers(b, outline, floors, every: 2, 0.5f, 0.5f, trim);
                break;
            case Facade.Ribbon:
                // Counts up to and including the last detailed floor. Each ledge ends 0.05 m below
                // its floor line.
                for (var floor = 1; floor <= Math.Min(floors, DetailedFloors); floor++)
                    b.Ledge(outline, floor * CityShapes.FloorHeight - 0.3f, 0.25f, 0.9f, trim);
                break;
            case Facade.Balconies:
            case Facade.Concrete:
                Balconies(b, outline, floors, facade == Facade.Balconies ? trim : wall);
                break;
            case Facade.Brick:
            case Facade.Terracotta:
                b.Ledge(outline, CityShapes.FloorHeight * 3 - 0.2f, 0.4f, 0.3f, trim);
                break;
        }
    }

    /// <summary>Striped awnings over some of the shops, hung from a height on the walls round an outline.</summary>
    public static void AwningRow(this PropBuilder b, Vector2[] outline, float top)
    {
        const float reach = 1.5f;
        const float drop = 0.75f;
        const float valance = 0.3f;
        const int stripes = 5;
        const float stripeWidth = 0.57f;
        foreach (var (i, next) in Sides(outline))
        {
            var (along, outward, length) = Directions(outline[i], outline[next]);
            // A place is used only if a whole bay still fits before the corner, so a short side
            // gets no awning.
            for (var from = 0.5f; from + FacadePainter.BayWidth < length; from += FacadePainter.BayWidth)
            {
                // Both draws come before the skip, so each bay uses up the same random draws
                // whether or not an awning is built. Moving them below it would change the awnings
                // that follow, and make the far mesh draw differently from the near one.
                var isHung = b.Chance() < 0.4f;
                var (cloth, stripe) = b.Pick(Awnings);
                if (!isHung || b.IsFar)
                    continue;
                for (var s = 0; s < stripes; s++)
                {
                    var (left, right) = (
                        At(outline[i] + along * (from + s * stripeWidth), top),
                        At(outline[i] + along * (from + (s + 1) * stripeWidth), top)
                    );
                    // Shifts the upper edge to the outer one: 1.5 m out and 0.75 m down. With a
                    // top of 3.5 m the cloth ends at 2.75 m and the valance at 2.45 m.
                    var lean = At(outward * reach, -drop);
                    // An odd number of stripes puts the plain cloth at both ends, where it meets
                    // the valance of the same colour.
                    b.In(SurfaceKind.Matt, s % 2 == 0 ? cloth : stripe).Mesh.Face(left + lean, right + lean, right, left);
                }
                var (start, end) = (At(outline[i] + along * from, top), At(outline[i] + along * (from + stripes * stripeWidth), top));
                var (fallen, hem) = (At(outward * reach, -drop), Vector3.UnitY * valance);
                b.In(SurfaceKind.Matt, cloth).Mesh.Face(start + fallen - hem, end + fallen - hem, end + fallen, start + fallen);
            }
        }
    }

    private static void Piers(PropBuilder b, Vector2[] outline, int floors, int every, float width, float outward, Color color)
    {
        var top = floors * CityShapes.FloorHeight;
        foreach (var (i, next) in Sides(outline))
        {
            var (along, away, length) = Directions(outline[i], outline[next]);
            var (panels, bays) = CityShapes.BaysOf(length);
            // Counts the gaps, not the piers: 15 bays with every second one give 7 gaps and 8
            // piers, with one on each corner. At least 1 keeps the division below from dividing by
            // zero.
            var count = Math.Max(1, panels * bays / every);
            for (var pier = 0; pier <= count; pier++)
            {
                var middle = Vector2.Lerp(outline[i], outline[next], pier / (float)count);
                var (left, right, front) = (middle - along * (width / 2), middle + along * (width / 2), away * outward);
                // Front and two flanks, each running so that its outward direction points away
                // from the pier. On a wall that faces sideways, one flank looks towards -z and
                // Upright leaves it out.
                b.Upright(left + front, right + front, 0, top, color);
                b.Upright(right + front, right, 0, top, color * 0.86f);
                b.Upright(left, left + front, 0, top, color * 0.94f);
            }
        }
    }

    private static void Balconies(PropBuilder b, Vector2[] outline, int floors, Color color)
    {
        const float deep = 1.3f;
        const float high = 1.05f;
        foreach (var (i, next) in Sides(outline))
        {
            var (along, away, length) = Directions(outline[i], outline[next]);
            // The sides lead away from the road, where only the first balconies are seen.
            var bays = away.Y > 0.5f ? (int)(length / FacadePainter.BayWidth) : 2;
            // Two bays with a balcony, then one without: 8 bays give balconies at 0, 3 and 6. The
            // 2 set for the other sides lets the loop run once.
            for (var bay = 0; bay + 1 < bays; bay += 3)
            {
                // The side facing -x runs towards the road, so its near end is the last one; the
                // side facing +x starts at the road.
                var start = away.X < -0.5f ? length - 2 * FacadePainter.BayWidth : bay * FacadePainter.BayWidth;
                var (left, right) = (outline[i] + along * (start + 0.2f), outline[i] + along * (start + 2 * FacadePainter.BayWidth - 0.2f));
                var front = away * deep;
                // Stops before the top floor and before the last detailed one: 20 floors give
                // balconies on floors 1 to 6.
                for (var floor = 1; floor < Math.Min(floors, DetailedFloors); floor++)
                {
                    var low = floor * CityShapes.FloorHeight - 0.2f;
                    b.Upright(left + front, right + front, low, low + high, color);
                    b.Upright(right + front, right, low, low + high, color * 0.8f);
                    b.Upright(left, left + front, low, low + high, color * 0.88f);
                    b.In(SurfaceKind.Matt, color * 0.55f)
                        .Mesh.Face(At(left, low), At(right, low), At(right + front, low), At(left + front, low));
                }
            }
        }
    }

    /// <summary>A plain wall between two places, left out where it faces away from the road.</summary>
    private static void Upright(this PropBuilder b, Vector2 from, Vector2 to, float low, float high, Color color)
    {
        if (IsSeen(from, to))
            b.In(SurfaceKind.Matt, color).Mesh.Face(At(from, low), At(to, low), At(to, high), At(from, high));
    }

    /// <summary>
    /// Outward.Y is the z part, so sides turned up to 120 degrees from +z count as seen. Two equal
    /// corners give NaN, which fails the comparison and drops the side.
    /// </summary>
    private static bool IsSeen(Vector2 from, Vector2 to) => Directions(from, to).Outward.Y > -0.5f;

    /// <summary>The sides of an outline that can be seen from the road.</summary>
    private static IEnumerable<(int From, int To)> Sides(Vector2[] outline)
    {
        for (var i = 0; i < outline.Length; i++)
        {
            // The last corner joins up with the first.
            var next = (i + 1) % outline.Length;
            if (IsSeen(outline[i], outline[next]))
                yield return (i, next);
        }
    }

    private static (Vector2 Along, Vector2 Outward, float Length) Directions(Vector2 from, Vector2 to)
    {
        // Outward is Along turned a quarter: (1, 0) gives (0, 1). An outline in the opposite order
        // would face inwards, and the wrong sides would be dropped.
        var along = Vector2.Normalize(to - from);
        return (along, new(-along.Y, along.X), Vector2.Distance(from, to));
    }

    /// <summary>An outline whose corners lie farther from the middle. It suits those that are as wide as deep, or nearly.</summary>
    private static Vector2[] Grown(Vector2[] outline, float by) =>
        [.. outline.Select(corner => corner + new Vector2(MathF.Sign(corner.X), MathF.Sign(corner.Y)) * by)];

    /// <summary>
    /// The second part of a place is z; height goes between.
    /// </summary>
    private static Vector3 At(Vector2 place, float height) => new(place.X, height, place.Y);

    private static Color Tinted(Color color, Color tint) => new(color.R * tint.R, color.G * tint.G, color.B * tint.B);
}
