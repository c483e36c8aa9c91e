using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>Wheels that lean after hard hits next to them, less and less as the car drives on. Only the picture changes.</summary>
internal sealed class BentWheels(ICarController car)
{
    /// <summary>Degrees after the hardest hit.</summary>
    private const float MaxLean = 13;

    /// <summary>The severity of the lightest hit that bends a wheel.</summary>
    private const float MinSeverity = 0.65f;

    /// <summary>Degrees that stay until a repair.</summary>
    private const float LastingLean = 2.5f;

    /// <summary>Degrees per second by which the wheel returns to them.</summary>
    private const float Straightening = 0.9f;

    /// <summary>The camber in degrees that each bent wheel had before.</summary>
    private readonly Dictionary<ICarControllerWheel, float> _before = [];

    /// <param name="place">Of the hit, in the world.</param>
    /// <param name="severity">See <see cref="Crash.Severity"/>.</param>
    public void Bend(Vector3 place, float severity)
    {
        if (severity < MinSeverity || car.Wheels.Count == 0)
            return;
        var wheel = car.Wheels.MinBy(wheel => Vector3.DistanceSquared(wheel.WheelColliderTransform.Position, place))!;
        _before.TryAdd(wheel, wheel.Camber);
        wheel.SetCamber(MathF.Max(wheel.Camber, _before[wheel] + MaxLean * severity * severity));
    }

    public void Update(float deltaTime)
    {
        foreach (var (wheel, before) in _before)
            if (wheel.Camber > before + LastingLean)
                wheel.SetCamber(MathF.Max(before + LastingLean, wheel.Camber - Straightening * deltaTime));
    }

    public void Repair()
    {
        foreach (var (wheel, camber) in _before)
            wheel.SetCamber(camber);
        _before.Clear();
    }
}
