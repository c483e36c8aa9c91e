namespace Slipline.Engine.Cameras;

/// <summary>
/// One possible view of the game. It competes while its object is active: the highest priority wins, and among equals the
/// one activated last. Without a body or an aim it looks forward from its object.
/// </summary>
public sealed class VirtualCamera : Component
{
    public int Priority { get; set; }
    public Lens Lens { get; set; } = new();

    /// <summary>The object that the camera's body follows.</summary>
    public Transform? Follow { get; set; }

    /// <summary>The object that the camera looks at; null means <see cref="Follow"/>.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>Seconds of the blend to this camera; null uses the director's.</summary>
    public float? BlendSeconds { get; set; }

    /// <summary>False after a cut: the next frame places the camera without smoothing. Clear it after a teleport.</summary>
    public bool PreviousStateIsValid { get; set; }

    public CameraState State { get; private set; }

    /// <summary>The frame of the last update. A camera is updated once a frame, however many blends show it.</summary>
    internal int Frame { get; private set; } = -1;

    internal void Compute(int frame, float deltaTime)
    {
        if (Frame == frame)
            return;
        Frame = frame;
        var state = new CameraState
        {
            RawPosition = Transform.Position,
            RawOrientation = Transform.Rotation,
            OrientationCorrection = Quaternion.Identity,
            Lens = Lens,
        };
        var time = PreviousStateIsValid ? deltaTime : -1;
        var moved = Apply(CameraStage.Body, ref state, time);
        moved |= Apply(CameraStage.Aim, ref state, time);
        if (moved)
            Transform.SetPositionAndRotation(state.RawPosition, state.RawOrientation);
        Apply(CameraStage.Effect, ref state, time);
        State = state;
        PreviousStateIsValid = true;
    }

    protected override void OnEnabled()
    {
        PreviousStateIsValid = false;
        Host.Cameras.Add(this);
    }

    protected override void OnDisabled() => Host.Cameras.Remove(this);

    private bool Apply(CameraStage stage, ref CameraState state, float deltaTime)
    {
        var any = false;
        var parts = SceneObject.Components;
        for (var i = 0; i < parts.Count; i++)
        {
            if (parts[i] is not CameraPart { Enabled: true } part || part.Stage != stage)
                continue;
            any = true;
            try
            {
                part.Apply(this, ref state, deltaTime);
            }
            catch (Exception e)
            {
                Host.Report($"{part.GetType().Name} of \"{SceneObject.Name}\"", e);
            }
        }
        return any;
    }
}
