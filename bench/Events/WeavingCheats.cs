/*
 * Two drivers that follow a simple rule instead of weaving through traffic, for EventScores to
 * measure as blind entries. BlindLineDriver passes a fixed line to a LaneDriver; SameCarDriver
 * picks a traffic car anew in each frame and steers and accelerates relative to it. Both keep
 * state between frames.
 */
using Slipline.Content.Maps;
using Slipline.Engine.Entities;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>Drives at full speed on one line, without avoiding anything.</summary>
/// <param name="line">In metres to the right of the road's centre.</param>
internal sealed class BlindLineDriver(Func<Lanes, float> line) : Driver
{
    private const float ShoulderOffset = 1.85f;

    private static readonly float LaneWidth = MapList.Places.Single(static place => place.Key == "city").Road.LaneWidth;

    private LaneDriver? _driver;

    public static BlindLineDriver OnALaneLine() => new(static lanes => lanes.Right - LaneWidth / 2);

    public static BlindLineDriver OnTheShoulder() => new(static lanes => lanes.Right + ShoulderOffset);

    /// <summary>
    /// The line depends on the road's lanes, so the driver is made at the first call and then keeps
    /// that line.
    /// </summary>
    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road) =>
        (_driver ??= new LaneDriver(line(Lanes.Of(road)))).Drive(input, car, road);
}

/// <summary>Stays beside one traffic car and sways, so that this car leaves the close-pass zone again and again.</summary>
internal sealed class SameCarDriver : Driver
{
    private const float SwaySeconds = 1.6f;
    private const float SwayMetres = 1.2f;
    private const float MeanDistance = 3.1f;

    private readonly Group<GameEntity> _traffic = Contexts.sharedInstance.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.View, GameMatcher.SplineOffsetX, GameMatcher.Speed)
    );
    private float _seconds;

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        _seconds += TestGame.FrameSeconds;
        var lane = Lanes.Of(road).Right;
        // The nearest car, ahead or behind, among those within a metre of the right lane.
        var target = _traffic.Where(other => MathF.Abs(other.SplineOffsetX - lane) < 1).MinBy(other => MathF.Abs(Lead(other)));
        if (target == null)
            return;

        // Swings between 1.9 and 4.3 metres to the left of the target, once every 1.6 seconds.
        Follow(input, car, road, target.SplineOffsetX - MeanDistance + SwayMetres * MathF.Sin(_seconds * MathF.Tau / SwaySeconds));
        // The factor turns metres per second into kilometres per hour. A target at 20 m/s and 5
        // metres ahead gives 72 + 10 = 82; from 15 metres ahead the extra stays at 30, and from 10
        // metres behind at -20.
        Hold(input, car, target.Speed * 3.6f + Math.Clamp(Lead(target) * 2, -20, 30));

        float Lead(GameEntity other) => other.SplineTotalTravelDistance - car.SplineTotalTravelDistance;
    }
}
