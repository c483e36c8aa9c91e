using Slipline.Game.App.Units;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed class GameplaySettingsTab : SettingsTab
{
    private IDistanceUnitService _units = null!;

    /// <summary>In the order of <see cref="DistanceUnitType"/>.</summary>
    public required ISegmentButtonsBlock Units { get; init; }

    public void SetDependencies(IDistanceUnitService units) => _units = units;

    protected override void OnWake() => Units.onSelectionChanged += index => _units.SelectUnitType((DistanceUnitType)index);
    protected override void ShowValues() => Units.ForceSelectAtIndexWithoutNotify((int)_units.GetSelectedUnitType());
}
