namespace Slipline.Game.Modes.Campaign;

/// <summary>The position of a race. A chapter past the last one means that the campaign is complete.</summary>
public readonly record struct RaceNumber(int ChapterIndex, int RaceIndex) : ISavedRecord
{
    public bool IsValid() => ChapterIndex >= 0 && RaceIndex >= 0;
}

/// <summary>
/// The player's place in the campaign. A win is saved at once, but the current race remains the
/// won one until the race state is left.
/// </summary>
public interface IEliminationRaceProgressionService
{
    /// <summary>Raised when a won race is left.</summary>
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

    /// <summary>
    /// Moves a position past the end of its chapter, as after a shortened chapter, to the next one. It must not end the
    /// campaign.
    /// </summary>
    private RaceNumber ReadSaved()
    {
        var saved = saveLoad.Read(SaveKey, default(RaceNumber));
        return configProvider.HasChapter(saved.ChapterIndex) && !configProvider.HasRace(saved) ? new(saved.ChapterIndex + 1, 0) : saved;
    }
}
