using Slipline.Game.Ai;
using Slipline.Game.App;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed class GameplaySettingsTab : SettingsTab
{
    private IDistanceUnitService _units = null!;
    private IGhostSystemService _ghosts = null!;
    private IDrevantAnalytics _analytics = null!;

    /// <summary>In the order of <see cref="DistanceUnitType"/>.</summary>
    public required ISegmentButtonsBlock Units { get; init; }
    public required ICheckboxButton OpponentGhost { get; init; }

    public void SetDependencies(IDistanceUnitService units, IGhostSystemService ghosts, IDrevantAnalytics analytics) =>
        (_units, _ghosts, _analytics) = (units, ghosts, analytics);

    protected override void OnWake()
    {
        Units.onSelectionChanged += index => _units.SelectUnitType((DistanceUnitType)index);
        OpponentGhost.onStateChanged += SetGhost;
    }

    protected override void ShowValues()
    {
        Units.ForceSelectAtIndexWithoutNotify((int)_units.GetSelectedUnitType());
        OpponentGhost.SetIsCheckedWithoutNotify(_ghosts.IsGhost);
    }

    private void SetGhost(bool isGhost)
    {
        _ghosts.SetIsGhost(isGhost);
        _analytics.ReportBotGhost(isGhost);
        ShowValues();
    }
}
