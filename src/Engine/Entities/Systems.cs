namespace Slipline.Engine.Entities;

// The kinds of systems. One class may implement several of them.

public interface ISystem;

public interface IInitializeSystem : ISystem
{
    void Initialize();
}

/// <summary>Runs in every pass.</summary>
public interface IExecuteSystem : ISystem
{
    void Execute();
}

/// <summary>Runs after the execute systems of the whole tree.</summary>
public interface ICleanupSystem : ISystem
{
    void Cleanup();
}

public interface ITearDownSystem : ISystem
{
    void TearDown();
}

/// <summary>Collects changes between its executions while it is active.</summary>
public interface IReactiveSystem : IExecuteSystem
{
    void Activate();
    void Deactivate();

    /// <summary>Drops the collected changes.</summary>
    void Clear();
}
