namespace Slipline.Game.Presentation;

/// <summary>A linear change from one value to another between two speeds, in km/h.</summary>
public readonly record struct ValueFromSpeed(float MinSpeed, float MinValue, float MaxSpeed, float MaxValue)
{
    public float Evaluate(float speedKmh) =>
        MinSpeed == MaxSpeed ? MaxValue : speedKmh.RemapClamped(MinSpeed, MaxSpeed, MinValue, MaxValue);

    /// <summary>A constant value.</summary>
    public static implicit operator ValueFromSpeed(float value) => new(0, value, 0, value);
}
