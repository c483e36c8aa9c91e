using Slipline.Content.Cars;

namespace Slipline.Content.Damage;

/// <summary>
/// Scratches, dirt and soot, which all cars have in the same places, in the layout of <see cref="LiveryMap"/>. A value tells how soon
/// its mark shows as the damage grows: 1 at once, 0 never.
/// </summary>
internal sealed class WearPatterns
{
    /// <summary>Pixels. A larger picture would hold up the frame that uploads it.</summary>
    public const int Width = 768;

    /// <summary>Pixels.</summary>
    public const int Height = 480;

    /// <summary>Metres that the picture covers: along the car, and around it at its waist.</summary>
    private static readonly Vector2 Size = new(5.9f, 3);

    /// <summary>Where scrapes on a flank begin, between the roof's middle at 0 and the sill at 1.</summary>
    private const float ScrapesFrom = 0.54f;

    /// <summary>Where scrapes on a flank end.</summary>
    private const float ScrapesTo = 0.8f;

    private const int Scrapes = 9;

    /// <summary>Metres.</summary>
    private static readonly (float Min, float Max) ScrapeLength = (0.4f, 1.7f);

    /// <summary>Metres.</summary>
    private static readonly (float Min, float Max) ScrapeHeight = (0.04f, 0.15f);

    /// <summary>Metres between the lines of a scrape, which is uneven.</summary>
    private static readonly (float Min, float Max) LinesApart = (0.004f, 0.024f);

    /// <summary>Single scratches all over the car.</summary>
    private const int Scratches = 260;

    /// <summary>Metres.</summary>
    private static readonly (float Min, float Max) ScratchLength = (0.06f, 0.6f);

    public static readonly Lazy<WearPatterns> Shared = new(static () => new());

    private readonly RandomSource _random = new(7);

    private WearPatterns()
    {
        for (var i = 0; i < Scrapes; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                AddScrape(side, soon: 1 - i / (float)Scrapes);
        for (var i = 0; i < Scratches; i++)
        {
            var start = new Vector2(_random.Range(0.04f, 0.9f), _random.Range(0.06f, 0.94f));
            AddLine(Scratch, start, Pick(ScratchLength), slope: _random.Range(-0.3f, 0.3f), soon: 1 - i / (float)Scratches);
        }
        for (var i = 0; i < Dirt.Length; i++)
        {
            var (u, v) = ((i % Width + 0.5f) / Width, (i / Width + 0.5f) / Height);
            var aside = MathF.Abs(v - 0.5f) * 2;
            // Thrown up by the wheels.
            var blotches = Noise.At(u * 22, v * 15) + Noise.At(u * 70, v * 44) - 1;
            Dirt[i] = Math.Clamp(0.2f + aside * aside * 0.75f + blotches * 0.8f, 0, 1);
            // Comes out around the bonnet, and is blown back over the wings, the screen and the doors.
            var streaks = Noise.At(u * 5 + 3, v * 34) * 0.6f + Noise.At(u * 13, v * 19) * 0.4f - 0.5f;
            Soot[i] = Math.Clamp(1.15f - MathF.Max(0, 0.86f - u) * 2.9f - aside * aside * 0.2f + streaks, 0, 1);
        }
    }

    public float[] Scratch { get; } = new float[Width * Height];

    /// <summary>Where a rail or another car grinds along a flank.</summary>
    public float[] Scrape { get; } = new float[Width * Height];

    public float[] Dirt { get; } = new float[Width * Height];
    public float[] Soot { get; } = new float[Width * Height];

    /// <summary>A bundle of lines that begin and end unevenly.</summary>
    /// <param name="side">-1 for left, 1 for right.</param>
    private void AddScrape(int side, float soon)
    {
        var (length, height) = (Pick(ScrapeLength), Pick(ScrapeHeight));
        var start = new Vector2(_random.Range(0.1f, 0.9f - length / Size.X), 0.5f + side * _random.Range(ScrapesFrom, ScrapesTo) / 2);
        for (var down = 0f; down < height; down += Pick(LinesApart))
        {
            var line = length * MathF.Sqrt(_random.Value());
            var shift = new Vector2(_random.Range(0, length - line) / Size.X, side * down / Size.Y);
            AddLine(Scrape, start + shift, line, slope: 0, soon);
        }
    }

    private float Pick((float Min, float Max) range) => _random.Range(range.Min, range.Max);

    private static void AddLine(float[] map, Vector2 start, float length, float slope, float soon)
    {
        var count = (int)(length / Size.X * Width);
        for (var i = 0; i < count; i++)
        {
            var (x, y) = ((int)(start.X * Width) + i, (int)(start.Y * Height + slope * i));
            if (x >= Width || y < 0 || y >= Height)
                return;
            // Thinner towards its end.
            ref var pixel = ref map[y * Width + x];
            pixel = MathF.Max(pixel, soon * (1 - 0.25f * i / count));
        }
    }
}
