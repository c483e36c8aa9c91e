using Slipline.Engine.Data;

namespace Slipline.Game.Ai;

/// <summary>
/// An opponent's behaviour: what it does when, the most important function first. A behaviour has to set throttle, brake
/// and target speed; the relative power returns to its default in every frame.
/// </summary>
public sealed record BotUtilityAIConfig : ICheckedData
{
    private static readonly ApplyValueType[] Needed =
    [
        ApplyValueType.BotThrottleInput,
        ApplyValueType.BotBrakeInput,
        ApplyValueType.BotTargetSpeed,
    ];

    public UtilityAIFunctionsExecutionWay FunctionsExecutionWay { get; init; }
    public BotUtilityFunctionConfigEntity[] Functions { get; init; } = [];

    /// <summary>For testing a behaviour: replaces the opponent's default power by the fixed one below.</summary>
    public bool DebugAdaptiveBehaviourRelativeToPlayer { get; init; }

    [Between(-1, 1)]
    public float DebugAdaptiveBehaviourRelativeToPlayerPower { get; init; }

    /// <summary>
    /// A copy with another pace: the value of the first target-speed step of the first function that always applies.
    /// A behaviour without such a step is returned as it is.
    /// </summary>
    public BotUtilityAIConfig WithPace(float paceKmh)
    {
        for (var i = 0; i < Functions.Length; i++)
        {
            var function = Functions[i];
            var step = Array.FindIndex(function.Then, static then => then.ApplyTo == ApplyValueType.BotTargetSpeed);
            if (step < 0 || !Array.Exists(function.When, static when => when.When == WhenType.Any))
                continue;

            ThenDTO[] steps = [.. function.Then];
            steps[step] = steps[step] with { ModifyValue = paceKmh };
            BotUtilityFunctionConfigEntity[] functions = [.. Functions];
            functions[i] = function with { Then = steps };
            return this with { Functions = functions };
        }
        return this;
    }

    public IEnumerable<string> FindMistakes() =>
        Needed
            .Except(Functions.SelectMany(static function => function.Then).Select(static step => step.ApplyTo))
            .Select(static missing => $"no step sets {missing}");
}

/// <summary>Acts when all of <see cref="When"/> hold, or else all of <see cref="OrWhen"/>. An empty list never holds.</summary>
public sealed record BotUtilityFunctionConfigEntity
{
    /// <summary>Explains the function to the reader of the data file.</summary>
    public string Note { get; init; } = "";

    public WhenDTO[] When { get; init; } = [];
    public WhenDTO[] OrWhen { get; init; } = [];
    public ThenDTO[] Then { get; init; } = [];
}
