/*
 * Writes the localized name of the saved traffic density into a label. The key is
 * "Traffic.Density." followed by the preset's text form. It is read when the component is enabled,
 * so a preset saved later appears only after the next enabling.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.World;

/// <summary>Shows the traffic density that the player has selected.</summary>
public sealed class TrafficDensityLabel : UiComponent
{
    private ITrafficPresetService _presets = null!;
    private ILocalizationProvider _localization = null!;

    public required Label Label { get; init; }

    public void SetDependencies(ITrafficPresetService presets, ILocalizationProvider localization) =>
        (_presets, _localization) = (presets, localization);

    protected override void OnEnabled() =>
        Label.Text = _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, $"Traffic.Density.{_presets.GetSavedDensityPreset()}");
}
