namespace Slipline.Game.Vehicle;

/// <summary>Critically damped smoothing, which never overshoots.</summary>
internal static class CriticalDamping
{
    private const float Step = 1 / 60f;

    /// <summary>Share of the distance that is left after one step from rest.</summary>
    public static float Left(float smoothTime, float step)
    {
        if (smoothTime <= 0)
            return 0;
        var x = 2 / smoothTime * step;
        return (1 + x) / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    }

    /// <summary>Moves a value towards its target in the same time at every frame rate, however long a frame takes.</summary>
    public static float Approach(float value, float target, float smoothTime, float seconds) =>
        target + (value - target) * MathF.Pow(Left(smoothTime, Step), seconds / Step);
}
