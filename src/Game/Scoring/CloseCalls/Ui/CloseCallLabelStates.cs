namespace Slipline.Game.Scoring;

internal interface ICloseCallLabelState
{
    void OnEnter();

    /// <summary>Stops the animations that the state has started.</summary>
    void OnExit() { }
    void OnComboCountChanged(int comboCount) { }
}

internal sealed class CloseCallLabelHiddenState(CloseCallInfoLabel host) : ICloseCallLabelState
{
    public void OnEnter() => host.SceneObject.SetActive(false);
}

internal sealed class CloseCallLabelAnimateShowState(CloseCallInfoLabel host) : ICloseCallLabelState
{
    private CancellationTokenSource _animationCts = new();
    private bool _isShowAnimationFinished;

    public void OnEnter()
    {
        _animationCts = new();
        host.Transform.SiblingIndex = int.MaxValue;
        host.SceneObject.SetActive(true);
        host.MakeGreen();
        PopUpAsync(_animationCts.Token).Forget();
    }

    public void OnExit() => _animationCts.Cancel();

    public void OnComboCountChanged(int comboCount)
    {
        if (_isShowAnimationFinished)
            host.ComboIncreasePlayable.PlayAsync(_animationCts.Token).Forget();
        else
            host.ShowCombo(comboCount);
    }

    private async Task PopUpAsync(CancellationToken cancel)
    {
        host.ShowCombo(1);
        _isShowAnimationFinished = false;
        await host.ShowPlayable.PlayAsync(cancel);
        if (cancel.IsCancellationRequested)
            return;
        // A pause may have stopped the animation before its end.
        host.ShowPlayable.ToLastFrame();
        _isShowAnimationFinished = true;
    }
}

internal abstract class CloseCallLabelHidingState(CloseCallInfoLabel host) : ICloseCallLabelState
{
    private CancellationTokenSource? _cts;

    protected CloseCallInfoLabel Host => host;

    public void OnEnter()
    {
        if (!host.SceneObject.ActiveInHierarchy)
        {
            // The combo ended while the HUD was hidden, so the label must be gone when the HUD returns.
            host.SceneObject.SetActive(false);
            return;
        }
        _cts = new();
        HideAsync(_cts.Token).Forget();
    }

    public void OnExit()
    {
        _cts?.Cancel();
        _cts = null;
    }

    protected virtual Task BeforeHideAsync(CancellationToken cancel) => Task.CompletedTask;

    private async Task HideAsync(CancellationToken cancel)
    {
        await BeforeHideAsync(cancel);
        await host.HidePlayable.PlayAsync(cancel);
        if (!cancel.IsCancellationRequested)
            host.SceneObject.SetActive(false);
    }
}

internal sealed class CloseCallLabelAnimateHideExpiredState(CloseCallInfoLabel host) : CloseCallLabelHidingState(host);

internal sealed class CloseCallLabelAnimateHideFailedState(CloseCallInfoLabel host) : CloseCallLabelHidingState(host)
{
    protected override Task BeforeHideAsync(CancellationToken cancel)
    {
        Host.MakeRed();
        return Host.ShakeAnimation.PlayAsync(cancel);
    }
}
