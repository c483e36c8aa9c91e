using System.Text;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Events.TrafficWeave;

/// <summary>The badge with the multiplier of the last pass. It rolls over to each new value, which also selects its colour.</summary>
public sealed class TrafficWeaveCurrentCombo : UiComponent
{
    private const string InitialText = "1.0x";

    /// <summary>The visible label.</summary>
    public required Label FrontBufferLabel { get; init; }

    /// <summary>Rolls into view with the next value.</summary>
    public required Label BackBufferLabel { get; init; }

    /// <summary>Moves both labels by one line, and calls <see cref="EndRollOver"/> at its end.</summary>
    public required Timeline RollOver { get; init; }

    public required Graphic ColorHolder { get; init; }

    /// <summary>In ascending order of the multipliers.</summary>
    public required IReadOnlyList<ColorFromMultiplier> ColorsFromMultiplier { get; init; }

    private Label ShownLabel
    {
        get => field ?? FrontBufferLabel;
        set;
    }
    private Label NextLabel => ShownLabel == FrontBufferLabel ? BackBufferLabel : FrontBufferLabel;

    public void Show()
    {
        FrontBufferLabel.Text = InitialText;
        BackBufferLabel.Text = InitialText;
        UpdateCurrentComboColor(1);
    }

    /// <summary>A value that arrives during a roll-over replaces the incoming one.</summary>
    public void AnimateComboChange(StringBuilder text, float multiplier)
    {
        NextLabel.SetText(text);
        UpdateCurrentComboColor(multiplier);
        RollOver.PlayUnlessPlaying();
    }

    public void EndRollOver()
    {
        RollOver.ToFirstFrame();
        SwapLabels();
    }

    protected override void OnEnabled()
    {
        if (RollOver.Time > 0)
            EndRollOver();
    }

    private void SwapLabels()
    {
        var position = ShownLabel.RectTransform.AnchoredPosition;
        ShownLabel.RectTransform.AnchoredPosition = NextLabel.RectTransform.AnchoredPosition;
        NextLabel.RectTransform.AnchoredPosition = position;
        ShownLabel = NextLabel;
    }

    private void UpdateCurrentComboColor(float multiplier)
    {
        var index = ColorsFromMultiplier.Count - 1;
        while (index > 0 && ColorsFromMultiplier[index].Multiplier > multiplier)
            index--;
        ColorHolder.Color = ColorsFromMultiplier[index].Color;
    }

    public readonly record struct ColorFromMultiplier(Color Color, float Multiplier);
}
