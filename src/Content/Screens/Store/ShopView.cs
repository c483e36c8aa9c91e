/*
 * Builds the shop as one row that scrolls sideways, with blocks for the club, money and gems.
 * Template lays out the blocks and adds the components that fill them, link them to the tabs and
 * snap cards to the middle. The money and gem blocks start empty, and BuyCurrencyShopCardFactory
 * gets them as parents along with PackCard as its template. The club cards are built here
 * directly. Plate is the common base of the cards, and Buy makes their buttons.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The shop: blocks of cards side by side.</summary>
internal static class ShopView
{
    private const float CardHeight = 620;
    private const float PackWidth = 360;
    private const float BigWidth = 480;
    private const float SmallWidth = 360;
    private const float BlockGap = 72;

    /// <summary>The room before the first block and after the last, so that each can scroll to the middle.</summary>
    private const float Ends = 720;

    public static ScreenTemplate<ShopScreen> Template =>
        new(
            "Shop",
            static () =>
            {
                // Offers is an empty row that ShopScreen gets as the anchor for offer cards. The
                // club cards exist in two sizes at once, each set with its own holder for the
                // screen to switch.
                var club = Block(
                    Row(Theme.Gap).As(out var offers),
                    ClubCards(BigWidth).As(out var big),
                    ClubCards(SmallWidth).As(out var small)
                );
                var (money, gems) = (Block(), Block());
                // The order club, money, gems is repeated by the tab titles and by both Tabs lists
                // below, so a change has to be made in all of them.
                var blocks = Row(BlockGap, club, money, gems).High(CardHeight);
                blocks.Padding = new Insets(Ends, 0);
                // Middle is a point without size at the centre of the page. It hangs on the page,
                // not in blocks, so it stays put while the cards scroll and can serve as the point
                // to snap to.
                var page = Scroll(blocks, sideways: true)
                    .Across(Anchor.Center, CardHeight, y: 30)
                    .With(Layers().Sized(0, 0).At(Anchor.Center).As(out var middle));
                var root = Screen(
                    "Shop",
                    Dim(),
                    page,
                    TabRow("Shop.Club", "Shop.Money", "Shop.Gems").As(out var tabs).WithTabKeys().At(Anchor.Top, 0, Theme.TopMargin)
                );
                // The tabs are matched by position. In the Select below, i = 1 pairs the money
                // block with the button "Shop.Money", and the second entry of the screen's own
                // Tabs names the same currency. A new block needs a title, an entry here and a
                // place in the array.
                return root.SceneObject.Add(
                    new ShopScreen
                    {
                        OfferCardsAnchor = offers.RectTransform,
                        BigCardsHolder = big.SceneObject,
                        SmallCardsHolder = small.SceneObject,
                        Tabs =
                        [
                            new(IsVip: true),
                            new(HasCurrency: true, CurrencyType: CurrencyType.money),
                            new(HasCurrency: true, CurrencyType: CurrencyType.gems),
                        ],
                        CurrencyCardFactory = root.SceneObject.Add(
                            new BuyCurrencyShopCardFactory
                            {
                                MoneyCardsParent = money.Transform,
                                GemsCardsParent = gems.Transform,
                                CardTemplate = PackCard,
                            }
                        ),
                        ScrollView = page.SceneObject.Add(
                            new ScrollViewWithBlocks
                            {
                                LayoutGroup = blocks,
                                TabButtonsBlock = tabs,
                                Tabs =
                                [
                                    .. new[] { club, money, gems }.Select(
                                        (block, i) => new ScrollViewContentTabConfiguration(block, block.RectTransform, tabs.Buttons[i])
                                    ),
                                ],
                                ActiveElement = page.SceneObject.Add(
                                    new ActiveElementInRectTransformCenter { Center = page.RectTransform }
                                ),
                                ContentSnapper = page.SceneObject.Add(
                                    new ContentSnapperForElementHighlight { ScrollView = page, HighlightPoint = middle.RectTransform }
                                ),
                                ContentsBlockAnimator = page.SceneObject.Add(new ContentBlockAnimator()),
                            }
                        ),
                    }
                );
            }
        );

    /// <summary>
    /// The spacers on both sides centre the icon and the amount, and the one beneath them pushes
    /// the button to the lower edge. Picture, icon and amount are left for BuyCurrencyShopCard to
    /// fill.
    /// </summary>
    private static Template<BuyCurrencyShopCard> PackCard =>
        new(
            "Pack",
            static () =>
                Plate(
                    PackWidth,
                    Element("Pack", new Image()).High(200).As(out var picture),
                    Row(14, Spacer(), RewardHolders.AnyMoneyIcon(50).As(out var currency), Number(60).As(out var amount), Spacer()),
                    Spacer(),
                    Buy().As(out var buy)
                )
                    .SceneObject.Add(
                        new BuyCurrencyShopCard
                        {
                            PackIcon = picture,
                            CurrencyIcon = currency,
                            AmountLabel = amount,
                            ActionButton = buy,
                        }
                    )
                    .SceneObject
        );

    /// <summary>
    /// Returns the CanvasGroup rather than the row, because the tab configuration takes a block as
    /// a group. Called without cards, it gives an empty row.
    /// </summary>
    private static CanvasGroup Block(params ReadOnlySpan<UiComponent?> cards) => Row(Theme.Gap, cards).SceneObject.Add(new CanvasGroup());

    /// <summary>
    /// Each call builds its own pair of cards with their own components, so the big and the small
    /// set both need their state updated. The club card holds two buy buttons, the second for
    /// players who already have no ads, and the label for members; the component receives all
    /// three.
    /// </summary>
    private static Stack ClubCards(float width) =>
        Row(
            Theme.Gap,
            Privilege(
                width,
                Icon.Star,
                "Shop.Club",
                "Shop.Club.Info",
                Buy().As(out var join),
                Buy().As(out var joinForLess),
                StoreParts.State(Icon.Check, "Store.Owned").As(out var member)
            )
                .SceneObject.Add(
                    new VipClubShopCard
                    {
                        ActionButton = join,
                        ActionButtonAfterNoAds = joinForLess,
                        ClubActiveLabel = member.SceneObject,
                    }
                ),
            Privilege(
                width,
                Icon.Play,
                "Shop.NoAds",
                "Shop.NoAds.Info",
                Buy().As(out var remove),
                StoreParts.State(Icon.Check, "Store.Owned").As(out var removed)
            )
                .SceneObject.Add(new NoAdsShopCard { ActionButton = remove, AdsRemovedLabel = removed.SceneObject })
        );

    /// <summary>
    /// The states are alternatives, such as buy or owned, and follow a spacer that keeps them at
    /// the lower edge.
    /// </summary>
    private static Stack Privilege(float width, Icon icon, string key, string infoKey, params ReadOnlySpan<UiComponent?> states)
    {
        // Picture and text are narrower than the card: at a width of 480 they get 384 and 352, at
        // 360 they get 264 and 232. The bubble lies over the picture, from 90 below the top, and
        // lets input through, so that it does not catch drags meant for the list.
        var card = Plate(
                width,
                [Picture(icon, 200, Theme.Accent).Wide(width - 96), Heading(key).Aligned(TextAlign.Center), Spacer(), .. states]
            )
            .With(
                Panel(Paragraph(infoKey, width - 128))
                    .At(Anchor.Top, 0, 90)
                    .SceneObject.Add(new CanvasGroup { BlocksInput = false })
                    .As(out var bubble),
                PillButton("", Icon.Info).At(Anchor.TopRight, 16, 16).As(out var ask)
            );
        card.SceneObject.Add(new ShopCardInfo { Bubble = bubble, ShowButton = ask });
        return card;
    }

    /// <summary>
    /// All cards share this height, which is also that of the row and the page. The first spacer
    /// keeps 40 free above the content.
    /// </summary>
    private static Stack Plate(float width, params ReadOnlySpan<UiComponent?> parts)
    {
        var plate = Panel([Spacer(40), .. parts]).Sized(width, CardHeight);
        // Relies on Panel placing an Image on the same object; the colour replaces the panel's
        // own.
        plate.SceneObject.Require<Image>().Color = Theme.Sheet;
        return plate;
    }

    /// <summary>
    /// Returns the ShopActionButton, not the plain button, so callers can pass the result of As
    /// straight to a card component.
    /// </summary>
    private static ShopActionButton Buy() =>
        PrimaryButton("Store.Buy").As(out var button).SceneObject.Add(new ShopActionButton { Button = button });
}
