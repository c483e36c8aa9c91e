/*
 * Shows one line of text that fades in and out over a quarter of a second each way. The text comes
 * in as the show parameter and stays on the label after hiding, until the next message replaces
 * it.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Displays the messages of <see cref="IToastService"/>.</summary>
public sealed class ToastScreen : FullScreenUIBase, IFullScreenShowableWithParam<string>, IFullScreenHideable
{
    private const float FadeDuration = 0.25f;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Label Line { get; init; }

    public void OnShown(string param) => Line.Text = param;

    public void OnHidden() { }

    protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(CanvasGroup, 0, 1, FadeDuration);

    protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(CanvasGroup, 1, 0, FadeDuration);
}
