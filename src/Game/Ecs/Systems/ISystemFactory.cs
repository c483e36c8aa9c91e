using Slipline.Engine.Entities;
using Slipline.Engine.Injection;

namespace Slipline.Game.Ecs;

public interface ISystemFactory
{
    /// <summary>Creates a system or feature with its dependencies injected.</summary>
    ISystem Create(Type system);

    /// <inheritdoc cref="Create(Type)"/>
    TSystem Create<TSystem>()
        where TSystem : class, ISystem => (TSystem)Create(typeof(TSystem));
}

public sealed class SystemFactory(Container container) : ISystemFactory
{
    public ISystem Create(Type system) => (ISystem)container.Construct(system);
}
