using Slipline.Engine;

namespace Slipline.Game.Vehicle;

/// <summary>Data that is loaded once for a whole game. If the asset does not exist, the type's defaults are used.</summary>
internal static class SharedData<T>
    where T : class, new()
{
    private static readonly PerGame<T?> Loaded = new();

    public static T Of(GameHost host, string key) =>
        Loaded.Of(host) ??= (host.Assets.Has(key) ? host.Assets.Load<T>(key).Asset : null) ?? new T();
}
