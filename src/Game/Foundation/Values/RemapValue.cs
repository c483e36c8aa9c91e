using System.Text.Json.Serialization;

namespace Slipline.Game.Foundation;

/// <summary>Maps a number linearly from the input range to the output range, and clamps it to both.</summary>
public sealed record RemapValue(Vector2 InputRange, Vector2 OutputRange)
{
    public RemapValue(float inputMin, float inputMax, float outputMin, float outputMax)
        : this(new Vector2(inputMin, inputMax), new Vector2(outputMin, outputMax)) { }

    public float Evaluate(float input) => input.RemapClamped(InputRange, OutputRange);
}

/// <summary>A function that is defined on a range of inputs.</summary>
[JsonDerivedType(typeof(SerializableRangeVector2), "line")]
public abstract class SerializableRange
{
    public abstract bool IsInRange(float input);
    public abstract float Evaluate(float input);
}

public sealed class SerializableRangeVector2(Vector2 inputRange, Vector2 outputRange) : SerializableRange
{
    public Vector2 InputRange { get; } = inputRange;
    public Vector2 OutputRange { get; } = outputRange;

    public override bool IsInRange(float input) => input.IsInRange(InputRange.Min(), InputRange.Max());

    public override float Evaluate(float input) => input.RemapClamped(InputRange, OutputRange);
}
