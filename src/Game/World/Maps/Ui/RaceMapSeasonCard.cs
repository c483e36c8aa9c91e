/*
 * Shows one season of a map as a button and reports clicks by index. Initialize must come before
 * Refresh, which reads the map and season stored there. Refresh also works out the lock state that
 * Click goes by, so a card looks and acts according to the status at its last refresh.
 */
using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.World;

/// <summary>A button with a picture of a map in one season. It can be locked by the campaign, or announce a season to come.</summary>
public sealed class RaceMapSeasonCard : Component
{
    private IRaceMapUnlockStatusService _unlocks = null!;
    private ILocalizationProvider _localization = null!;
    private int _locationIndex;
    private int _seasonIndex;

    /// <summary>
    /// Passes the location index and then the season index, just as Initialize received them.
    /// Locked cards do not raise it.
    /// </summary>
    public event Action<int, int>? onClick;

    public required Image SeasonIcon { get; init; }

    /// <summary>The share of the picture's height, from its top, that fills the card.</summary>
    public float ShownHeight { get; init; } = 1;

    public required Color SeasonLockedColor { get; init; }
    public required Label SeasonName { get; init; }
    public required ExtendedButton SelectSeasonButton { get; init; }
    public required SceneObject ComingSoonHolder { get; init; }
    public required SceneObject LockedByCampaignHolder { get; init; }
    public required Label LockedByCampaignLabel { get; init; }

    public IRaceMap RaceMap { get; private set; } = null!;
    /// <summary>
    /// False until the first Refresh, so it says nothing about the map before then.
    /// </summary>
    public bool IsLocked { get; private set; }

    public void SetDependencies(IRaceMapUnlockStatusService unlocks, ILocalizationProvider localization) =>
        (_unlocks, _localization) = (unlocks, localization);

    public void Initialize(IRaceMap raceMap, int locationIndex, int seasonIndex)
    {
        (RaceMap, _locationIndex, _seasonIndex) = (raceMap, locationIndex, seasonIndex);
        // Each call subscribes again, so Initialize must run once per card or a click would be
        // reported twice.
        SelectSeasonButton.Clicked += Click;
    }

    public void Refresh()
    {
        var season = RaceMap.UIConfig.Seasons[_seasonIndex];
        SeasonName.Text = _localization.GetLocalizationOrDefault(
            TextLocalizer.GameTable,
            season.SeasonNameLocalizationKey,
            season.SeasonName
        );
        var waitsForCampaign = _unlocks.GetUnlockStatus(RaceMap) == RaceMapLockStatus.LockedByCampaign;
        // The campaign lock wins: a season that is coming soon on a map locked by the campaign
        // shows only the campaign holder, so the two holders are never active together.
        var isComing = !waitsForCampaign && season.Status == SeasonAvailabilityStatus.ComingSoon;
        IsLocked = waitsForCampaign || isComing;
        LockedByCampaignHolder.SetActive(waitsForCampaign);
        ComingSoonHolder.SetActive(isComing);
        // The number of races goes into the {0} of the text: for 3, the default reads "Complete 3
        // Races".
        if (waitsForCampaign)
            LockedByCampaignLabel.Text = string.Format(
                CultureInfo.InvariantCulture,
                _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.CompleteNRaces", "Complete {0} Races"),
                _unlocks.GetRacesToUnlockMap(RaceMap)
            );
        // Without an icon the sprite that is already there stays.
        if (season.Icon != null)
            SeasonIcon.Sprite = new Sprite(season.Icon, new Vector4(0, 0, 1, ShownHeight));
        SeasonIcon.Color = IsLocked ? SeasonLockedColor : Color.White;
    }

    private void Click()
    {
        if (IsLocked)
            SelectSeasonButton.Shake();
        else
            onClick?.Invoke(_locationIndex, _seasonIndex);
    }
}
