namespace Slipline.Engine.Cameras;

/// <summary>When a part of a camera acts: where it stands, where it looks, and what shakes, tilts or widens the picture then.</summary>
public enum CameraStage
{
    Body,
    Aim,
    Effect,
}

/// <summary>A component beside a <see cref="VirtualCamera"/> that has its say in every frame: by stage, then in component order.</summary>
public abstract class CameraPart : Component
{
    public abstract CameraStage Stage { get; }

    /// <summary>The delta time is -1 when there was no frame before this one: then nothing is smoothed.</summary>
    public abstract void Apply(VirtualCamera camera, ref CameraState state, float deltaTime);
}

/// <summary>Bends the finished picture. What it remembers belongs to its one camera.</summary>
public abstract class CameraEffect : CameraPart
{
    public sealed override CameraStage Stage => CameraStage.Effect;
}
