using Slipline.Game.Ui;

namespace Slipline.Game.World;

/// <summary>The settings for speed and density of traffic in free ride. Changes are saved at once.</summary>
public sealed class TrafficPresetScreen : FullScreenUI
{
    private ITrafficPresetService _presets = null!;
    private ITopBarButtonsService _topBar = null!;
    private IRaceMapSelectorUIService _mapSelection = null!;
    private IFullScreenUIService _fullScreenUIService = null!;
    private TrafficSpeedPreset _speedPreset;
    private TrafficDensityPreset _densityPreset;

    /// <summary>One segment for each preset, in order.</summary>
    public required ISegmentButtonsBlock SpeedButtonsBlock { get; init; }

    /// <inheritdoc cref="SpeedButtonsBlock"/>
    public required ISegmentButtonsBlock DensityButtonsBlock { get; init; }

    public void SetDependencies(
        ITrafficPresetService presets,
        ITopBarButtonsService topBar,
        IRaceMapSelectorUIService mapSelection,
        IFullScreenUIService fullScreenUIService
    ) => (_presets, _topBar, _mapSelection, _fullScreenUIService) = (presets, topBar, mapSelection, fullScreenUIService);

    public override void Initialize()
    {
        SpeedButtonsBlock.onSelectionChanged += index => Save((TrafficSpeedPreset)index, _densityPreset);
        DensityButtonsBlock.onSelectionChanged += index => Save(_speedPreset, (TrafficDensityPreset)index);
    }

    public override void OnShown()
    {
        _topBar.ShowBackButton<TrafficPresetScreen>(Close);
        (_speedPreset, _densityPreset) = (_presets.GetSavedSpeedPreset(), _presets.GetSavedDensityPreset());
        SpeedButtonsBlock.ForceSelectAtIndexWithoutNotify((int)_speedPreset);
        DensityButtonsBlock.ForceSelectAtIndexWithoutNotify((int)_densityPreset);
    }

    public override void OnHidden() => _topBar.HideBackButton<TrafficPresetScreen>();

    private void Save(TrafficSpeedPreset speed, TrafficDensityPreset density)
    {
        (_speedPreset, _densityPreset) = (speed, density);
        _presets.SavePreset(speed, density);
    }

    private void Close()
    {
        _fullScreenUIService.InstantHide<TrafficPresetScreen>();
        _mapSelection.InstantShowRestoreState();
    }
}
