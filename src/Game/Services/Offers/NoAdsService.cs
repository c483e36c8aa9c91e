/*
 * Keeps the flag in memory and in the secure save. It reads as false until LoadAsync has run, and
 * there is no way to turn it off again.
 */
namespace Slipline.Game.Services;

/// <summary>Stores whether ads between races are removed for this player.</summary>
public interface INoAdsService
{
    event Action? onNoAds;

    bool IsNoAds { get; }
    void RemoveAds();
}

public sealed class NoAdsService(ISecureSaveLoad saveLoad) : INoAdsService, IFirstPassLoader
{
    private const string SaveKey = "no_ads";

    public event Action? onNoAds;

    public int LoadPriority => 50017;
    public bool IsNoAds { get; private set; }

    public Task LoadAsync()
    {
        IsNoAds = saveLoad.GetBool(SaveKey, false);
        return Task.CompletedTask;
    }

    public void RemoveAds()
    {
        if (IsNoAds)
            return;
        // Saved and set before the event, so subscribers already see the new value. Repeated calls
        // return above and raise nothing.
        saveLoad.SetBool(SaveKey, IsNoAds = true);
        onNoAds?.Invoke();
    }
}
