namespace Slipline.Game.Services;

/// <summary>An offer that is shown in the menu.</summary>
public interface INoAdsStarterPackOffer
{
    /// <summary>While true, the finish screen leads only to the menu, so that the player sees the offer.</summary>
    bool IsForceToMenuToShowOffer { get; }
}

/// <summary>Never true, because the game sells nothing.</summary>
public sealed class NoStarterPackOffer : INoAdsStarterPackOffer
{
    public bool IsForceToMenuToShowOffer => false;
}
