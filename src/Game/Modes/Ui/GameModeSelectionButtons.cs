using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

public abstract class IGameModeSelectionButton : Component
{
    public abstract void Initialize();
    public abstract void DisableButtonsClick();
    public abstract void EnableButtonsClick();
    public abstract void OnShown();
}

/// <summary>Leads into one mode. Without that mode there is no button.</summary>
public class GameModeSelectionButton : IGameModeSelectionButton
{
    private IGameModeSelector _selector = null!;
    private IReadOnlyList<IGameMode> _modes = [];
    private bool _isClickEnabled;

    public required GameModeHash GameModeHash { get; init; }
    public required Button Button { get; init; }

    public void SetDependencies(IGameModeSelector selector, IReadOnlyList<IGameMode> modes) => (_selector, _modes) = (selector, modes);

    public override void Initialize()
    {
        Button.Clicked += Click;
        SceneObject.SetActive(_modes.Any(mode => mode.GameModeHash == GameModeHash));
    }

    public override void DisableButtonsClick() => _isClickEnabled = false;
    public override void EnableButtonsClick() => _isClickEnabled = true;
    public override void OnShown() { }

    protected virtual void Click()
    {
        if (_isClickEnabled) _selector.EnterGameMode(GameModeHash);
    }
}

/// <summary>Opens once the player has got far enough in the campaign.</summary>
public sealed class GameModeSelectionButtonLockedByCampaign : GameModeSelectionButton
{
    private IEliminationRaceChapterProgressService _campaign = null!;
    private ILocalizationProvider _localization = null!;
    private bool _isUnlocked;

    public required int CompletedRacesNeeded { get; init; }
    public required Label NeededCountLabel { get; init; }
    public required Label ModeName { get; init; }
    public required Color UnlockedColor { get; init; }
    public required Color LockedColor { get; init; }

    /// <summary>Shown while the mode is locked.</summary>
    public required IReadOnlyList<SceneObject> LockedParts { get; init; }

    /// <summary>Shown once it is open.</summary>
    public required IReadOnlyList<SceneObject> UnlockedParts { get; init; }

    public void SetDependencies(IEliminationRaceChapterProgressService campaign, ILocalizationProvider localization) =>
        (_campaign, _localization) = (campaign, localization);

    public override void OnShown()
    {
        _isUnlocked = _campaign.GetCompletedRacesCount() >= CompletedRacesNeeded;
        ModeName.Color = _isUnlocked ? UnlockedColor : LockedColor;
        foreach (var part in LockedParts) part.SetActive(!_isUnlocked);
        foreach (var part in UnlockedParts) part.SetActive(_isUnlocked);
        NeededCountLabel.Text = string.Format(CultureInfo.InvariantCulture, _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.PlayNLevelToUnlock"), CompletedRacesNeeded);
    }

    protected override void Click()
    {
        if (_isUnlocked) base.Click();
        else if (Button is ExtendedButton button) button.Shake();
    }
}
