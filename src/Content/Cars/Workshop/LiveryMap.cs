namespace Slipline.Content.Cars;

/// <summary>
/// Where a livery's picture lies on a car: it is wrapped over the body without a seam, as seen from a line low along the car's
/// middle. The nose is to the right, the right sill at the bottom.
/// </summary>
public static class LiveryMap
{
    private const float LineHeight = 0.08f;
    private const float HalfLine = 1.4f;
    private const float HalfLength = HalfLine + MathF.PI / 2;

    public static Vector2 Place(Vector3 position)
    {
        var (around, along) = (
            new Vector2(position.X, MathF.Max(0.001f, position.Y - LineHeight)),
            Math.Clamp(position.Z, -HalfLine, HalfLine)
        );
        return new(
            0.5f + (along + MathF.Atan2(position.Z - along, around.Length())) / (2 * HalfLength),
            0.5f + MathF.Atan2(around.X, around.Y) / MathF.PI
        );
    }
}
