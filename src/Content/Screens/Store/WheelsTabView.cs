/*
 * Builds the tab for rims and tyres: a column with the type switch, the name and the possible
 * actions, and a scrolling list of cards along the bottom. The cards are not built with the tab;
 * StoreRimsSelectionTab gets the list and a template whose factory, BuildCard, makes one card at a
 * time. Build and BuildCard both prepare the parts for all states of an item, and pass the holders
 * on so that the components can show the fitting ones.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tab for rims and tyres.</summary>
internal static class WheelsTabView
{
    /// <summary>The list is cut at half a card, as a sign that it scrolls.</summary>
    private static readonly Vector2 CardSize = new(222, 244);

    private static Template<PlayerSkinUICard> CardTemplate => new("Wheel card", BuildCard);

    public static StoreRimsSelectionTab Build()
    {
        // Holds one part for each state: not owned, owned but not fitted, and fitted. The button
        // for fitting has a column of its own, so the state's holder and the button are separate
        // objects.
        var actions = Column(
            0,
            PriceButton("Store.BuyAndFit", out var price).As(out var locked),
            Column(0, PrimaryButton("Store.Fit", Icon.Wrench).As(out var select)).As(out var notFitted),
            StoreParts.State(Icon.Check, "Store.IsFitted").As(out var fitted)
        );
        // The type switch gets tab keys, so rims and tyres can be changed from the keyboard or
        // pad. The list takes its height from CardSize and not from StoreParts.CardsHeight, as
        // these cards are taller: 244 against 184.
        var tab = StoreParts.Tab(
            "Wheels",
            StoreParts.RightColumn(
                StoreParts.TabTitle(Icon.Wheel, "Store.Wheels"),
                TabRow("Store.Rims", "Store.Tyres").Even().As(out var types).WithTabKeys(),
                StoreParts.CarName().As(out var name),
                StoreParts.Hint("Store.Wheels.Hint"),
                actions
            ),
            RecycleList(out var list, CardSize, ends: Theme.Margin).Across(Anchor.Bottom, CardSize.Y, y: StoreParts.CardsBottom)
        );
        return tab.SceneObject.Add(
            new StoreRimsSelectionTab
            {
                SkinUICardTemplate = CardTemplate,
                SkinsRecycleView = list,
                SkinTypeSegments = types,
                SkinName = name,
                Actions = actions,
                SelectSkinButton = select,
                BuySkinForPriceButton = price,
                SkinLockedHolder = locked.SceneObject,
                SkinUnlockedSelectedHolder = fitted.SceneObject,
                SkinUnlockedNotSelectedHolder = notFitted.SceneObject,
            }
        );
    }

    /// <summary>
    /// Makes a blank card: the picture has no sprite yet and the price no amount. PlayerSkinUICard,
    /// on the button's own object, gets the parts to fill.
    /// </summary>
    private static SceneObject BuildCard()
    {
        // Price, "owned" and "fitted" share the lower left corner, so showing two at once would
        // overlap them. Both marks are handed over as scene objects for switching.
        var button = StoreParts
            .ChoosableCard(
                out var card,
                Element("Wheel", new Image()).Sized(180, 180).At(Anchor.Top, 0, 12).As(out var icon),
                AnyPrice(30, Theme.Text, out var price).At(Anchor.BottomLeft, 20, 10),
                StoreParts.CardMark(Icon.Check, "Store.Owned", Theme.QuietText).As(out var owned),
                StoreParts.CardMark(Icon.Wrench, "Store.Fitted", Theme.Accent).As(out var fitted)
            )
            .Sized(CardSize.X, CardSize.Y)
            .At(Anchor.Center);
        button.SceneObject.Add(
            new PlayerSkinUICard
            {
                SelectSkinButton = button,
                Card = card,
                Icon = icon,
                Price = price,
                UnlockedHolder = owned.SceneObject,
                FittedHolder = fitted.SceneObject,
            }
        );
        return button.SceneObject;
    }
}
