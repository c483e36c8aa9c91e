namespace Slipline.Game.Foundation;

/// <summary>The token for long waits and flows. It is cancelled when the game restarts.</summary>
public interface IGameCancellationTokenServices
{
    CancellationToken GetGameRestartCancellationToken();
}

public sealed class GameCancellationTokenServices : IGameCancellationTokenServices
{
    private readonly CancellationTokenSource _gameRestartCts = new();

    public CancellationToken GetGameRestartCancellationToken() => _gameRestartCts.Token;
}
