using Slipline.Game.App;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>The instruments in the cockpit. The car turns its steering wheel itself.</summary>
public sealed class CustomCarDashboard : Component, IUpdate
{
    private ICarController? _carController;
    private IDistanceUnitService? _units;

    public CustomDashboardIndicatorArrow? SpeedArrow { get; init; }

    /// <summary>The needle of the speed on the face in miles. It is set by km/h too.</summary>
    public CustomDashboardIndicatorArrow? MilesArrow { get; init; }
    public SceneObject? MilesDial { get; init; }
    public CustomDashboardIndicatorArrow? RpmArrow { get; init; }

    public void SetDependencies(IDistanceUnitService units) => _units = units;

    public void Update()
    {
        if (_carController is not { } car)
            return;
        var isInMiles = _units?.GetSelectedUnitType() == DistanceUnitType.miles;
        MilesDial?.SetActive(isInMiles);
        (isInMiles ? MilesArrow : SpeedArrow)?.SetValue(car.SpeedKmh);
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
