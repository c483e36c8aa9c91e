/*
 * Keeps the list of rivals and an index into it. LoadAsync restores only the index; the list stays
 * empty until RecalculateBotConfigs fetches it and clamps the index, so reading a rival before
 * that throws. Both step methods go through Select, which stores the new index and then raises the
 * event.
 */
namespace Slipline.Game.Modes.Battle;

/// <summary>Holds the rivals on offer and the player's selection, which is saved.</summary>
public interface IPvpBotConfigSelector
{
    event Action? onPvpBotSelectionChanged;

    /// <summary>Draws new rivals. The selection keeps its index, as far as the new list reaches.</summary>
    void RecalculateBotConfigs();
    int GetBotConfigsCount();
    PvpBotCreationEntityConfig GetBotConfigAtIndex(int index);
    int GetSelectedBotConfigIndex();
    PvpBotCreationEntityConfig GetSelectedBotConfig();
    void SelectNextBotConfig();
    void SelectPreviousBotConfig();
}

public sealed class PvpBotConfigSelector(ISaveLoad saveLoad, IPvpBotConfigCreatorStrategy creator) : IPvpBotConfigSelector, IFirstPassLoader
{
    private const string SaveKey = "pvp.bo.i";

    private List<PvpBotCreationEntityConfig> _choices = [];
    private int _selectedIndex;

    public event Action? onPvpBotSelectionChanged;

    public int LoadPriority => 50011;

    public Task LoadAsync()
    {
        _selectedIndex = saveLoad.GetInt(SaveKey);
        return Task.CompletedTask;
    }

    public void RecalculateBotConfigs()
    {
        _choices = creator.CreateConfigs();
        // Math.Clamp would throw on an empty list too, since its upper bound would be -1, but its
        // message would not name the cause.
        if (_choices.Count == 0)
            throw new InvalidOperationException("The battle offers no rivals for the class of the player's car.");

        // The saved index may stem from a longer list: 4 with three rivals becomes 2. The clamped
        // value is neither saved nor announced; that happens in Select.
        _selectedIndex = Math.Clamp(_selectedIndex, 0, _choices.Count - 1);
    }

    public int GetBotConfigsCount() => _choices.Count;

    public PvpBotCreationEntityConfig GetBotConfigAtIndex(int index) => _choices[index];

    public int GetSelectedBotConfigIndex() => _selectedIndex;

    public PvpBotCreationEntityConfig GetSelectedBotConfig() => _choices[_selectedIndex];

    public void SelectNextBotConfig() => Select(_selectedIndex + 1);

    public void SelectPreviousBotConfig() => Select(_selectedIndex - 1);

    private void Select(int index)
    {
        // The callers don't check the ends, so index may be -1 or equal to the count here and has
        // to be brought into range before it is saved.
        _selectedIndex = _choices.CalculateCircleIndex(index);
        saveLoad.SetInt(SaveKey, _selectedIndex);
        onPvpBotSelectionChanged?.Invoke();
    }
}

public static class PvpBotConfigSelectorExtensions
{
    /// <summary>
    /// Copies the rivals into a new list, so a later recalculation does not change a result already
    /// handed out.
    /// </summary>
    public static IReadOnlyList<PvpBotCreationEntityConfig> GetBotConfigs(this IPvpBotConfigSelector selector) =>
        [.. Enumerable.Range(0, selector.GetBotConfigsCount()).Select(selector.GetBotConfigAtIndex)];
}
