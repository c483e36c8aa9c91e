/*
 * Shares one pool of train views among a map's railway lines and lets the race drive them through
 * a static mediator. SetDependencies has to run before the mediator's first Execute, since it
 * gives each controller its pool and player group. Enabling a root registers it and disabling
 * removes it; meanwhile its trains keep their positions and later move on from there.
 */
using Slipline.Engine;

namespace Slipline.Game.World;

/// <summary>The railway lines of a map. Their trains stop while the scene is hidden.</summary>
public sealed class TrainsControllersRoot(Template<TrainView> trainTemplate, TrainsController[] trainsControllers) : Component
{
    private TemplatesPoolWithoutCallbacks<TrainView>? _trainViewsPool;

    public IReadOnlyList<TrainsController> TrainsControllers => trainsControllers;

    public void SetDependencies(ISceneObjectInstantiator instantiator, GameContext game)
    {
        _trainViewsPool = new("trains", instantiator, trainTemplate);
        foreach (var controller in trainsControllers)
            controller.Initialize(game, _trainViewsPool);
        // A train holds at most one view, so the sum covers all trains being shown at once: lines
        // of 4, 2 and 6 trains ask for 12.
        _trainViewsPool.Prepare(trainsControllers.Sum(static controller => controller.TrainsCount));
    }

    protected override void OnEnabled() => TrainsControllersMediator.Register(this);

    protected override void OnDisabled() => TrainsControllersMediator.Unregister(this);

    /// <summary>
    /// The pool is null if SetDependencies never ran.
    /// </summary>
    protected override void OnDestroyed() => _trainViewsPool?.Cleanup();
}

/// <summary>Gives the race's systems access to the trains of the visible maps.</summary>
public static class TrainsControllersMediator
{
    private static readonly PerGame<List<TrainsControllersRoot>> Roots = new(static () => []);

    public static void Register(TrainsControllersRoot root) => Roots.Of(root.Host).Add(root);

    public static void Unregister(TrainsControllersRoot root) => Roots.Of(root.Host).Remove(root);

    public static void Execute()
    {
        foreach (var root in Roots.Value)
            for (var i = 0; i < root.TrainsControllers.Count; i++)
                root.TrainsControllers[i].Execute();
    }

    public static void TearDown()
    {
        foreach (var root in Roots.Value)
        foreach (var controller in root.TrainsControllers)
            controller.TearDown();
    }
}
