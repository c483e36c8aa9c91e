using Slipline.Engine.Drawing;
using Slipline.Engine.Input;
using Slipline.Engine.Physics;

namespace Slipline.Content.TestStrip;

/// <summary>Drives the test car by arrows or WASD, with Space for the handbrake and R to stand it on its wheels again.</summary>
internal sealed class TestDriver(WheelCollider[] wheels, Transform[] models) : Component, IFixedUpdate, IUpdate
{
    private const float Push = 8800;
    private const float Power = 290_000;
    private const float BrakeTorque = 2600;
    private const float DownForce = 2.2f;
    private const float SteerRate = 7;
    private const float CatchRate = 0.75f;

    private static readonly Curve SteerAngles = Curve.Smooth(new(0, 34), new(14, 19), new(28, 10.5f), new(45, 6), new(65, 4));
    private static readonly FrictionCurve Grip = new(0.13f, 1.5f, 0.5f, 1.25f);
    private static readonly FrictionCurve SlidingGrip = new(0.22f, 1.0f, 0.8f, 0.95f);

    private readonly float[] _spins = new float[4];
    private Color _brakeGlow;
    private float _steer, _slide;
    private bool _reverses;

    private RigidBody Body => field ??= SceneObject.Require<RigidBody>();
    private Material BrakeLights => field ??= SceneObject.Require<MeshRenderer>().Materials[3];

    protected override void OnWake() => _brakeGlow = BrakeLights.Emission;

    public void FixedUpdate()
    {
        var input = Host.Input;
        var seconds = Host.Clock.FixedDeltaTime;
        var velocity = Transform.InverseTransformDirection(Body.Velocity);
        var speed = velocity.Length();
        var (gas, brake) = (Held(Key.Up, Key.W), Held(Key.Down, Key.S));
        var handbrake = input.IsDown(Key.Space);

        // Standing on the brake goes backwards, and gas brakes then.
        if (velocity.Z < 0.5f && brake > 0) _reverses = true;
        else if (velocity.Z > -0.5f && gas > 0 || gas + brake == 0 && velocity.Z > -0.5f) _reverses = false;
        if (_reverses) (gas, brake) = (brake, gas);

        var wanted = Held(Key.Right, Key.D) - Held(Key.Left, Key.A);
        if (wanted * _steer < 0) _steer = 0;
        _steer += Math.Clamp(wanted - _steer, -SteerRate * seconds, SteerRate * seconds);
        // The front wheels look where the car goes: that catches a slide.
        var slideAngle = velocity.Z > 4 ? MathF.Atan2(velocity.X, velocity.Z) * Angles.ToDegrees : 0;
        var angle = Math.Clamp(_steer * SteerAngles.Evaluate(speed) + slideAngle * CatchRate, -40, 40);

        _slide = handbrake ? 1 : Math.Max(0, _slide - seconds * (MathF.Abs(slideAngle) > 12 && gas > 0 ? 0.35f : 1.6f));
        var rear = new FrictionCurve(
            float.Lerp(Grip.ExtremumSlip, SlidingGrip.ExtremumSlip, _slide), float.Lerp(Grip.ExtremumValue, SlidingGrip.ExtremumValue, _slide),
            float.Lerp(Grip.AsymptoteSlip, SlidingGrip.AsymptoteSlip, _slide), float.Lerp(Grip.AsymptoteValue, SlidingGrip.AsymptoteValue, _slide));

        var drive = gas * MathF.Min(Push, Power / MathF.Max(1, speed)) * (_reverses ? -0.5f : 1) * PlainCar.WheelRadius / 2;
        for (var i = 0; i < 4; i++)
        {
            var front = i < 2;
            wheels[i].SteerAngle = front ? angle : 0;
            wheels[i].MotorTorque = front || handbrake ? 0 : drive;
            wheels[i].BrakeTorque = front ? brake * BrakeTorque : handbrake ? BrakeTorque * 1.5f : brake * BrakeTorque * 0.6f;
            wheels[i].SidewaysFriction = front ? Grip : rear;
        }
        Body.AddForce(-Transform.Up * DownForce * speed * speed);
        BrakeLights.Emission = brake > 0 ? _brakeGlow * 2.5f : _brakeGlow * 0.25f;

        float Held(Key key, Key other) => input.IsDown(key) || input.IsDown(other) ? 1 : 0;
    }

    public void Update()
    {
        for (var i = 0; i < 4; i++)
        {
            wheels[i].GetWorldPose(out var place, out var rotation);
            _spins[i] = (_spins[i] + wheels[i].Rpm * 6 * Host.Clock.DeltaTime) % 360;
            models[i].SetPositionAndRotation(place, rotation * Angles.About(Vector3.UnitX, _spins[i]));
        }
        if (Host.Input.WasPressed(Key.R)) Body.Teleport(Body.Position + Vector3.UnitY, Angles.FromEuler(0, Transform.EulerAngles.Y, 0));
    }
}
