namespace Slipline.Game.Ai;

/// <summary>
/// How an opponent behaves: what it does when, the most important first. A behaviour has to set throttle, brake and
/// target speed; the relative power returns to its default in every frame.
/// </summary>
public sealed class BotUtilityAIConfig
{
    public UtilityAIFunctionsExecutionWay FunctionsExecutionWay = UtilityAIFunctionsExecutionWay.FirstSatisfiedWhen;
    public BotUtilityFunctionConfigEntity[] Functions = [];

    /// <summary>For trying things out: a fixed power in place of the behaviour's own.</summary>
    public bool DebugAdaptiveBehaviourRelativeToPlayer;
    public float DebugAdaptiveBehaviourRelativeToPlayerPower;
}

public enum UtilityAIFunctionsExecutionWay
{
    FirstSatisfiedWhen = 0,
    AllSatisfiedWhen = 1,
}

/// <summary>Acts when all of <see cref="When"/> hold, or else all of <see cref="OrWhen"/>. An empty list never holds.</summary>
public sealed class BotUtilityFunctionConfigEntity
{
    public WhenDTO[] When = [];
    public WhenDTO[] OrWhen = [];
    public ThenDTO[] Then = [];
}

public sealed class WhenDTO
{
    public WhenType When;

    /// <summary>What the condition compares with, in its own unit.</summary>
    public float WhenValue;
}

/// <summary>Takes a value, changes it, and applies it.</summary>
public sealed class ThenDTO
{
    public TakeValueType take;
    public ValueModifierType Modify;
    public float ModifyValue;
    public Vector2 Range1;
    public Vector2 Range2;
    public ApplyValueType ApplyTo;
}
