/*
 * Carries out the last part of a step by writing a number to the opponent's or the player's car.
 * The factory picks the applier for a target type and gives it a Racers bound to the opponent's
 * id. The car is looked up at each Apply, so an applier may be built before its car exists and
 * outlive it. Two appliers ignore the number and act merely by being called.
 */
using Slipline.Game.Race;

namespace Slipline.Game.Ai;

/// <summary>Writes a step's result to a car. Speeds are in km/h. It does nothing while the car is missing.</summary>
public interface IBotValueApplier
{
    void Apply(float value);
}

public interface IBotValueApplierFactory
{
    IBotValueApplier Create(ApplyValueType type, int botId);
}

public sealed class BotValueApplierFactory(GameContext game) : IBotValueApplierFactory
{
    public IBotValueApplier Create(ApplyValueType type, int botId)
    {
        var racers = new Racers(game, botId);
        // None has an applier of its own, so a step without a target still runs and its result is
        // dropped. An unknown type throws at creation.
        return type switch
        {
            ApplyValueType.None => new BotValueDummyApplier(),
            ApplyValueType.BotTargetSpeed => new BotTargetSpeedApplier(racers),
            ApplyValueType.BotTempValue => new BotTempValueApplier(racers),
            ApplyValueType.BotThrottleInput => new BotThrottleInputApplier(racers),
            ApplyValueType.BotBrakeInput => new BotBrakeInputApplier(racers),
            ApplyValueType.BotRelativePower => new BotRelativePowerApplier(racers),
            ApplyValueType.BotUseSpeedDifferenceAcceleration => new BotUseSpeedDifferenceAcceleration(racers),
            ApplyValueType.ResetPlayerMaxReachedSpeed => new ResetPlayerMaxReachedSpeedApplier(racers),
            _ => throw new NotImplementedException($"Not implemented for {type}"),
        };
    }
}

public sealed class BotValueDummyApplier : IBotValueApplier
{
    public void Apply(float value) { }
}

public sealed class BotTargetSpeedApplier(Racers racers) : IBotValueApplier
{
    /// <summary>
    /// Converts to m/s before storing and raises negative results to 0: 36 km/h is stored as 10,
    /// and -36 as 0. A subtracting modifier can thus not produce a reverse target.
    /// </summary>
    public void Apply(float value) => racers.Bot?.SetTargetSpeed(value.FromKMHToMeterPerSecond().ZeroIfNegative());
}

public sealed class BotTempValueApplier(Racers racers) : IBotValueApplier
{
    /// <summary>
    /// Stored without conversion; the two temp-value modifiers read it back through Racers.
    /// </summary>
    public void Apply(float value) => racers.Bot?.ReplaceAITempValue(value);
}

public sealed class BotThrottleInputApplier(Racers racers) : IBotValueApplier
{
    /// <summary>
    /// Written as it comes, without a clamp here, so the step's modifier decides the range.
    /// </summary>
    public void Apply(float value) => racers.Bot?.ReplaceThrottleInput(value);
}

public sealed class BotBrakeInputApplier(Racers racers) : IBotValueApplier
{
    public void Apply(float value) => racers.Bot?.ReplaceBrakeInput(value);
}

public sealed class BotRelativePowerApplier(Racers racers) : IBotValueApplier
{
    public void Apply(float value) => racers.Bot?.ReplaceAdaptiveBehaviourRelativePower(value);
}

public sealed class BotUseSpeedDifferenceAcceleration(Racers racers) : IBotValueApplier
{
    /// <summary>
    /// The argument is ignored, and the flag is only switched on.
    /// </summary>
    public void Apply(float value) => racers.Bot?.isUseSpeedDifferenceAcceleration = true;
}

public sealed class ResetPlayerMaxReachedSpeedApplier(Racers racers) : IBotValueApplier
{
    public void Apply(float value)
    {
        // Both speeds must be present. The maximum is replaced by the current speed even when that
        // is lower, so the record starts again from here.
        if (racers.Player is { hasSpeed: true, hasMaxReachedSpeed: true } player)
            player.ReplaceMaxReachedSpeed(player.Speed);
    }
}
