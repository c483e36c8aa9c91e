using System.Runtime.CompilerServices;
using Slipline.Engine;

namespace Slipline.Game.Vehicle;

/// <summary>Data that is loaded once for a whole game. Where there is none, its defaults hold.</summary>
internal static class SharedData<T>
    where T : class, new()
{
    private static readonly ConditionalWeakTable<GameHost, T> Loaded = [];

    public static T Of(GameHost host, string key)
    {
        if (Loaded.TryGetValue(host, out var data))
            return data;
        data = host.Assets.Has(key) ? host.Assets.Load<T>(key).Asset ?? new T() : new T();
        Loaded.Add(host, data);
        return data;
    }
}
