using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>For keys and pad a setting is one stop: left and right change its slider or its pills, and Enter takes the next pill.</summary>
public sealed class SettingRow : Control
{
    public required UiComponent Value { get; init; }

    public override bool Steer(Vector2 direction)
    {
        if (direction.X == 0) return false;
        var by = MathF.Sign(direction.X);
        if (Value is Control control) control.Steer(direction);
        else if (Value is SegmentButtonsBlock pills && (uint)(pills.SelectionIndex + by) < pills.Buttons.Count) TabButton.Beside(pills, by).Submit();
        return true;
    }

    public override void Submit()
    {
        if (Value is Control control) control.Submit();
        else if (Value is SegmentButtonsBlock pills) TabButton.Beside(pills, 1).Submit();
    }
}
