namespace Slipline.Game.Services;

public interface IAnalyticsProvider
{
    /// <summary>Runs the report immediately, or when all back ends have started.</summary>
    void WhenReady(Action report);
    void SendEvent(string name, IReadOnlyDictionary<string, string> parameters);
}

/// <summary>Starts all back ends and sends every event to each of them.</summary>
public sealed class AnalyticsProvider(IReadOnlyList<IAnalyticsMediator> mediators) : IAnalyticsProvider, IFirstPassLoader
{
    private readonly IAnalyticsMediator[] _mediators = [.. mediators.OrderBy(static m => m.Priority)];
    private List<Action>? _waiting = [];

    public int LoadPriority => -198;

    public async Task LoadAsync()
    {
        foreach (var mediator in _mediators)
            await mediator.InitializeAsync();
        var waiting = _waiting;
        _waiting = null;
        waiting?.ForEach(static report => report());
    }

    public void WhenReady(Action report)
    {
        if (_waiting == null)
            report();
        else
            _waiting.Add(report);
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, string> parameters)
    {
        foreach (var mediator in _mediators)
            mediator.SendEvent(name, parameters);
    }
}
