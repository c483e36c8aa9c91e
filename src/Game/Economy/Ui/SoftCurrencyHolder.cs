using Slipline.Engine.Ui;

namespace Slipline.Game.Economy.Ui;

/// <summary>A counter: how much the player has of one currency. Pressed, it opens the shop there.</summary>
public sealed class SoftCurrencyHolder : UiComponent
{
    private IStringBuilderService _texts = null!;
    private IShopCurrencyOpeningService _shop = null!;
    private SoftCurrencyController _controller = null!;

    public required CurrencyType CurrencyType { get; init; }
    public required Label CurrencyLabel { get; init; }
    public required RectTransform CurrencyIcon { get; init; }
    public Button? OpenShopButton { get; init; }

    public Vector3 GetIconPosition => CurrencyIcon.Position;

    public void SetDependencies(IStringBuilderService texts, IShopCurrencyOpeningService shop) => (_texts, _shop) = (texts, shop);

    public void SetSoftCurrencyController(ICurrencyAggregator currencies) => _controller = currencies.FindCurrencyController(CurrencyType);

    public void OnShown()
    {
        UpdateCurrencyCountToActual();
        _controller.VisualSoftCurrencyCountChanged += UpdateCurrencyCountToActual;
    }

    public void OnHidden() => _controller.VisualSoftCurrencyCountChanged -= UpdateCurrencyCountToActual;

    protected override void OnWake()
    {
        if (OpenShopButton != null) OpenShopButton.Clicked += () => _shop.OpenShopAtCurrencyTab(CurrencyType);
    }

    private void UpdateCurrencyCountToActual() =>
        CurrencyLabel.SetText(_texts.CleanReusableSb.AppendInt_CommasBetweenThousands(_controller.GetVisualSoftCurrencyCount()));
}
