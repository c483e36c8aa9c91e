namespace Slipline.Content.Maps;

/// <summary>The shapes that the city's props share: walls with windows, posters and neon bands. An outline holds x and z, clockwise from above.</summary>
internal static class CityShapes
{
    public const float FloorHeight = FacadePainter.FloorHeight;

    /// <summary>Floors over which a street's shade fades up a wall, and the share of light that it leaves at the bottom.</summary>
    private const int ShadyFloors = 5;

    private const float StreetShade = 0.82f;

    public static Vector2[] Rectangle(float wide, float deep) =>
        [new(-wide / 2, deep / 2), new(wide / 2, deep / 2), new(wide / 2, -deep / 2), new(-wide / 2, -deep / 2)];

    /// <summary>A rectangle with its corners cut off.</summary>
    public static Vector2[] Chamfered(float wide, float deep, float cut)
    {
        var (x, z) = (wide / 2, deep / 2);
        return
        [
            new(cut - x, z),
            new(x - cut, z),
            new(x, z - cut),
            new(x, cut - z),
            new(x - cut, -z),
            new(cut - x, -z),
            new(-x, cut - z),
            new(-x, z - cut),
        ];
    }

    public static Vector2[] Scaled(this Vector2[] outline, float by) => [.. outline.Select(corner => corner * by)];

    /// <summary>
    /// Walls with windows from one floor to another; a taper below 1 draws the top in. They are darker towards the street.
    /// </summary>
    public static void Storeys(
        this PropBuilder b,
        Facade facade,
        Color tint,
        Vector2[] outline,
        int fromFloor,
        int toFloor,
        float taper = 1
    )
    {
        b.In(SurfaceKind.Facade, tint);
        var windows = b.Chance();
        // Low buildings have neither cornices nor machines under their roofs.
        var topFloor = toFloor > ShadyFloors ? toFloor : toFloor + 1;
        if (b.IsFar || toFloor <= ShadyFloors)
        {
            Ring(
                b,
                facade,
                tint,
                windows,
                outline,
                outline.Scaled(taper),
                (fromFloor, fromFloor * FloorHeight),
                (toFloor, toFloor * FloorHeight),
                topFloor
            );
            return;
        }
        var low = Math.Max(fromFloor, ShadyFloors);
        var middle = outline.Scaled(float.Lerp(1, taper, (low - fromFloor) / (float)(toFloor - fromFloor)));
        if (low > fromFloor)
            Ring(b, facade, tint, windows, outline, middle, (fromFloor, fromFloor * FloorHeight), (low, low * FloorHeight), topFloor);
        Ring(b, facade, tint, windows, middle, outline.Scaled(taper), (low, low * FloorHeight), (toFloor, toFloor * FloorHeight), topFloor);
    }

    /// <summary>A row of shops below the shape's origin, round an outline, with plain walls under it down to the ground.</summary>
    public static void Shops(this PropBuilder b, Color tint, Vector2[] outline, float ground)
    {
        b.In(SurfaceKind.Facade, tint);
        Ring(b, Facade.Shops, tint, b.Chance(), outline, outline, (0, -ShopPainter.Height), (1, 0), 0);
        b.In(SurfaceKind.Matt, 0x8C857A).Band(outline, ground, -ShopPainter.Height);
    }

    /// <summary>The bays of a wall, which its texture shows in one panel or several.</summary>
    public static (int Panels, int Bays) BaysOf(float length)
    {
        var bays = Math.Max(1, (int)MathF.Round(length / FacadePainter.BayWidth));
        var panels = Math.Max(1, (int)MathF.Round(bays / (float)FacadePainter.Bays));
        return (panels, Math.Min(FacadePainter.Bays, bays / panels));
    }

    /// <param name="windows">Decides which rooms are lit.</param>
    /// <param name="topFloor">The floor at which the wall ends, under its cornice.</param>
    private static void Ring(
        PropBuilder b,
        Facade facade,
        Color tint,
        float windows,
        Vector2[] bottom,
        Vector2[] top,
        (int Floor, float Height) low,
        (int Floor, float Height) high,
        int topFloor
    )
    {
        const float border = 0.002f;
        for (var i = 0; i < bottom.Length; i++)
        {
            var next = (i + 1) % bottom.Length;
            // A facade's column of the texture does not repeat sideways, so a long wall is split into panels.
            var (panels, bays) = BaysOf(Vector2.Distance(bottom[i], bottom[next]));
            var width = bays / (float)FacadePainter.Bays;
            var normal = new Vector3(bottom[i].Y - bottom[next].Y, 0, bottom[next].X - bottom[i].X);
            for (var panel = 0; panel < panels; panel++)
            {
                var shift = topFloor + FacadePainter.FirstFloor(facade, PositionRandom.Roll((int)(windows * 9999), i, panel));
                var (start, end) = (panel / (float)panels, (panel + 1f) / panels);
                uint Corner(Vector2[] outline, float along, float across, (int Floor, float Height) at)
                {
                    b.Mesh.Color = tint * float.Lerp(StreetShade, 1, Math.Clamp(at.Floor / (float)ShadyFloors, 0, 1));
                    var place = Vector2.Lerp(outline[i], outline[next], along);
                    return b.Mesh.Point(
                        new(place.X, at.Height, place.Y),
                        normal,
                        new(((int)facade + across) / FacadePainter.Styles, (shift - at.Floor) / (float)FacadePainter.Floors)
                    );
                }
                b.Mesh.Quad(
                    Corner(bottom, start, border, low),
                    Corner(bottom, end, width - border, low),
                    Corner(top, end, width - border, high),
                    Corner(top, start, border, high)
                );
            }
        }
    }

    /// <summary>Plain walls round an outline, in the current surface: a cornice, a crown, a band of neon.</summary>
    public static void Band(this PropBuilder b, Vector2[] outline, float low, float high, float taper = 1)
    {
        for (var i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            b.Mesh.Face(
                new(from.X, low, from.Y),
                new(to.X, low, to.Y),
                new(to.X * taper, high, to.Y * taper),
                new(from.X * taper, high, from.Y * taper)
            );
        }
    }

    /// <summary>An upright poster in its own proportions, facing along a level normal.</summary>
    public static void Poster(this PropBuilder b, PosterKind kind, int index, Vector3 centre, Vector3 normal, float width)
    {
        var (min, max) = PosterPainter.PlaceOf(kind, index % PosterPainter.Count);
        var right = new Vector3(-normal.Z, 0, normal.X) * (width / 2);
        var up =
            Vector3.UnitY
            * (
                width
                / 2
                * kind switch
                {
                    PosterKind.Blade => 4,
                    PosterKind.NeonWord => 0.25f,
                    PosterKind.Banner => 0.125f,
                    _ => 0.5f,
                }
            );
        var mesh = b.In(SurfaceKind.LitSign, Color.White).Mesh;
        mesh.Quad(
            mesh.Point(centre + right - up, normal, max),
            mesh.Point(centre - right - up, normal, new(min.X, max.Y)),
            mesh.Point(centre - right + up, normal, min),
            mesh.Point(centre + right + up, normal, new(max.X, min.Y))
        );
    }

    public static int AnyPoster(this PropBuilder b) => (int)b.Between(0, PosterPainter.Count);
}
