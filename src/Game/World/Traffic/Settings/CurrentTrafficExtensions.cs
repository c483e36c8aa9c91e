namespace Slipline.Game.World;

internal static class CurrentTrafficExtensions
{
    /// <summary>
    /// The traffic of the loaded map, and the distance up to which its cars can appear: half a lap, since anything farther is
    /// closer behind the player.
    /// </summary>
    public static (TrafficConfig Traffic, float Farthest) GetCurrentTraffic(this IRaceMapSelector maps)
    {
        var map = maps.GetCurrentRaceMap();
        if (map?.TrafficConfig is not { } traffic || map.MapSpline is not { } road)
            throw new InvalidOperationException("Traffic needs a map that is loaded.");
        return (traffic, road.SplineLengthFloat * 0.5f);
    }
}
