namespace Slipline.Game.Foundation;

/// <summary>The token that long waits and flows attach to: it lasts as long as the game is not restarted.</summary>
public interface IGameCancellationTokenServices
{
    CancellationToken GetGameRestartCancellationToken();
}

public sealed class GameCancellationTokenServices : IGameCancellationTokenServices
{
    private readonly CancellationTokenSource _gameRestartCts = new();

    public CancellationToken GetGameRestartCancellationToken() => _gameRestartCts.Token;
}
