/*
 * Lets the player try suspension height, wheel angle and wheel offset on one axle. SetDependencies
 * pairs each slider with its service in _settings, and the other methods work by looping over
 * those pairs. It must run before Initialize, which would otherwise find no pairs and wire no
 * slider. A moved slider writes a try to its service, and the try lasts until SaveTryValues keeps
 * it or Hide reverts it.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>The three sliders of one axle, and the button that sets them back to the car's defaults.</summary>
public sealed class SuspensionBlock : UiComponent
{
    /// <summary>Values are rounded to this, since slider steps add up rounding errors and the services compare exactly.</summary>
    private const int Decimals = 3;

    private (Slider Slider, ICarWheelAxisModificationService<float> Service)[] _settings = [];

    public event Action? onValueChanged;

    public required Slider SuspensionHeightSlider { get; init; }
    public required Slider WheelAngleSlider { get; init; }
    public required Slider WheelOffsetSlider { get; init; }
    public required ExtendedButton RevertToDefaultButton { get; init; }

    public WheelAxisType WheelAxis { get; private set; }
    public bool HasTryValues => _settings.Any(setting => setting.Service.HasTryValues(WheelAxis));

    public void SetDependencies(ICarSuspensionHeightService heights, ICarWheelAngleService angles, ICarWheelOffsetService offsets) =>
        _settings = [(SuspensionHeightSlider, heights), (WheelAngleSlider, angles), (WheelOffsetSlider, offsets)];

    public void Initialize(WheelAxisType axis)
    {
        WheelAxis = axis;
        RevertToDefaultButton.Clicked += Click_RevertModificationsToDefault;
        foreach (var (slider, service) in _settings)
        {
            slider.Moved += value =>
            {
                // A slider value of 0.12345 is tried as 0.123.
                service.TryValue(axis, MathF.Round(value, Decimals));
                OnTried();
            };
        }
    }

    /// <param name="minHeight">Lowest suspension height of this car's axle, in metres.</param>
    public void Show(float minHeight)
    {
        SuspensionHeightSlider.Least = minHeight;
        // Starts from the saved values, so slider positions left over from tries that Hide
        // reverted do not come back.
        foreach (var (slider, service) in _settings)
            slider.Value = service.GetSavedValue(WheelAxis);
        ShowRevertButtonIfHasModifications();
    }

    /// <summary>Reverts the tried values.</summary>
    public void Hide()
    {
        foreach (var (_, service) in _settings)
            service.RevertTryValues(WheelAxis);
    }

    /// <summary>
    /// Call this before Hide to keep the tries, since Hide reverts them.
    /// </summary>
    public void SaveTryValues()
    {
        foreach (var (_, service) in _settings)
            service.SaveTryValues(WheelAxis);
    }

    private void Click_RevertModificationsToDefault()
    {
        foreach (var (slider, service) in _settings)
        {
            var value = service.GetDefaultValue(WheelAxis);
            // The default is only tried here, so it still needs SaveTryValues, and Hide undoes it
            // like a slider move.
            service.TryValue(WheelAxis, value);
            slider.Value = value;
        }
        OnTried();
    }

    private void OnTried()
    {
        ShowRevertButtonIfHasModifications();
        onValueChanged?.Invoke();
    }

    /// <summary>
    /// One setting that differs from its default is enough to show the button.
    /// </summary>
    private void ShowRevertButtonIfHasModifications() =>
        RevertToDefaultButton.SceneObject.SetActive(
            _settings.Any(setting => setting.Service.HasAnyModificationsCompareToDefault(WheelAxis))
        );
}
