namespace Slipline.Game.World;

/// <summary>All railway lines of a map. While its scene is hidden, its trains stand still.</summary>
public sealed class TrainsControllersRoot(Template<TrainView> trainTemplate, TrainsController[] trainsControllers) : Component
{
    private TemplatesPoolWithoutCallbacks<TrainView>? _trainViewsPool;

    public IReadOnlyList<TrainsController> TrainsControllers => trainsControllers;

    public void SetDependencies(ISceneObjectInstantiator instantiator, GameContext game)
    {
        _trainViewsPool = new("trains", instantiator, trainTemplate);
        foreach (var controller in trainsControllers)
            controller.Initialize(game, _trainViewsPool);
    }

    protected override void OnEnabled() => TrainsControllersMediator.Register(this);

    protected override void OnDisabled() => TrainsControllersMediator.Unregister(this);

    protected override void OnDestroyed() => _trainViewsPool?.Cleanup();
}

/// <summary>Leads from the race's systems to the trains of the maps that are shown.</summary>
public static class TrainsControllersMediator
{
    private static readonly List<TrainsControllersRoot> s_roots = new(1);

    public static void Register(TrainsControllersRoot root) => s_roots.Add(root);

    public static void Unregister(TrainsControllersRoot root) => s_roots.Remove(root);

    public static void Execute()
    {
        for (var r = 0; r < s_roots.Count; r++)
        for (var i = 0; i < s_roots[r].TrainsControllers.Count; i++)
            s_roots[r].TrainsControllers[i].Execute();
    }

    public static void TearDown()
    {
        foreach (var root in s_roots)
        foreach (var controller in root.TrainsControllers)
            controller.TearDown();
    }
}
