/*
 * Binds the distance unit, the opponent ghost and the privacy link to their services. OnWake hands
 * the player's changes on to the services, and ShowValues copies the services' state back into the
 * controls with setters that do not notify, so a refresh is not written back as a change.
 * SetDependencies has to run before both, because the fields start as null.
 */
using Slipline.Game.Ai;
using Slipline.Game.App;
using Slipline.Game.Config;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed class GameplaySettingsTab : SettingsTab
{
    private IDistanceUnitService _units = null!;
    private IGhostSystemService _ghosts = null!;
    private IDrevantAnalytics _analytics = null!;
    private IRemoteConfigService _remoteConfig = null!;

    /// <summary>In the order of <see cref="DistanceUnitType"/>.</summary>
    public required ISegmentButtonsBlock Units { get; init; }
    public required ICheckboxButton OpponentGhost { get; init; }
    public required WebLink PrivacyLink { get; init; }

    public void SetDependencies(
        IDistanceUnitService units,
        IGhostSystemService ghosts,
        IDrevantAnalytics analytics,
        IRemoteConfigService remoteConfig
    )
    {
        _units = units;
        _ghosts = ghosts;
        _analytics = analytics;
        _remoteConfig = remoteConfig;
    }

    protected override void OnWake()
    {
        Units.onSelectionChanged += index => _units.SelectUnitType((DistanceUnitType)index);
        OpponentGhost.onStateChanged += SetGhost;
    }

    protected override void ShowValues()
    {
        Units.ForceSelectAtIndexWithoutNotify((int)_units.GetSelectedUnitType());
        OpponentGhost.SetIsCheckedWithoutNotify(_ghosts.IsGhost);
        PrivacyLink.SetAddress(_remoteConfig.GetString(RemoteConfigKeys.PrivacyPageKey, RemoteConfigKeys.PrivacyPageDefaultValue));
    }

    /// <summary>
    /// Saves before it reports, and reads the values back last, so that the box ends up with the
    /// state the service now holds.
    /// </summary>
    private void SetGhost(bool isGhost)
    {
        _ghosts.SetIsGhost(isGhost);
        _analytics.ReportBotGhost(isGhost);
        ShowValues();
    }
}
