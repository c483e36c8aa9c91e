using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>A pill that is in the accent colour while it is selected.</summary>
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

    public override void ForceSelectSegment() => Show(true, ButtonColors.Primary, Screens.Theme.OnAccent);

    public override void ForceDeselectSegment() => Show(false, ButtonColors.Tab, Screens.Theme.Text);

    /// <summary>The pill a number of places from the selected one, wrapping around at the ends.</summary>
    public static Button Beside(SegmentButtonsBlock tabs, int places)
    {
        var count = tabs.Buttons.Count;
        return ((TabButton)tabs.Buttons[(tabs.SelectionIndex + places + count) % count]).Button;
    }

    private void Show(bool isChosen, ButtonColors colors, Color caption) =>
        (Button.IsChosen, Look.Colors, Caption.Color) = (isChosen, colors, caption);
}
