namespace Slipline.Content.Maps;

/// <summary>A round quarter. Its buildings rise to this many floors in the middle; with none it is a park.</summary>
internal readonly record struct Quarter(float X, float Z, float Radius, int Floors);

/// <summary>Fills the land with buildings: densely near the road, and farther out only with those high enough to be seen.</summary>
internal sealed record CityBlocks(params Quarter[] Quarters) : Scenery
{
    private const float Block = 72;
    private const int Blocks = 38;
    private const float FromRoad = 85;
    private const float FromWater = 32;
    private const float CloseReach = 260;
    private const float FarReach = 1100;

    public override void Build(Site site)
    {
        for (var i = -Blocks; i <= Blocks; i++)
        for (var j = -Blocks; j <= Blocks; j++)
        {
            float Roll(int seed) => PositionRandom.Roll(i, j, seed);
            var at = new Vector2(i + 0.4f * Roll(1), j + 0.4f * Roll(2)) * Block;
            var (distance, offset) = site.Road.Find(at.X, at.Y);
            var (away, inland) = (MathF.Abs(offset), site.Land.Shore.Measure(at.X, at.Y).Inland);
            if (away < FromRoad || inland < FromWater || Quarters.Any(quarter => quarter.Floors == 0 && Depth(quarter, at) > 0))
                continue;

            var raised = Quarters.Max(quarter => quarter.Floors * Depth(quarter, at));
            var isExposed = away < CloseReach || inland < FromWater + Block;
            var share =
                isExposed ? 0.8f
                : raised > 8 ? 0.55f
                : away < FarReach ? 0.09f
                : 0;
            if (Roll(3) >= share)
                continue;

            var floors = float.Lerp(isExposed ? 5 : 10, 20, Roll(4) * Roll(4)) + raised * float.Lerp(0.4f, 1, Roll(5));
            var place = site.Road.Place(distance, 0) with { Translation = new(at.X, 0, at.Y) };
            if (site.HasRoomFor(CityBuildings.OfficeBlock, place))
                site.Put(CityBuildings.Distant((int)floors), place, isDistant: true);
        }
    }

    /// <summary>1 in the middle of a quarter, 0 at its rim and beyond.</summary>
    private static float Depth(Quarter quarter, Vector2 at) =>
        MathF.Max(0, 1 - Vector2.Distance(at, new(quarter.X, quarter.Z)) / quarter.Radius);
}
