using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>Traffic has no inside: daylight, seats and people are printed on its panes.</summary>
internal static class WindowArtwork
{
    public static readonly Color Ground = Color.Hex(0x1C222A);

    private const float SeatsApart = 0.95f;

    private static readonly Color Daylight = Color.Hex(0x4C5A66),
        Silhouette = Color.Hex(0x181B21);

    public static Ink[] For(Outline pane)
    {
        var (low, high) = pane.Span;
        var height = high.Y - low.Y;
        var headY = low.Y + MathF.Min(height * 0.52f, 0.42f);
        if (!pane.IsFront && !pane.IsRear)
            return
            [
                Light(pane.Middle.X, low.Y, high.X - low.X, height),
                .. Row(high.X - MathF.Min(1.15f, (high.X - low.X) * 0.62f), low.X, headY),
            ];

        var half = MathF.Min(high.X, 0.55f + height * 0.45f);
        var driverX = half * (pane.IsFront ? 0.48f : -0.48f);
        return
        [
            Light(0, low.Y, half * 1.65f, height),
            new(Silhouette, Seat(driverX, headY).And(Seat(-driverX, headY), Shapes.Box(0, high.Y - 0.065f, 0.17f, 0.05f, 0.02f)), 0.015f),
            new(
                Silhouette,
                Shapes.Box(driverX, headY - 0.24f, 0.44f, 0.3f, 0.12f).And(Shapes.Circle(driverX, headY + 0.02f, 0.09f)),
                0.015f
            ),
        ];
    }

    /// <summary>The window on the far side of the car.</summary>
    private static Ink Light(float x, float bottom, float width, float height) =>
        new(Daylight, Shapes.Box(x, bottom + height * 0.6f, width, height * 0.62f, 0.06f), height * 0.12f);

    private static Shape Seat(float x, float headY) =>
        Shapes.Box(x, headY - 0.03f, 0.21f, 0.14f, 0.05f).And(Shapes.Box(x, headY - 0.41f, 0.42f, 0.6f, 0.1f));

    /// <summary>Seats from the side, with somebody in every other one.</summary>
    private static IEnumerable<Ink> Row(float frontZ, float rearZ, float headY)
    {
        for (var (z, isTaken) = (frontZ, true); z > rearZ; z -= SeatsApart, isTaken = !isTaken)
        {
            yield return new(Silhouette, Shapes.Line(0.11f, z - 0.16f, headY, z - 0.04f, headY - 0.6f), 0.015f);
            if (!isTaken)
                continue;
            yield return new(
                Silhouette,
                Shapes.Circle(z, headY + 0.02f, 0.095f).And(Shapes.Line(0.2f, z, headY - 0.2f, z + 0.1f, headY - 0.6f)),
                0.015f
            );
        }
    }
}
