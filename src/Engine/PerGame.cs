using System.Runtime.CompilerServices;

namespace Slipline.Engine;

/// <summary>
/// The storage behind a static accessor. Every <see cref="GameHost"/> has a value of its own, so that several games can run
/// in one process. Prefer an injected service wherever the caller can be given one.
/// </summary>
public sealed class PerGame<T>
{
    private readonly ConditionalWeakTable<GameHost, StrongBox<T>> _values = [];
    private readonly AsyncLocal<StrongBox<T>?> _outsideGames = new();
    private readonly Func<T> _create;

    /// <param name="create">Creates a game's first value. Without it, that is the default of the type.</param>
    public PerGame(Func<T>? create = null) => _create = create ?? (static () => default!);

    /// <summary>The value that belongs to <see cref="GameHost.Current"/>. A flow that runs outside of any game has its own.</summary>
    public ref T Value => ref GameHost.Current is { } host ? ref Of(host) : ref (_outsideGames.Value ??= new(_create())).Value!;

    public ref T Of(GameHost host) => ref _values.GetOrAdd(host, static (_, create) => new(create()), _create).Value!;
}
