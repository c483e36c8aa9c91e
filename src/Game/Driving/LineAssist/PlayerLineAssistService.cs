/*
 * Keeps the line assist choice in the save data and copies it onto the player entities, so that a
 * change also reaches a car already in a race. PlayerCarFactory reads the saved choice for cars
 * created later.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

/// <summary>Whether the line assist for highways is switched on.</summary>
public interface IPlayerLineAssistService
{
    bool IsLineAssistEnabled();
    void SetLineAssistEnabled(bool isEnabled);
}

public sealed class PlayerLineAssistService(ISaveLoad saveLoad, GameContext game) : IPlayerLineAssistService
{
    private const string SaveKey = "pl.linasist";
    private const bool EnabledByDefault = true;

    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.Player);

    public bool IsLineAssistEnabled() => saveLoad.GetBool(SaveKey, EnabledByDefault);

    public void SetLineAssistEnabled(bool isEnabled)
    {
        saveLoad.SetBool(SaveKey, isEnabled);
        foreach (var player in _players)
            player.isLineAssistEnabled = isEnabled;
    }
}
