using Slipline.Game.Garage;

namespace Slipline.Tuning;

/// <summary>A position of the garage's suspension sliders, with one camber and one offset for both axles.</summary>
internal sealed record Stance(float FrontHeight, float RearHeight, float Angle, float Offset)
{
    private const float Low = CarStance.MinHeight;
    private const float High = CarStance.MaxHeight;

    /// <summary>The ends of the sliders that affect the physics. Camber does so only by lowering the car.</summary>
    public static readonly Dictionary<string, Stance> Extremes = new()
    {
        ["low"] = new(Low, Low, CarStance.MaxAngle, CarStance.MaxOffset),
        ["high"] = new(High, High, 0, CarStance.MaxOffset),
        ["nose-down"] = new(Low, High, CarStance.MaxAngle, 0),
        ["nose-up"] = new(High, Low, CarStance.MaxAngle, 0),
    };

    private static readonly AsyncLocal<Stance?> Current = new();

    /// <summary>Set while <see cref="ForAllCarsIn"/> runs. Test tracks apply it to their cars.</summary>
    public static Stance? InUse => Current.Value;

    public T ForAllCarsIn<T>(Func<T> drives)
    {
        Current.Value = this;
        try
        {
            return drives();
        }
        finally
        {
            Current.Value = null;
        }
    }

    public void ApplyTo(CarStance car)
    {
        foreach (var axis in Enum.GetValues<WheelAxisType>())
        {
            var height = axis == WheelAxisType.Front ? FrontHeight : RearHeight;
            car.SetupAngle(axis, Angle);
            car.SetupOffset(axis, Offset);
            car.SetupSuspensionDistance(axis, CarSuspensionHeightFetcher.EffectiveDistance(height, Angle));
        }
    }
}
