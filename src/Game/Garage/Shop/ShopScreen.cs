/*
 * Opens the shop at a requested tab and swaps between two card holders as offers come and go.
 * Initialize prepares the cards and the scroll view; OnShown then stores the parameter, picks the
 * tab, refreshes the cards and turns on the back button and the music effect, both of which
 * OnHidden takes back. The back button runs CloseAsync, which hides the screen through _ui and
 * then calls the action from the parameter. The offer count outlasts a showing, since OnHidden
 * leaves it alone.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>The shop: one page that scrolls sideways through the club, money and gems, with a tab for each.</summary>
public sealed class ShopScreen
    : FullScreenUIBase,
        IFullScreenShowableWithParam<ShopScreenUIEntity>,
        IFullScreenHideable,
        IOpenableAtShopCurrency
{
    private IFullScreenUIService _ui = null!;
    private ITopBarButtonsService _topBar = null!;
    private IMusicUnderwaterEffectService _music = null!;
    private ShopScreenUIEntity _param = null!;
    private int _offerCards;

    /// <summary>Offers add their own cards here.</summary>
    public required RectTransform OfferCardsAnchor { get; init; }
    public required BuyCurrencyShopCardFactory CurrencyCardFactory { get; init; }
    public required ScrollViewWithBlocks ScrollView { get; init; }
    public required IReadOnlyList<ShopScreenTabConfiguration> Tabs { get; init; }

    /// <summary>Small cards are shown while there are offers, big ones otherwise.</summary>
    public required SceneObject SmallCardsHolder { get; init; }
    public required SceneObject BigCardsHolder { get; init; }

    public void SetDependencies(IFullScreenUIService ui, ITopBarButtonsService topBar, IMusicUnderwaterEffectService music) =>
        (_ui, _topBar, _music) = (ui, topBar, music);

    public override void Initialize()
    {
        CurrencyCardFactory.SpawnBuyCards();
        ScrollView.Initialize();
    }

    public void OnShown(ShopScreenUIEntity param)
    {
        _param = param;
        // Adds nothing, but sets both holders from the count so far.
        CountOfferCards(0);
        ScrollView.ShowAtTab(
            param.OpenAtSpecificCurrency ? FindTab(param.SpecificCurrency)
            : param.OpenAtVip ? FindTab(static tab => tab.IsVip)
            : 0
        );
        CurrencyCardFactory.UpdateBuyCardsInfo();
        _topBar.ShowBackButton<ShopScreen>(() => CloseAsync().Forget());
        _music.ApplyUnderwaterEffect();
    }

    public void OnHidden()
    {
        ScrollView.Hide();
        _topBar.HideBackButton<ShopScreen>();
        _music.DiscardUnderwaterEffect();
    }

    public void OpenShopAtCurrencyTab(CurrencyType currencyType) => ScrollView.ScrollToTab(FindTab(currencyType));

    public void OnOfferCardAdded() => CountOfferCards(1);

    public void OnOfferCardRemoved() => CountOfferCards(-1);

    private async Task CloseAsync()
    {
        await _ui.HideAsync<ShopScreen>();
        // Runs once the hide has completed; if the hide throws, the action is skipped.
        _param.ShopClosedAction?.Invoke();
    }

    /// <summary>
    /// Going from 0 to 1 swaps the big cards for the small ones. Additions and removals must pair
    /// up: at -1 both holders would be hidden.
    /// </summary>
    private void CountOfferCards(int more)
    {
        _offerCards += more;
        BigCardsHolder.SetActive(_offerCards == 0);
        SmallCardsHolder.SetActive(_offerCards > 0);
    }

    private int FindTab(CurrencyType currency) => FindTab(tab => tab.HasCurrency && tab.CurrencyType == currency);

    /// <summary>
    /// FindIndex gives -1 when no tab matches, and Math.Max turns that into 0, the first tab. If
    /// several match, the first wins.
    /// </summary>
    private int FindTab(Predicate<ShopScreenTabConfiguration> sells) => Math.Max(0, Tabs.ToList().FindIndex(sells));
}
