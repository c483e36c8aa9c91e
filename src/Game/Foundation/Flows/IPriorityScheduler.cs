namespace Slipline.Game.Foundation;

/// <summary>
/// Gives turns to flows that must not meet on the screen: offers, rewards, the next race of the campaign.
/// <code>
/// var turn = await scheduler.WaitForExecutionAsync(PriorityConst.AppReview, () => IsInMenu);
/// try { await AskForReviewAsync(); }
/// finally { turn.Complete(); }
/// </code>
/// </summary>
public interface IPriorityScheduler
{
    /// <summary>Whether somebody has his turn now.</summary>
    bool IsBusy { get; }

    /// <summary>
    /// The smallest priority value goes first, and whoever is not ready lets the others pass. A cancelled wait ends with
    /// a turn that is over already.
    /// </summary>
    Task<SchedulerExecutionMutex> WaitForExecutionAsync(int priority, Func<bool> isReady);

    /// <inheritdoc cref="WaitForExecutionAsync(int, Func{bool})"/>
    Task<SchedulerExecutionMutex> WaitForExecutionAsync(int priority, Func<bool> isReady, CancellationToken cancellationToken);
}

/// <summary>One turn. It lasts until its holder completes it.</summary>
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
