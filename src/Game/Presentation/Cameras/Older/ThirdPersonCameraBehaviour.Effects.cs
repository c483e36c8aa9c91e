/*
 * Adds the effects that lie on top of the followed pose. LateUpdate applies tilt and shake to the
 * camera's transform after Follow has set it; since Follow sets it afresh in the next frame, they
 * do not add up. A collision arrives as an event and only changes _collisionOffset and
 * _collisionRotation. ReturnFromCollision then lets these fade while the collision pivot chases
 * them. The field of view is eased last, towards a sum of settings, speed and gear shift.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Presentation;

// Tilt, speed shake, the kick of a collision and the field of view.
public sealed partial class ThirdPersonCameraBehaviour
{
    /// <summary>Metres per second sideways at which the tilt is full.</summary>
    private const float MaxTiltVelocity = 10;
    /// <summary>
    /// At the full 10 m/s this gives 0.4 times the tilt multiplier, so a multiplier of 5 tilts by 2
    /// degrees.
    /// </summary>
    private const float TiltPerVelocity = 0.04f;
    private const float ShakeRollDegrees = 4;

    // The strength of a kick is the impulse in N·s times this factor. Weaker kicks are ignored.
    private const float KickPerImpulse = 0.0015625f;
    /// <summary>
    /// Reached at an impulse of 1280 N·s; the upper limit is reached at 38400 N·s.
    /// </summary>
    private const float MinKick = 2;
    private const float MaxKick = 60;

    // Per second of real time.
    private const float KickFadeRate = 5;
    /// <summary>
    /// Higher than the fade rate, so the pivot swings out towards the kick before the kick has died
    /// away.
    /// </summary>
    private const float KickFollowRate = 8.5f;
    private const float FovFollowRate = 5;

    // The developer panel writes any number, but a lens cannot show it.
    private const float MinFov = 1;
    private const float MaxFov = 179;

    /// <summary>
    /// Kept between frames, because the steering variant of the tilt adds to it.
    /// </summary>
    private float _targetTilt;
    private float _tilt;
    private float _tiltVelocity;
    private Vector3 _collisionOffset;
    private Quaternion _collisionRotation = Quaternion.Identity;

    public TPVFov FovVariables { get; init; } = new();
    public TPVCollisions CollisionsVariables { get; init; } = new();
    public TPVShake ShakeVariables { get; init; } = new();

    /// <summary>Degrees that the player adds to the field of view.</summary>
    public float FovModifier { get; set; }

    /// <summary>
    /// A multiplier other than zero takes the tilt from sideways speed, and zero takes it from
    /// steering.
    /// </summary>
    public bool IsTiltMultiplierAlgorithm => TiltVariablesShared.TiltMultiplier != 0;

    private void ResetEffects()
    {
        _collisionOffset = Vector3.Zero;
        _collisionRotation = Quaternion.Identity;
        _targetTilt = 0;
        _tilt = 0;
        _tiltVelocity = 0;
    }

    private void FixEffects()
    {
        _collisionOffset = _collisionOffset.OrIfNan();
        _collisionRotation = _collisionRotation.OrIfNan(Quaternion.Identity);
        _targetTilt = _targetTilt.OrIfNan();
        _tilt = _tilt.OrIfNan();
        _tiltVelocity = _tiltVelocity.OrIfNan();
        // The field of view is eased from its own last value, so a NaN would never leave it. The
        // fallback lacks the parts from speed and gear shift, which UpdateFieldOfView eases in
        // again.
        VirtualCamera.Lens = VirtualCamera.Lens with
        {
            FieldOfView = VirtualCamera.Lens.FieldOfView.OrIfNan(FovVariables.Fov + FovModifier),
        };
    }

    private float UpdateTilt()
    {
        var settings = TiltVariablesShared;
        // Math.Clamp throws when its lower bound exceeds the upper one, which a negative setting
        // would cause below.
        var limit = MathF.Abs(settings.MaxTiltAngle);
        if (IsTiltMultiplierAlgorithm)
        {
            _targetTilt = Math.Clamp(LocalVelocity.X, -MaxTiltVelocity, MaxTiltVelocity) * TiltPerVelocity * settings.TiltMultiplier;
        }
        else
        {
            _targetTilt += Car.SteerInput * settings.SteerTiltMultiplier;
            // The shrinking limit brings the summed tilt back to zero once steering stops. After
            // 0.5 s of a set 2 s, 75% of the limit is left.
            limit *= Clamp01(1 - (Car.NoSteerInputDuration / settings.NoSteerInputDurationToZeroTilt).OrIfNan());
        }
        _targetTilt = Math.Clamp(_targetTilt, -limit, limit);
        _tilt = Smoothing.DampAngle(
            _tilt,
            _targetTilt,
            ref _tiltVelocity,
            settings.TiltSmoothDampSpeed,
            _time.DeltaTime,
            settings.TiltSmoothDampMaxSpeed
        );
        // The multiplier is applied only to the result, so the smoothing goes on from the unscaled
        // tilt.
        return _tilt * DynamicMultiplier;
    }

    private void Shake()
    {
        if (!ShakeVariables.TPSShake)
            return;
        var amplitude = ShakeVariables.ShakeMagnitude * _target.PlayerSpeedKmh.RemapClampedTo01(ShakeVariables.ShakeSpeedRange).OrIfNan();
        var phase = _time.Time * ShakeVariables.ShakeFrequency;
        // A noise value of 0.5 means no movement. Sampling at (phase, 0), (0, phase) and (phase,
        // phase) keeps the two shifts and the roll from moving in step.
        Transform.Position += (Transform.Right * (Noise.At(phase, 0) - 0.5f) + Transform.Up * (Noise.At(0, phase) - 0.5f)) * amplitude;
        Transform.Rotation *= Angles.FromEuler(0, 0, ShakeRollDegrees * amplitude * (Noise.At(phase, phase) - 0.5f));
    }

    private void OnCollision(Collision collision)
    {
        // An impulse of 3200 N·s gives a strength of 5.
        var strength = MathF.Min(collision.Impulse.Length() * KickPerImpulse, MaxKick);
        // Written as a negated comparison so that a NaN strength is rejected too.
        if (!CollisionsVariables.TPSCollision || !(strength >= MinKick))
            return;
        var velocity = Transform.InverseTransformDirection(collision.RelativeVelocity);
        // Normalizing a zero vector would give NaN. Without a direction the collision adds no
        // kick.
        var direction = velocity.Length() > 1e-5f ? Vector3.Normalize(velocity).OrIfNan() : Vector3.Zero;
        _collisionOffset -= direction * (strength * CollisionsVariables.CollisionPositionMultiplier);
        var turn = -strength * CollisionsVariables.CollisionRotationMultiplier;
        // The forward part of the hit turns the pitch and the sideways part the roll, hence the
        // swapped X and Z.
        _collisionRotation *= Angles.FromEuler(new Vector3(direction.Z, direction.Y, direction.X) * turn);
    }

    private void ReturnFromCollision()
    {
        // Real time lets the kick settle at the same pace in slow motion. A frame of 0.02 s
        // removes 10% of it; the clamp stops a frame longer than 0.2 s from overshooting.
        var fade = Clamp01(KickFadeRate * _time.UnscaledDeltaTime);
        var follow = Clamp01(KickFollowRate * _time.UnscaledDeltaTime);
        _collisionOffset = Vector3.Lerp(_collisionOffset, Vector3.Zero, fade);
        _collisionRotation = Quaternion.Lerp(_collisionRotation, Quaternion.Identity, fade);
        CollisionPivot.LocalPosition = Vector3.Lerp(CollisionPivot.LocalPosition, _collisionOffset, follow);
        CollisionPivot.LocalRotation = Quaternion.Lerp(CollisionPivot.LocalRotation, _collisionRotation, follow);
    }

    private void UpdateFieldOfView()
    {
        var target = FovVariables.Fov + FovModifier + FovVariables.AdditionalFOVFromSpeed.Evaluate(_target.PlayerSpeedKmh);
        if (!_isDrift)
            target += GearShiftModificatorVariables.ShiftGearUpFovModificator * DynamicMultiplier * _gearShiftProgress;
        // The target is clamped before the blend, so the lens approaches the limit smoothly
        // instead of being cut off at it.
        var fov = float.Lerp(
            VirtualCamera.Lens.FieldOfView,
            Math.Clamp(target, MinFov, MaxFov),
            Clamp01(FovFollowRate * _time.UnscaledDeltaTime)
        );
        VirtualCamera.Lens = VirtualCamera.Lens with { FieldOfView = fov };
    }
}
