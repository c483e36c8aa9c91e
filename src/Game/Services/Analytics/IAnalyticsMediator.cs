namespace Slipline.Game.Services;

/// <summary>An analytics back end.</summary>
public interface IAnalyticsMediator
{
    /// <summary>Back ends with the lowest value start first.</summary>
    int Priority { get; }

    /// <summary>Loading waits for this task, so it must end soon even if the back end does not answer.</summary>
    Task InitializeAsync();

    void SendEvent(string name, IReadOnlyDictionary<string, string> parameters);
}
