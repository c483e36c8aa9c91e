using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>The prints in lamps and behind openings, in the metres of a blueprint's view. Lamps are drawn in grey: their glass gives the colour.</summary>
public static class LampArtwork
{
    private static readonly Color Bright = Color.White;
    private static readonly Color Chrome = Color.Hex(0x747880);
    private static readonly Color Hollow = Color.Hex(0x08090B);
    private static readonly Color Mesh = Color.Hex(0x3E4047);

    /// <summary>A strip of light through the points x, y, x, y…</summary>
    public static Ink[] Streak(float width, params float[] points) => Lit(Shapes.Line(width, points));

    public static Ink[] Halo(float x, float y, float radius, float width = 0.016f) => Lit(Shapes.Ring(x, y, radius, width));

    public static Ink[] Lit(Shape shape) => [new(Bright.WithAlpha(0.4f), shape, 0.035f), new(Bright, shape)];

    /// <summary>A round lens in a bright collar.</summary>
    public static Ink[] Lens(float x, float y, float radius) =>
        [
            new(Chrome, Shapes.Circle(x, y, radius)),
            new(Hollow, Shapes.Circle(x, y, radius * 0.82f)),
            new(Color.Hex(0x8FA4C8), Shapes.Circle(x, y, radius * 0.66f), radius * 0.3f),
            new(Bright, Shapes.Circle(x, y, radius * 0.45f), radius * 0.4f),
        ];

    /// <summary>The fluted glass of a plain lamp, with a bulb behind it.</summary>
    public static Ink[] Bulb(float x, float y, float radius) =>
        [
            new(Bright, Shapes.Circle(x, y, radius), radius * 1.6f),
            new(Hollow.WithAlpha(0.2f), static at => MathF.Abs(MathF.IEEERemainder(at.X, 0.022f)) - 0.003f),
        ];

    public static Ink[] Honeycomb(float cell = 0.05f) =>
        [
            new(
                Mesh,
                at =>
                {
                    var pitch = new Vector2(cell, cell * 1.732f);
                    var place = at with { X = at.X * 0.6f };
                    return 0.5f * cell - 0.0035f - MathF.Min(FromMiddle(place), FromMiddle(place + pitch / 2));

                    float FromMiddle(Vector2 p)
                    {
                        var off = Vector2.Abs(new(MathF.IEEERemainder(p.X, pitch.X), MathF.IEEERemainder(p.Y, pitch.Y)));
                        return MathF.Max(off.X, off.X * 0.5f + off.Y * 0.866f);
                    }
                }
            ),
        ];

    public static Ink[] Slats(float pitch = 0.04f, bool bright = false) =>
        [new(bright ? Color.Hex(0xB4B8C0) : Mesh, at => MathF.Abs(MathF.IEEERemainder(at.Y, pitch)) - 0.005f, 0.003f)];

    /// <summary>Broad slats with light on their upper edges and shade between them.</summary>
    public static Ink[] Louvres(float pitch) =>
        [
            new(Color.Hex(0x26282C), at => MathF.Abs(MathF.IEEERemainder(at.Y, pitch)) - pitch * 0.34f, 0.006f),
            new(Color.Hex(0x5A5E66), at => MathF.Abs(MathF.IEEERemainder(at.Y - pitch * 0.27f, pitch)) - pitch * 0.06f, 0.004f),
        ];

    public static Ink[] Bars(float pitch = 0.05f) =>
        [new(Color.Hex(0x9A9EA8), at => MathF.Abs(MathF.IEEERemainder(at.X, pitch)) - 0.005f, 0.004f)];

    /// <summary>The light that the lamp over a number plate throws on the wall behind it.</summary>
    public static Ink[] PlateLamp(float top) =>
        [
            new(Color.Hex(0x2A2C30), static _ => -1),
            new(Color.Hex(0xFFF0D0).WithAlpha(0.5f), Shapes.Line(0.012f, 0, top, 0.12f, top), 0.03f),
        ];

    /// <summary>A shaded hollow across the car's middle that narrows downwards, with light on its lower edge.</summary>
    public static Ink[] Recess(float y, float width, float height, float shade = 0.55f)
    {
        var (left, bottom, top) = (-width / 2, y - height / 2, y + height / 2);
        var hollow = Shapes.Area(0.008f, left + 0.03f, bottom, -left - 0.03f, bottom, -left, top, left, top);
        return
        [
            new(Color.White.WithAlpha(0.3f), hollow.Moved(0, -0.009f).Without(hollow), 0.004f),
            new(Color.Black.WithAlpha(shade), hollow),
            new(Color.Black.WithAlpha(0.6f), Shapes.Line(0.02f, left + 0.01f, top, -left - 0.01f, top).Within(hollow), 0.03f),
        ];
    }

    /// <summary>The maker's mark: two slanted strokes on a dark shield.</summary>
    public static Ink[] Emblem(float y, float radius = 0.034f) =>
        [
            new(Hollow, Shapes.Box(0, y, radius * 1.9f, radius * 2.2f, radius * 0.6f)),
            new(
                Color.Hex(0xE6E9EE),
                Shapes
                    .Line(radius * 0.3f, -radius * 0.5f, y - radius * 0.55f, -radius * 0.1f, y + radius * 0.55f)
                    .And(Shapes.Line(radius * 0.3f, radius * 0.1f, y - radius * 0.55f, radius * 0.5f, y + radius * 0.55f))
            ),
        ];
}
