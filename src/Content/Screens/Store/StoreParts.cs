/*
 * Supplies the layout pieces that the store's tabs share, so that their columns, titles, cards and
 * status lines match. A tab view passes its content to RightColumn, and the result to Tab, which
 * lays it out with any further parts and attaches the entrance motion. Pieces whose content
 * changes later hand out a holder or card through an out parameter, and the caller passes that on
 * to its own tab component. No state is kept here beyond constants and the class colours.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The common parts of the store's tabs: a column on the right, and cards along the bottom.</summary>
internal static class StoreParts
{
    /// <summary>
    /// The width left for the parts of a column. The plate around them is wider by the padding on
    /// both sides: 520 + 2 * 26 = 572.
    /// </summary>
    public const float ColumnWidth = 520;
    public const float CardsHeight = 184;
    public const float CardsBottom = 38;

    private const float PlatePadding = 26;

    /// <summary>
    /// Pairs each level with its badge colour. PaintableCarTierHolder receives the table together
    /// with the badge and letter that it paints.
    /// </summary>
    private static readonly CarTierColor[] ClassColors =
    [
        new(CarTierLevel.Level1, Color.Hex(0xDFE3EA)),
        new(CarTierLevel.Level2, Color.Hex(0x5CD6FF)),
        new(CarTierLevel.Level3, Color.Hex(0xFFB13D)),
        new(CarTierLevel.Level4, Theme.Accent),
    ];

    /// <summary>The column on the right above the cards, on a plate that keeps its texts readable.</summary>
    public static Stack RightColumn(params ReadOnlySpan<UiComponent?> parts)
    {
        // The padding is added to the width here and taken off again by the insets below, so the
        // parts keep the full ColumnWidth. Change both together.
        var column = Column(12, parts).Wide(ColumnWidth + 2 * PlatePadding).At(Anchor.TopRight, Theme.Margin, 112);
        column.Padding = new Insets(PlatePadding, PlatePadding, PlatePadding, 12);
        // The plate is a component of the column's own scene object and not a child, so it takes
        // no place among the stacked parts.
        column.SceneObject.Add(
            new Image
            {
                Color = Theme.Sheet.WithAlpha(0.96f),
                Radius = Theme.SheetRadius,
                IsTarget = true,
            }
        );
        return column;
    }

    public static Stack TabTitle(Icon icon, string key) =>
        Row(16, Picture(icon, 56, Theme.Accent), Text(TypeStyle.Heading with { Size = 68 }, key).Growing()).High(76);

    /// <summary>
    /// Wraps at ColumnWidth, which suits a hint placed directly in RightColumn.
    /// </summary>
    public static Label Hint(string key)
    {
        var hint = Paragraph(key, ColumnWidth).Colored(Theme.QuietText);
        hint.Size = 27;
        return hint;
    }

    public static Stack SliderLine(string key, UiComponent control)
    {
        var line = SettingLine(key, control).High(56);
        line.Gap = Theme.Gap;
        return line;
    }

    /// <summary>The line at the bottom of a card that says who owns it.</summary>
    public static Stack CardMark(Icon icon, string key, Color color) =>
        Row(8, Picture(icon, 24, color), Text(TypeStyle.Strong with { Size = 27, Color = color }, key)).At(Anchor.BottomLeft, 20, 12);

    /// <summary>Moves a tab's column in whenever the tab is shown.</summary>
    public static CanvasGroup Tab(string name, Stack column, params ReadOnlySpan<UiComponent?> more)
    {
        // The timeline moves the same column instance that was laid out, while the parts in "more"
        // stay still.
        var tab = Layers(column).With(more).Filling().Named(name);
        tab.SceneObject.Add(new Entrance { Timeline = tab.NewTimeline().Rises(column, way: 24) });
        return tab;
    }

    public static Label CarName() => Text(TypeStyle.Title with { Size = 84 }).High(84);

    public static Image ClassBadge(float size, out ICarTierHolder holder)
    {
        // Corner and letter follow the size: a badge of 46 has a radius of about 7.7 and a letter
        // of about 31. The accent is merely the colour it starts with.
        var badge = Box(Theme.Accent, size / 6)
            .Sized(size, size)
            .With(Number(size * 0.68f).Colored(Theme.OnAccent).Aligned(TextAlign.Center).Filling().As(out var letter));
        holder = new PaintableCarTierHolder(badge, letter, ClassColors);
        return badge;
    }

    /// <summary>The class and the points, followed by other parts.</summary>
    public static Stack ClassLine(out ICarClassHolder holder, params ReadOnlySpan<UiComponent?> more)
    {
        var line = Row(14, [ClassBadge(46, out var badge), Number(42).As(out var points), .. more]);
        holder = new ImageCarClassHolder(badge, points);
        return line;
    }

    /// <summary>Name, class and points of the shown car, which update themselves.</summary>
    public static Stack SelectedCar()
    {
        // The name and points start without text. PlayerClassHolder, added to the same object,
        // gets both so that it can fill them.
        var car = Column(14, CarName().As(out var name), ClassLine(out var holder, Quiet("Menu.PerformancePoints").Growing()));
        car.SceneObject.Add(new PlayerClassHolder { ClassHolder = holder, CarName = name });
        return car;
    }

    /// <summary>A status line in the place of a button.</summary>
    public static Stack State(Icon icon, string key)
    {
        var state = Row(14, Picture(icon, 36, Theme.Accent), Strong(key).Colored(Theme.Accent).Growing()).High(104);
        state.Padding = new Insets(34, 0);
        state.SceneObject.Add(new Image { Color = Color.Lerp(Theme.Sheet, Theme.Accent, 0.08f).WithAlpha(0.92f), Radius = Theme.Radius });
        return state;
    }

    /// <summary>
    /// Returns the button and hands out the StoreCard that sits on the same scene object. Callers
    /// size the button and add their own component beside the card.
    /// </summary>
    public static ExtendedButton ChoosableCard(out StoreCard card, params ReadOnlySpan<UiComponent?> parts)
    {
        var button = Card(out var frame, parts);
        card = button.SceneObject.Add(new StoreCard { Button = button, Frame = frame });
        return button;
    }

    private sealed class Entrance : Component
    {
        public required Engine.Motion.Timeline Timeline { get; init; }

        /// <summary>
        /// Runs each time the component is enabled, so returning to a tab replays the motion from
        /// its start. Nothing waits for it to end.
        /// </summary>
        protected override void OnEnabled() => Timeline.PlayFromStart().Forget();
    }
}
