/*
 * Draws a cross-section along the stretch of a site, once for each side that Side asks for. Build
 * cuts the stretch into chunks of stations and makes each a shape of its own; Draw then spans
 * every band from one cross-section to the next. Bands are given as for one side, and Draw mirrors
 * them for the other.
 */
namespace Slipline.Content.Maps;

/// <summary>One band of a cross-section, between two corners in metres from the asphalt's edge and above the road.</summary>
internal readonly record struct Band(float Out0, float Up0, float Out1, float Up1, SurfaceKind Kind, uint Color, bool IsOnlyNear = false);

/// <summary>A cross-section extruded along the road: rails, kerbs, walls. Bands face the road, or upwards.</summary>
internal sealed record ExtrudedProfile(Side Side, params Band[] Bands) : Scenery
{
    /// <summary>
    /// Stations in one shape. Chunks share their border station, so no gap opens: 100 to 130
    /// becomes 100 to 112, 112 to 124 and 124 to 130.
    /// </summary>
    private const int Chunk = 12;

    // Metres that the texture covers.
    public const float MapSize = 1.6f;
    public const float RailMapSize = 5;

    /// <summary>Stations between two cross-sections.</summary>
    public int Step { get; init; } = 2;

    public DrawDistance DrawDistance { get; init; } = DrawDistance.Far;

    public override void Build(Site site)
    {
        var stations = site.Road.Stations;
        var (from, to) = (stations.At(site.From), stations.At(site.To));
        foreach (var side in Site.Factors(Side))
        {
            for (var first = from; first < to; first += Chunk)
            {
                var last = Math.Min(first + Chunk, to);
                site.Diorama.Shape(
                    site.Road.Point(stations[first], side * site.Road.HalfWidth),
                    DrawDistance,
                    first,
                    brush => Draw(site, brush, side, first, last)
                );
            }
        }
    }

    private void Draw(Site site, PropBuilder brush, int side, int first, int last)
    {
        // From afar every second cross-section is skipped, which cuts bends more coarsely.
        var step = brush.IsFar ? Step * 2 : Step;
        foreach (var band in Bands)
        {
            if (brush.IsFar && band.IsOnlyNear)
                continue;
            brush.In(band.Kind, band.Color);
            var mapSize = band.Kind switch
            {
                SurfaceKind.Rail => RailMapSize,
                SurfaceKind.Land => LandSurface.MapSize,
                SurfaceKind.Paint => PavingPainter.Size,
                _ => MapSize,
            };
            for (var i = first; i < last; i += step)
            {
                // The last piece is cut short at the chunk's end. With a step of 8 in a chunk of
                // 12 stations, the pieces are 8 and 4 long.
                var (a, b) = (site.Road.Stations[i], site.Road.Stations[Math.Min(i + step, last)]);
                Vector3 P(float distance, float outward, float up) => site.Road.Point(distance, site.Road.Beside(side, outward), up);
                var (p, q, r, s) = (
                    P(a, band.Out0, band.Up0),
                    P(b, band.Out0, band.Up0),
                    P(b, band.Out1, band.Up1),
                    P(a, band.Out1, band.Up1)
                );
                // Mirroring turns the order of the corners round. Passing them in reverse on the
                // left keeps the sheet facing the same way as on the right, towards the road or
                // upwards.
                if (side > 0)
                    brush.Sheet(p, q, r, s, mapSize);
                else
                    brush.Sheet(s, r, q, p, mapSize);
            }
        }
    }
}
