namespace Slipline.Content.Maps;

/// <summary>The shapes that the city's props share: walls with windows, posters and neon bands. An outline holds x and z, clockwise from above.</summary>
internal static class CityShapes
{
    public const float FloorHeight = 3.6f;

    private const float BayWidth = 3.3f;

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

    /// <summary>Walls with windows from one floor to another; a taper below 1 draws the top in.</summary>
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
        for (var i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            var bays = Math.Max(1, (int)MathF.Round(Vector2.Distance(from, to) / BayWidth));
            // A facade's column of the texture does not repeat sideways, so a long wall is split into panels.
            var panels = Math.Max(1, (int)MathF.Round(bays / (float)FacadePainter.Bays));
            var width = Math.Min(FacadePainter.Bays, bays / panels) / (float)FacadePainter.Bays;
            for (var panel = 0; panel < panels; panel++)
                Panel(Vector2.Lerp(from, to, panel / (float)panels), Vector2.Lerp(from, to, (panel + 1f) / panels), width);
        }

        void Panel(Vector2 from, Vector2 to, float width)
        {
            const float border = 0.004f;
            var shift = (int)b.Between(0, FacadePainter.Floors);
            var normal = new Vector3(from.Y - to.Y, 0, to.X - from.X);
            uint Corner(Vector2 at, float across, int floor) =>
                b.Mesh.Point(
                    new(at.X, floor * FloorHeight, at.Y),
                    normal,
                    new(((int)facade + across) / FacadePainter.Styles, (shift - floor) / (float)FacadePainter.Floors)
                );
            b.Mesh.Quad(
                Corner(from, border, fromFloor),
                Corner(to, width - border, fromFloor),
                Corner(to * taper, width - border, toFloor),
                Corner(from * taper, border, toFloor)
            );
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
