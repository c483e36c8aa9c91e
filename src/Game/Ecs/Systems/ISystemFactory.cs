using Slipline.Engine.Entities;
using Slipline.Engine.Injection;

namespace Slipline.Game.Ecs;

public interface ISystemFactory
{
    /// <summary>A new system or feature whose constructor has been given all that it asks for.</summary>
    ISystem Create(Type system);

    /// <inheritdoc cref="Create(Type)"/>
    TSystem Create<TSystem>()
        where TSystem : class, ISystem => (TSystem)Create(typeof(TSystem));
}

public sealed class SystemFactory(Container container) : ISystemFactory
{
    public ISystem Create(Type system) => (ISystem)container.Construct(system);
}
