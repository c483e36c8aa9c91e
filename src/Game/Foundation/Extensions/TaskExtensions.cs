using System.Runtime.CompilerServices;

namespace Slipline.Game.Foundation;

public static class TaskExtensions
{
    /// <summary>A task that ends when the awaiter does. The awaiter's result and failure are not read.</summary>
    public static Task AsTask(this INotifyCompletion awaiter)
    {
        var ended = new TaskCompletionSource();
        awaiter.OnCompleted(ended.SetResult);
        return ended.Task;
    }
}
