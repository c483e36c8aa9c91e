/*
 * Pays mission rewards by adding each one to its currency's balance and then letting the visible
 * counter catch up.
 */
namespace Slipline.Game.Economy;

public interface IMissionRewardClaimer
{
    void ClaimRewards(MissionRewardConfigEntity[] rewards);
    void ClaimReward(MissionRewardConfigEntity reward);
}

public sealed class MissionRewardClaimer(ICurrencyAggregator currencies) : IMissionRewardClaimer
{
    private const float CounterDuration = 0.6f;

    public void ClaimRewards(MissionRewardConfigEntity[] rewards)
    {
        foreach (var reward in rewards)
            ClaimReward(reward);
    }

    public void ClaimReward(MissionRewardConfigEntity reward)
    {
        var controller = currencies.FindCurrencyController(reward.Currency);
        // Added without a notification, as the animation below updates the counter. That animation
        // is not awaited, so claiming several rewards does not wait for any counter.
        controller.IncreaseSoftCurrencyWithoutNotify(reward.Count);
        controller.AnimateUpdateVisualToActualAsync(CounterDuration).Forget();
    }
}
