namespace Slipline.Engine.Maths;

/// <summary>
/// A point of a curve. Tangents are slopes (value per unit of time); an infinite one makes a step. The weights say how far
/// a tangent reaches, as a share of the stretch to the next key, and count only on the sides that <see cref="Weighted"/> names.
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

/// <summary>What a curve does beyond its end keys. Everything but the two repeating ways holds the end's value.</summary>
public enum CurveWrap
{
    Default = 0,
    Once = 1,
    Loop = 2,
    PingPong = 4,
    ClampForever = 8,
}
