/*
 * Lets code await a number of won campaign races by acting as its own awaiter. If the count is
 * reached or the token cancelled, the await goes straight on; otherwise OnCompleted keeps the
 * continuation and listens for wins and cancellation, and whichever comes first resumes it.
 */
using System.Runtime.CompilerServices;

namespace Slipline.Game.Modes.Campaign;

/// <summary>An awaitable that completes once the player has won this many campaign races, or when it is cancelled.</summary>
public sealed class WaitForCompleteCampaignRacesForNTimes(
    IEliminationRaceProgressionService progressionService,
    IEliminationRaceChapterProgressService chapterProgressService,
    int count,
    CancellationToken cancellationToken = default
) : INotifyCompletion
{
    /// <summary>
    /// Holds one continuation, so an instance supports a single pending await. Null means nothing
    /// is waiting.
    /// </summary>
    private Action? _continuation;

    public bool IsCompleted => cancellationToken.IsCancellationRequested || chapterProgressService.GetCompletedRacesCount() >= count;

    public WaitForCompleteCampaignRacesForNTimes GetAwaiter() => this;

    /// <summary>
    /// Cancellation does not throw here, so the awaiting code must check the token itself to tell
    /// it from success.
    /// </summary>
    public void GetResult() { }

    public void OnCompleted(Action continuation)
    {
        _continuation = continuation;
        progressionService.onRaceCompleted += ContinueIfEnough;
        // Register runs the callback at once if the token has been cancelled since IsCompleted was
        // read.
        if (cancellationToken.CanBeCanceled)
            cancellationToken.Register(Continue);
    }

    private void ContinueIfEnough()
    {
        if (chapterProgressService.GetCompletedRacesCount() >= count)
            Continue();
    }

    private void Continue()
    {
        // Cleared before the continuation runs, so a cancellation after the last win, or the
        // reverse, does not resume the caller twice.
        if (_continuation is not { } continuation)
            return;
        progressionService.onRaceCompleted -= ContinueIfEnough;
        _continuation = null;
        continuation();
    }
}
