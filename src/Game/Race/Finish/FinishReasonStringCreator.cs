/*
 * Maps finish reasons to labels of the localisation table, with an empty string for a reason that
 * has no label. In the localised version the Has methods call the lookup itself, so a new case in
 * a switch changes both answers together. The dummy version answers true with an empty text, so
 * callers must not take true as a promise of visible words.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Turns the reason for the end of a race into a localised text.</summary>
public interface IFinishReasonStringCreator
{
    bool HasWinReasonToString(WinReason winReason);
    string WinReasonToString(WinReason winReason);
    bool HasLoseReasonToString(LoseReason loseReason);
    string LoseReasonToString(LoseReason loseReason);
}

/// <summary>Bound by default: the finish screen shows the reason without text.</summary>
public sealed class DummyFinishReasonStringCreator : IFinishReasonStringCreator
{
    public bool HasWinReasonToString(WinReason winReason) => true;

    public string WinReasonToString(WinReason winReason) => "";

    public bool HasLoseReasonToString(LoseReason loseReason) => true;

    public string LoseReasonToString(LoseReason loseReason) => "";
}

public sealed class FinishReasonStringCreator(ILocalizationProvider localization) : IFinishReasonStringCreator
{
    public bool HasWinReasonToString(WinReason winReason) => WinReasonToString(winReason).Length > 0;

    public bool HasLoseReasonToString(LoseReason loseReason) => LoseReasonToString(loseReason).Length > 0;

    /// <summary>
    /// Reasons in one arm share a label: battle_win and elimination_race_win both look up
    /// FinishScreen.Labels.Win. A reason without an arm gets the empty string and so counts as
    /// having no text.
    /// </summary>
    public string WinReasonToString(WinReason winReason) =>
        winReason switch
        {
            WinReason.battle_win or WinReason.elimination_race_win => Text("Win"),
            WinReason.free_ride_exit => Text("DistanceTraveled"),
            WinReason.free_ride_crashed => Text("Crashed"),
            _ => "",
        };

    public string LoseReasonToString(LoseReason loseReason) =>
        loseReason switch
        {
            LoseReason.crashed or LoseReason.traffic_weave_crashed => Text("Crashed"),
            LoseReason.battle_lose or LoseReason.elimination_race_lose => Text("Lose"),
            _ => "",
        };

    private string Text(string name) => localization.GetLocalizationOrDefault(TextLocalizer.GameTable, $"FinishScreen.Labels.{name}");
}
