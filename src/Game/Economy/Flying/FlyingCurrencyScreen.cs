/*
 * Flies pooled icons across the screen and reports twice: through a callback when the first flight
 * ends, and through the returned task when the last one does. SetDependencies has to run first,
 * since it creates the pool that flights and clearing use. Both kinds of flight share FlyAsync and
 * differ only in the animation they start on each icon.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>The layer on which currency icons fly, and their pool. A flight that is cleared completes normally.</summary>
public sealed class FlyingCurrencyScreen : FullScreenUI
{
    private const int MaxIcons = 10;

    private IPool<FlyingCurrencyView> _flyingCurrencyPool = null!;

    public required Template<FlyingCurrencyView> FlyingCurrencyTemplate { get; init; }
    public required RectTransform FlyingCurrencyParent { get; init; }

    public void SetDependencies(ISceneObjectInstantiator instantiator) =>
        _flyingCurrencyPool = new TemplatesPoolWithoutCallbacks<FlyingCurrencyView>(
            "FlyingCurrency",
            FlyingCurrencyParent,
            instantiator,
            FlyingCurrencyTemplate
        );

    /// <summary>
    /// Staggers the icons by index: the first starts at once, the third after two delays.
    /// </summary>
    public Task AnimateStraightFlyAsync(Sprite sprite, int count, Vector3 start, Vector3 target, Action? onFirstArrived) =>
        FlyAsync(
            sprite,
            count,
            (icon, index) =>
                icon.AnimateFlyAsync(
                    index * AnimationConstants.DelayBetweenFlyingCurrency,
                    start,
                    target,
                    AnimationConstants.CurrencyStraightFlyDuration,
                    _flyingCurrencyPool
                ),
            onFirstArrived
        );

    public Task AnimateBurstFlyAsync(Sprite sprite, int count, Vector3 start, Vector3 target, Action? onFirstArrived) =>
        FlyAsync(sprite, count, (icon, _) => icon.AnimateBurstFlyAsync(start, target, _flyingCurrencyPool), onFirstArrived);

    public void ClearView()
    {
        // Cancelling comes first because a cancelled icon no longer returns itself. The pool
        // therefore does not change during the loop, and no icon goes back twice.
        foreach (var icon in _flyingCurrencyPool.ElementsOutOfPool)
            icon.KillFlyAnimation();
        _flyingCurrencyPool.ReturnAllElements();
    }

    private async Task FlyAsync(Sprite sprite, int count, Func<FlyingCurrencyView, int, Task> fly, Action? onFirstArrived)
    {
        // A count of 25 flies 10 icons. A negative count flies none, where it would otherwise fail
        // as an array size.
        var flights = new Task[Math.Clamp(count, 0, MaxIcons)];
        for (var i = 0; i < flights.Length; i++)
        {
            var icon = _flyingCurrencyPool.RetrieveElement(Vector2.Zero, FlyingCurrencyParent);
            icon.SetIcon(sprite);
            flights[i] = fly(icon, i);
        }
        // Task.WhenAny throws on an empty array. Without icons the callback runs straight away, so
        // callers that update a counter in it still get their call.
        if (flights.Length > 0)
            await Task.WhenAny(flights);
        onFirstArrived?.Invoke();
        await Task.WhenAll(flights);
    }
}
