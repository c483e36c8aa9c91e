using Slipline.Game.Race;

namespace Slipline.Game.Vehicle;

// Updates the steering wheel and the transform that cameras follow.
public sealed partial class Torvik_CarControllerV3
{
    private const float SteeringWheelMaxAngle = 65;
    private const float SteeringWheelRate = 5;

    /// <summary>Seconds in which cameras turn from the car's heading to its motion after a crash.</summary>
    private const float LooksAsideIn = 0.1f;

    /// <summary>Seconds in which they turn back.</summary>
    private const float LooksAheadIn = 0.9f;

    private Quaternion? _orgSteeringWheelRot;
    private Transform _cameraTransform = null!;
    private float _thrownView;

    /// <summary>The model in the cockpit, if the car has one.</summary>
    public Transform? SteeringWheel { get; init; }
    public SteeringWheelRotateAround steeringWheelRotateAround { get; init; } = SteeringWheelRotateAround.ZAxis;
    public float steeringWheelAngleMultiplier { get; init; } = 11;

    private void TurnSteeringWheel(float seconds)
    {
        if (SteeringWheel == null)
            return;
        var rest = _orgSteeringWheelRot ??= SteeringWheel.LocalRotation;
        var angle = -steeringWheelAngleMultiplier * steerInput * MaxSteerAngle;
        var turn = steeringWheelRotateAround switch
        {
            SteeringWheelRotateAround.XAxis => Angles.About(Vector3.UnitX, angle),
            SteeringWheelRotateAround.YAxis => Angles.About(Vector3.UnitY, angle),
            _ => Angles.About(Vector3.UnitZ, Math.Clamp(angle, -SteeringWheelMaxAngle, SteeringWheelMaxAngle)),
        };
        SteeringWheel.LocalRotation = Quaternion.Lerp(
            SteeringWheel.LocalRotation,
            rest * turn,
            Math.Clamp(seconds * SteeringWheelRate, 0, 1)
        );
    }

    private void CreateCameraTransform() => _cameraTransform = new SceneObject("CameraTransform", SceneObject).Transform;

    private void ResetCameraTransform() => _cameraTransform.Rotation = Transform.Rotation;

    /// <summary>While the car drifts or is thrown out of line, cameras look along its motion, not its heading.</summary>
    private void UpdateCameraTransform(float seconds)
    {
        _thrownView = Smoothing.MoveTowards(_thrownView, IsThrown ? 1 : 0, seconds / (IsThrown ? LooksAsideIn : LooksAheadIn));
        var drift = MathF.Max(_driftModule.GetTransitionToDrift01(), _thrownView);
        var own = Transform.Rotation;
        var way = Body.Velocity - _bodyUp * Vector3.Dot(Body.Velocity, _bodyUp);
        // A car that rebounds is seen from where it came: the view does not whip round.
        if (_thrownView > 0 && Vector3.Dot(way, _cameraTransform.Forward) < 0)
            way = -way;
        var alongWay =
            way.LengthSquared() > 0.05f ? Quaternion.Slerp(own, Angles.LookRotation(way), drift * Math.Clamp((speed - 7) / 18, 0, 1)) : own;
        var share = _raceMapSelector?.GetCurrentRaceMap()?.IsHighway == true ? 0.85f : 0.45f;
        share = float.Lerp(share, 1, _thrownView);
        var rotation = Quaternion.Slerp(own, alongWay, (drift * driftAngleAbs).RemapClamped(80, 130, share, 1));
        if (!isAllWheelGrounded)
            rotation = Quaternion.Slerp(
                rotation,
                Host.Physics.SnapToGroundRotation(_cameraTransform.Position, rotation),
                Math.Clamp(airTime * 2, 0, 1)
            );
        _cameraTransform.Rotation = rotation;
    }
}
