using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

/// <summary>From its first frame on, the race updates the car.</summary>
public sealed class DisablePvpBotCarControllerAutomaticUpdateSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _newBots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.ViewSpawnedCallback, GameMatcher.CarController)
    );

    public void Execute()
    {
        foreach (var bot in _newBots)
            bot.CarController.DisableAutomaticUpdate();
    }
}

/// <summary>An opponent has the player's engine and gearbox; its power and target speed set it apart.</summary>
public sealed class FetchPvpBotAdaptiveParametersFromPlayerOnSpawnSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));
    private readonly Group<GameEntity> _newBots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.ViewSpawnedCallback, GameMatcher.CarController)
    );

    public void Execute()
    {
        if (_players.First is not { } player)
            return;
        foreach (var bot in _newBots)
            bot.CarController.CopySettingsFrom(player.CarController);
    }
}
