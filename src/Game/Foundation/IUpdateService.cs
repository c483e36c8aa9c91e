namespace Slipline.Game.Foundation;

/// <summary>
/// The frame loop for services that are no scene components. A handler that throws ends only the raise it is part of.
/// </summary>
public interface IUpdateService
{
    event Action? onUpdate;

    /// <summary>Once per physics step, before the simulation.</summary>
    event Action? onFixedUpdate;

    event Action? onLateUpdate;

    /// <summary>After every other late update: the systems of a race run here.</summary>
    event Action? onPostLateUpdate;

    /// <summary>Last in the frame, and only while gizmos are switched on.</summary>
    event Action? onDrawGizmos;
}

/// <summary>A service that is called once per frame, after all <see cref="IUpdateService.onUpdate"/> handlers.</summary>
public interface IUpdatable
{
    void OnUpdate();
}
