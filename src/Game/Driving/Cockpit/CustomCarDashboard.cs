using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>The instruments in the cockpit. The car turns its steering wheel itself.</summary>
public sealed class CustomCarDashboard : Component, IUpdate
{
    private ICarController? _carController;

    public CustomDashboardIndicatorArrow? SpeedArrow { get; init; }
    public CustomDashboardIndicatorArrow? RpmArrow { get; init; }

    public void Update()
    {
        if (_carController is not { } car)
            return;
        SpeedArrow?.SetValue(car.SpeedKmh);
        RpmArrow?.SetValue(car.EngineRPM);
    }

    protected override void OnWake() => _carController = SceneObject.GetInParents<ICarController>();
}

/// <summary>A needle that turns between two angles.</summary>
public sealed record CustomDashboardIndicatorArrow(
    Transform Arrow,
    float MaxIndicatorValue,
    float MinIndicatorRotationZ,
    float MaxIndicatorRotationZ
)
{
    public void SetValue(float value)
    {
        var shown = Math.Clamp(MathF.Abs(value) / MaxIndicatorValue, 0, 1);
        Arrow.LocalRotation = Angles.About(Vector3.UnitZ, float.Lerp(MinIndicatorRotationZ, MaxIndicatorRotationZ, shown));
    }
}
