using System.Runtime.CompilerServices;
using Slipline.Engine;

namespace Slipline.Game.Vehicle;

/// <summary>A manager of which a game has one. It is made when it is first asked for, and outlives all maps.</summary>
public abstract class Torvik_Singleton<T> : Component
    where T : Torvik_Singleton<T>, new()
{
    private static readonly ConditionalWeakTable<GameHost, T> Instances = [];

    public static T Instance(GameHost host)
    {
        if (Instances.TryGetValue(host, out var manager) && !manager.IsDestroyed)
            return manager;
        manager = host.Scenes.Persistent.Add(new SceneObject(typeof(T).Name)).Add(new T());
        Instances.AddOrUpdate(host, manager);
        return manager;
    }
}
