namespace Slipline.Game.Foundation;

/// <summary>Counts the launches of the game.</summary>
public interface IUserSessionService
{
    /// <summary>Includes the current launch once it has been counted.</summary>
    int SessionsCount { get; }
    void NewSessionStarted();
}

public sealed class UserSessionService(ISaveLoad saveLoad) : IUserSessionService
{
    private readonly SaveLoadCachedInt _count = new(saveLoad, "usr_sessio");

    public int SessionsCount => _count.GetInt();

    public void NewSessionStarted() => _count.Increment();
}
