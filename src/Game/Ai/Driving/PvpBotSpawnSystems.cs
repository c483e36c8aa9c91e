using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

/// <summary>Stops a new opponent's car from updating itself, since the race loop updates it.</summary>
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

/// <summary>Gives a new opponent the player's engine and gearbox. Only its relative power and target speed differ.</summary>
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
