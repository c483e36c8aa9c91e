namespace Slipline.Game.Foundation;

/// <summary>
/// Lets only one flow at a time use the screen, such as offers, rewards and review requests.
/// <code>
/// var turn = await scheduler.WaitForExecutionAsync(PriorityConst.AppReview, () => IsInMenu);
/// try { await AskForReviewAsync(); }
/// finally { turn.Complete(); }
/// </code>
/// </summary>
public interface IPriorityScheduler
{
    /// <summary>True while a flow holds the turn.</summary>
    bool IsBusy { get; }

    /// <summary>
    /// Waits for a turn. Among the flows that are ready, the one with the smallest priority value goes first. A cancelled wait returns a
    /// turn that is already completed.
    /// </summary>
    Task<SchedulerExecutionMutex> WaitForExecutionAsync(int priority, Func<bool> isReady);

    /// <inheritdoc cref="WaitForExecutionAsync(int, Func{bool})"/>
    Task<SchedulerExecutionMutex> WaitForExecutionAsync(int priority, Func<bool> isReady, CancellationToken cancellationToken);
}

/// <summary>A flow's turn, which lasts until the flow completes it.</summary>
public sealed class SchedulerExecutionMutex
{
    public bool IsCompleted { get; private set; }

    public void Complete() => IsCompleted = true;
}

public static class PriorityConst
{
    public const int AppFlow = -1000000;
    public const int WeeklyEventsGiveReward = -500;
    public const int Tutorial = 0;
    public const int AppReview = 1000;

    public static int IapOffer(int offerPriority) => offerPriority + 100;
}
