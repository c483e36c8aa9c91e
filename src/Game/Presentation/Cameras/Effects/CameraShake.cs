/*
 * Turns a noise time and a strength into a camera offset, by scaling the largest movement and
 * rotation with smooth noise per axis. It keeps no state: callers advance the noise time
 * themselves.
 */
namespace Slipline.Game.Presentation;

/// <summary>Metres and degrees.</summary>
public readonly record struct ShakeOffset(Vector3 Position, Vector3 Rotation);

/// <summary>The largest movement and rotation of a random camera shake, in metres and degrees.</summary>
public readonly record struct CameraShake(Vector3 Position, Vector3 Rotation)
{
    public static readonly CameraShake Default = new(new Vector3(0.05f), new Vector3(0.5f));

    /// <summary>
    /// Each axis has its own seed, or all six would move in step.
    /// </summary>
    public ShakeOffset At(float noiseTime, float strength) =>
        new(
            Position
                * new Vector3(GetCenteredNoise(noiseTime, 0), GetCenteredNoise(noiseTime, 100), GetCenteredNoise(noiseTime, 200))
                * strength,
            Rotation
                * new Vector3(GetCenteredNoise(noiseTime, 300), GetCenteredNoise(noiseTime, 400), GetCenteredNoise(noiseTime, 500))
                * strength
        );

    /// <summary>
    /// Noise of 0, 0.5 and 1 becomes -1, 0 and 1, so the shake swings both ways.
    /// </summary>
    private static float GetCenteredNoise(float noiseTime, float seed) => (Noise.At(noiseTime, seed) - 0.5f) * 2;
}
