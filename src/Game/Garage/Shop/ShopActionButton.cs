/*
 * Turns clicks on a button into one payment at a time, and runs the caller's delegate when the
 * payment succeeds.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Requests the payment of one product. Grants the product after a payment, and shakes otherwise.</summary>
public sealed class ShopActionButton : UiComponent
{
    private IOfferCatalogue _offers = null!;
    private bool _isPaying;

    public required ExtendedButton Button { get; init; }

    public void SetDependencies(IOfferCatalogue offers) => _offers = offers;

    /// <summary>
    /// Each call adds a click handler and removes none, so call it once per button.
    /// </summary>
    public void Sell(string productId, Action handOver) => Button.Clicked += () => BuyAsync(productId, handOver).Forget();

    private async Task BuyAsync(string productId, Action handOver)
    {
        if (_isPaying)
            return;
        _isPaying = true;
        // The flag is cleared even if the payment or handOver throws; otherwise later clicks would
        // be ignored.
        try
        {
            if (await _offers.TryPayAsync(productId))
                handOver();
            else
                Button.Shake();
        }
        finally
        {
            _isPaying = false;
        }
    }
}
