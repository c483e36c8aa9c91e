/*
 * Adds forces, torques and damping to the body that hold the car level, press it to the road, slow
 * it before obstacles and set it back on its wheels. OnFixedUpdate calls the methods once per
 * physics step. UpdateGrounding comes first, because the later aids depend on isAnyWheelGrounded,
 * isAllWheelGrounded and _groundedFactor. The methods read the cached body pose, so whichever
 * moves the body must refresh it, as ReviveWhenUpsideDown does.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

// Anti-roll bars, stability program and other aids that keep the car upright and on its path.
public sealed partial class Torvik_CarControllerV3
{
    public const float TimeToReviveOnUpsideDown = 2.5f;

    /// <summary>
    /// Per second: after a landing the factor needs two seconds to climb from 0 to 1.
    /// </summary>
    private const float GroundedRise = 0.5f;
    private const float GroundedWithHandbrake = 0.35f;
    /// <summary>
    /// Degrees of roll, to either side, from which the car counts as lying.
    /// </summary>
    private const float LiesFrom = 60;
    /// <summary>
    /// In km/h, like speed.
    /// </summary>
    private const float LiesBelow = 5;
    private const float ReviveHeight = 3;

    private ISizable3D? _sizable3D;
    /// <summary>
    /// Strength of the steering aids from 0 to 1. ProSteerHelper and Turn multiply by it more than
    /// once, so it weakens them more than in proportion.
    /// </summary>
    private float _groundedFactor;
    /// <summary>
    /// Seconds that the car has been lying nearly still.
    /// </summary>
    private float resetTime;

    /// <summary>An object at the centre of mass.</summary>
    public required Transform COM { get; init; }

    public float ABSThreshold { get; init; } = 0.35f;
    public float ESPThreshold { get; init; } = 0.5f;
    public float ESPStrength { get; init; } = 0.25f;

    /// <summary>Disables the stability program.</summary>
    public bool ESPBroken { get; set; }

    /// <summary>Whether the aid was active in the last step.</summary>
    public bool ABSAct { get; set; }
    public bool TCSAct { get; set; }
    public bool ESPAct { get; private set; }

    /// <summary>Sum of the sideways slips of an axle's wheels.</summary>
    public float frontSlip { get; private set; }
    public float rearSlip { get; private set; }
    public bool underSteering { get; private set; }
    public bool overSteering { get; private set; }

    public bool isAllWheelGrounded { get; private set; }
    public bool isAnyWheelGrounded { get; private set; }
    public float airTime { get; private set; }

    public void SetMaxAngularVelocity(float maxAngularVelocity) => Body.MaxAngularSpeed = Finite(maxAngularVelocity, Body.MaxAngularSpeed);

    /// <summary>
    /// The factor drops to 0 at once when the last wheel leaves the ground, but climbs back slowly.
    /// The handbrake sets it to 0.35 directly, even in the air, and after its release the climb
    /// starts from there. With no wheels in the array, isAllWheelGrounded is true and
    /// isAnyWheelGrounded false.
    /// </summary>
    private void UpdateGrounding(float step)
    {
        (isAllWheelGrounded, isAnyWheelGrounded) = (true, false);
        foreach (var wheel in _allWheelColliders)
        {
            isAllWheelGrounded &= wheel.WheelCollider.IsGrounded;
            isAnyWheelGrounded |= wheel.WheelCollider.IsGrounded;
        }
        // The aids fade in after a jump, and are weaker while the handbrake is pulled.
        _groundedFactor =
            handbrakeInput > 0.5f ? GroundedWithHandbrake
            : isAnyWheelGrounded ? Math.Clamp(_groundedFactor + step * GroundedRise, 0, 1)
            : 0;
    }

    private void ShiftCenterOfMass()
    {
        var share = COMAssister switch
        {
            COMAssisterTypes.Slight => 1 / 10f,
            COMAssisterTypes.Medium => 1 / 5f,
            COMAssisterTypes.Opposite => -1 / 5f,
            _ => 0,
        };
        // Starts from the resting position each time, so shifts do not add up. At a yaw rate of 2
        // rad/s, Medium moves the centre by 0.4 along the car's x axis and Opposite by -0.4.
        Body.CenterOfMass = COM.LocalPosition + new Vector3(InverseTransformBodyDirection(Body.AngularVelocity).Y * share, 0, 0);
    }

    private void AntiRollBars()
    {
        LevelWheels(FrontLeftWheelCollider, FrontRightWheelCollider, antiRollForce);
        LevelWheels(RearLeftWheelCollider, RearRightWheelCollider, antiRollForce);
        if (antiPitchForce == 0)
            return;
        // The same levelling between front and rear counters pitch under braking and acceleration.
        LevelWheels(FrontLeftWheelCollider, RearLeftWheelCollider, antiPitchForce);
        LevelWheels(FrontRightWheelCollider, RearRightWheelCollider, antiPitchForce);
    }

    /// <summary>Presses down the wheel that hangs lower and lifts the other, like an anti-roll bar.</summary>
    private void LevelWheels(Torvik_WheelCollider one, Torvik_WheelCollider other, float strength)
    {
        if (!one.IsLive || !other.IsLive)
            return;
        // With travels of 0.8 and 0.5 and strength 1000, the first wheel's corner is pushed down
        // with 300 and the second's up with 300. A wheel in the air gets no force, so the pair
        // then no longer balances and the body feels a net push.
        var force = (one.WheelCollider.Travel - other.WheelCollider.Travel) * strength;
        if (one.WheelCollider.IsGrounded)
            Body.AddForceAt(-force * _bodyUp, one.Transform.Position);
        if (other.WheelCollider.IsGrounded)
            Body.AddForceAt(force * _bodyUp, other.Transform.Position);
    }

    /// <summary>
    /// If both helpers are on, the curve wins because it writes last. The first one grows with
    /// speed up to 10: at 100 km/h and strength 1 it gives 1. With neither on, the damping stays as
    /// it was.
    /// </summary>
    private void AngularDragHelpers()
    {
        if (angularDragHelper)
            Body.AngularDamping = Math.Clamp(speed * angularDragHelperStrength / 1000, 0, 1) * 10;
        if (useAngularDragFromSpeedHelper && angularDragFromSpeedCurve != null)
            Body.AngularDamping = angularDragFromSpeedCurve.Evaluate(speed);
    }

    /// <summary>Detects understeer and oversteer. The wheels apply the brakes.</summary>
    private void CheckStability()
    {
        // Slips are signed sums, so opposite slips on one axle cancel out. Both flags can be set
        // at once. When the program is off, the slips also read 0, which does not mean that the
        // tyres grip.
        var works = ESP && !ESPBroken;
        frontSlip = works ? FrontLeftWheelCollider.SidewaysSlip + FrontRightWheelCollider.SidewaysSlip : 0;
        rearSlip = works ? RearLeftWheelCollider.SidewaysSlip + RearRightWheelCollider.SidewaysSlip : 0;
        underSteering = works && MathF.Abs(frontSlip) >= ESPThreshold;
        overSteering = works && MathF.Abs(rearSlip) >= ESPThreshold;
        ESPAct = underSteering || overSteering;
    }

    private void DownForce()
    {
        // This part is linear, also works in the air, and is 0 when rolling backwards.
        var forwardSpeed = LocalVelocity.Z;
        Body.AddForce(-_bodyUp * (downForce * Math.Clamp(forwardSpeed, 0, 300)));
        if (!isAnyWheelGrounded || downForcePro == 0)
            return;
        // This part grows with the square of the speed, so it also presses in reverse. With
        // downForcePro 10, 20 m/s and four wheels, the total is 600 and each wheel gets 150.
        var each = downForcePro * forwardSpeed * forwardSpeed * 0.15f / _allWheelColliders.Length;
        foreach (var wheel in _allWheelColliders)
            Body.AddForceAt(-_bodyUp * each, wheel.Transform.Position);
    }

    /// <summary>Brakes the car before a head-on collision.</summary>
    private void AntiFrontHit(float step)
    {
        var settings = antiFrontHitHelperSettings;
        // The fixed limit of 1 km/h holds even if the activation speed is 0, since normalizing a
        // zero velocity below would give NaN.
        if (!isAnyWheelGrounded || speed < settings.ActivationSpeed || speed < 1)
            return;
        if ((_sizable3D ??= SceneObject.Get<ISizable3D>()) is not { } sizable)
        {
            Log.Warning($"useAntiFrontHitHelper won't work on {SceneObject.Name}, ISizable3D component should be added.");
            return;
        }
        // Half the width that the car sweeps along its path: a sliding car is wider. At size 2 by
        // 4.5 without tolerances, it is 1 when driving straight and about 1.99 at a drift angle of
        // 30 degrees.
        var (sin, cos) = MathF.SinCos(driftAngleAbs * Angles.ToRadians);
        var halfWidth =
            (MathF.Abs(cos * sizable.Size.X - settings.CarWidthTolerance) + MathF.Abs(sin * (sizable.Size.Z - settings.CarLengthTolerance)))
            * 0.5f;
        // The cast follows the movement and not the nose, so a drifting car checks where it is
        // really heading.
        var direction = Vector3.Normalize(Body.Velocity);
        if (
            !Host.Physics.BoxCast(
                _bodyPosition + Vector3.UnitY * 0.5f,
                new Vector3(halfWidth, 0.5f, 0.5f),
                Angles.LookRotation(direction),
                direction,
                settings.CheckDistance - 0.5f,
                out var hit,
                settings.ObstaclesLayerMask,
                Body
            )
        )
            return;
        // 0 at the full check distance and 1 at contact: a hit at 5 of 20 gives 0.75. The push
        // goes along the obstacle's normal, not against the velocity.
        var nearness = 1 - Math.Clamp(hit.Distance / settings.CheckDistance, 0, 1);
        Body.AddForce(
            hit.Normal
                * (settings.BrakeForceFactor01FromHitDistance.Evaluate(nearness) * settings.BrakeForceFromSpeed.Evaluate(speed) * step),
            ForceMode.VelocityChange
        );
    }

    /// <summary>Turns a car that lies on its side or roof back onto its wheels.</summary>
    private void ReviveWhenUpsideDown(float step)
    {
        // The roll runs from 0 to 360, so a car tilted by 10 degrees to the other side reads 350
        // and counts as upright.
        var lies = _bodyEulerAngles.Z is > LiesFrom and < 360 - LiesFrom;
        if (!lies)
            resetTime = 0;
        // A car that still moves, or is kinematic, only pauses the count. Only getting upright
        // resets it.
        if (!lies || speed >= LiesBelow || Body.IsKinematic)
            return;
        resetTime += step;
        if (resetTime <= TimeToReviveOnUpsideDown)
            return;
        resetTime = 0;
        // Lifts the car first, so that it does not turn over inside the ground, and keeps only its
        // heading. The pose cached at the start of the step is then out of date and must be read
        // again.
        Body.Position = _bodyPosition + Vector3.UnitY * ReviveHeight;
        Body.Rotation = Angles.FromEuler(0, _bodyEulerAngles.Y, 0);
        CacheBodyPose();
    }
}
