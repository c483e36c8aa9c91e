using Slipline.Engine.Input;

namespace Slipline.Engine.Ui;

/// <summary>All canvases: who the pointer and the keys speak to, where things lie, and what is to be drawn.</summary>
public sealed class UiWorld(InputState input)
{
    public InputState Input { get; } = input;

    /// <summary>Sends clicks, drags and keys to the elements under them.</summary>
    internal void HandleInput(FrameClock clock) { }

    /// <summary>Places what has changed, before it is drawn.</summary>
    internal void Layout() { }
}
