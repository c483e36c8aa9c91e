/*
 * Watches the countdown's label in every update and, when it gets a new text that is not empty,
 * colours the label and plays a ring that grows, thins and fades around it.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Each number of the countdown sends a ring outwards, and the word that ends it a wide one in the accent.</summary>
internal sealed class CountdownRing : UiComponent, IUpdate
{
    private const float Seconds = 0.5f,
        NumberReach = 520,
        GoReach = 900;

    private string _shown = "";

    public required Label Number { get; init; }
    public required Image Ring { get; init; }
    public required Timeline Spreading { get; init; }

    private bool IsGo => _shown is [var first, ..] && !char.IsDigit(first);

    public static void AddTo(CanvasGroup place, Label number)
    {
        place.With(Element("Ring", new Image()).At(Anchor.Center).Hidden().As(out var ring));
        var countdown = place.SceneObject.Add(
            new CountdownRing
            {
                Number = number,
                Ring = ring,
                Spreading = place.NewTimeline(),
            }
        );
        countdown.Spreading.Track<float>(countdown.Show).Key(0, 0).Key(Seconds, 1, Ease.CubicOut);
    }

    public void Update()
    {
        // The condition also stores the text, so an empty one sends no ring but is remembered:
        // "3", "" and "3" again send two rings.
        if (Number.Text == _shown || (_shown = Number.Text).Length == 0)
            return;
        Number.Color = IsGo ? Theme.Accent : Theme.Text;
        _ = Spreading.PlayFromStart();
    }

    /// <summary>
    /// The end of the timeline calls Show with 1, which hides the ring, so one that was cut off
    /// does not reappear.
    /// </summary>
    protected override void OnEnabled() => Spreading.ShowEnd();

    private void Show(float way)
    {
        // Halfway, a number's ring is 410 wide and a word's 600, both at half alpha.
        var size = float.Lerp(300, IsGo ? GoReach : NumberReach, way);
        Ring.SceneObject.SetActive(way < 1);
        (Ring.RectTransform.Size, Ring.Radius, Ring.Border) = (new Vector2(size), size / 2, float.Lerp(26, 3, way));
        Ring.Color = Number.Color.WithAlpha(1 - way);
    }
}
