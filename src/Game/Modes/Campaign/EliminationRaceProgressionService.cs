namespace Slipline.Game.Modes.Campaign;

/// <summary>A race of the campaign. Past the last chapter it says that the campaign is done.</summary>
public readonly record struct RaceNumber(int ChapterIndex, int RaceIndex) : ISavedRecord
{
    public bool IsValid() => ChapterIndex >= 0 && RaceIndex >= 0;
}

/// <summary>
/// The player's place in the campaign. It advances in two moves: a win is saved at once, while everybody still sees the
/// race that was won; the new place counts from when the race has been left.
/// </summary>
public interface IEliminationRaceProgressionService
{
    /// <summary>The player has moved on.</summary>
    event Action? onRaceCompleted;

    RaceNumber GetCurrentRaceNumber();
    RaceNumber GetNextRaceNumber();
    void OnRaceCompleted();
    void ActualizeCurrentRaceNumber();
}

public sealed class EliminationRaceProgressionService(ISecureSaveLoad saveLoad, IEliminationRaceConfigProvider configProvider)
    : IEliminationRaceProgressionService
{
    private const string SaveKey = "el.rc.cmpg";

    private RaceNumber? _currentRaceNumber;

    public event Action? onRaceCompleted;

    public RaceNumber GetCurrentRaceNumber() => _currentRaceNumber ??= ReadSaved();

    public RaceNumber GetNextRaceNumber()
    {
        var current = GetCurrentRaceNumber();
        if (!configProvider.HasRace(current))
            return current;
        var next = current with { RaceIndex = current.RaceIndex + 1 };
        return configProvider.HasRace(next) ? next : new RaceNumber(current.ChapterIndex + 1, 0);
    }

    public void OnRaceCompleted() => saveLoad.Write(SaveKey, GetNextRaceNumber());

    public void ActualizeCurrentRaceNumber()
    {
        var before = GetCurrentRaceNumber();
        _currentRaceNumber = ReadSaved();
        if (_currentRaceNumber != before)
            onRaceCompleted?.Invoke();
    }

    /// <summary>A place past the end of its chapter, in a damaged save or a shortened chapter, must not end the whole campaign.</summary>
    private RaceNumber ReadSaved()
    {
        var saved = saveLoad.Read(SaveKey, default(RaceNumber));
        return configProvider.HasChapter(saved.ChapterIndex) && !configProvider.HasRace(saved) ? new(saved.ChapterIndex + 1, 0) : saved;
    }
}
