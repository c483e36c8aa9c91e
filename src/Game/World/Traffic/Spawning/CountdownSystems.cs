using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Race;

namespace Slipline.Game.World;

// Prepare the traffic during the countdown, so that a race starts among other cars. Every race starts forwards along the road.

/// <summary>Counts the camera as moving forwards while it flies around the car, so that the road ahead fills behind the curtain.</summary>
public sealed class LookDownTheRoadWhileCountdownSystem(GameContext game, ICountdownStatusService countdown) : IExecuteSystem
{
    private readonly Group<GameEntity> _references = game.GetGroup(TrafficReference.Matcher);

    public void Execute()
    {
        if (!countdown.IsRunning)
            return;
        foreach (var reference in _references)
            reference.ReplaceMovingDirectionAlongSpline(DirectionAlongSpline.ForwardAlongSpline);
    }
}

/// <summary>Slows the cars ahead down until the start. At full speed they would be gone before the player has caught up.</summary>
public sealed class CrawlWhileCountdownSystem(GameContext game, ICountdownStatusService countdown, IStaticDataProvider staticData)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.MovingForwardAlongSpline, GameMatcher.Speed)
    );

    public void Execute()
    {
        if (!countdown.IsRunning)
            return;
        var crawl = staticData.GetBackgroundCarConfig().SpeedWhileCountdownKmh.FromKMHToMeterPerSecond();
        foreach (var car in _cars)
            if (car.Speed > crawl)
                car.SetSpeed(crawl);
    }
}
