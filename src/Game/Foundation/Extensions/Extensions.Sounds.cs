using Slipline.Engine.Sound;

namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    /// <summary>0 is silent, 1 as recorded; more is not to be had.</summary>
    public static void SetVolume(this AudioMixer mixer, string parameterName, float volume) =>
        mixer.Set(parameterName, volume > 0 ? 20 * MathF.Log10(MathF.Min(volume, 1)) : AudioBus.SilentVolume);

    /// <summary>Seconds that the source's clip lasts at its pitch.</summary>
    public static float CalculateDuration(this AudioSource source) => source.Clip!.Length / source.Pitch;
}
