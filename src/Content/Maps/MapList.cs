using Slipline.Content.Baking;
using Slipline.Engine.Assets;
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>All maps. To add one, write its plan beside <see cref="Coast"/> and add it to <see cref="Places"/>.</summary>
public static class MapList
{
    internal static readonly MapPlan[] Places = [Coast.Plan, Harbour.Plan, City.Plan, Canyon.Plan];

    /// <summary>In the order of the map selection; the first is the one that a new player drives on.</summary>
    internal static readonly ShippedMap[] All =
    [
        .. from place in Places from time in (DayTime[])[DayTime.Evening, DayTime.Day, DayTime.Night] select new ShippedMap(place, time),
    ];

    internal static IEnumerable<IBakedAsset> Baked =>
        [new MapTextures(), .. Places.Select(static place => new BakedMap(place)), .. Places.SelectMany(static place => place.Theme.Baked)];

    /// <summary>The maps' entries in the static data.</summary>
    public static List<RaceMapSceneStrategyConfigEntity> Configs => [.. All.Select(static map => map.Config)];

    public static void Register(AssetRegistry assets)
    {
        foreach (var map in All)
            map.RegisterScene(assets);
        foreach (var map in All.DistinctBy(static map => map.Plan))
            map.RegisterRoad(assets);
    }
}
