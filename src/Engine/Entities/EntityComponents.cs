using System.Runtime.CompilerServices;

namespace Slipline.Engine.Entities;

/// <summary>What entities carry: plain data, or a mark. Objects are pooled, so keep their values, never the objects.</summary>
public interface IEntityComponent
{
    /// <summary>Called when the component goes back to its pool.</summary>
    void Forget();
}

/// <summary>A component with a value.</summary>
public abstract class Data<T> : IEntityComponent
{
    public T Value = default!;

    public void Forget()
    {
        // A pool must not keep scene objects alive.
        if (RuntimeHelpers.IsReferenceOrContainsReferences<T>()) Value = default!;
    }
}

/// <summary>A component that is all said by being there.</summary>
public abstract class Flag : IEntityComponent
{
    public void Forget() { }
}
