using System.Runtime.CompilerServices;

namespace Slipline.Game.Foundation;

public static class TaskExtensions
{
    /// <summary>A task that completes with the awaiter. It ignores the awaiter's result and failure.</summary>
    public static Task AsTask(this INotifyCompletion awaiter)
    {
        var ended = new TaskCompletionSource();
        awaiter.OnCompleted(ended.SetResult);
        return ended.Task;
    }
}
