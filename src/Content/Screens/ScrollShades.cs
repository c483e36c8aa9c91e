using Slipline.Engine.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Fades a list into the dark backdrop of its page at each edge beyond which it goes on.</summary>
internal sealed class ScrollShades : Component, IUpdate
{
    private const float Depth = 56;

    /// <summary>Covers the frames that a scrolling window shows beyond its edges.</summary>
    private const float Overhang = -12;

    public required ScrollView View { get; init; }
    public required CanvasGroup Above { get; init; }
    public required CanvasGroup Below { get; init; }

    /// <param name="revealMargin">Room that a focused entry keeps to the edges.</param>
    public static ScrollView Over(ScrollView view, float revealMargin = Depth)
    {
        view.RevealMargin = revealMargin;
        view.With(
            Layers(Shade(Anchor.Top, Depth, 1)).Filling(new Insets(Overhang, Overhang)).As(out var above),
            Layers(Shade(Anchor.Bottom, Depth, 1)).Filling(new Insets(Overhang, Overhang)).As(out var below)
        );
        view.SceneObject.Add(
            new ScrollShades
            {
                View = view,
                Above = above,
                Below = below,
            }
        );
        return view;
    }

    public void Update()
    {
        var hiddenAbove = View.Content.AnchoredPosition.Y;
        Above.Alpha = Strength(hiddenAbove);
        Below.Alpha = Strength(View.Content.Size.Y - View.RectTransform.Size.Y - hiddenAbove);
    }

    private static float Strength(float hidden) => Math.Clamp(hidden / Depth, 0, 1);
}
