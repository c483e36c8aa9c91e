namespace Slipline.Engine.Motion;

/// <summary>Values on their way from one number to another.</summary>
public sealed class Tweens
{
    internal void Advance(FrameClock clock) { }
}
