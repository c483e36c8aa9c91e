namespace Slipline.Game.Services;

/// <summary>A back end that receives what the game reports.</summary>
public interface IAnalyticsMediator
{
    /// <summary>The lowest comes first.</summary>
    int Priority { get; }

    /// <summary>Loading waits for this: it ends soon, whatever the back end does.</summary>
    Task InitializeAsync();

    void SendEvent(string name, IReadOnlyDictionary<string, string> parameters);
}
