using Slipline.Content.Baking;
using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps;

internal static class MapList
{
    public static IEnumerable<IBakedAsset> Baked => [new BakedMap(Coast.Plan)];
}
