namespace Slipline.Game.Foundation;

/// <summary>One step of the start-up. Steps run in sequence, starting with the lowest priority value.</summary>
public interface IFirstPassLoader
{
    int LoadPriority { get; }
    Task LoadAsync();

    /// <summary>Called after all steps have finished loading.</summary>
    void CleanupAfterLoad() { }
}
