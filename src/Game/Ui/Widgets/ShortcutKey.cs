using Slipline.Engine.Input;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>A key that presses a button from anywhere on its screen.</summary>
public sealed class ShortcutKey : Component, IUpdate
{
    private int _enabledIn;

    public required Button Button { get; init; }
    public required Key Key { get; init; }
    public PadButton? PadButton { get; init; }

    public void Update()
    {
        // One press must not go through a whole row of buttons that make room for each other.
        if (Host.Clock.FrameCount == _enabledIn)
            return;
        if (Host.Input.WasPressed(Key) || (PadButton is { } button && Host.Input.WasPressed(button)))
            Button.Submit();
    }

    protected override void OnEnabled() => _enabledIn = Host.Clock.FrameCount;
}
