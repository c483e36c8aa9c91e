using Slipline.Engine.Input;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Presses a button by a key, wherever the focus is on its screen.</summary>
public sealed class ShortcutKey : Component, IUpdate
{
    private int _enabledIn;

    public required Button Button { get; init; }
    public required Key Key { get; init; }
    public PadButton? PadButton { get; init; }

    public void Update()
    {
        // One key press must not also press a button that the first one has made visible.
        if (Host.Clock.FrameCount == _enabledIn)
            return;
        if (Host.Input.WasPressed(Key) || (PadButton is { } button && Host.Input.WasPressed(button)))
            Button.Submit();
    }

    protected override void OnEnabled() => _enabledIn = Host.Clock.FrameCount;
}
