/*
 * Lets a mode step in between the decided result and the finish screen, and lets rules decide
 * whether a win may be multiplied. The finish flow asks a controller for a strategy that fits the
 * reason, and null means that the plain finish screen follows. Before that, each controller must
 * be given the finish flow's service, which it hands on to its strategies so that they can come
 * back to it.
 */
using Slipline.Game.Modes;

namespace Slipline.Game.Race;

/// <summary>A mode's own presentation between the end of a race and the finish screen, which it may replace.</summary>
public interface IBeforeFinishScreenStrategy<in TReason>
    where TReason : struct, Enum
{
    /// <summary>
    /// Comes as a call and not through a constructor, because the processor itself takes the
    /// controllers that hold the strategies.
    /// </summary>
    void SetParentWinLoseProcessorServiceDependency(IGameWinLoseProcessorService processor);
    bool IsApplicable(TReason reason);
    /// <summary>
    /// The finish flow reads this before Show: Pause eases time and sound to 0, and Nothing also
    /// skips the slow motion of a wreck.
    /// </summary>
    GameTimeAction GetTimeActionBeforeShow();
    void Show(TReason reason);
}

public interface IBeforeFinishScreenWinStrategy : IBeforeFinishScreenStrategy<WinReason>;

public interface IBeforeFinishScreenLoseStrategy : IBeforeFinishScreenStrategy<LoseReason>;

public interface IBeforeFinishScreenWinStrategyController
{
    void SetGameWinLoseProcessor(IGameWinLoseProcessorService processor);
    IBeforeFinishScreenWinStrategy? FindApplicableStrategy(WinReason winReason);
}

public interface IBeforeFinishScreenLoseStrategyController
{
    void SetGameWinLoseProcessor(IGameWinLoseProcessorService processor);
    IBeforeFinishScreenLoseStrategy? FindApplicableStrategy(LoseReason loseReason);
}

public sealed class BeforeFinishScreenWinStrategyController(IReadOnlyList<IBeforeFinishScreenWinStrategy> strategies)
    : IBeforeFinishScreenWinStrategyController
{
    public void SetGameWinLoseProcessor(IGameWinLoseProcessorService processor)
    {
        foreach (var strategy in strategies)
            strategy.SetParentWinLoseProcessorServiceDependency(processor);
    }

    /// <summary>
    /// The order of the list is the priority: if two strategies accept the same reason, the first
    /// is returned and the second is not asked.
    /// </summary>
    public IBeforeFinishScreenWinStrategy? FindApplicableStrategy(WinReason winReason) =>
        strategies.FirstOrDefault(strategy => strategy.IsApplicable(winReason));
}

public sealed class BeforeFinishScreenLoseStrategyController(IReadOnlyList<IBeforeFinishScreenLoseStrategy> strategies)
    : IBeforeFinishScreenLoseStrategyController
{
    public void SetGameWinLoseProcessor(IGameWinLoseProcessorService processor)
    {
        foreach (var strategy in strategies)
            strategy.SetParentWinLoseProcessorServiceDependency(processor);
    }

    public IBeforeFinishScreenLoseStrategy? FindApplicableStrategy(LoseReason loseReason) =>
        strategies.FirstOrDefault(strategy => strategy.IsApplicable(loseReason));
}

/// <summary>Decides whether the finish screen offers to multiply the reward for a pit stop.</summary>
public interface IDoubleRewardApplicableService
{
    bool HasDoubleReward(WinReason winReason);
}

public interface IDoubleRewardApplicableRule
{
    bool IsSatisfied(WinReason winReason);
}

public sealed class DoubleRewardApplicableService(IReadOnlyList<IDoubleRewardApplicableRule> rules) : IDoubleRewardApplicableService
{
    /// <summary>
    /// One satisfied rule is enough, and an empty list of rules gives false.
    /// </summary>
    public bool HasDoubleReward(WinReason winReason) => rules.Any(rule => rule.IsSatisfied(winReason));
}
