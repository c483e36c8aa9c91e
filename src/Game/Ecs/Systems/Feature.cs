using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>
/// Race systems that belong together, in their order. A pass lets every system of the whole tree execute, and then every
/// one clean up.
/// </summary>
public abstract class Feature(ISystemFactory systems) : SystemGroup
{
    protected void Add<TSystem>()
        where TSystem : class, ISystem => Add(typeof(TSystem));

    protected void Add(Type system) => Add(systems.Create(system));
}
