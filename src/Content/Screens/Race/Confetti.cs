using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// Confetti that is shot up from the lower right of the screen and flutters down, each time its object is activated.
/// </summary>
internal sealed class Confetti : UiComponent
{
    private const int Count = 110;
    private const float Seconds = 5.5f;
    private const float StartsAt = 0.25f;

    /// <summary>The share of its speed that a piece loses in a second.</summary>
    private const float Drag = 3;

    /// <summary>Units a second at which it then sinks.</summary>
    private const float SinkSpeed = 190;

    private static readonly Color[] Colors = [Theme.Accent, Color.White, Theme.Coin, Theme.Accent, Theme.Gem];

    private readonly List<Piece> _pieces = [];

    public required Timeline Falling { get; init; }

    public static CanvasGroup Build()
    {
        var place = Layers().Filling().Named("Confetti");
        var confetti = place.SceneObject.Add(new Confetti { Falling = place.NewTimeline().FadesOut(place, Seconds - 1, 1) });
        for (var i = 0; i < Count; i++)
        {
            var paper = Box(Colors[i % Colors.Length], 2).Sized(24, 13).At(Anchor.BottomRight);
            place.With(paper);
            confetti._pieces.Add(
                new Piece(paper, new Vector2(-60 - 1100 * Scatter(i, 0.618f), 800 + 800 * Scatter(i, 0.755f)), 4 + 6 * Scatter(i, 0.57f))
            );
        }
        confetti.Falling.Track<float>(confetti.Show).Key(0, 0).Key(StartsAt, 0).Key(Seconds, Seconds - StartsAt, Ease.Linear);
        return place;
    }

    protected override void OnEnabled() => Falling.Restart();

    /// <summary>Evenly spread values from 0 to 1.</summary>
    private static float Scatter(int index, float step) => (index * index * 0.137f + index * step) % 1;

    private void Show(float seconds)
    {
        foreach (var (paper, reach, spin) in _pieces)
        {
            var drift = new Vector2(26 * MathF.Sin(seconds * spin / 3), -SinkSpeed * seconds * (0.6f + spin / 14));
            paper.RectTransform.AnchoredPosition = new Vector2(30, -30) + reach * (1 - MathF.Exp(-Drag * seconds)) + drift;
            paper.Transform.LocalEulerAngles = new Vector3(0, 0, reach.X + 25 * spin * seconds);
            paper.Transform.LocalScale = new Vector3(1, 0.25f + 0.75f * MathF.Abs(MathF.Cos(spin * seconds)), 1);
        }
    }

    private sealed record Piece(Image Paper, Vector2 Reach, float Spin);
}
