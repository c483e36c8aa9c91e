using Slipline.Engine;

namespace Slipline.Game.App;

/// <summary>
/// Runs the systems of one mode's races: in every physics step before the bodies move, and at the end of every frame.
/// Reused for later races. Between races no system runs, and reactive systems collect nothing.
/// </summary>
public sealed class GameModeLoop
{
    private readonly Feature _updateLoopFeature;
    private readonly Feature _fixedUpdateLoopFeature;
    private readonly Feature _gizmosFeature;
    private readonly IUpdateService _updateService;
    private bool _isSubscribeOnUpdates;
    private bool _isPaused;

    public GameModeLoop(IUpdateService updateService, Feature updateLoop, Feature fixedUpdateLoop, Feature gizmos, GameHost host)
    {
        _updateService = updateService;
        _updateLoopFeature = updateLoop;
        _fixedUpdateLoopFeature = fixedUpdateLoop;
        _gizmosFeature = gizmos;
        // A system that fails is reported by name, and the race goes on.
        _updateLoopFeature.Report =
            _fixedUpdateLoopFeature.Report =
            _gizmosFeature.Report =
                (system, failure) => host.Report(system, failure);
        _updateLoopFeature.DeactivateReactiveSystems();
        _fixedUpdateLoopFeature.DeactivateReactiveSystems();
    }

    /// <summary>Lets reactive systems collect changes. Call it before the race's entities are created.</summary>
    public void Activate()
    {
        _updateLoopFeature.ActivateReactiveSystems();
        _fixedUpdateLoopFeature.ActivateReactiveSystems();
    }

    public void RunLoopAsyncAndForget()
    {
        _isPaused = false;
        SubscribeOnUpdates();
    }

    public void Pause() => _isPaused = true;

    public void Resume() => _isPaused = false;

    /// <summary>Ends the race and all its entities. Their views return to their pools or are destroyed.</summary>
    public void TearDownAndDeactivate()
    {
        UnsubscribeFromUpdates();
        SwitchOffReactions(_updateLoopFeature);
        SwitchOffReactions(_fixedUpdateLoopFeature);
        DestructEntity.MarkAllEntitiesDestructed();
        _updateLoopFeature.Cleanup();
        _fixedUpdateLoopFeature.Cleanup();
        _updateLoopFeature.TearDown();
        _fixedUpdateLoopFeature.TearDown();
    }

    private static void SwitchOffReactions(Feature feature)
    {
        feature.DeactivateReactiveSystems();
        feature.ClearReactiveSystems();
    }

    private void SubscribeOnUpdates()
    {
        if (_isSubscribeOnUpdates)
            return;
        _isSubscribeOnUpdates = true;
        _updateService.onPostLateUpdate += OnPostLateUpdate;
        _updateService.onFixedUpdate += OnFixedUpdate;
        _updateService.onDrawGizmos += OnDrawGizmos;
    }

    private void UnsubscribeFromUpdates()
    {
        if (!_isSubscribeOnUpdates)
            return;
        _isSubscribeOnUpdates = false;
        _updateService.onPostLateUpdate -= OnPostLateUpdate;
        _updateService.onFixedUpdate -= OnFixedUpdate;
        _updateService.onDrawGizmos -= OnDrawGizmos;
    }

    private void OnPostLateUpdate() => Run(_updateLoopFeature);

    private void OnFixedUpdate() => Run(_fixedUpdateLoopFeature);

    private void OnDrawGizmos() => Run(_gizmosFeature);

    private void Run(Feature feature)
    {
        if (_isPaused)
            return;
        feature.Execute();
        feature.Cleanup();
    }
}
