using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>The particles that cars throw up, and their skid marks.</summary>
public static class CarEffects
{
    /// <summary>The wind that bends columns of smoke and flames, in m/s.</summary>
    public static readonly Vector3 Breeze = new(1.5f, 0, 1.1f);

    /// <summary>The texture of smoke: a cluster of soft balls.</summary>
    private static readonly Texture Cloud = PaintCloud();

    /// <summary>
    /// The texture of sparks: a white-hot head with a tail that cools to orange. It stays slender in a spark that flies towards the
    /// eye.
    /// </summary>
    private static readonly Texture Spark = Pictures.Paint(
        "spark",
        32,
        64,
        static (x, y) =>
        {
            var fromHead = (y - 0.16f) / (y < 0.16f ? 0.16f : 0.84f);
            var across = MathF.Abs(x - 0.5f) / float.Lerp(0.32f, 0.08f, MathF.Max(0, fromHead));
            var heat = MathF.Max(0, 1 - across * across) * MathF.Pow(1 - MathF.Abs(fromHead), 1.2f);
            return Color.Lerp(Color.Hex(0xFF9A30), Color.White, heat * 1.8f).WithAlpha(heat);
        }
    );

    /// <summary>
    /// The smoke moves with the car for a moment, or it would never be in the picture, but streams away behind the wheels and leaves
    /// the car in view.
    /// </summary>
    public static readonly ParticleLook TyreSmoke = new()
    {
        Rate = 44,
        Lifetime = (0.7f, 1.2f),
        Size = (0.5f, 0.8f),
        Growth = 3.5f,
        Lift = 0.85f,
        Speed = (1.2f, 3),
        Spread = 35,
        Carried = 0.76f,
        Gravity = -0.7f,
        Drag = 1.3f,
        ClearDistance = 2.4f,
        StartColor = Color.Hex(0xF2F2F6, 0.3f),
        EndColor = Color.Hex(0xE0E2EA, 0),
        MaxCount = 52,
        Map = Cloud,
    };

    public static readonly ParticleLook Dust = TyreSmoke with
    {
        StartColor = Color.Hex(0xB99A6A, 0.42f),
        EndColor = Color.Hex(0xC9AC7E, 0),
        Gravity = -0.15f,
    };

    public static readonly ParticleLook Clods = TyreSmoke with
    {
        Rate = 30,
        Growth = 2.2f,
        Size = (0.25f, 0.5f),
        StartColor = Color.Hex(0x6E6A3A, 0.45f),
        EndColor = Color.Hex(0x8A8050, 0),
        Gravity = 0.8f,
    };

    public static readonly ParticleLook CrashSparks = new()
    {
        Rate = 160,
        Burst = 8,
        // Time almost stands still after a hard crash: a longer jet would go on behind the first flash.
        Duration = 0.05f,
        Lifetime = (0.12f, 0.4f),
        Size = (0.012f, 0.04f),
        // They burn down: shorter, thinner and redder.
        Growth = 0.35f,
        Speed = (3, 10),
        Spread = 85,
        Carried = 0.8f,
        Gravity = 14,
        Drag = 0.8f,
        StartColor = Color.Hex(0xFFE0A0) * 2.5f,
        EndColor = Color.Hex(0xE83A08, 0),
        Glows = true,
        // Long and thin, or they would look like triangles.
        Streak = 0.06f,
        MaxCount = 40,
        // None flies through the cabin.
        ClearDistance = 1.2f,
        Map = Spark,
    };

    public static readonly ParticleLook ScrapeSparks = CrashSparks with
    {
        Rate = 9,
        Burst = 0,
        Duration = 0,
        Lifetime = (0.3f, 0.6f),
        Size = (0.015f, 0.04f),
        Speed = (3, 8),
        MinSpread = 25,
        Spread = 70,
        // Sparks start along the bumper or the wall, so that some come out from behind the car.
        StartBox = new(0.8f, 0, 0),
        Carried = 0.7f,
        MaxCount = 120,
    };

    /// <summary>A short jet that is gone at once.</summary>
    public static readonly ParticleLook Flames = new()
    {
        Rate = 260,
        Duration = 0.05f,
        Lifetime = (0.04f, 0.09f),
        Size = (0.09f, 0.17f),
        Growth = 1.5f,
        Speed = (1.5f, 5),
        Spread = 9,
        Carried = 1,
        Streak = 0.035f,
        StartColor = Color.White * 1.3f,
        EndColor = Color.Hex(0xFF5A10, 0),
        Glows = true,
        MaxCount = 16,
        Map = PaintFlash(),
    };

    public static Material Marks(string name, Color color) =>
        new(name)
        {
            BaseColor = color,
            Surface = Surface.Transparent,
            IsDecal = true,
            Smoothness = 0,
            BaseMap = Strip,
        };

    /// <summary>The texture of skid marks: dense in the middle of the tyre, frayed at its edges.</summary>
    private static readonly Texture Strip = EffectTextures.Paint(
        "skid strip",
        32,
        64,
        static (x, y) =>
        {
            var edge = Math.Clamp((0.5f - MathF.Abs(x - 0.5f)) * 5, 0, 1);
            var grooves = 0.78f + 0.22f * MathF.Sin(x * 5 * MathF.Tau);
            return edge * grooves * (0.85f + 0.15f * MathF.Sin(y * MathF.Tau * 3 + x * 9));
        }
    );

    /// <summary>What cars leave on rails and walls: black rubber, with bright lines where the paint is gone down to the metal.</summary>
    public static Material Scratches() =>
        new("scratches")
        {
            Surface = Surface.Transparent,
            IsDecal = true,
            Smoothness = 0.2f,
            BaseMap = Pictures.Paint("scratches", 32, 64, PaintScratch, repeats: true),
        };

    private static Color PaintScratch(float across, float along)
    {
        // The same at both ends, as the strip repeats.
        var wave = 0.05f * MathF.Sin(along * MathF.Tau) * MathF.Sin(across * 8);
        var line = Noise.At((across + wave) * 7, 3);
        var edge = Math.Clamp((0.5f - MathF.Abs(across + wave - 0.5f)) * 7, 0, 1);
        var isBare = Smoothing.Ramp(line, 0.5f, 0.58f);
        var patchy = 0.85f + 0.15f * MathF.Sin(along * MathF.Tau * 2 + line * 20);
        return Color.Lerp(Color.Hex(0x0E0E10), Color.Hex(0xFFFAF0), isBare).WithAlpha(edge * patchy * 0.95f);
    }

    /// <summary>A soft tongue of fire with a hot core.</summary>
    private static Texture PaintFlash() =>
        Pictures.Paint(
            "exhaust flash",
            64,
            64,
            static (x, y) =>
            {
                var heat = Math.Clamp(1 - Vector2.Distance(new(x, y), new(0.5f)) * 2, 0, 1);
                return Color.Lerp(Color.Hex(0xFF5208), Color.Hex(0xFFE8B8), heat * 1.3f).WithAlpha(Smoothing.Ramp(heat, 0, 0.6f));
            }
        );

    private static Texture PaintCloud()
    {
        var random = new RandomSource(5);
        var balls = new (Vector2 Place, float Radius)[22];
        for (var i = 0; i < balls.Length; i++)
        {
            var (angle, distance) = (random.Range(0, MathF.Tau), random.Range(0, 0.25f));
            balls[i] = (new Vector2(0.5f + MathF.Cos(angle) * distance, 0.5f + MathF.Sin(angle) * distance), random.Range(0.1f, 0.24f));
        }
        return Pictures.Paint(
            "cloud",
            96,
            96,
            (x, y) =>
            {
                // Noise frays and shades the balls.
                var at = new Vector2(x + (Noise.At(x * 7, y * 7) - 0.5f) * 0.16f, y + (Noise.At(x * 7 + 20, y * 7) - 0.5f) * 0.16f);
                var clear = 1f;
                foreach (var (place, radius) in balls)
                    clear *= 1 - 0.42f * Smoothing.Ramp(Vector2.Distance(place, at), radius, 0);
                var rim = Smoothing.Ramp(Vector2.Distance(new(x, y), new(0.5f)), 0.5f, 0.4f);
                return (Color.White * (0.82f + 0.25f * Noise.At(at.X * 5, at.Y * 5 + 9))).WithAlpha((1 - clear) * rim);
            }
        );
    }
}
