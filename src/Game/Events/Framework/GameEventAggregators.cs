/*
 * Groups the injected parts of events by event id, so that the services can look them up per
 * event. The lookup tables start empty and are built by Initialize or LoadAsync, which
 * GameEventsService.InitializeAsync calls before an event loop runs; custom start dates are
 * searched directly and need no such call. A missing data provider or starter throws, while a
 * missing completion, callback or controller gives an empty sequence.
 */
namespace Slipline.Game.Events;

// Each aggregator finds the bound parts of one kind by event id.

public interface IGameEventCustomStartDatesAggregator
{
    bool HasCustomStartDate(int gameEventId, out DateTime dateTime);
}

public sealed class GameEventCustomStartDatesAggregator(IReadOnlyList<IGameEventCustomStartDate> startDates)
    : IGameEventCustomStartDatesAggregator
{
    public bool HasCustomStartDate(int gameEventId, out DateTime dateTime)
    {
        // The first match in binding order wins if two parts share an id. With no match the result
        // is false and the date is DateTime's default, which callers must ignore.
        var custom = startDates.FirstOrDefault(date => date.GameEventId == gameEventId);
        dateTime = custom?.GetCustomStartDate() ?? default;
        return custom != null;
    }
}

public interface IGameEventDataProvidersAggregator
{
    Task LoadAsync();
    IReadOnlyList<IGameEventDataProvider> GetEventDataProviders();
    IGameEventDataProvider FindEventDataProvider(int gameEventId);
}

public sealed class GameEventDataProvidersAggregator(IReadOnlyList<IGameEventDataProvider> providers) : IGameEventDataProvidersAggregator
{
    private Dictionary<int, IGameEventDataProvider> _byEventId = [];

    public async Task LoadAsync()
    {
        // Providers load one after another, and disabled ones are skipped. If a load throws, the
        // table below stays as it was.
        foreach (var provider in providers)
            if (provider.IsEventEnabled)
                await provider.LoadAsync();
        // Disabled providers are indexed too, so they can be found although their LoadAsync was
        // not called here. Two providers with one id make ToDictionary throw.
        _byEventId = providers.ToDictionary(static provider => provider.EventId);
    }

    public IReadOnlyList<IGameEventDataProvider> GetEventDataProviders() => providers;

    public IGameEventDataProvider FindEventDataProvider(int gameEventId) => _byEventId.RequirePart(gameEventId);
}

public interface IGameEventStartersAggregator
{
    void Initialize();
    IGameEventStarter FindEventStarter(int gameEventId);
}

public sealed class GameEventStartersAggregator(IReadOnlyList<IGameEventStarter> starters) : IGameEventStartersAggregator
{
    private Dictionary<int, IGameEventStarter> _byEventId = [];

    /// <summary>
    /// An event can have one starter: a second with the same id throws here, not at the later
    /// lookup.
    /// </summary>
    public void Initialize() => _byEventId = starters.ToDictionary(static starter => starter.GameEventId);

    public IGameEventStarter FindEventStarter(int gameEventId) => _byEventId.RequirePart(gameEventId);
}

public interface IGameEventCompletionAggregator
{
    void Initialize();
    IReadOnlyList<IGameEventCompletion> GetGameEventCompletions(int gameEventId);
}

public sealed class GameEventCompletionAggregator(IReadOnlyList<IGameEventCompletion> completions) : IGameEventCompletionAggregator
{
    private Dictionary<int, IGameEventCompletion[]> _byEventId = [];

    public void Initialize() => _byEventId = completions.GroupByEventId();

    /// <summary>
    /// An event without completions gets an empty list, so it ends by its duration alone.
    /// </summary>
    public IReadOnlyList<IGameEventCompletion> GetGameEventCompletions(int gameEventId) => _byEventId.GetValueOrDefault(gameEventId, []);
}

public interface IGameEventFinishedCallbackAggregator
{
    void Initialize();

    /// <summary>In ascending priority.</summary>
    IReadOnlyList<IGameEventFinishedCallback> GetCallbacks(int gameEventId);
}

public sealed class GameEventFinishedCallbackAggregator(IReadOnlyList<IGameEventFinishedCallback> callbacks)
    : IGameEventFinishedCallbackAggregator
{
    private Dictionary<int, IGameEventFinishedCallback[]> _byEventId = [];

    /// <summary>
    /// Sorting comes before grouping because GroupBy keeps the source order inside a group.
    /// Priorities 5, 1, 5 of one event become 1, 5, 5, with the two fives in binding order.
    /// </summary>
    public void Initialize() => _byEventId = callbacks.OrderBy(static callback => callback.LocalPriority).GroupByEventId();

    public IReadOnlyList<IGameEventFinishedCallback> GetCallbacks(int gameEventId) => _byEventId.GetValueOrDefault(gameEventId, []);
}

/// <summary>Controllers of equal priority keep their binding order in both directions.</summary>
public interface IGameEventLifecycleControllerAggregator
{
    bool IsInitialized { get; }

    void Initialize();
    IEnumerable<IGameEventLifecycleController> GetEntryPointsInAscendingPriority(int gameEventId);
    IEnumerable<IGameEventLifecycleController> GetEntryPointsInDescendingPriority(int gameEventId);
}

public sealed class GameEventLifecycleControllerAggregator(
    IReadOnlyList<IGameEventLifecycleController> controllers,
    IReadOnlyList<IGameEventUIController> uiControllers
) : IGameEventLifecycleControllerAggregator
{
    /// <summary>
    /// UI controllers are wrapped once, so each keeps one state machine for its lifetime here. They
    /// follow the plain controllers, and therefore also come after them at equal priority.
    /// </summary>
    private readonly IGameEventLifecycleController[] _entries =
    [
        .. controllers,
        .. uiControllers.Select(static ui => new GameEventLifecycleControllerUIMutex(ui)),
    ];
    private Dictionary<int, IGameEventLifecycleController[]> _byEventId = [];

    public bool IsInitialized { get; private set; }

    public void Initialize()
    {
        _byEventId = _entries.GroupByEventId();
        IsInitialized = true;
    }

    public IEnumerable<IGameEventLifecycleController> GetEntryPointsInAscendingPriority(int gameEventId) =>
        _byEventId.GetValueOrDefault(gameEventId, []).OrderBy(static entry => entry.LocalPriority);

    /// <summary>
    /// A stable descending sort, not a reversal of the ascending one. For A(1), B(2), C(2) it gives
    /// B, C, A, where a reversal would give C, B, A.
    /// </summary>
    public IEnumerable<IGameEventLifecycleController> GetEntryPointsInDescendingPriority(int gameEventId) =>
        _byEventId.GetValueOrDefault(gameEventId, []).OrderByDescending(static entry => entry.LocalPriority);
}

file static class PartsByEventId
{
    public static Dictionary<int, T[]> GroupByEventId<T>(this IEnumerable<T> parts)
        where T : IGameEventPart =>
        parts.GroupBy(static part => part.GameEventId).ToDictionary(static group => group.Key, static group => group.ToArray());

    /// <summary>
    /// For parts an event can't run without: the exception names the part's type and the event id,
    /// which shows what was not bound.
    /// </summary>
    public static T RequirePart<T>(this Dictionary<int, T> parts, int gameEventId) =>
        parts.TryGetValue(gameEventId, out var part)
            ? part
            : throw new KeyNotFoundException($"No {typeof(T).Name} for event with id {gameEventId}");
}
