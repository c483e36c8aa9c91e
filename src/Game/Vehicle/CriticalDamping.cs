namespace Slipline.Game.Vehicle;

/// <summary>Values that come to rest without swinging over.</summary>
internal static class CriticalDamping
{
    private const float Step = 1 / 60f;

    /// <summary>What is left of the way after one step that starts from rest.</summary>
    public static float Left(float smoothTime, float step)
    {
        if (smoothTime <= 0)
            return 0;
        var x = 2 / smoothTime * step;
        return (1 + x) / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    }

    /// <summary>The same way in the same time at every frame rate, which steps as long as the frame would not give.</summary>
    public static float Approach(float value, float target, float smoothTime, float seconds) =>
        target + (value - target) * MathF.Pow(Left(smoothTime, Step), seconds / Step);
}
