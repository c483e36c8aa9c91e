namespace Slipline.Game.Foundation;

/// <summary>The version of the saved data. Increase it whenever older data must be migrated.</summary>
public interface IGameVersionService
{
    /// <summary>The version at the player's first launch.</summary>
    int FirstVersion { get; }
    int CurrentVersion { get; }

    /// <summary>True if the saved data is of another version.</summary>
    bool IsGameVersionChanged { get; }

    bool IsFirstVersionHigherOrEqual(int version);
    bool IsFirstVersionLess(int version);
}

/// <summary>Migrates saved data. If it fails, it is called again at the next launch.</summary>
public interface IGameVersionChangedListener
{
    void OnGameVersionChanged(int from, int to);
}

public sealed class GameVersionService(ISaveLoad saveLoad, IGameLogger logger, IReadOnlyList<IGameVersionChangedListener> listeners)
    : IGameVersionService,
        IFirstPassLoader
{
    private const string VersionKey = "gm2.vrs";
    private const string FirstVersionKey = "gm2.vrs.frst";

    public int FirstVersion { get; private set; }
    public int CurrentVersion => 15;
    public bool IsGameVersionChanged { get; private set; }

    public int LoadPriority => -502;

    public bool IsFirstVersionHigherOrEqual(int version) => FirstVersion >= version;

    public bool IsFirstVersionLess(int version) => FirstVersion < version;

    public Task LoadAsync()
    {
        FirstVersion = saveLoad.GetInt(FirstVersionKey);
        if (FirstVersion == 0)
            saveLoad.SetInt(FirstVersionKey, FirstVersion = CurrentVersion);

        var last = saveLoad.GetInt(VersionKey);
        IsGameVersionChanged = last != CurrentVersion;
        if (!IsGameVersionChanged)
            return Task.CompletedTask;

        logger.Log(GameLogType.GameLoad, $"Game Version Changed from {last} to {CurrentVersion}");
        foreach (var listener in listeners)
            listener.OnGameVersionChanged(last, CurrentVersion);
        saveLoad.SetInt(VersionKey, CurrentVersion);
        return Task.CompletedTask;
    }
}
