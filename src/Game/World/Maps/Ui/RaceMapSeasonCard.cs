using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.World.Maps;

/// <summary>A picture of a map in one season, to click on. It may wait for the campaign, or not be there yet.</summary>
public sealed class RaceMapSeasonCard : Component
{
    private IRaceMapUnlockStatusService _unlocks = null!;
    private ILocalizationProvider _localization = null!;
    private IRaceMap _raceMap = null!;
    private int _locationIndex;
    private int _seasonIndex;
    private bool _isLocked;

    public event Action<int, int>? onClick;

    public required Image SeasonIcon { get; init; }
    public required Color SeasonLockedColor { get; init; }
    public required Label SeasonName { get; init; }
    public required ExtendedButton SelectSeasonButton { get; init; }
    public required SceneObject ComingSoonHolder { get; init; }
    public required SceneObject LockedByCampaignHolder { get; init; }
    public required Label LockedByCampaignLabel { get; init; }

    public void SetDependencies(IRaceMapUnlockStatusService unlocks, ILocalizationProvider localization) => (_unlocks, _localization) = (unlocks, localization);

    public void Initialize(IRaceMap raceMap, int locationIndex, int seasonIndex)
    {
        (_raceMap, _locationIndex, _seasonIndex) = (raceMap, locationIndex, seasonIndex);
        SelectSeasonButton.Clicked += Click;
    }

    public void Refresh()
    {
        var season = _raceMap.UIConfig.Seasons[_seasonIndex];
        SeasonName.Text = _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, season.SeasonNameLocalizationKey, season.SeasonName);
        var waitsForCampaign = _unlocks.GetUnlockStatus(_raceMap) == RaceMapLockStatus.LockedByCampaign;
        var isComing = !waitsForCampaign && season.Status == SeasonAvailabilityStatus.ComingSoon;
        _isLocked = waitsForCampaign || isComing;
        LockedByCampaignHolder.SetActive(waitsForCampaign);
        ComingSoonHolder.SetActive(isComing);
        if (waitsForCampaign)
            LockedByCampaignLabel.Text = string.Format(CultureInfo.InvariantCulture, _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.CompleteNRaces", "Complete {0} Races"), _unlocks.GetRacesToUnlockMap(_raceMap));
        if (season.Icon != null) SeasonIcon.Sprite = new Sprite(season.Icon);
        SeasonIcon.Color = _isLocked ? SeasonLockedColor : Color.White;
    }

    private void Click()
    {
        if (_isLocked) SelectSeasonButton.Shake();
        else onClick?.Invoke(_locationIndex, _seasonIndex);
    }
}
