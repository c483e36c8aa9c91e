using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Swings the camera round to the car's front while it reverses, so that the player sees the way.</summary>
public sealed class RigCarReverseLook : RigCarEffect, IRigCarCamera
{
    /// <summary>A hit throws the car back for a shorter time.</summary>
    private const float SecondsBeforeTurning = 0.4f;

    private bool _isReverse;
    private float _reversingFor;
    private int _reverseSteerSign = 1;

    public required OrbitBody OrbitalFollow { get; init; }
    public float ReverseSpeedKmhThreshold { get; init; } = 0.5f;
    public float ReverseAngle { get; init; } = 180;

    public void SetDynamicMultiplier(float dynamicMultiplier) { }

    /// <summary>Acts at once, since the orbit places the camera before the next frame's effects run.</summary>
    public override void ResetCameraState()
    {
        _isReverse = Car is { } car && Reverses(car);
        _reversingFor = 0;
        _reverseSteerSign = 1;
        OrbitalFollow.Horizontal.Value = OrbitalFollow.Horizontal.Center = _isReverse ? ReverseAngle : 0;
        OrbitalFollow.Vertical.Value = OrbitalFollow.Vertical.Center;
    }

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        _reversingFor = Reverses(car) && car.RawBrakeInput > 0 ? _reversingFor + deltaTime : 0;
        var reverses = _isReverse ? Reverses(car) : _reversingFor > SecondsBeforeTurning;
        var sign = reverses && car.RawSteerInput != 0 ? MathF.Sign(car.RawSteerInput) : _reverseSteerSign;
        if (reverses == _isReverse && sign == _reverseSteerSign)
            return;
        (_isReverse, _reverseSteerSign) = (reverses, sign);
        OrbitalFollow.Horizontal.Center = reverses ? ReverseAngle * sign : 0;
    }

    private bool Reverses(ICarController car) => car.Direction == CarMovementDirection.Backward && car.SpeedKmh >= ReverseSpeedKmhThreshold;
}
