namespace Slipline.Game.Foundation;

/// <summary>
/// The frame loop for services that are not scene components. If a handler throws, the remaining handlers of that event are skipped for
/// this frame.
/// </summary>
public interface IUpdateService
{
    event Action? onUpdate;

    /// <summary>Raised once per physics step, before the simulation.</summary>
    event Action? onFixedUpdate;

    event Action? onLateUpdate;

    /// <summary>Raised after all other late updates. The systems of a race run here.</summary>
    event Action? onPostLateUpdate;

    /// <summary>Raised at the end of the frame, only while gizmos are switched on.</summary>
    event Action? onDrawGizmos;
}

/// <summary>A service that is updated once per frame, after all <see cref="IUpdateService.onUpdate"/> handlers.</summary>
public interface IUpdatable
{
    void OnUpdate();
}
