/*
 * Opens or locks a game mode button by comparing the finished campaign races with a needed number.
 * The check is made in OnShown and its result kept for IsOpen, so later progress counts only from
 * the next OnShown, and the dependencies must be set before the first.
 */
using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Stays locked until the player has finished a number of campaign races.</summary>
public sealed class GameModeSelectionButtonLockedByCampaign : GameModeSelectionButton
{
    private IEliminationRaceChapterProgressService _campaign = null!;
    private ILocalizationProvider _localization = null!;
    /// <summary>
    /// False, and so locked, until the first OnShown.
    /// </summary>
    private bool _isUnlocked;

    public required int CompletedRacesNeeded { get; init; }
    public required Label NeededCountLabel { get; init; }
    public required Label ModeName { get; init; }
    public required Color UnlockedColor { get; init; }
    public required Color LockedColor { get; init; }
    public required SceneObject LockedHolder { get; init; }

    protected override bool IsOpen => _isUnlocked;

    public void SetDependencies(IEliminationRaceChapterProgressService campaign, ILocalizationProvider localization) =>
        (_campaign, _localization) = (campaign, localization);

    public override void OnShown()
    {
        // With 5 needed, 4 finished races keep it locked and the fifth opens it; with 0 it is open
        // at once.
        _isUnlocked = _campaign.GetCompletedRacesCount() >= CompletedRacesNeeded;
        ModeName.Color = _isUnlocked ? UnlockedColor : LockedColor;
        LockedHolder.SetActive(!_isUnlocked);
        NeededCountLabel.Text = string.Format(
            CultureInfo.InvariantCulture,
            _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.PlayNLevelToUnlock"),
            CompletedRacesNeeded
        );
    }
}
