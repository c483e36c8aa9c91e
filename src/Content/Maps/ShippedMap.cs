using Slipline.Content.Maps.Workshop;
using Slipline.Game.World.Roads;
using Slipline.Game.World.Splines;

namespace Slipline.Content.Maps;

/// <summary>A place at one time of day: what the player chooses as a map. Its road, lanes and traffic are the place's.</summary>
internal sealed record ShippedMap(MapPlan Plan, DayTime Time)
{
    public string Hash => $"{Plan.Key}-{Time.ToString().ToLowerInvariant()}";
    public string SceneKey => $"maps/{Hash}/scene";
    public string SplineKey => $"maps/{Plan.Key}/spline";
    public string LanesKey => $"maps/{Plan.Key}/lanes";
    public string TrafficKey => $"maps/{Plan.Key}/traffic";
}
