using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>
/// The building blocks of screens. Each function returns the part to be placed. Where the game's code needs another
/// component of it, that is an out parameter.
/// <code>
/// Screen("PauseScreen",
///     Dim(),
///     Panel(
///         Heading("Pause.Title"),
///         PrimaryButton("Pause.Resume").As(out var resume).Main(),
///         SecondaryButton("Pause.End").As(out var end).GoesBack()).At(Anchor.Center))
/// </code>
/// </summary>
public static partial class Parts
{
    /// <summary>The root of a screen: covers everything, and fades as a whole.</summary>
    public static CanvasGroup Screen(string name, params ReadOnlySpan<UiComponent?> children) =>
        Element(name, new CanvasGroup()).Filling().With(children);

    /// <summary>Parts below each other, all as wide as the widest.</summary>
    public static Stack Column(float gap, params ReadOnlySpan<UiComponent?> children) =>
        Element(
                "Column",
                new Stack
                {
                    Gap = gap,
                    Align = StackAlign.Stretch,
                    FitsWidth = true,
                    FitsHeight = true,
                }
            )
            .With(children);

    /// <summary>Parts side by side, centred vertically.</summary>
    public static Stack Row(float gap, params ReadOnlySpan<UiComponent?> children) =>
        Element(
                "Row",
                new Stack
                {
                    Direction = StackDirection.Right,
                    Gap = gap,
                    Align = StackAlign.Middle,
                    FitsWidth = true,
                    FitsHeight = true,
                }
            )
            .With(children);

    /// <summary>Aligns the parts of a row at their tops.</summary>
    public static Stack FromTop(this Stack row)
    {
        row.Align = StackAlign.Start;
        return row;
    }

    /// <summary>Parts on top of each other. Each sets its own place.</summary>
    public static CanvasGroup Layers(params ReadOnlySpan<UiComponent?> children) => Element("Layers", new CanvasGroup()).With(children);

    /// <summary>Pushes its neighbours apart.</summary>
    public static LayoutItem Spacer(float length = 0)
    {
        var spacer = Element("Spacer", new LayoutItem { Width = length, Height = length });
        if (length == 0)
            spacer.Grow = 1;
        return spacer;
    }

    /// <summary>A dark plate with parts below each other.</summary>
    public static Stack Panel(params ReadOnlySpan<UiComponent?> children)
    {
        var panel = Column(Theme.Gap, children).Named("Panel");
        panel.Padding = new Insets(48, 44);
        panel.SceneObject.Add(
            new Image
            {
                Color = Theme.Sheet,
                Radius = Theme.SheetRadius,
                IsTarget = true,
            }
        );
        return panel;
    }

    /// <summary>Covers what lies behind, and keeps the pointer from it.</summary>
    public static Image Dim() => Element("Dim", new Image { Color = Theme.Dim, IsTarget = true }).Filling();

    /// <summary>Darkens the picture towards an edge of the screen, so that text stands out.</summary>
    public static Image Shade(Anchor edge, float depth = 280, float strength = 0.6f)
    {
        var (dark, clear) = (Theme.Dark.WithAlpha(strength), Theme.Dark.WithAlpha(0));
        var (first, second) = edge is Anchor.Top or Anchor.Left ? (dark, clear) : (clear, dark);
        var shade = Element(
            "Shade",
            new Image
            {
                Color = first,
                ColorBelow = second,
                ShadesSideways = edge is Anchor.Left or Anchor.Right,
            }
        );
        return edge is Anchor.Left or Anchor.Right ? shade.Along(edge, depth) : shade.Across(edge, depth);
    }

    /// <summary>A thin line between two parts of a column.</summary>
    public static Image Line() => Element("Line", new Image { Color = Theme.Line }).High(2);

    public static Image Box(Color color, float radius = Theme.Radius) => Element("Box", new Image { Color = color, Radius = radius });

    /// <summary>A hollow box.</summary>
    public static Image Outline(Color color, float radius, float width)
    {
        var outline = Box(color, radius).Named("Outline");
        outline.Border = width;
        return outline;
    }

    /// <summary>A new element that carries a component.</summary>
    public static T Element<T>(string name, T component)
        where T : Component => new SceneObject(name, new RectTransform()).Add(component);
}
