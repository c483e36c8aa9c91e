namespace Slipline.Engine.Frames;

// Per-frame callbacks of components. Only enabled components of active objects are called.

/// <summary>Once per physics step, before the simulation.</summary>
public interface IFixedUpdate
{
    void FixedUpdate();
}

/// <summary>Once per frame, after the physics steps.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>Once per frame, after all updates, resumed waits and tweens.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}

/// <summary>Once per frame, after the virtual cameras have moved and before drawing.</summary>
public interface IPostLateUpdate
{
    void PostLateUpdate();
}
