using System.Text.Json.Serialization;

namespace Slipline.Game.Foundation;

/// <summary>A range between two numbers. Random draws and <see cref="IsInRangeSafe"/> accept them in either order.</summary>
public readonly record struct RangeValue(float from, float to)
{
    [JsonInclude]
    public readonly float from = from;

    [JsonInclude]
    public readonly float to = to;

    /// <summary>Always false if <see cref="from"/> is greater than <see cref="to"/>.</summary>
    public bool IsInRange(float input) => input >= from && input <= to;

    public bool IsInRangeSafe(float input) => input >= MathF.Min(from, to) && input <= MathF.Max(from, to);

    public float RemapTo01(float input) => RemapTo(input, 0, 1);

    public float RemapTo(float input, Vector2 outputRange) => RemapTo(input, outputRange.X, outputRange.Y);

    public float RemapTo(float input, float outputFrom, float outputTo) => input.RemapClamped(from, to, outputFrom, outputTo);

    public float GetRandomValue(RandomSource? random = null) =>
        (random ?? RandomSource.Rules).Range(MathF.Min(from, to), MathF.Max(from, to));

    public float GetRandomValue(IRandomService randomService) => randomService.Range(MathF.Min(from, to), MathF.Max(from, to));
}
