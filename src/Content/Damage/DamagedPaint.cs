using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <summary>Copies of a car's paint with what its hits have left on it, in the layout of <see cref="LiveryMap"/>.</summary>
internal static class DamagedPaint
{
    private const int Width = WearPatterns.Width;
    private const int Height = WearPatterns.Height;

    private static readonly Vector3 BareMetal = new(0.62f, 0.63f, 0.64f);
    private static readonly Vector3 Primer = new(0.46f, 0.46f, 0.47f);
    private static readonly Vector3 Dust = new(0.56f, 0.52f, 0.46f);
    private static readonly Vector3 Soot = new(0.2f, 0.19f, 0.18f);

    /// <summary>How much the thickest dirt covers.</summary>
    private const float DustCovers = 0.65f;

    /// <summary>How much the thickest primer covers.</summary>
    private const float PrimerCovers = 0.9f;

    /// <summary>How much the thickest soot covers.</summary>
    private const float SootCovers = 0.7f;

    /// <summary>How much soot clings to metal that has given way, where soot can reach it.</summary>
    private const float SootOnBent = 0.45f;

    /// <summary>Share of its gloss that the most worn paint loses.</summary>
    private const float Dulled = 0.75f;

    /// <summary>Metres by which metal has to give way for that.</summary>
    private const float FullyBent = 0.1f;

    /// <summary>Paints what all cars share in the background, since a crash must not wait for it.</summary>
    private static readonly Lazy<Task> Painting = new(static () => Task.Run(static () => _ = WearPatterns.Shared.Value));

    public static void Prepare() => _ = Painting.Value;

    /// <param name="body">The car's mesh without damage.</param>
    public static Material Of(Material paint, Mesh body, PaintDamage damage)
    {
        var damaged = paint.Copy();
        var color = new Vector3(paint.BaseColor.R, paint.BaseColor.G, paint.BaseColor.B);
        damaged.BaseMap = Compose(color, paint.BaseMap, MarksOf(damage.Dents, body), damage);
        damaged.BaseColor = Color.White;
        return damaged;
    }

    /// <param name="livery">Covers the colour. It has a size of its own.</param>
    /// <param name="marks">Of the dents.</param>
    private static Texture Compose(Vector3 color, Texture? livery, (float Bare, float Bent)[] marks, PaintDamage damage)
    {
        var (picture, from, wear) = (new byte[Width * Height * 4], livery?.Pixels, WearPatterns.Shared.Value);
        for (var i = 0; i < marks.Length; i++)
        {
            var (x, y) = (i % Width, i / Width);
            var tone = color;
            if (from != null)
            {
                var at = (y * livery!.Height / Height * livery.Width + x * livery.Width / Width) * 4;
                tone *= new Vector3(from[at], from[at + 1], from[at + 2]) / 255;
            }
            var scrape = Over(wear.Scrape[i], y * 2 < Height ? damage.LeftScrape : damage.RightScrape);
            var bare = MathF.Max(scrape, marks[i].Bare);
            var (scratch, dirt, soot) = (
                Over(wear.Scratch[i], damage.Scratches),
                wear.Dirt[i] * damage.Dirt,
                Math.Clamp(wear.Soot[i] - 1 + damage.Soot + SootOnBent * marks[i].Bent, 0, 1)
            );
            tone = Vector3.Lerp(tone, Dust, dirt * DustCovers);
            // Primer shows around bare metal.
            tone = Vector3.Lerp(tone, Primer, MathF.Max(scratch, Math.Clamp(bare * 2, 0, 1)) * PrimerCovers);
            tone = Vector3.Lerp(tone, BareMetal, Math.Clamp(bare * 2 - 1, 0, 1));
            tone = Vector3.Lerp(tone, Soot, soot * SootCovers);
            picture[i * 4] = (byte)(tone.X * 255);
            picture[i * 4 + 1] = (byte)(tone.Y * 255);
            picture[i * 4 + 2] = (byte)(tone.Z * 255);
            // The alpha scales the gloss.
            var dull = MathF.Max(marks[i].Bent, MathF.Max(MathF.Max(scratch, dirt), MathF.Max(bare, soot)));
            picture[i * 4 + 3] = (byte)(255 * (1 - Dulled * dull));
        }
        return new Texture("damaged paint", Width, Height, picture);
    }

    /// <summary>A larger amount lets the marks grow from their centres.</summary>
    private static float Over(float wear, float amount) => Math.Clamp((wear - 1 + amount) * 5, 0, 1);

    /// <summary>
    /// Finds out where on the car the pixels lie, how much paint the dents have taken off there, and how much they have bent the metal:
    /// from 0 to 1.
    /// </summary>
    private static (float Bare, float Bent)[] MarksOf(Dent[] dents, Mesh body)
    {
        var (marks, size, paint) = (
            new (float Bare, float Bent)[Width * Height],
            new Vector2(Width, Height),
            body.Parts[(int)CarSlot.Paint]
        );
        for (var i = 0; i < paint.Length; i += 3)
        {
            var (a, b, c) = (body.Vertices[paint[i]], body.Vertices[paint[i + 1]], body.Vertices[paint[i + 2]]);
            var middle = (a.Position + b.Position + c.Position) / 3;
            var radius = MathF.Max(
                Vector3.Distance(middle, a.Position),
                MathF.Max(Vector3.Distance(middle, b.Position), Vector3.Distance(middle, c.Position))
            );
            foreach (var dent in dents)
                if (dent.Reaches(middle, radius))
                    Rasterizer.Fill(
                        a.Uv * size,
                        b.Uv * size,
                        c.Uv * size,
                        Width,
                        Height,
                        (pixel, shares) =>
                        {
                            var (point, (bare, bent)) = (shares.Blend(a.Position, b.Position, c.Position), marks[pixel]);
                            marks[pixel] = (
                                MathF.Max(bare, dent.BareAt(point)),
                                MathF.Max(bent, Smoothing.Ramp(dent.GivesWayAt(point), 0, FullyBent))
                            );
                        }
                    );
        }
        return marks;
    }
}

/// <summary>What shows on a car's paint. Amounts are from 0 to 1.</summary>
internal readonly record struct PaintDamage(float Scratches, float Dirt, float Soot)
{
    private readonly Dent[]? _dents;

    public Dent[] Dents
    {
        get => _dents ?? [];
        init => _dents = value.Length > 0 ? value : null;
    }

    /// <summary>How much of one flank is ground down.</summary>
    public float LeftScrape { get; init; }
    public float RightScrape { get; init; }
}
