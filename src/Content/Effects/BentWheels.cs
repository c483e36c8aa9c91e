using Slipline.Game.Vehicle;

namespace Slipline.Content.Effects;

/// <summary>Wheels that lean after hard hits next to them. Only the picture changes.</summary>
internal sealed class BentWheels(ICarController car)
{
    /// <summary>Degrees after the hardest hit, and the severity of the lightest one that bends a wheel.</summary>
    private const float MostLean = 13,
        LeastSeverity = 0.65f;

    /// <summary>The camber in degrees that each bent wheel had before.</summary>
    private readonly Dictionary<ICarControllerWheel, float> _before = [];

    /// <param name="place">Of the hit, in the world.</param>
    /// <param name="severity">See <see cref="CrashSeverity"/>.</param>
    public void Bend(Vector3 place, float severity)
    {
        if (severity < LeastSeverity || car.Wheels.Count == 0)
            return;
        var wheel = car.Wheels.MinBy(wheel => Vector3.DistanceSquared(wheel.WheelColliderTransform.Position, place))!;
        _before.TryAdd(wheel, wheel.Camber);
        wheel.SetCamber(MathF.Max(wheel.Camber, _before[wheel] + MostLean * severity * severity));
    }

    public void Repair()
    {
        foreach (var (wheel, camber) in _before)
            wheel.SetCamber(camber);
        _before.Clear();
    }
}
