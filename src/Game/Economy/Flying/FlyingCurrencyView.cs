using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;

namespace Slipline.Game.Economy;

/// <summary>One flying coin or gem. It returns itself to the pool when it arrives. Positions are world positions of the UI.</summary>
public sealed class FlyingCurrencyView : UiComponent
{
    /// <summary>UI units by which the middle of a straight flight is pushed aside at most.</summary>
    private const float PathBend = 50;

    /// <summary>UI units over which the icons of a burst spread at most.</summary>
    private const float BurstSpread = 160;

    private CancellationTokenSource? _animationCancellation;

    /// <summary>Has an object of its own, which is switched off during the start delay.</summary>
    public required Image Icon { get; init; }

    public void SetIcon(Sprite sprite) => Icon.Sprite = sprite;

    /// <summary>Keeps the world position.</summary>
    public void SnapToParent(RectTransform parent)
    {
        Transform.SetParent(parent);
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
    }

    public Task AnimateFlyAsync(float startDelay, Vector3 start, Vector3 target, float duration, IPool<FlyingCurrencyView> pool) =>
        AnimateFlyAsync(startDelay, CreateFlyPath(start, target), duration, pool);

    public async Task AnimateFlyAsync(float startDelay, Vector3[] path, float duration, IPool<FlyingCurrencyView> pool)
    {
        var cancel = BeginFlight();
        Transform.Position = path[0];
        await DelayBeforeFlyAsync(startDelay, cancel);
        if (cancel.IsCancellationRequested)
            return;
        await Host.Tweens.Play(Tween.Along(Transform, path, duration).Eased(Ease.SineIn).Until(cancel));
        ReturnToPool(pool, cancel);
    }

    public async Task AnimateBurstFlyAsync(Vector3 start, Vector3 target, IPool<FlyingCurrencyView> pool)
    {
        var cancel = BeginFlight();
        var spread = new Vector3(RandomWithin(BurstSpread), RandomWithin(BurstSpread), 0);
        var spreadSeconds = RandomIn(AnimationConstants.CurrencyBurstFlyDurationFirstPartRange);
        var pauseSeconds = RandomIn(AnimationConstants.CurrencyBurstFlyDelayRange);
        Transform.Position = start;
        // A flight that was cleared during its start delay has left the image off.
        Icon.SceneObject.SetActive(true);

        await AnimateMoveAsync(start + spread, spreadSeconds, cancel);
        await Host.Tasks.Seconds(InWholeMilliseconds(pauseSeconds), cancel);
        await AnimateMoveAsync(target, AnimationConstants.CurrencyBurstFlyDurationSecondPart, cancel);
        ReturnToPool(pool, cancel);
    }

    public void KillFlyAnimation()
    {
        _animationCancellation?.Cancel();
        _animationCancellation?.Dispose();
        _animationCancellation = null;
    }

    protected override void OnDestroyed() => KillFlyAnimation();

    private static Vector3[] CreateFlyPath(Vector3 start, Vector3 target) =>
        [start, (start + target) / 2 + Vector3.UnitX * RandomWithin(PathBend), target];

    private static float RandomWithin(float reach) => RandomSource.Looks.Range(-reach, reach);

    private static float RandomIn(Vector2 range) => RandomSource.Looks.Range(range.X, range.Y);

    private static double InWholeMilliseconds(float seconds) => Math.Round(seconds, 3);

    private CancellationToken BeginFlight()
    {
        KillFlyAnimation();
        _animationCancellation = new CancellationTokenSource();
        return _animationCancellation.Token;
    }

    private async Task DelayBeforeFlyAsync(float seconds, CancellationToken cancel)
    {
        if (seconds > 0)
        {
            Icon.SceneObject.SetActive(false);
            await Host.Tasks.RealSeconds(InWholeMilliseconds(seconds));
        }
        if (!cancel.IsCancellationRequested)
            Icon.SceneObject.SetActive(true);
    }

    private Task AnimateMoveAsync(Vector3 to, float seconds, CancellationToken cancel) =>
        cancel.IsCancellationRequested
            ? Task.CompletedTask
            : Host.Tweens.Play(Tween.Move(Transform, to, seconds).Eased(Ease.SineIn).Until(cancel)).Ended;

    /// <summary>A cancelled icon is back in the pool already, and may belong to another flight.</summary>
    private void ReturnToPool(IPool<FlyingCurrencyView> pool, CancellationToken cancel)
    {
        if (!cancel.IsCancellationRequested)
            pool.ReturnElement(this);
    }
}
