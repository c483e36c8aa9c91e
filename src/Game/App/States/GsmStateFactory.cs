using Slipline.Engine.Injection;

namespace Slipline.Game.App;

public interface IGsmStateFactory
{
    T Create<T>()
        where T : class, IGSMStateBase;
}

/// <summary>Builds states from the container in which it is bound.</summary>
public sealed class GsmStateFactory(Container diContainer) : IGsmStateFactory
{
    public T Create<T>()
        where T : class, IGSMStateBase => diContainer.Construct<T>();
}
