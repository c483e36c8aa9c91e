using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Ai;

/// <summary>Runs for every opponent with its lead over the player.</summary>
public abstract class PvpBotStandingSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.SplineTotalTravelDistance));
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance)
    );

    public void Execute()
    {
        if (_players.First is not { } player)
            return;
        foreach (var bot in _bots)
            Execute(bot, bot.SplineTotalTravelDistance - player.SplineTotalTravelDistance);
    }

    /// <param name="lead">Metres along the road; negative behind the player.</param>
    protected abstract void Execute(GameEntity bot, float lead);
}

/// <summary>Sets an opponent's travel distance to its lead at the start, so that it can be compared with the player's.</summary>
public sealed class ActualizePvpBotTravelDistanceAfterCountdownAnimationFinishSystem(GameContext game, MetaContext meta)
    : PvpBotStandingSystem(game)
{
    private readonly Group<MetaEntity> _starts = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownAnimationFinished)
    );

    protected override void Execute(GameEntity bot, float lead)
    {
        if (_starts.HasEntities() && bot.isTrackTravelDistanceFromSpline)
            bot.ReplaceTravelDistance(lead);
    }
}

public sealed class CheckPvpBotCameraVisibilitySystem(GameContext game, IStaticDataProvider staticData) : PvpBotStandingSystem(game)
{
    protected override void Execute(GameEntity bot, float lead) =>
        bot.isVisibleToCamera = lead > staticData.GetPvpBotConfig().DistanceFromPlayerToBeInvisibleForCamera;
}

/// <summary>Counts the seconds for which an opponent has been ahead.</summary>
public sealed class CalculateTimeAfterPlayerSystem(GameContext game, MetaContext meta, ITimeService time) : PvpBotStandingSystem(game)
{
    private readonly Group<MetaEntity> _countdowns = meta.GetGroup(MetaMatcher.Countdown);

    protected override void Execute(GameEntity bot, float lead)
    {
        if (!bot.isCalculateTimeBeforeAfterPlayer)
            return;
        var soFar = bot.hasTimeAfterPlayer ? bot.TimeAfterPlayer : 0;
        bot.ReplaceTimeAfterPlayer(lead > 0 && !_countdowns.HasEntities() ? soFar + time.DeltaTime : 0);
    }
}

/// <summary>Counts the seconds for which an opponent has been behind.</summary>
public sealed class CalculateTimeBeforePlayerSystem(GameContext game, MetaContext meta, ITimeService time) : PvpBotStandingSystem(game)
{
    private readonly Group<MetaEntity> _countdowns = meta.GetGroup(MetaMatcher.Countdown);

    protected override void Execute(GameEntity bot, float lead)
    {
        if (!bot.isCalculateTimeBeforeAfterPlayer)
            return;
        var soFar = bot.hasTimeBeforePlayer ? bot.TimeBeforePlayer : 0;
        bot.ReplaceTimeBeforePlayer(lead < 0 && !_countdowns.HasEntities() ? soFar + time.DeltaTime : 0);
    }
}
