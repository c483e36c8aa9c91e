using Slipline.Engine.Entities;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Drives through the gaps of the traffic, and slows down where there is none.</summary>
public sealed class TrafficDriver(float mostKmh, Func<Lanes, GapFinder> createGaps) : Driver
{
    private const float SecondsBetweenPlans = 0.1f,
        Slower = 20,
        Slowest = 50,
        SoonFaster = 10;

    /// <summary>In seconds. With a longer view, the driver would hardly ever find a gap that stays open.</summary>
    private const float Sight = 4.2f;

    private readonly Group<GameEntity> _traffic = Contexts.sharedInstance.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.View, GameMatcher.SplineOffsetX)
    );
    private GapFinder? _gaps;
    private float _untilPlan,
        _kmh;

    /// <summary>As fast as the gaps allow, and close past other cars.</summary>
    public static TrafficDriver Good() =>
        new(160, static lanes => new GapFinder(lanes, sidewaysSpeed: 2, sideMargin: 0.4f, sight: Sight) { Daring = 1 });

    /// <summary>A player in the first rides: careful, and without close passes.</summary>
    public static TrafficDriver Beginner() =>
        new(115, static lanes => new GapFinder(lanes, sidewaysSpeed: 1.5f, sideMargin: 0.5f, sight: Sight));

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        var gaps = _gaps ??= createGaps(Lanes.Of(road));
        if ((_untilPlan -= TestGame.FrameSeconds) <= 0)
        {
            _untilPlan = SecondsBetweenPlans;
            _kmh = MathF.Min(MathF.Min(mostKmh, SpeedForTheBends(car, road)), car.CarController.SpeedKmh + SoonFaster);
            while (!gaps.Plan(_traffic, car.SplineTotalTravelDistance, car.SplineOffsetX, _kmh / 3.6f) && _kmh > Slowest)
                _kmh -= Slower;
        }
        Follow(input, car, road, gaps.WantedOffset);
        Hold(input, car, _kmh);
    }
}
