namespace Slipline.Content.Sounds;

/// <summary>Basic envelopes and tones for synthesised sounds.</summary>
public static class Tones
{
    /// <summary>An envelope that rises over the attack, then falls to 1/e in each "fade", all in seconds.</summary>
    public static float Strike(float time, float rise, float fade) =>
        time < 0 ? 0
        : time < rise ? time / rise
        : MathF.Exp(-(time - rise) / fade);

    /// <summary>A bell-shaped envelope.</summary>
    public static float Swell(float time, float length) =>
        time < 0 || time > length ? 0 : 0.5f - 0.5f * MathF.Cos(MathF.Tau * time / length);

    public static float Sine(float turns) => MathF.Sin(MathF.Tau * (turns - MathF.Floor(turns)));

    /// <summary>A bell-like pluck by frequency modulation that fades.</summary>
    public static float Bell(float time, float hertz, float fade, float brightness = 1, float ratio = 2.76f) =>
        Strike(time, 0.002f, fade)
        * MathF.Sin(
            MathF.Tau * hertz * time + brightness * Strike(time, 0.001f, fade * 0.35f) * MathF.Sin(MathF.Tau * hertz * ratio * time)
        );

    /// <summary>A low tone that falls in pitch, as of a drum or a blow.</summary>
    public static float Thump(float time, float from, float to, float bend, float fade) =>
        time < 0 ? 0 : Strike(time, 0.001f, fade) * MathF.Sin(MathF.Tau * (to * time + (from - to) * bend * (1 - MathF.Exp(-time / bend))));

    /// <summary>Hertz of a note: 69 is the A at 440.</summary>
    public static float Note(float number) => 440 * MathF.Pow(2, (number - 69) / 12);
}
