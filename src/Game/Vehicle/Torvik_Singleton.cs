using Slipline.Engine;

namespace Slipline.Game.Vehicle;

/// <summary>A manager with one instance per game. It is created on first use and survives changes of the map.</summary>
public abstract class Torvik_Singleton<T> : Component
    where T : Torvik_Singleton<T>, new()
{
    private static readonly PerGame<T?> Instances = new();

    public static T Instance(GameHost host)
    {
        if (Instances.Of(host) is { IsDestroyed: false } manager)
            return manager;
        return Instances.Of(host) = host.Scenes.Persistent.Add(new SceneObject(typeof(T).Name)).Add(new T());
    }
}
