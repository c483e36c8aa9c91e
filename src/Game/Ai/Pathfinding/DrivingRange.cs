using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>
/// The offsets between which an opponent keeps its centre. On a two-way road it has the forward lanes only, where wide
/// margins would hold it on the line between them.
/// </summary>
public static class DrivingRange
{
    // Metres between the car's side and the edge of its carriageway.
    private const float WanderMargin = 3;
    private const float MoveAwayMargin = 2.5f;
    private const float TwoWayMargin = 0.6f;
    private const float EdgeMargin = 0.3f;

    public static Vector2 WanderRange(this IRoadLinesInfoProvider road, GameEntity car) => road.Range(car, WanderMargin, TwoWayMargin);

    public static Vector2 MoveAwayRange(this IRoadLinesInfoProvider road, GameEntity car) => road.Range(car, MoveAwayMargin, TwoWayMargin);

    /// <summary>The range for passing obstacles, which limits every target.</summary>
    public static Vector2 PassingRange(this IRoadLinesInfoProvider road, GameEntity car) => road.Range(car, EdgeMargin, EdgeMargin);

    private static Vector2 Range(this IRoadLinesInfoProvider road, GameEntity car, float oneWayMargin, float twoWayMargin)
    {
        var distance = car.SplineTravelDistanceInLoop;
        var width = road.GetForwardWidthAtDistance(distance);
        var inset = car.Size3D.X / 2 + (road.HasOncomingLanesAtDistance(distance) ? twoWayMargin : oneWayMargin);
        return new(MathF.Min(width.FromX + inset, width.CenterX), MathF.Max(width.ToX - inset, width.CenterX));
    }
}
