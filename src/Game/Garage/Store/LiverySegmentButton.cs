/*
 * Draws one livery as a segment with a preview, a price and a selection marker. Initialize
 * registers the button with the base class. Ownership is not checked here: the caller decides it
 * and hides the price through SetPriceVisible.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Selects one livery, and shows its price until it is owned.</summary>
public sealed class LiverySegmentButton : ISegmentButton
{
    public required Button Button { get; init; }
    public required SceneObject Selection { get; init; }
    public required Image LiveryPreviewImage { get; init; }
    public required PriceView Price { get; init; }

    public override void Initialize(int index)
    {
        base.Initialize(index);
        ListenTo(Button);
    }

    public void SetLiverySprite(Sprite? sprite) => LiveryPreviewImage.Sprite = sprite;

    public void SetPrice(int price, CurrencyType currency) => Price.Show(new PriceConfigEntity(price, currency));

    public void SetPriceVisible(bool isVisible) => Price.Holder.SetActive(isVisible);

    /// <summary>
    /// The assignment also yields the argument, so the marker and the button's chosen state change
    /// together.
    /// </summary>
    public override void ForceSelectSegment() => Selection.SetActive(Button.IsChosen = true);

    public override void ForceDeselectSegment() => Selection.SetActive(Button.IsChosen = false);
}
