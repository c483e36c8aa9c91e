using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>A pill that turns to the accent while it is the chosen one.</summary>
public sealed class TabButton : ISegmentButton
{
    public required Button Button { get; init; }
    public required ButtonLook Look { get; init; }
    public required Label Caption { get; init; }

    public override void Initialize(int index)
    {
        base.Initialize(index);
        ListenTo(Button);
    }

    public override void ForceSelectSegment() => Show(ButtonColors.Primary, Screens.Look.OnAccent);
    public override void ForceDeselectSegment() => Show(ButtonColors.Pill, Screens.Look.Text);

    private void Show(ButtonColors colors, Color caption) => (Look.Colors, Caption.Color) = (colors, caption);
}
