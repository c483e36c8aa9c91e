using Slipline.Engine.Sound;

namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    /// <summary>From 0 (silent) to 1 (as recorded).</summary>
    public static void SetVolume(this AudioMixer mixer, string parameterName, float volume) =>
        mixer.Set(parameterName, volume > 0 ? 20 * MathF.Log10(MathF.Min(volume, 1)) : AudioBus.SilentVolume);

    /// <summary>The duration of the source's clip at its pitch, in seconds.</summary>
    public static float CalculateDuration(this AudioSource source) => source.Clip!.Length / source.Pitch;
}
