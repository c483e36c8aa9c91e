/*
 * Describes one step as plain data and checks that its fields fit together. The static predicates
 * decide which fields matter for a given take and modifier; FindMistakes uses them to report
 * settings without effect, and ToString to leave such settings out. FindMistakes quotes the
 * ToString text, so a change there also changes the messages.
 */
using Slipline.Engine.Data;
using static System.FormattableString;

namespace Slipline.Game.Ai;

/// <summary>A step of a behaviour: takes a value, modifies it, and applies the result.</summary>
public sealed record ThenDTO : ICheckedData
{
    public TakeValueType take { get; init; }
    public ValueModifierType Modify { get; init; }
    public float ModifyValue { get; init; }

    /// <summary><see cref="ValueModifierType.Remap"/> maps this range onto <see cref="Range2"/>.</summary>
    public Vector2 Range1 { get; init; }
    public Vector2 Range2 { get; init; }
    public ApplyValueType ApplyTo { get; init; }

    public static bool HasTakeValueAction(TakeValueType take) => take != TakeValueType.None;

    /// <summary>
    /// Without a taken value a modifier counts as absent, whatever its type.
    /// </summary>
    public static bool HasModifier(TakeValueType take, ValueModifierType modify) =>
        HasTakeValueAction(take) && modify != ValueModifierType.None;

    /// <summary>
    /// The "or" belongs to the pattern, so the check for a taken value covers all three modifiers.
    /// A new modifier that uses the number has to be added here, or its value is reported as
    /// unused.
    /// </summary>
    public static bool HasModifierValue(TakeValueType take, ValueModifierType modify) =>
        HasTakeValueAction(take) && modify is ValueModifierType.Multiply or ValueModifierType.Add or ValueModifierType.AddPerSecond;

    public static bool HasRemapRange(TakeValueType take, ValueModifierType modify) =>
        HasTakeValueAction(take) && modify == ValueModifierType.Remap;

    /// <summary>True when a value is taken and the target needs one, or neither.</summary>
    public static bool IsApplyToCorrect(TakeValueType take, ApplyValueType applyTo)
    {
        var ignoresValue = applyTo is ApplyValueType.ResetPlayerMaxReachedSpeed or ApplyValueType.BotUseSpeedDifferenceAcceleration;
        // With nothing taken, None and undefined targets are accepted too, so an empty step is no
        // mistake. ZeroValue does count as taking a value, and is the way to write 0 to a target.
        return HasTakeValueAction(take) ? !ignoresValue : ignoresValue || applyTo == ApplyValueType.None || !Enum.IsDefined(applyTo);
    }

    public IEnumerable<string> FindMistakes()
    {
        if (!IsApplyToCorrect(take, ApplyTo))
            yield return $"in \"{this}\", {ApplyTo} {(HasTakeValueAction(take) ? "uses no value" : "needs a value to take")}";
        // Zero is the default and cannot be told from an unset value, so it is not reported.
        if (ModifyValue != 0 && !HasModifierValue(take, Modify))
            yield return $"\"{this}\" does not use its modifyValue";
        // Equal ends leave no span to map from. Range2 may have equal ends, which gives a
        // constant.
        if (HasRemapRange(take, Modify) && Range1.X == Range1.Y)
            yield return $"\"{this}\" needs a range1 with two different ends";
    }

    public override string ToString()
    {
        // The cases go from least to most detail, and each relies on the earlier ones having
        // returned. Numbers are formatted invariantly, so 1.5 keeps its point in every culture.
        if (!HasTakeValueAction(take))
            return ApplyTo.ToString();
        if (!HasModifier(take, Modify))
            return $"Take {take} apply to {ApplyTo}";
        if (HasRemapRange(take, Modify))
            return Invariant($"Take {take} remap ({Range1.X}, {Range1.Y}) -> ({Range2.X}, {Range2.Y}) apply to {ApplyTo}");
        return HasModifierValue(take, Modify)
            ? Invariant($"Take {take} {Modify} {ModifyValue} apply to {ApplyTo}")
            : $"Take {take} {Modify} apply to {ApplyTo}";
    }
}
