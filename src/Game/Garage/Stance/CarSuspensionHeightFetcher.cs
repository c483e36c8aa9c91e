namespace Slipline.Game.Garage;

/// <summary>
/// Applies the suspension height, lowered by the camber, to the player's car, and updates it with every tried value.
/// </summary>
public sealed class CarSuspensionHeightFetcher : Component
{
    private const float LoweringAtMaxAngle = 0.035f;
    private const float MinDistance = 0.1f;

    private ICarSuspensionHeightService _heights = null!;
    private ICarWheelAngleService _angles = null!;

    public required CarStance Stance { get; init; }

    /// <summary>The suspension distance for a height in metres and a camber in degrees.</summary>
    public static float EffectiveDistance(float height, float angle) =>
        MathF.Max(height - MathF.Abs(angle).RemapClamped(0, CarStance.MaxAngle, 0, LoweringAtMaxAngle), MinDistance);

    public void SetDependencies(ICarSuspensionHeightService heights, ICarWheelAngleService angles)
    {
        _heights = heights;
        _angles = angles;
    }

    protected override void OnWake()
    {
        UpdateAxis(WheelAxisType.Front);
        UpdateAxis(WheelAxisType.Rear);
        _heights.onValueChanged += OnValueChanged;
        _angles.onValueChanged += OnValueChanged;
    }

    protected override void OnDestroyed()
    {
        _heights.onValueChanged -= OnValueChanged;
        _angles.onValueChanged -= OnValueChanged;
    }

    private void OnValueChanged(WheelAxisType axis, float value) => UpdateAxis(axis);

    private void UpdateAxis(WheelAxisType axis) =>
        Stance.SetupSuspensionDistance(axis, EffectiveDistance(_heights.GetCurrentValue(axis), _angles.GetCurrentValue(axis)));
}
