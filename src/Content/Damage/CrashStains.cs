/*
 * Gives a car three decals for the road where it crashes. Add creates them as inactive children
 * and hands them to a CarCrashStain component with their size. They share one mesh and one
 * material, whose texture is painted once: bits of glass are scattered over an empty grid, and
 * pixels without glass get soot as strong as Darkness says.
 */
using Slipline.Content.Effects;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>Soot, rubber, oil and broken glass on the road where a car crashed.</summary>
internal static class CrashStains
{
    private const int Count = 3;

    /// <summary>Metres from edge to edge.</summary>
    private const float Size = 6.5f;

    private const float VisibleTo = 90;

    /// <summary>Width and height of the texture.</summary>
    private const int Pixels = 256;

    /// <summary>Pieces of glass in the texture. They are a pixel or two wide.</summary>
    private const int Pieces = 420;

    private static readonly Color Soot = Color.Hex(0x08080A, 0.85f);

    /// <summary>Of windows, headlamps and tail lamps.</summary>
    private static readonly Color[] Glass =
    [
        Color.Hex(0xC4D8DE, 0.7f),
        Color.Hex(0x9CB6BE, 0.6f),
        Color.Hex(0xE8F2F4, 0.85f),
        Color.Hex(0x76909A, 0.65f),
        Color.Hex(0xB83828, 0.6f),
    ];

    /// <summary>
    /// Has to stay below Soot and Glass: static fields are set in the order of the text, and Paint
    /// reads both.
    /// </summary>
    private static readonly Material[] Materials =
    [
        new("crash stain")
        {
            BaseMap = Paint(),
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
                Materials = Materials,
                CastsShadow = false,
                VisibleTo = VisibleTo,
            }
        );
    }

    private static Texture Paint()
    {
        var (glass, random) = (new Color?[Pixels * Pixels], new RandomSource(11));
        for (var i = 0; i < Pieces; i++)
        {
            // Most lie in the middle.
            var (angle, distance) = (random.Range(0, MathF.Tau), random.Value() * random.Range(0.3f, 0.98f) * Pixels / 2);
            // The distance is at most 0.98 * 128 = 125.4 pixels, so x and y stay from 2 to 253,
            // and the second pixel of a wide piece, at x + 1, is still in the same row.
            var (x, y) = ((int)(Pixels / 2 + distance * MathF.Cos(angle)), (int)(Pixels / 2 + distance * MathF.Sin(angle)));
            var color = Glass[random.Range(0, Glass.Length)];
            glass[y * Pixels + x] = color;
            if (i % 3 == 0)
                glass[y * Pixels + x + 1] = color;
        }
        // Glass keeps its own alpha, even where the soot has faded out.
        return Pictures.Paint(
            "crash stain",
            Pixels,
            Pixels,
            (u, v) => glass[(int)(v * Pixels) * Pixels + (int)(u * Pixels)] ?? Soot.WithAlpha(Soot.A * Darkness(u, v))
        );
    }

    /// <summary>A frayed blot with splashes that shoot out of it.</summary>
    private static float Darkness(float u, float v)
    {
        var (x, y) = (u * 2 - 1, v * 2 - 1);
        var (distance, angle) = (MathF.Sqrt(x * x + y * y), MathF.Atan2(y, x));
        // Whole multiples of the angle close the pattern without a seam where Atan2 jumps from pi
        // to -pi. The cube narrows the nine waves to thin splashes.
        var splash = MathF.Pow(0.5f + 0.5f * MathF.Sin(angle * 9 + 2 * MathF.Sin(angle * 4)), 3) * (0.6f + 0.4f * MathF.Sin(angle * 5 + 1));
        // From 0.42 to 0.92, so the soot ends before the edge of the square, at 1, and no straight
        // border shows.
        var reach = 0.42f + 0.5f * MathF.Max(0, splash);
        var grain = 0.55f + 0.9f * Noise.At(u * 26, v * 26) * Noise.At(u * 9 + 4, v * 9);
        return Math.Clamp(Smoothing.Ramp(distance / reach, 1, 0.25f) * grain, 0, 1);
    }
}
