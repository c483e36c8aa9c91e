namespace Slipline.Game.Services;

/// <summary>An offer that waits for the player in the menu.</summary>
public interface INoAdsStarterPackOffer
{
    /// <summary>Until he has seen it, the finish screen leads nowhere else.</summary>
    bool IsForceToMenuToShowOffer { get; }
}

/// <summary>The game has nothing to sell.</summary>
public sealed class NoStarterPackOffer : INoAdsStarterPackOffer
{
    public bool IsForceToMenuToShowOffer => false;
}
