namespace Slipline.Engine.Entities;

// Component classes are declarations. The generator turns them into fields of entities, and nothing creates instances of them.

/// <summary>A component with a value.</summary>
public abstract class Data<T>;

/// <summary>A component without a value: an entity has it or not.</summary>
public abstract class Flag;
