using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Race;

namespace Slipline.Game.World;

// A race begins in the thick of the traffic. Every race begins forward along the road.

/// <summary>The road ahead fills behind the curtain, wherever the camera looks in its flight round the car.</summary>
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

/// <summary>The cars ahead gather speed together with the player. At their full pace they would be gone before he has any.</summary>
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
