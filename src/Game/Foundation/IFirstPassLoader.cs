namespace Slipline.Game.Foundation;

/// <summary>One step of the start-up. Steps run one after another, those with the lowest priority value first.</summary>
public interface IFirstPassLoader
{
    int LoadPriority { get; }
    Task LoadAsync();

    /// <summary>Called on every step once all of them are done.</summary>
    void CleanupAfterLoad() { }
}
