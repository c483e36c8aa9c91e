using Slipline.Engine.Entities;
using Slipline.Engine.Injection;

namespace Slipline.Game.Ecs;

public interface ISystemFactory
{
    /// <summary>A new system or feature whose constructor has been given all that it asks for.</summary>
    TSystem Create<TSystem>() where TSystem : class, ISystem;
}

public sealed class SystemFactory(Container container) : ISystemFactory
{
    public TSystem Create<TSystem>() where TSystem : class, ISystem => container.Construct<TSystem>();
}
