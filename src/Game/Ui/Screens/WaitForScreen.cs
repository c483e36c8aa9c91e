using System.Runtime.CompilerServices;

namespace Slipline.Game.Ui;

/// <summary>
/// Awaitable that resumes when a screen is shown: at once if it is, or else at its next show, before its animation.
/// </summary>
public sealed class WaitForScreenShow<TScreen>(IFullScreenUIService fullScreenUIService) : INotifyCompletion
    where TScreen : FullScreenUIBase
{
    private Action? _continuation;

    public bool IsCompleted => fullScreenUIService.IsShown<TScreen>();

    public WaitForScreenShow<TScreen> GetAwaiter() => this;

    public string GetResult() => "";

    public void OnCompleted(Action continuation)
    {
        _continuation = continuation;
        fullScreenUIService.SubscribeUIShown<TScreen>(OnScreenShown);
    }

    private void OnScreenShown()
    {
        fullScreenUIService.UnsubscribeUIShown<TScreen>(OnScreenShown);
        _continuation?.Invoke();
    }
}

/// <summary>Awaitable that resumes when a screen is hidden: at once if it is, or else after its next hide.</summary>
public sealed class WaitForScreenHide<TScreen>(IFullScreenUIService fullScreenUIService) : INotifyCompletion
    where TScreen : FullScreenUIBase
{
    private Action? _continuation;

    public bool IsCompleted => !fullScreenUIService.IsShown<TScreen>();

    public WaitForScreenHide<TScreen> GetAwaiter() => this;

    public string GetResult() => "";

    public void OnCompleted(Action continuation)
    {
        _continuation = continuation;
        fullScreenUIService.SubscribeUIHidden<TScreen>(OnScreenHidden);
    }

    private void OnScreenHidden()
    {
        fullScreenUIService.UnsubscribeUIHidden<TScreen>(OnScreenHidden);
        _continuation?.Invoke();
    }
}

public static class WaitForScreenExtensions
{
    /// <summary>Ends with the next show, even if the screen is shown now.</summary>
    public static Task AsTask<TScreen>(this WaitForScreenShow<TScreen> wait)
        where TScreen : FullScreenUIBase => NextTime(wait);

    /// <summary>Ends with the next hide, even if the screen is hidden now.</summary>
    public static Task AsTask<TScreen>(this WaitForScreenHide<TScreen> wait)
        where TScreen : FullScreenUIBase => NextTime(wait);

    private static Task NextTime(INotifyCompletion wait)
    {
        var source = new TaskCompletionSource();
        wait.OnCompleted(() => source.TrySetResult());
        return source.Task;
    }
}
