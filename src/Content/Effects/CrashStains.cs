/*
 * Gives a car three hidden road decals and hands them to a CarCrashStain component, along with
 * their size, which is not applied to the objects here. The decals share one material, whose
 * picture Darkness paints once.
 */
using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Effects;

/// <summary>Soot, rubber and oil on the road where a car crashed.</summary>
internal static class CrashStains
{
    private const int Count = 3;

    /// <summary>Metres from edge to edge.</summary>
    private const float Size = 6.5f;

    private const float VisibleTo = 90;

    private static readonly Material[] Soot =
    [
        new("crash stain")
        {
            BaseColor = Color.Hex(0x08080A, 0.8f),
            BaseMap = EffectTextures.Paint("crash stain", 128, 128, Darkness),
            Surface = Surface.Transparent,
            IsDecal = true,
            Smoothness = 0,
        },
    ];

    public static void Add(SceneObject car) =>
        car.Add(new CarCrashStain([.. Enumerable.Range(0, Count).Select(_ => Stain(car))]) { Size = Size });

    private static MeshRenderer Stain(SceneObject car)
    {
        var stain = new SceneObject("Crash stain", car);
        stain.SetActive(false);
        return stain.Add(
            new MeshRenderer
            {
                Mesh = GroundQuad.Mesh,
                Materials = Soot,
                CastsShadow = false,
                VisibleTo = VisibleTo,
            }
        );
    }

    /// <summary>A frayed blot with splashes that shoot out of it.</summary>
    private static float Darkness(float u, float v)
    {
        // Moves the middle of the picture to 0, with its edges at -1 and 1.
        var (x, y) = (u * 2 - 1, v * 2 - 1);
        var (distance, angle) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(y, x));
        var splash = MathF.Pow(0.5f + 0.5f * MathF.Sin(angle * 9 + 2 * MathF.Sin(angle * 4)), 3) * (0.6f + 0.4f * MathF.Sin(angle * 5 + 1));
        // Splash lies between 0 and 1, so the blot reaches from 0.42 to 0.92 and fades out before
        // the picture's edge.
        var reach = 0.42f + 0.5f * MathF.Max(0, splash);
        var grain = 0.55f + 0.9f * Noise.At(u * 26, v * 26) * Noise.At(u * 9 + 4, v * 9);
        // Fully dark up to a quarter of the reach, before the grain. At distance 0.5 a reach of
        // 0.42 leaves nothing, while one of 0.92 is still partly dark.
        return Math.Clamp(Smoothing.Ramp(distance / reach, 1, 0.25f) * grain, 0, 1);
    }
}
