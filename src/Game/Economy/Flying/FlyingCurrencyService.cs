using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>
/// Flies up to ten icons of a currency from where a reward is shown to where it is counted. Positions are world positions
/// of the UI. Each flight calls its action when the first icon arrives, and completes with the last.
/// </summary>
public interface IFlyingCurrencyService
{
    /// <summary>Draws the icons above all screens.</summary>
    void MoveOnTopOfUIHierarchy();
    void MoveOnDefaultUIHierarchy();
    void ClearAllFlyingCurrencies();

    Task AnimateCurrencyStraightFlyAsync(CurrencyType currency, int count, Vector3 start, Vector3 target, Action? onFirstArrived);
    Task AnimateCurrencyStraightFlyToRewardHolderAsync(
        CurrencyType currency,
        int count,
        Vector3 start,
        RewardUIHolderId holderId,
        Action? onFirstArrived
    );

    /// <summary>To the currency's counter in the top bar.</summary>
    Task AnimateCurrencyStraightFlyToCounterAsync(CurrencyType currency, int count, Vector3 start, Action? onFirstArrived);

    /// <summary>The icons spring out around the start, pause, and converge on the counter in the top bar.</summary>
    Task AnimateCurrencyBurstFlyToCounterAsync(CurrencyType currency, int count, Vector3 start, Action? onFirstArrived);
}

public sealed class FlyingCurrencyService(
    IFullScreenUIService ui,
    IFullScreenUIParentingService parenting,
    ICurrencyAggregator currencies,
    IRewardUIService rewardUI
) : IFlyingCurrencyService
{
    private FlyingCurrencyScreen Screen =>
        ui.FindUI<FlyingCurrencyScreen>() ?? throw new InvalidOperationException("The screen for flying currency is not registered.");

    public void MoveOnTopOfUIHierarchy() => parenting.MoveOnTopOfUIHierarchy<FlyingCurrencyScreen>();

    public void MoveOnDefaultUIHierarchy() => parenting.MoveOnDefaultUIHierarchy<FlyingCurrencyScreen>();

    public void ClearAllFlyingCurrencies()
    {
        Screen.ClearView();
        ui.HideAsync<FlyingCurrencyScreen>().Forget();
    }

    public Task AnimateCurrencyStraightFlyAsync(CurrencyType currency, int count, Vector3 start, Vector3 target, Action? onFirstArrived) =>
        FlyStraightAsync(currency, count, start, () => target, onFirstArrived);

    public Task AnimateCurrencyStraightFlyToRewardHolderAsync(
        CurrencyType currency,
        int count,
        Vector3 start,
        RewardUIHolderId holderId,
        Action? onFirstArrived
    ) => FlyStraightAsync(currency, count, start, () => rewardUI.FindRewardHolderPosition(holderId, currency), onFirstArrived);

    public Task AnimateCurrencyStraightFlyToCounterAsync(CurrencyType currency, int count, Vector3 start, Action? onFirstArrived) =>
        FlyStraightAsync(currency, count, start, () => CounterPosition(currency), onFirstArrived);

    public async Task AnimateCurrencyBurstFlyToCounterAsync(CurrencyType currency, int count, Vector3 start, Action? onFirstArrived)
    {
        await ui.ShowAsync<FlyingCurrencyScreen>();
        await Screen.AnimateBurstFlyAsync(
            currencies.FindCurrencyActiveIcon(currency),
            count,
            start,
            CounterPosition(currency),
            onFirstArrived
        );
    }

    private async Task FlyStraightAsync(CurrencyType currency, int count, Vector3 start, Func<Vector3> findTarget, Action? onFirstArrived)
    {
        await ui.ShowAsync<FlyingCurrencyScreen>();
        await Screen.AnimateStraightFlyAsync(currencies.FindCurrencyActiveIcon(currency), count, start, findTarget(), onFirstArrived);
    }

    private Vector3 CounterPosition(CurrencyType currency) => ui.FindUI<CurrenciesScreenWithTopBar>()!.GetCounterPosition(currency);
}
