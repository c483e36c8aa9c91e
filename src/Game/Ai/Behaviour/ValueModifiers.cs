/*
 * Changes the value between a step's taker and its applier. The factory chooses the modifier once
 * and hands it just the settings it needs, while frame time and the opponent's temp value are read
 * at each Modify. Modifiers keep no running total; a value grows over time only when the step
 * takes and applies the same quantity.
 */
namespace Slipline.Game.Ai;

public interface IValueModifier
{
    float Modify(float input);
}

public interface IValueModifierFactory
{
    IValueModifier Create(int botId, ValueModifierType type, float value, Vector2 range1, Vector2 range2);
}

public sealed class ValueModifierFactory(ITimeService time, GameContext game) : IValueModifierFactory
{
    /// <summary>
    /// The number is used by Add, AddPerSecond and Multiply, the ranges by Remap, and the id by the
    /// temp-value types. ThenDTO.HasModifierValue names the same three types and has to stay in
    /// step with this switch.
    /// </summary>
    public IValueModifier Create(int botId, ValueModifierType type, float value, Vector2 range1, Vector2 range2) =>
        type switch
        {
            ValueModifierType.None => new ValueNoModifier(),
            ValueModifierType.Add => new AddValueModifier(value),
            ValueModifierType.AddPerSecond => new AddValuePerSecondModifier(value, time),
            ValueModifierType.Multiply => new MultiplyValueModifier(value),
            ValueModifierType.Remap => new RemapValueModifier(range1, range2),
            ValueModifierType.AddTempValue => new AddBotTempValueModifier(new Racers(game, botId)),
            ValueModifierType.AddTempValuePerSecond => new AddBotTempValuePerSecondModifier(new Racers(game, botId), time),
            _ => throw new NotImplementedException($"Value modifier is not implemented for {type}."),
        };
}

public sealed class ValueNoModifier : IValueModifier
{
    public float Modify(float input) => input;
}

public sealed class AddValueModifier(float value) : IValueModifier
{
    public float Modify(float input) => input + value;
}

public sealed class AddValuePerSecondModifier(float value, ITimeService time) : IValueModifier
{
    /// <summary>
    /// With a value of 10 and a frame of 0.02 seconds, 100 becomes 100.2. Scaling by the frame time
    /// keeps the rate per second independent of the frame rate.
    /// </summary>
    public float Modify(float input) => input + value * time.DeltaTime;
}

public sealed class MultiplyValueModifier(float value) : IValueModifier
{
    public float Modify(float input) => input * value;
}

public sealed class RemapValueModifier(Vector2 from, Vector2 to) : IValueModifier
{
    public float Modify(float input) => input.RemapClamped(from, to);
}

public sealed class AddBotTempValueModifier(Racers racers) : IValueModifier
{
    /// <summary>
    /// Without a temp value the input passes through unchanged.
    /// </summary>
    public float Modify(float input) => input + (racers.BotTempValue ?? 0);
}

public sealed class AddBotTempValuePerSecondModifier(Racers racers, ITimeService time) : IValueModifier
{
    /// <summary>
    /// The parentheses are needed: "??" binds more weakly than "*" and "+", so without them the
    /// expression would group differently.
    /// </summary>
    public float Modify(float input) => input + (racers.BotTempValue ?? 0) * time.DeltaTime;
}
