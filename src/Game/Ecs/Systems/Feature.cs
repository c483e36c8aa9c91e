using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>
/// An ordered group of race systems. A pass first executes all systems of the whole tree, and then runs all
/// clean-ups.
/// </summary>
public abstract class Feature(ISystemFactory systems) : SystemGroup
{
    protected void Add<TSystem>()
        where TSystem : class, ISystem => Add(typeof(TSystem));

    protected void Add(Type system) => Add(systems.Create(system));
}
