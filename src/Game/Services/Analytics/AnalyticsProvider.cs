namespace Slipline.Game.Services.Analytics;

public interface IAnalyticsProvider
{
    void SendEvent(string name, IReadOnlyDictionary<string, string> parameters);
}

/// <summary>Starts all back ends and hands every event to each of them.</summary>
public sealed class AnalyticsProvider(IReadOnlyList<IAnalyticsMediator> mediators) : IAnalyticsProvider, IFirstPassLoader
{
    private readonly IAnalyticsMediator[] _mediators = [.. mediators.OrderBy(static m => m.Priority)];

    public int LoadPriority => -198;

    public async Task LoadAsync()
    {
        foreach (var mediator in _mediators) await mediator.InitializeAsync();
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, string> parameters)
    {
        foreach (var mediator in _mediators) mediator.SendEvent(name, parameters);
    }
}
