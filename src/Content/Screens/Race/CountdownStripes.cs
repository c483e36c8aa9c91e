/*
 * Draws a slanted plate and three pairs of stripes around the countdown's label. Update compares
 * the label's text with the last one seen and, on a change, resizes the plate and restarts the
 * timeline. That timeline calls Show, which places and fades the stripes, with a longer reach when
 * the text does not begin with a digit.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Backs the countdown with a leaning plate that covers any road sign behind it, and sends stripes to both sides with each step of the countdown. With "GO" they fly far.</summary>
internal sealed class CountdownStripes : UiComponent, IUpdate
{
    private const int StripesPerSide = 3;
    private const float Seconds = 0.6f;
    private const float Height = 112;
    private const float PlateHeight = 156;
    private const float Lean = 0.21f;
    private const float NumberReach = 60;
    private const float GoReach = 190;

    private readonly List<Image> _stripes = [];
    private string _shown = "";

    public required Label Number { get; init; }
    public required Image Plate { get; init; }
    public required Timeline Spreading { get; init; }

    private bool IsGo => _shown is [var first, ..] && !char.IsDigit(first);

    public static void AddTo(CanvasGroup place, Label number)
    {
        // The plate has no width until Update sees the first text. Its slant is about 33, and it
        // is moved left by half of that.
        var plate = Box(Color.Clear, 14).Sized(0, PlateHeight).At(Anchor.Center, -PlateHeight * Lean / 2);
        plate.Slant = PlateHeight * Lean;
        place.With(plate);
        plate.Transform.SiblingIndex = 0;
        var countdown = place.SceneObject.Add(
            new CountdownStripes
            {
                Number = number,
                Plate = plate,
                Spreading = place.NewTimeline(),
            }
        );
        for (var i = 0; i < 2 * StripesPerSide; i++)
        {
            // Dividing by 2 gives the pair, so the widths are 30, 21 and 12 from the inside out.
            var stripe = Box(Color.Clear, 3).Sized(30 - 9 * (i / 2), Height).At(Anchor.Center);
            stripe.Slant = Height * Lean;
            place.With(stripe);
            countdown._stripes.Add(stripe);
        }
        countdown.Spreading.Track<float>(countdown.Show).Key(0, 0).Key(Seconds, 1, Ease.Linear);
    }

    public void Update()
    {
        // This comes before the early return because the label's alpha can change while its text
        // stays the same.
        Plate.Color = Theme.Accent.WithAlpha(Number.Text.Length > 0 ? Number.Color.A : 0);
        if (Number.Text == _shown)
            return;
        _shown = Number.Text;
        if (_shown.Length == 0)
            return;
        Plate.RectTransform.Size = new Vector2(IsGo ? 270 : 170, PlateHeight);
        Spreading.Restart();
    }

    protected override void OnEnabled() => Spreading.ShowEnd();

    private void Show(float progress)
    {
        var (start, reach) = IsGo ? (145f, GoReach) : (95f, NumberReach);
        for (var i = 0; i < _stripes.Count; i++)
        {
            // A number's inner pair stops at 95 + 60 * 0.4 = 119 and its outer pair at 95 + 60 *
            // 1.6 + 28 = 219; a word's outer pair gets to 477. The easing is applied here because
            // the fade needs the linear progress.
            var distance = start + reach * Ease.CubicOut.At(progress) * (0.4f + 0.6f * (i / 2)) + 14 * (i / 2);
            _stripes[i].RectTransform.AnchoredPosition = new Vector2(i % 2 == 0 ? distance : -distance, 0);
            _stripes[i].Color = Theme.Accent.WithAlpha(1 - progress * progress);
        }
    }
}
