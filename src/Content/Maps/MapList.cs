using Slipline.Content.Baking;
using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps;

internal static class MapList
{
    public static readonly MapPlan[] Places = [Coast.Plan];

    /// <summary>In the order of the map selection; the first is the one that a new player drives on.</summary>
    public static readonly ShippedMap[] All =
    [
        .. from place in Places from time in (DayTime[])[DayTime.Evening, DayTime.Day, DayTime.Night] select new ShippedMap(place, time),
    ];

    public static IEnumerable<IBakedAsset> Baked => [new MapTextures(), .. Places.Select(static place => new BakedMap(place))];
}
