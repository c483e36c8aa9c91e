namespace Slipline.Engine.Entities;

// Component classes are declarations: the build turns them into fields of entities, and nobody makes objects of them.

/// <summary>A component with a value.</summary>
public abstract class Data<T>;

/// <summary>A component that is all said by being there.</summary>
public abstract class Flag;
