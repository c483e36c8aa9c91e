/*
 * Builds a landmark prop from two towers and a block of storeys hung between them, then closes the
 * block's open underside, lights it and trims its edges with neon bands. The towers are drawn
 * under a shifted Place, which is put back before the block is drawn around the origin.
 */
namespace Slipline.Content.Maps;

/// <summary>An office building over both carriageways, which stands on two towers beside them.</summary>
internal static class GateHouse
{
    private const float Leg = 32;
    private const float LegWidth = 13;
    private const float Deep = 26;
    /// <summary>
    /// Counted in storeys, not metres: the number of the span's lowest floor.
    /// </summary>
    private const int MinFloorHeight = 4;
    private const int Floors = 11;

    public static readonly Prop Span = new(
        "gate house",
        DrawDistance.Landmark,
        static b =>
        {
            var (place, low, top) = (b.Place, MinFloorHeight * CityShapes.FloorHeight, Floors * CityShapes.FloorHeight);
            foreach (var x in (ReadOnlySpan<float>)[-Leg, Leg])
            {
                b.Place = Matrix4x4.CreateTranslation(x, 0, 0) * place;
                b.Storeys(Facade.BrassFins, Color.White, CityShapes.Rectangle(LegWidth, Deep + 3), -5, Floors + 3);
            }
            b.Place = place;
            // The towers' inner faces, 32 - 6.5 = 25.5, so the span fills the gap exactly.
            const float half = Leg - LegWidth / 2;
            b.Storeys(Facade.WhiteGrid, Color.White, CityShapes.Rectangle(2 * half, Deep), MinFloorHeight, Floors);
            b.In(SurfaceKind.Matt, 0xD8B070)
                .Mesh.Face(new(-half, low, -Deep / 2), new(half, low, -Deep / 2), new(half, low, Deep / 2), new(-half, low, Deep / 2));
            b.In(SurfaceKind.Neon, 0xFFE0A8);
            // Six light strips, from z = -11 to 9, hung 0.05 below the ceiling to stay visible.
            for (var z = -Deep / 2 + 2; z < Deep / 2; z += 4)
                b.Mesh.Face(
                    new(-half, low - 0.05f, z),
                    new(half, low - 0.05f, z),
                    new(half, low - 0.05f, z + 0.5f),
                    new(-half, low - 0.05f, z + 0.5f)
                );
            b.In(SurfaceKind.Neon, 0x58D8FF).Band(CityShapes.Rectangle(2 * half + 0.6f, Deep + 0.6f), low, low + 0.7f);
            b.Band(CityShapes.Rectangle(2 * half + 0.6f, Deep + 0.6f), top, top + 0.9f);
            b.Poster(PosterKind.Banner, 0, new(0, low + 3.4f, Deep / 2 + 0.7f), Vector3.UnitZ, 36);
        }
    )
    {
        // One solid for each tower; the span overhead has none.
        Solids = [new(LegWidth, 3, Deep, -Leg), new(LegWidth, 3, Deep, Leg)],
    };
}
