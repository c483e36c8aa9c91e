using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>
/// Moves the words of a bubble from below a part of the HUD to its right, where that part is a narrow panel: the next panel of the
/// column begins right below it.
/// </summary>
internal sealed class BubbleBesidePanel : UiComponent
{
    private const float MaxPanelWidth = 500;

    /// <summary>The distance of the words from the panel.</summary>
    private const float Gap = 22;

    /// <summary>The distance of their tip from the panel.</summary>
    private const float TipGap = 15;

    public required CanvasGroup Callout { get; init; }
    public required Stack Words { get; init; }
    public required Image Tip { get; init; }

    protected override void OnEnabled()
    {
        if (RectTransform.Parent is RectTransform { Size.X: > MaxPanelWidth })
            return;
        Callout.At(Anchor.Right, -Gap, 0);
        Words.At(Anchor.Left, Gap, 0);
        Tip.At(Anchor.Center, TipGap, 0).Transform.LocalEulerAngles = new Vector3(0, 0, -90);
    }
}
