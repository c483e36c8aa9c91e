namespace Slipline.Engine.Cameras;

/// <summary>
/// A way to look at the game. While its object is active it takes part; the one with the highest priority, and among equals
/// the one activated last, is what the player sees. Without a body or an aim it looks from where its object is.
/// </summary>
public sealed class VirtualCamera : Component
{
    public int Priority { get; set; }
    public Lens Lens { get; set; } = new();

    /// <summary>What the camera goes after.</summary>
    public Transform? Follow { get; set; }

    /// <summary>What it looks at; none: what it follows.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>Seconds in which the picture comes over to this camera; none: as the director says.</summary>
    public float? BlendSeconds { get; set; }

    /// <summary>False after a cut: the next frame places the camera afresh, without smoothing. Clear it after a teleport.</summary>
    public bool PreviousStateIsValid { get; set; }

    public CameraState State { get; private set; }

    /// <summary>The frame of the last computation: a camera is computed once a frame, however many look through it.</summary>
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
