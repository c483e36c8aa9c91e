/*
 * Reshapes the share of time that has passed into a share of the way, which Tween and KeyTrack
 * then use to show or blend values.
 */
namespace Slipline.Engine.Motion;

/// <summary>Easing functions. The first one is the default.</summary>
public enum Ease
{
    /// <summary>
    /// Must keep the value zero, because a Tween that was given no ease relies on its unset field
    /// meaning this one.
    /// </summary>
    QuadOut,
    QuadIn,
    QuadInOut,
    /// <summary>
    /// Has no case in At and is handled by the fallback, which returns t unchanged.
    /// </summary>
    Linear,
    /// <summary>
    /// At returns exactly 1 at the end instead of a rounded cosine, since ValueTween writes its
    /// exact target only when progress equals 1.
    /// </summary>
    SineIn,
    SineOut,
    SineInOut,
    CubicIn,
    CubicOut,
    CubicInOut,

    /// <summary>Overshoots the target a little and returns.</summary>
    BackOut,
}

public static class Eases
{
    /// <summary>
    /// Makes BackOut peak at about 1.1, near t = 0.58.
    /// </summary>
    private const float Overshoot = 1.70158f;

    /// <summary>Progress after a share of the time.</summary>
    public static float At(this Ease ease, float t) =>
        ease switch
        {
            Ease.QuadOut => 1 - (1 - t) * (1 - t),
            Ease.QuadIn => t * t,
            Ease.QuadInOut => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
            Ease.SineIn => t >= 1 ? 1 : 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.SineOut => t >= 1 ? 1 : MathF.Sin(t * MathF.PI / 2),
            Ease.SineInOut => (1 - MathF.Cos(t * MathF.PI)) / 2,
            Ease.CubicIn => t * t * t,
            Ease.CubicOut => 1 - (1 - t) * (1 - t) * (1 - t),
            Ease.CubicInOut => t < 0.5f ? 4 * t * t * t : 1 - 4 * (1 - t) * (1 - t) * (1 - t),
            Ease.BackOut => 1 + (Overshoot + 1) * (t - 1) * (t - 1) * (t - 1) + Overshoot * (t - 1) * (t - 1),
            _ => t,
        };
}
