using Jitter2.LinearMath;

namespace Slipline.Engine.Physics;

public enum ForceMode
{
    /// <summary>In N or N·m, applied over one step.</summary>
    Force,

    /// <summary>In m/s², independent of the mass.</summary>
    Acceleration,

    /// <summary>In N·s, applied at once.</summary>
    Impulse,

    /// <summary>In m/s, applied at once, independent of the mass.</summary>
    VelocityChange,
}

public sealed partial class RigidBody
{
    private Vector3 _force;
    private Vector3 _torque;
    private Vector3 _spinUp;
    private Vector3 _push;
    private Vector3 _twist;
    private Vector3 _spinChange;
    private bool _hasForces;

    /// <summary>Velocity of the centre of mass. Written values apply at once.</summary>
    public Vector3 Velocity
    {
        get => Jitter?.Velocity ?? default(JVector);
        set
        {
            if (Jitter != null && !IsKinematic)
                Jitter.Velocity = value;
        }
    }

    internal Vector3 VelocityBeforeStep { get; private set; }

    /// <summary>Radians per second about the world's axes.</summary>
    public Vector3 AngularVelocity
    {
        get => Jitter?.AngularVelocity ?? default(JVector);
        set
        {
            if (Jitter != null && !IsKinematic)
                Jitter.AngularVelocity = value;
        }
    }

    public Vector3 VelocityAt(Vector3 worldPoint) => Velocity + Vector3.Cross(AngularVelocity, worldPoint - WorldCenterOfMass);

    /// <summary>Forces and impulses add up until the next step applies them.</summary>
    public void AddForce(Vector3 force, ForceMode mode = ForceMode.Force)
    {
        _hasForces = true;
        switch (mode)
        {
            case ForceMode.Force:
                _force += force;
                break;
            case ForceMode.Acceleration:
                _force += force * Mass;
                break;
            case ForceMode.Impulse:
                _push += force;
                break;
            case ForceMode.VelocityChange:
                _push += force * Mass;
                break;
        }
    }

    /// <inheritdoc cref="AddForce"/>
    public void AddForceAt(Vector3 force, Vector3 worldPoint, ForceMode mode = ForceMode.Force)
    {
        AddForce(force, mode);
        var mass = mode is ForceMode.Acceleration or ForceMode.VelocityChange ? Mass : 1;
        var torque = Vector3.Cross(worldPoint - WorldCenterOfMass, force) * mass;
        if (mode is ForceMode.Force or ForceMode.Acceleration)
            _torque += torque;
        else
            _twist += torque;
    }

    /// <inheritdoc cref="AddForce"/>
    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force)
    {
        _hasForces = true;
        switch (mode)
        {
            case ForceMode.Force:
                _torque += torque;
                break;
            case ForceMode.Acceleration:
                _spinUp += torque;
                break;
            case ForceMode.Impulse:
                _twist += torque;
                break;
            case ForceMode.VelocityChange:
                _spinChange += torque;
                break;
        }
    }

    /// <summary>Like <see cref="AddTorque"/>, about the object's own axes.</summary>
    public void AddRelativeTorque(Vector3 torque, ForceMode mode = ForceMode.Force) => AddTorque(Vector3.Transform(torque, Rotation), mode);

    /// <summary>Removes all velocity, and all forces that wait for the next step.</summary>
    public void Stop()
    {
        ForgetForces();
        if (Jitter == null)
            return;
        Jitter.Velocity = default;
        Jitter.AngularVelocity = default;
    }

    /// <summary>Called before each substep.</summary>
    internal void ApplyForces(float seconds, Vector3 gravity)
    {
        ref var data = ref Jitter!.Data;
        if (!data.IsActive)
            return;
        Vector3 velocity = data.Velocity,
            spin = data.AngularVelocity;
        var (push, twist) = (Vector3.Zero, Vector3.Zero);
        // All wheels read the body's motion before any pushes it: otherwise a parked car would creep.
        foreach (var wheel in _wheels)
            wheel.Roll(this, data.Position, data.Orientation, velocity, spin, seconds);
        if (IsKinematic)
            return;
        foreach (var wheel in _wheels)
            wheel.AddPush(ref push, ref twist);
        velocity *= MathF.Max(0, 1 - LinearDamping * seconds);
        spin *= MathF.Max(0, 1 - AngularDamping * seconds);
        if (UseGravity)
            velocity += gravity * seconds;
        if (_hasForces)
        {
            push += _force * seconds + _push;
            twist += _torque * seconds + _twist;
            spin += _spinUp * seconds + _spinChange;
            _push = _twist = _spinChange = default;
        }
        velocity += push / Mass;
        spin += (Vector3)JVector.Transform(twist, data.InverseInertiaWorld);
        data.Velocity = velocity;
        data.AngularVelocity = spin;
    }

    internal void LimitSpin()
    {
        ref var data = ref Jitter!.Data;
        var speed = data.AngularVelocity.Length();
        if (speed > MaxAngularSpeed && !IsKinematic)
            data.AngularVelocity *= MaxAngularSpeed / speed;
    }

    internal void ForgetForces()
    {
        _force = _torque = _spinUp = _push = _twist = _spinChange = default;
        _hasForces = false;
    }
}
