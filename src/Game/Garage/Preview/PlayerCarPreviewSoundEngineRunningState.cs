using Slipline.Game.Vehicle;

namespace Slipline.Game.Garage;

/// <summary>The running engine of the garage car. It revs up while the throttle is held, and falls back to idle.</summary>
public sealed class PlayerCarPreviewSoundEngineRunningState(Torvik_ToEngineSound sound, float durationToMaxThrottle)
{
    /// <summary>0 at idle, 1 at the limiter.</summary>
    public float Throttle01 { get; private set; }

    public void Enter()
    {
        sound.EnableSoundPreview();
        sound.PreviewSound(isGasPedalPressed: false, 0);
    }

    /// <param name="pedal">0 to 1. A half-pulled trigger holds the revs half way.</param>
    public void Update(float pedal, float seconds)
    {
        var step = durationToMaxThrottle > 0 ? seconds / durationToMaxThrottle : 1;
        Throttle01 += Math.Clamp(pedal - Throttle01, -step, step);
        sound.PreviewSound(isGasPedalPressed: pedal > 0 && pedal >= Throttle01, Throttle01);
    }

    public void Exit() => sound.DisableSoundPreview();
}
