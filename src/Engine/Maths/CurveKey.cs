namespace Slipline.Engine.Maths;

/// <summary>
/// A key of a curve. Tangents are slopes (value per unit of time); an infinite one makes a step. Weights are the lengths of
/// the tangents as a share of the segment, and apply only to the sides in <see cref="Weighted"/>.
/// </summary>
public readonly record struct CurveKey(
    float Time,
    float Value,
    float InTangent = 0,
    float OutTangent = 0,
    float InWeight = 0,
    float OutWeight = 0,
    WeightedSides Weighted = WeightedSides.None
);

[Flags]
public enum WeightedSides
{
    None = 0,
    In = 1,
    Out = 2,
}

/// <summary>How a curve continues beyond its end keys. All modes but the two repeating ones hold the end value.</summary>
public enum CurveWrap
{
    Default = 0,
    Once = 1,
    Loop = 2,
    PingPong = 4,
    ClampForever = 8,
}
