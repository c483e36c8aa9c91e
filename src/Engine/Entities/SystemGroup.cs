/*
 * Add sorts each system into a list for every phase interface it implements, and Run walks the
 * list of the requested phase in the order of adding. A nested group is itself a system of all
 * four phases, so a call on the outer group runs the tree depth first. Calls for reactive systems
 * walk the full list instead and descend into nested groups.
 */
namespace Slipline.Engine.Entities;

/// <summary>
/// Systems and groups of systems in a fixed order. With <see cref="Report"/> set, a failing system loses only its current
/// turn; otherwise the exception reaches the caller.
/// </summary>
public abstract class SystemGroup : IInitializeSystem, IExecuteSystem, ICleanupSystem, ITearDownSystem
{
    private readonly List<ISystem> _systems = [];
    private readonly List<IInitializeSystem> _initialize = [];
    private readonly List<IExecuteSystem> _execute = [];
    private readonly List<ICleanupSystem> _cleanup = [];
    private readonly List<ITearDownSystem> _tearDown = [];
    private Dictionary<ISystem, string>? _failures;
    private SystemGroup? _parent;

    public IReadOnlyList<ISystem> Systems => _systems;

    /// <summary>Receives the name and the exception of a failing system, for the whole tree below.</summary>
    public Action<string, Exception>? Report
    {
        // Looked up through the parents at each read, so a handler set on the root after the tree
        // is built still counts.
        get => field ?? _parent?.Report;
        set;
    }

    public SystemGroup Add(ISystem system)
    {
        _systems.Add(system);
        if (system is IInitializeSystem initialize)
            _initialize.Add(initialize);
        if (system is IExecuteSystem execute)
            _execute.Add(execute);
        if (system is ICleanupSystem cleanup)
            _cleanup.Add(cleanup);
        if (system is ITearDownSystem tearDown)
            _tearDown.Add(tearDown);
        if (system is SystemGroup group)
            group._parent = this;
        return this;
    }

    public void Initialize() => Run(_initialize, static system => system.Initialize());

    public void Execute() => Run(_execute, static system => system.Execute());

    public void Cleanup() => Run(_cleanup, static system => system.Cleanup());

    public void TearDown() => Run(_tearDown, static system => system.TearDown());

    public void ActivateReactiveSystems() => EachReactive(static system => system.Activate());

    public void DeactivateReactiveSystems() => EachReactive(static system => system.Deactivate());

    public void ClearReactiveSystems() => EachReactive(static system => system.Clear());

    private void Run<T>(List<T> systems, Action<T> turn)
        where T : ISystem
    {
        foreach (var system in systems)
        {
            // A nested group catches failures itself when a handler is found, so its later systems
            // still run and the reported name is the inner system's, not the group's.
            try
            {
                turn(system);
            }
            catch (Exception failure) when (Report is not null)
            {
                Tell(system, failure);
            }
        }
    }

    /// <summary>Reports a failure once, not in every frame in which it repeats.</summary>
    private void Tell(ISystem system, Exception failure)
    {
        _failures ??= [];
        // The last message is kept per system, and a good turn does not reset it. Messages A, A,
        // B, A in four turns are reported as A, B, A.
        if (_failures.TryGetValue(system, out var last) && last == failure.Message)
            return;
        _failures[system] = failure.Message;
        Report!(system.GetType().Name, failure);
    }

    private void EachReactive(Action<IReactiveSystem> action)
    {
        // Failures are not caught here, even with a handler set: an exception ends the walk and
        // reaches the caller.
        foreach (var system in _systems)
        {
            if (system is IReactiveSystem reactive)
                action(reactive);
            else if (system is SystemGroup group)
                group.EachReactive(action);
        }
    }
}
