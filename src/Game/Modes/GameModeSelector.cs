namespace Slipline.Game.Modes;

/// <summary>Enters game modes, and returns the current one.</summary>
public interface IGameModeSelector
{
    bool IsGameModeSelected { get; }

    /// <summary>The mode that was entered last, also while the player is back in the menu.</summary>
    IGameMode GetCurrentGameMode();

    void EnterGameMode(GameModeHash gameModeHash);
}

public sealed class GameModeSelector(IReadOnlyList<IGameMode> modes, IGameLogger logger) : IGameModeSelector
{
    private IGameMode? _currentMode;

    public bool IsGameModeSelected => _currentMode != null;

    public IGameMode GetCurrentGameMode() => _currentMode ?? throw new InvalidOperationException("No game mode has been entered yet.");

    public void EnterGameMode(GameModeHash gameModeHash)
    {
        if (modes.FirstOrDefault(mode => mode.GameModeHash == gameModeHash) is not { } found)
        {
            logger.LogError(GameLogType.Game, $"Game mode with hash {gameModeHash} not found");
            return;
        }
        _currentMode = found;
        found.EnterModeAsync().Forget();
    }
}
