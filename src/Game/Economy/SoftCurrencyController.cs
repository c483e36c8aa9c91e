/*
 * Keeps the real balance, saved on every change, apart from the number on display. Each change
 * runs through IncreaseSoftCurrencyWithoutNotify, which updates the race gain, the balance and the
 * save; the notifying methods then move the displayed number too, through Show. After a silent
 * change, AnimateUpdateVisualToActualAsync lets the display catch up. LoadAsync has to run first,
 * because the next change overwrites the saved balance with the one in memory. ResetCountOnLevel
 * clears the race gain and sets its multiplier to 1.
 */
namespace Slipline.Game.Economy;

/// <summary>
/// The player's balance in one currency, the balance that the counters show, and the gain of the current race.
/// To let a counter run up, change the balance without notification and animate the counter afterwards.
/// </summary>
public abstract class SoftCurrencyController(ISecureSaveLoad saveLoad, ITimeService timeService, FrameTasks tasks) : IFirstPassLoader
{
    private int _actualSoftCurrency;
    private int _visualSoftCurrencyCount;
    private int _softCurrencyCountOnLevel;
    /// <summary>
    /// Stays 0 until ResetCountOnLevel or a multiplication sets it.
    /// </summary>
    private int _multiplierOnLevel;
    private CancellationTokenSource? _visualUpdateAnimationTokenSource;

    public event Action? ActualSoftCurrencyCountChanged;
    public event Action? VisualSoftCurrencyCountChanged;

    public abstract string PersistentDataKey { get; }
    public abstract int DefaultSoftCount { get; }
    public string LifetimeEarnedDataKey => PersistentDataKey + "_lftm";

    public int LoadPriority => -400;

    public Task LoadAsync()
    {
        _visualSoftCurrencyCount = _actualSoftCurrency = saveLoad.GetIntInRange(PersistentDataKey, DefaultSoftCount);
        return Task.CompletedTask;
    }

    public int GetActualSoftCurrencyCount() => _actualSoftCurrency;

    public bool IsActualSoftCurrencyEnough(int count) => _actualSoftCurrency >= count;

    public int GetVisualSoftCurrencyCount() => _visualSoftCurrencyCount;

    public bool IsVisualSoftCurrencyEnough(int count) => _visualSoftCurrencyCount >= count;

    /// <summary>All gains since the first start, the starting balance included.</summary>
    public int GetLifetimeEarnedSoftCurrencyCount() => saveLoad.GetIntInRange(LifetimeEarnedDataKey, DefaultSoftCount);

    public int GetSoftCurrencyCountOnLevel() => _softCurrencyCountOnLevel;

    public int GetMultiplierOnLevel() => _multiplierOnLevel;

    /// <summary>
    /// Undoes the multiplier by whole-number division: a gain of 300 after tripling gives 100,
    /// which leaves 200 as the multiplier's part. A multiplier of 0 gives 0, as it cannot be
    /// divided by.
    /// </summary>
    public int GetSoftCurrencyCountOnLevelWithoutMultiplier() =>
        _multiplierOnLevel == 0 ? 0 : _softCurrencyCountOnLevel / _multiplierOnLevel;

    public int GetSoftCurrencyCountOnLevelFromMultiplierOnly() =>
        _softCurrencyCountOnLevel - GetSoftCurrencyCountOnLevelWithoutMultiplier();

    public void IncreaseSoftCurrency(int count)
    {
        if (count == 0)
            return;
        // Raises ActualSoftCurrencyCountChanged before the display moves, so its handlers still
        // read the old visual count.
        IncreaseSoftCurrencyWithoutNotify(count);
        Show(_actualSoftCurrency);
    }

    public void IncreaseSoftCurrencyWithoutNotify(int count)
    {
        // Adding as long keeps the sum from wrapping round: int.MaxValue plus 1 stays at
        // int.MaxValue. A negative count lowers the race gain as well as the balance.
        _softCurrencyCountOnLevel = Saturate((long)_softCurrencyCountOnLevel + count);
        _actualSoftCurrency = Saturate((long)_actualSoftCurrency + count);
        saveLoad.SetInt(PersistentDataKey, _actualSoftCurrency);
        // Spending leaves the lifetime total alone. With nothing saved yet the sum starts from
        // DefaultSoftCount: a default of 100 and a gain of 50 store 150.
        if (count > 0)
            saveLoad.SetInt(LifetimeEarnedDataKey, Saturate((long)GetLifetimeEarnedSoftCurrencyCount() + count));
        ActualSoftCurrencyCountChanged?.Invoke();
    }

    /// <summary>
    /// Does not check the balance; ask IsActualSoftCurrencyEnough before spending.
    /// </summary>
    public void DecreaseSoftCurrency(int count) => IncreaseSoftCurrency(-count);

    public void DecreaseSoftCurrencyWithoutNotify(int count) => IncreaseSoftCurrencyWithoutNotify(-count);

    public void MultiplySoftCurrencyOnLevel(int multiplier) => IncreaseSoftCurrency(Multiply(multiplier));

    public void MultiplySoftCurrencyOnLevelWithoutNotify(int multiplier) => IncreaseSoftCurrencyWithoutNotify(Multiply(multiplier));

    public void ResetCountOnLevel() => (_softCurrencyCountOnLevel, _multiplierOnLevel) = (0, 1);

    /// <summary>Animates the counters to the real balance. The duration is in seconds of real time.</summary>
    public Task AnimateUpdateVisualToActualAsync(float duration)
    {
        if (_visualSoftCurrencyCount == _actualSoftCurrency)
            return Task.CompletedTask;
        // Two runs at once would both write the displayed number. The older one notices after its
        // next frame and returns normally, so whoever awaits it gets no exception.
        _visualUpdateAnimationTokenSource?.Cancel();
        _visualUpdateAnimationTokenSource = new CancellationTokenSource();
        return AnimateAsync(duration, _visualUpdateAnimationTokenSource.Token);
    }

    private async Task AnimateAsync(float duration, CancellationToken cancel)
    {
        // Only the start is fixed; the balance is read again on each frame, so a change during the
        // run moves the goal.
        var start = _visualSoftCurrencyCount;
        for (var elapsed = 0f; elapsed < duration; )
        {
            await tasks.Frames();
            // Checked after the wait, so a cancelled run writes nothing more.
            if (cancel.IsCancellationRequested)
                return;
            elapsed += timeService.UnscaledDeltaTime;
            // For a run of 2 seconds from 100 to 200, the share after 0.5 seconds is 0.25 and the
            // display shows 125.
            var share = Math.Clamp(elapsed / duration, 0, 1);
            // The last step shows the exact balance, which may be too large for a float.
            Show(
                share < 1
                    ? (int)MathF.Round(start + ((float)_actualSoftCurrency - start) * share, MidpointRounding.ToEven)
                    : _actualSoftCurrency
            );
        }
    }

    private int Multiply(int multiplier)
    {
        _multiplierOnLevel = multiplier;
        // The balance already holds the gain once, so only the rest is added: 100 tripled adds 200
        // and brings the race gain to 300. The long literal keeps the product from overflowing
        // before it is saturated.
        return Saturate(_softCurrencyCountOnLevel * (multiplier - 1L));
    }

    private static int Saturate(long amount) => int.CreateSaturating(amount);

    private void Show(int count)
    {
        _visualSoftCurrencyCount = count;
        VisualSoftCurrencyCountChanged?.Invoke();
    }
}
