using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>
/// Copies of a car's paint with scratches, dirt and soot, in the layout of liveries: the nose is to the right, the sills are at the
/// top and the bottom edge.
/// </summary>
public static class DamagedPaint
{
    private const int Width = 512,
        Height = 256;

    /// <summary>The primer that shows in scratches.</summary>
    private static readonly Vector3 Primer = new(0.3f, 0.29f, 0.28f);

    /// <summary>What a rail or another car leaves of the paint.</summary>
    private static readonly Vector3 BareMetal = new(0.8f, 0.79f, 0.77f);

    private static readonly Vector3 Soot = new(0.055f, 0.05f, 0.048f);

    private static readonly Lazy<Wear[]> Map = new(PaintWear);

    /// <summary>For traffic cars of any colour, which it darkens.</summary>
    private static readonly Lazy<Texture> ForTraffic = new(static () => Compose(Vector3.One, null, new(0.42f, 0.12f, 0), new(0.62f)));

    /// <summary>Paints what all cars share in the background, since a crash must not wait for it.</summary>
    private static readonly Lazy<Task> Painting = new(static () => Task.Run(static () => _ = ForTraffic.Value));

    public static void Prepare() => _ = Painting.Value;

    public static Texture OfTraffic => ForTraffic.Value;

    public static Material Of(Material paint, Amounts amounts)
    {
        var damaged = paint.Copy();
        var color = new Vector3(paint.BaseColor.R, paint.BaseColor.G, paint.BaseColor.B);
        damaged.BaseMap = Compose(color, paint.BaseMap, amounts, Primer);
        damaged.BaseColor = Color.White;
        return damaged;
    }

    /// <param name="livery">Covers the colour. It has a size of its own.</param>
    private static Texture Compose(Vector3 color, Texture? livery, Amounts amounts, Vector3 scratched)
    {
        var (width, height) = livery == null ? (Width, Height) : (livery.Width, livery.Height);
        var (picture, from, map) = (new byte[width * height * 4], livery?.Pixels, Map.Value);
        for (var y = 0; y < height; y++)
        {
            var row = y * Height / height * Width;
            for (var x = 0; x < width; x++)
            {
                var at = (y * width + x) * 4;
                var wear = map[row + x * Width / width];
                var scrape = y * 2 < height ? amounts.LeftScrape : amounts.RightScrape;
                var (scratch, graze) = (Over(wear.Scratch, amounts.Scratches), Over(wear.Graze, scrape));
                var soot = Over(wear.Soot, amounts.Soot);
                var tone = from == null ? color : color * new Vector3(from[at], from[at + 1], from[at + 2]) / 255;
                tone = Vector3.Lerp(tone, scratched, scratch * 0.85f);
                tone = Vector3.Lerp(tone, BareMetal, graze * 0.85f);
                tone = Vector3.Lerp(tone, Soot, soot * 0.86f);
                tone *= 1 - amounts.Dirt * wear.Dirt * 0.38f;
                picture[at] = (byte)(tone.X * 255);
                picture[at + 1] = (byte)(tone.Y * 255);
                picture[at + 2] = (byte)(tone.Z * 255);
                // The alpha scales the gloss.
                picture[at + 3] = (byte)(
                    255 * (1 - 0.75f * MathF.Max(MathF.Max(MathF.Max(scratch, graze), soot), amounts.Dirt * (0.4f + 0.6f * wear.Dirt)))
                );
            }
        }
        return new Texture("damaged paint", width, height, picture);
    }

    /// <summary>A larger amount lets the marks grow from their centres.</summary>
    private static float Over(float wear, float amount) => Math.Clamp((wear - 1 + amount) * 5, 0, 1);

    private static Wear[] PaintWear()
    {
        var map = new Wear[Width * Height];
        for (var i = 0; i < map.Length; i++)
        {
            var (u, v) = ((i % Width + 0.5f) / Width, (i / Width + 0.5f) / Height);
            var aside = MathF.Abs(v - 0.5f) * 2;
            var blotch = Noise.At(u * 9, v * 7 + 4);
            // Long grazes along the flanks, and scuffed ends.
            var onFlank = Smoothing.Ramp(aside, 0.52f, 0.7f) * Smoothing.Ramp(aside, 0.98f, 0.86f);
            var atEnd = Smoothing.Ramp(MathF.Abs(u - 0.5f), 0.33f, 0.42f);
            var graze = Noise.At(u * 11 + 3, v * 150) * 0.7f + Noise.At(u * 3.1f, v * 13 + 9) * 0.55f;
            var scuff = Noise.At(u * 75, v * 60) * 0.6f + Noise.At(u * 16 + 7, v * 16) * 0.65f;
            var scratch = MathF.Max(onFlank * graze, atEnd * scuff);
            // Soot comes out around the bonnet.
            var fromBonnet = new Vector2((u - 0.79f) / 0.2f, aside / 0.62f).Length();
            var soot = Math.Clamp(1.25f - fromBonnet * 0.75f + (blotch - 0.5f) * 0.7f, 0, 1);
            var dirt = Math.Clamp(0.3f + aside * 0.5f + (Noise.At(u * 24, v * 18) - 0.5f) * 1.1f, 0, 1);
            // A rail or another car grinds along the waist, from end to end.
            var atWaist = Smoothing.Ramp(aside, 0.56f, 0.68f) * Smoothing.Ramp(aside, 0.94f, 0.84f);
            var ground = atWaist * (Noise.At(u * 2.3f + 5, v * 110) * 0.62f + Noise.At(u * 4, v * 17 + 2) * 0.5f);
            map[i] = new(scratch, soot, dirt, ground);
        }
        return map;
    }

    /// <summary>How much of each kind of wear shows, from 0 to 1.</summary>
    public readonly record struct Amounts(float Scratches, float Dirt, float Soot)
    {
        /// <summary>How much of one flank is ground down.</summary>
        public float LeftScrape { get; init; }
        public float RightScrape { get; init; }
    }

    private readonly record struct Wear(float Scratch, float Soot, float Dirt, float Graze);
}
