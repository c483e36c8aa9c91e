/*
 * Turns crash impulses into a camera kick, a spring swing and a fading shake. Kick may be called
 * at any time between updates: it measures the hit and collects it in a pending record. The next
 * Apply moves that record into the two springs, advances them in short steps, adds the shake and
 * writes the sum to the camera state. Restart drops both the pending hits and the running motion.
 */
using Slipline.Engine.Cameras;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;
using Smoothing = Slipline.Engine.Maths.Smoothing;

namespace Slipline.Game.Presentation;

/// <summary>Kicks the camera in a crash; a damped spring brings it back.</summary>
public sealed class RigCarCollisionEffect : RigCarEffect, IRigCarCamera
{
    private const float MinVisibleOffset = 0.0001f;
    private const float MaxFrame = 0.033f;

    /// <summary>Seconds. In longer steps a spring this stiff would become unstable.</summary>
    private const float MaxStep = 0.01f;

    /// <summary>
    /// Reduces the vertical part of a kick, since most crashes push the car up a little, which says nothing about the side of
    /// the hit.
    /// </summary>
    private const float VerticalShare = 0.45f;

    private ICarController? _lastCar;
    private Pending _pending;
    private CameraSpring _position;
    private CameraSpring _rotation;
    private float _shakeIntensity;
    private float _noiseTime;
    /// <summary>
    /// Time since the last hit. The largest value means none, which gives the full damping.
    /// </summary>
    private float _dampingRampTime = float.MaxValue;
    private float _dynamicMultiplier = 1;

    /// <summary>The strength of 1 N·s. Hits below the minimum are ignored, those above the full strength are limited to it.</summary>
    public float ImpulseToStrength { get; init; } = 0.004f;
    public float MinImpactStrength { get; init; } = 0.35f;
    public float FullImpactStrength { get; init; } = 8;
    /// <summary>
    /// Scales the strength after it was limited to 1, so with these values a full hit reaches 3
    /// times the kicks below, such as 2.7 m/s sideways.
    /// </summary>
    public float EffectMultiplier { get; init; } = 3;

    /// <summary>m/s and degrees/s.</summary>
    public Vector3 MaxPositionKick { get; init; } = new(0.9f, 0.28f, 1.55f);
    public Vector3 MaxRotationKick { get; init; } = new(16, 9, 18);

    /// <summary>Right after a crash the spring swings almost freely, then its damping rises.</summary>
    public float SpringFrequency { get; init; } = 5.5f;
    public float ImpactDampingRatio { get; init; } = 0.08f;
    public float DampingRatio { get; init; } = 0.85f;
    public float ImpactDampingRatioDelay { get; init; } = 0.08f;
    public float DampingRampDuration { get; init; } = 0.35f;

    public CameraShake Shake { get; init; } = new(new(0.16f, 0.1f, 0.08f), new(2.2f, 1.4f, 1.8f));
    public float ShakeFrequency { get; init; } = 34;
    public float ShakeDecay { get; init; } = 8;

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = Math.Clamp(dynamicMultiplier, 0, 1);

    public void OnCollision(Collision collision) => Kick(Crash.ImpulseOf(collision), collision.RelativeVelocity);

    public void Kick(Vector3 impulse, Vector3 relativeVelocity)
    {
        var strength = impulse.Length() * ImpulseToStrength;
        // With the default values, 1000 N·s gives a strength of 4, and anything under 87.5 N·s is
        // dropped. The negated test also rejects NaN.
        if (!(strength >= MinImpactStrength))
            return;
        // The impulse gives the direction when the relative velocity is below 0.01 m/s and says
        // too little.
        var direction = DirectionOf(relativeVelocity.LengthSquared() > 0.0001f ? relativeVelocity : impulse);
        if (direction == Vector3.Zero)
            return;

        strength = _dynamicMultiplier * EffectMultiplier * Math.Clamp(strength / FullImpactStrength, 0, 1);
        // Velocities of several hits before the next update add up, while the shake takes the
        // strongest. The rotation swaps X and Z, so a hit along the car's length pitches the
        // camera and one from the side rolls it.
        _pending = new Pending(
            _pending.PositionVelocity - strength * MaxPositionKick * direction,
            _pending.RotationVelocity - strength * MaxRotationKick * new Vector3(direction.Z, direction.Y, direction.X),
            MathF.Max(_pending.ShakeIntensity, strength)
        );
    }

    protected override void Restart()
    {
        (_pending, _position, _rotation) = (default, default, default);
        (_shakeIntensity, _noiseTime, _dampingRampTime) = (0, 0, float.MaxValue);
    }

    /// <summary>Runs on real time, as a hard crash almost stops the game's for a moment.</summary>
    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        // Kick receives no car, so it takes the axes from this one. Before the first update it
        // uses the camera rig's own.
        _lastCar = car;
        // A step of zero stays zero, so the effect stands still with it.
        if (deltaTime > 0)
            deltaTime = Host.Clock.UnscaledDeltaTime;
        TakePending();
        // A frame of 0.1 s is cut to 0.033 s and swung in steps of 0.01, 0.01, 0.01 and about
        // 0.003 s.
        for (var left = MathF.Min(deltaTime, MaxFrame); left > 0; left -= MaxStep)
            Swing(MathF.Min(left, MaxStep));

        var shake = default(ShakeOffset);
        if (_shakeIntensity > MinVisibleOffset)
        {
            _shakeIntensity = Smoothing.MoveTowards(_shakeIntensity, 0, ShakeDecay * deltaTime);
            _noiseTime += ShakeFrequency * deltaTime;
            shake = Shake.At(_noiseTime, _shakeIntensity);
        }
        var (position, rotation) = (_position.Offset + shake.Position, _rotation.Offset + shake.Rotation);
        if (position.LengthSquared() > MinVisibleOffset * MinVisibleOffset)
            state.Move(EffectSpace, car, position);
        if (rotation.LengthSquared() > MinVisibleOffset * MinVisibleOffset)
            state.Turn(EffectSpace, car, rotation);
    }

    /// <summary>The direction in the car's axes; zero if it cannot be determined.</summary>
    private Vector3 DirectionOf(Vector3 way)
    {
        var axes = _lastCar is { IsPlatformObjectDestroyed: false } car ? car.Transform : Transform;
        var length = way.Length();
        if (!(length > 0.00001f))
            return Vector3.Zero;
        // Normalizing afterwards shifts the balance but keeps the length at 1: (0.6, 0.8, 0)
        // becomes (0.6, 0.36, 0) and then about (0.86, 0.51, 0).
        var local = Vector3.Transform(way / length, Quaternion.Inverse(axes.Rotation)) * new Vector3(1, VerticalShare, 1);
        return local.LengthSquared() is > 0.0001f and < float.PositiveInfinity ? Vector3.Normalize(local) : Vector3.Zero;
    }

    private void TakePending()
    {
        if (_pending == default)
            return;
        _position.Velocity += _pending.PositionVelocity;
        _rotation.Velocity += _pending.RotationVelocity;
        _shakeIntensity = MathF.Max(_shakeIntensity, _pending.ShakeIntensity);
        // A new hit restarts the ramp, so the spring swings freely again even if an earlier swing
        // was already being damped.
        _dampingRampTime = 0;
        _pending = default;
    }

    private void Swing(float step)
    {
        // With the default values the damping ratio stays at 0.08 until 0.08 s after the hit, is
        // 0.465 at 0.255 s and reaches 0.85 at 0.43 s.
        var ramp = Math.Clamp((_dampingRampTime - ImpactDampingRatioDelay) / DampingRampDuration, 0, 1);
        var damping = float.Lerp(ImpactDampingRatio, DampingRatio, ramp);
        _position.Advance(SpringFrequency, damping, step);
        _rotation.Advance(SpringFrequency, damping, step);
        _dampingRampTime += step;
    }

    private readonly record struct Pending(Vector3 PositionVelocity, Vector3 RotationVelocity, float ShakeIntensity);
}

/// <summary>
/// A spring that pulls its offset back to zero. Being a mutable struct, it must be advanced in its
/// field, as a copy would keep the change to itself.
/// </summary>
internal struct CameraSpring
{
    private const float Rest = 1e-8f;

    public Vector3 Offset;
    public Vector3 Velocity;

    public void Advance(float frequency, float damping, float step)
    {
        var rate = 2 * MathF.PI * frequency;
        // The velocity is updated first and then moves the offset. In the opposite order a barely
        // damped swing could grow instead of fading.
        Velocity += (-rate * rate * Offset - 2 * damping * rate * Velocity) * step;
        Offset += Velocity * step;
        // Both must be tiny, since a swinging spring also passes through zero offset at full
        // speed.
        if (Offset.LengthSquared() <= Rest && Velocity.LengthSquared() <= Rest)
            Offset = Velocity = Vector3.Zero;
    }
}
