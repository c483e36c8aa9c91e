namespace Slipline.Engine.Entities;

// What a system can do. One class may do several of these.

public interface ISystem;

public interface IInitializeSystem : ISystem
{
    void Initialize();
}

/// <summary>Works in every pass.</summary>
public interface IExecuteSystem : ISystem
{
    void Execute();
}

/// <summary>Works after the execute systems of the whole tree.</summary>
public interface ICleanupSystem : ISystem
{
    void Cleanup();
}

public interface ITearDownSystem : ISystem
{
    void TearDown();
}

/// <summary>Gathers changes between its passes, while it is switched on.</summary>
public interface IReactiveSystem : IExecuteSystem
{
    void Activate();
    void Deactivate();

    /// <summary>Forgets what was gathered.</summary>
    void Clear();
}
