/*
 * Supplies bars, money displays and the top bar that screens are assembled from. Each method
 * returns the element to place in a layout and, where the content changes later, hands out the
 * label or bar to update through an out parameter. The money parts build on one another: MoneyPill
 * wraps PriceTag, which uses MoneyIcon.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>
/// MoneyIcon tests only for coins, so any value added here would be drawn as a gem until it gets a
/// case there.
/// </summary>
public enum Money
{
    Coins,
    Gems,
}

public static partial class Parts
{
    public static Image ProgressBar(out IProgressBar bar, Color? color = null, float height = 12)
    {
        var fill = Box(color ?? Theme.Text, height / 2).Filling();
        // The fill spans the whole track, and just the part shown from the left changes. Its
        // rounded shape is therefore not squeezed at low values.
        fill.Fill = FillKind.ToRight;
        bar = fill.SceneObject.Add(new ProgressBarFill());
        return Box(Theme.Track, height / 2).High(height).Named("ProgressBar").With(fill);
    }

    /// <summary>The present value in white, and a possible gain in the accent.</summary>
    public static Image StatBar(out IDoubleProgressBar bar, float width, float height = 12)
    {
        var track = Box(Theme.Track, height / 2).Sized(width, height).Named("StatBar");
        // No gap between the two pieces, so the gain begins exactly where the present value ends.
        var row = Row(0, Box(Theme.Text, 4).Sized(0, height).As(out var has), Box(Theme.Accent, 4).Sized(0, height).As(out var gets))
            .At(Anchor.Left);
        foreach (var part in new[] { has, gets })
            part.Item().Width = null;
        // Sets the widths of both pieces from now on. The loop above clears their fixed layout
        // widths first, as a width pinned at 0 would keep them from growing.
        bar = track.SceneObject.Add(
            new DoubleProgressBarWidthChange
            {
                EndWidth = width,
                BaseProgressBar = has,
                AdditionalProgressBar = gets,
            }
        );
        return track.With(row);
    }

    /// <summary>A coin or a gem.</summary>
    public static Image MoneyIcon(Money money, float size = 36) =>
        Picture(money == Money.Coins ? Icon.Coin : Icon.Gem, size).Named(money.ToString());

    /// <summary>An amount of money.</summary>
    public static Stack PriceTag(Money money, out Label amount, float size = 44, Color? color = null) =>
        Row(size * 0.28f, MoneyIcon(money, size * 0.86f), Number(size).Colored(color ?? Theme.Text).As(out amount)).Named("Price");

    /// <summary>A price whose currency the game sets.</summary>
    public static Stack AnyPrice(float size, Color color, out PriceView view)
    {
        var row = Row(
                size * 0.24f,
                RewardHolders.AnyMoneyIcon(size * 0.84f).As(out var icon),
                Number(size).Colored(color).As(out var amount)
            )
            .Named("Price");
        // Takes the row's object along with icon and amount, so the whole price can be handled as
        // one.
        view = new PriceView(row.SceneObject, icon, amount);
        return row;
    }

    /// <summary>The player's money, for the top bar.</summary>
    public static Stack MoneyPill(Money money, out Label amount)
    {
        var pill = PriceTag(money, out amount, 34).High(58).Named(money.ToString());
        pill.Padding = new Insets(14, 0, 24, 0);
        // The plate sits on the row's own object and so follows its size. A radius of 29 is half
        // of the height of 58, which gives round ends.
        pill.SceneObject.Add(new Image { Color = Theme.Pill, Radius = 29 });
        return pill;
    }

    /// <summary>The bar along the top edge: navigation on the left, the player's money on the right.</summary>
    public static Stack TopBar(ReadOnlySpan<UiComponent?> left, ReadOnlySpan<UiComponent?> right)
    {
        // The spacer takes up the free width between the two groups and pushes the second one to
        // the right edge.
        var bar = Row(14, left).With(Spacer()).With(right).Named("TopBar").Across(Anchor.Top, 58, Theme.Margin, Theme.TopMargin);
        return bar;
    }
}
