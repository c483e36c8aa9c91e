/*
 * Turns a behaviour's configuration into runnable objects. CreateUtilityAI walks the functions in
 * order, and each becomes conditions, a fixed score and a list of steps, whose parts come from the
 * four injected factories and are bound to the same opponent id. When a step runs, BotApplier
 * passes one value from taker to modifier to applier.
 */
namespace Slipline.Game.Ai;

public interface IPvpBotUtilityAIFactory
{
    /// <summary>Builds the behaviour for the opponent with this id. The values are copied out of the configuration.</summary>
    IUtilityAI CreateUtilityAI(BotUtilityAIConfig config, int botId);
}

public sealed class PvpBotUtilityAIFactory(
    IWhenFactory whens,
    IValueTakerFactory takers,
    IValueModifierFactory modifiers,
    IBotValueApplierFactory appliers
) : IPvpBotUtilityAIFactory
{
    /// <summary>
    /// The score falls with the position: three functions get 3, 2 and 1. The spreads are evaluated
    /// at once, so a type that a factory rejects throws here and not when the behaviour runs.
    /// </summary>
    public IUtilityAI CreateUtilityAI(BotUtilityAIConfig config, int botId) =>
        new UtilityAI(
            config.FunctionsExecutionWay,
            [.. config.Functions.Select((function, i) => CreateFunction(function, priority: config.Functions.Length - i, botId))]
        );

    private UtilityFunction CreateFunction(BotUtilityFunctionConfigEntity function, int priority, int botId) =>
        new(
            new CompositeOrWhen(CreateWhens(function.When, botId), CreateWhens(function.OrWhen, botId)),
            new SimpleScore(priority),
            new CompositeApplier([.. function.Then.Select(step => CreateStep(step, botId))])
        );

    private IWhen[] CreateWhens(WhenDTO[] conditions, int botId) =>
        [.. conditions.Select(condition => whens.CreateWhen(condition.When, condition.WhenValue, botId))];

    private BotApplier CreateStep(ThenDTO step, int botId) =>
        new(
            takers.Create(step.take, botId),
            modifiers.Create(botId, step.Modify, step.ModifyValue, step.Range1, step.Range2),
            appliers.Create(step.ApplyTo, botId)
        );
}

/// <summary>One step of an action.</summary>
public sealed class BotApplier(IValueTaker taker, IValueModifier modifier, IBotValueApplier applier) : IApplier
{
    /// <summary>
    /// The value is taken anew at each call: 100 with a multiplier of 1.5 is applied as 150.
    /// </summary>
    public void Apply() => applier.Apply(modifier.Modify(taker.TakeValue()));
}
