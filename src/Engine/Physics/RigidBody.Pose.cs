/*
 * Keeps a body's simulated pose and its transform in step. A write to the transform only sets a
 * flag through MarkWritten; TakeWrittenPose later compares the transform with the last shown pose
 * and carries over what changed. BeginStep and EndStep enclose the substeps, and EndStep keeps two
 * poses, between which ShowPoseBetweenSteps blends for drawing. For a kinematic body the transform
 * leads, and Drive gives the simulation a velocity to follow it.
 */
namespace Slipline.Engine.Physics;

public sealed partial class RigidBody
{
    /// <summary>In m/s. A kinematic body that is moved faster counts as teleported, and pushes nothing on its way.</summary>
    private const float MaxKinematicSpeed = 150;

    private Pose _previous;
    private Pose _current;
    private Pose _shown;
    private bool _isWritten;
    private bool _isShowing;

    /// <summary>The true position, whatever the transform shows between two steps. Writing it moves the object at once.</summary>
    public Vector3 Position
    {
        get
        {
            TakeWrittenPose();
            return Jitter == null ? Transform.Position : _current.Position;
        }
        set => Transform.Position = value;
    }

    /// <inheritdoc cref="Position"/>
    public Quaternion Rotation
    {
        get
        {
            TakeWrittenPose();
            return Jitter == null ? Transform.Rotation : _current.Rotation;
        }
        set => Transform.Rotation = value;
    }

    /// <summary>Moves the object and stops it.</summary>
    public void Teleport(Vector3 position, Quaternion rotation)
    {
        Transform.SetPositionAndRotation(position, rotation);
        if (Jitter == null)
            return;
        TakeWrittenPose();
        // Needed even after TakeWrittenPose, which sees no change if the target equals the blended
        // pose on show.
        JumpTo(new Pose(position, rotation));
        Stop();
        foreach (var wheel in _wheels)
            wheel.Rest();
    }

    /// <summary>Applies a pose that was written to the transform. Poses written by the interpolation are ignored.</summary>
    internal void TakeWrittenPose()
    {
        if (!_isWritten)
            return;
        _isWritten = false;
        var written = Pose.Of(Transform);
        var (moved, turned) = (!written.HasPositionOf(_shown), !written.HasRotationOf(_shown));
        if (!moved && !turned)
            return;
        _shown = written;
        // Only the written half is taken, because the other may be a blended value: with a true x
        // of 10 and a shown x of 9.6, writing just the rotation keeps 10.
        var pose = new Pose(moved ? written.Position : _current.Position, turned ? written.Rotation : _current.Rotation);
        if (!IsKinematic)
            JumpTo(pose);
        else
            _current = pose;
    }

    internal void Show(Pose pose)
    {
        if (IsKinematic || pose == _shown)
            return;
        // Keeps MarkWritten from taking this write for one by other code.
        _isShowing = true;
        Transform.SetPositionAndRotation(pose.Position, pose.Rotation);
        _isShowing = false;
        _shown = pose;
    }

    internal void ShowTruePose()
    {
        TakeWrittenPose();
        Show(_current);
    }

    internal void ShowPoseBetweenSteps(float fraction)
    {
        TakeWrittenPose();
        Show(_previous == _current ? _current : Pose.Between(_previous, _current, fraction));
    }

    /// <summary>Prepares the body for a step. A kinematic body gets the velocity that takes it to its transform.</summary>
    internal void BeginStep(float seconds)
    {
        TakeWrittenPose();
        RefreshMass();
        if (IsKinematic)
            Drive(seconds);
        else if ((_hasForces || _wheels.Count > 0) && !Jitter!.IsActive)
            Jitter.SetActivationState(true);
        VelocityBeforeStep = Velocity;
    }

    internal void EndStep()
    {
        // Lasting forces act in every substep, so they can be dropped only after the last one.
        ForgetForces();
        if (IsKinematic)
            return;
        // A sleeping body keeps _current, so both poses become equal and there is nothing left to
        // blend.
        _previous = _current;
        ref var data = ref Jitter!.Data;
        if (data.IsActive)
            _current = OriginOf(data.Position, data.Orientation);
    }

    /// <summary>
    /// Undoes the offset by _center that JumpTo adds.
    /// </summary>
    private Pose OriginOf(Vector3 center, Quaternion rotation) => new(center - Vector3.Transform(_center, rotation), rotation);

    private void JumpTo(Pose pose)
    {
        pose = pose with { Rotation = Quaternion.Normalize(pose.Rotation) };
        _previous = _current = pose;
        Jitter!.PlaceAt(pose with { Position = pose.ToWorld(_center) });
    }

    private void Drive(float seconds)
    {
        ref var data = ref Jitter!.Data;
        var way = _current.ToWorld(_center) - (Vector3)data.Position;
        var turn = _current.Rotation * Quaternion.Conjugate(data.Orientation);
        // Both signs mean the same rotation; a W of 0 or more gives the shorter way, such as -10°
        // instead of 350°.
        if (turn.W < 0)
            turn = -turn;
        var sine = new Vector3(turn.X, turn.Y, turn.Z);
        var length = sine.Length();
        var angle = 2 * MathF.Atan2(length, turn.W);
        // With a step of 0.02 s the limit is 3 m: a move of 1 m becomes 50 m/s, one of 4 m a jump
        // without velocity.
        if (way.Length() > MaxKinematicSpeed * seconds)
        {
            JumpTo(_current);
            way = sine = default;
        }
        Jitter.Velocity = way / seconds;
        // A tiny turn would divide by nearly 0. After a jump sine is 0, and so is the result.
        Jitter.AngularVelocity = length < 1e-7f ? default : sine * (angle / length / seconds);
    }

    private void MarkWritten()
    {
        if (!_isShowing && Jitter != null)
            _isWritten = true;
    }
}
