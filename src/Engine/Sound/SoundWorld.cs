namespace Slipline.Engine.Sound;

/// <summary>Everything there is to hear. The sound card's side reads it after each frame.</summary>
public sealed class SoundWorld
{
    internal void Update(FrameClock clock) { }
}
