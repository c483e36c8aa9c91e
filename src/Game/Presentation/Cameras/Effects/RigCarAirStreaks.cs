using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Emits streaks that rush past the camera at speed, either through the air or along the road.</summary>
public sealed class RigCarAirStreaks : RigCarEffect, IRigCarCamera
{
    /// <summary>Metres behind the car's middle at which the road leaves the picture.</summary>
    private const float BehindTheCar = 3;

    private float _dynamicMultiplier = 1;

    public required ParticleEmitter Emitter { get; init; }

    /// <summary>km/h.</summary>
    public required float MinSpeed { get; init; }
    public required float MaxSpeed { get; init; }

    /// <summary>Height of the streaks above the road, in metres. Null: they spread around the camera.</summary>
    public float? HeightAboveRoad { get; init; }

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = Math.Clamp(dynamicMultiplier, 0, 1);

    protected override void Restart() => Emitter.Clear();

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var velocity = car.Body.Velocity;
        Emitter.RateFactor = velocity.Length().FromMeterPerSecondToKMH().RemapClamped(MinSpeed, MaxSpeed, 0, _dynamicMultiplier);
        if (Emitter.RateFactor <= 0)
            return;

        // Emits so far ahead that each streak ends its life beside the camera.
        var ahead = (velocity + Vector3.Normalize(velocity) * Emitter.Look.Speed.Min) * Emitter.Look.Lifetime.Min;
        var end = HeightAboveRoad is { } height ? car.Transform.TransformPoint(new Vector3(0, height, -BehindTheCar)) : state.RawPosition;
        Emitter.Transform.SetPositionAndRotation(end + ahead, Angles.LookRotation(-velocity));
    }
}
