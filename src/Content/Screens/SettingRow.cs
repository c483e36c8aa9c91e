using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>
/// Makes a setting one stop for keys and pad: left and right change its slider or its pills, and Enter selects the next pill.
/// </summary>
public sealed class SettingRow : Control
{
    public required UiComponent Value { get; init; }

    public override bool Steer(Vector2 direction)
    {
        if (direction.X == 0)
            return false;
        var by = MathF.Sign(direction.X);
        if (Value is not SegmentButtonsBlock pills)
            return Value.SceneObject.GetInChildren<Control>()?.Steer(direction) ?? false;
        if ((uint)(pills.SelectionIndex + by) < pills.Buttons.Count)
            TabButton.Beside(pills, by).Submit();
        return true;
    }

    public override void Submit()
    {
        if (Value is SegmentButtonsBlock pills)
            TabButton.Beside(pills, 1).Submit();
        else
            Value.SceneObject.GetInChildren<Control>()?.Submit();
    }
}
