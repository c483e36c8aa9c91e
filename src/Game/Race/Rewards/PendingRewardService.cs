using Slipline.Engine.Entities;
using Slipline.Game.Economy;

namespace Slipline.Game.Race;

/// <summary>Calculates how much of a currency the current race has yet to pay.</summary>
public interface IPendingRewardService
{
    int GetPendingRewardValue(CurrencyType currencyType);
}

public sealed class PendingRewardService(GameLifecycleContext lifecycle, MetaContext meta) : IPendingRewardService
{
    private readonly Group<GameLifecycleEntity> _gameWins = lifecycle.GetGroup(GameLifecycleMatcher.GameWin);
    private readonly Group<GameLifecycleEntity> _gameLoses = lifecycle.GetGroup(GameLifecycleMatcher.GameLose);
    private readonly Group<MetaEntity> _ungrantedRewards = meta.GetGroup(RewardMatchers.Ungranted);

    private readonly Group<MetaEntity> _grantedRewards = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.Reward,
            MetaMatcher.RewardGranted,
            MetaMatcher.RewardCurrency,
            MetaMatcher.RewardValue,
            MetaMatcher.RewardUIHolderId
        )
    );

    private readonly Group<MetaEntity> _grantRewardRequests = meta.GetGroup(
        MetaMatcher
            .AllOf(MetaMatcher.GrantRewardRequest, MetaMatcher.GrantRewardCondition, MetaMatcher.RewardId, MetaMatcher.AnimationDuration)
            .NoneOf(MetaMatcher.Destructed)
    );

    private readonly Group<MetaEntity> _multiplyRewardRequests = meta.GetGroup(
        MetaMatcher
            .AllOf(MetaMatcher.MultiplyGrantedRewardsRequest, MetaMatcher.RewardMultiplier, MetaMatcher.AnimationDuration)
            .NoneOf(MetaMatcher.Destructed)
    );

    public int GetPendingRewardValue(CurrencyType currencyType)
    {
        GrantRewardCondition? outcome =
            _gameWins.Count > 0 ? GrantRewardCondition.GameWin
            : _gameLoses.Count > 0 ? GrantRewardCondition.GameLose
            : null;
        float? multiplier = null;
        foreach (var request in _multiplyRewardRequests)
            multiplier ??= request.RewardMultiplier;

        var pending = 0;
        foreach (var reward in _ungrantedRewards)
        {
            if (reward.RewardCurrency != currencyType)
                continue;
            var isRequested = IsRequested(reward);
            if (isRequested && multiplier is { } factor)
                pending += reward.RewardValue.Times(factor);
            else if (isRequested || outcome is { } ended && reward.GrantRewardConditions.Contains(ended))
                pending += reward.RewardValue;
        }
        if (multiplier is not { } times)
            return pending;
        foreach (var reward in _grantedRewards)
            if (reward.RewardCurrency == currencyType)
                pending += reward.RewardValue.Times(times) - reward.RewardValue;
        return pending;
    }

    private bool IsRequested(MetaEntity reward)
    {
        if (!reward.hasRewardId || !reward.hasRewardUIHolderId)
            return false;
        foreach (var request in _grantRewardRequests)
            if (request.RewardId == reward.RewardId && reward.GrantRewardConditions.Contains(request.GrantRewardCondition))
                return true;
        return false;
    }
}

/// <summary>What a win would pay if it were multiplied: money, then gems.</summary>
public interface IFinishScreenRewardPreviewService
{
    CurrencyRewardConfigEntity[] CreateCurrenciesAfterRewardMultiplier(GrantRewardCondition condition, float multiplier);
}

public sealed class FinishScreenRewardPreviewService(MetaContext meta) : IFinishScreenRewardPreviewService
{
    private static readonly CurrencyType[] RewardPreviewCurrencyOrder = [CurrencyType.money, CurrencyType.gems];

    private readonly Group<MetaEntity> _finishScreenRewards = meta.GetGroup(RewardMatchers.Ungranted);

    public CurrencyRewardConfigEntity[] CreateCurrenciesAfterRewardMultiplier(GrantRewardCondition condition, float multiplier)
    {
        var preview = new List<CurrencyRewardConfigEntity>();
        foreach (var currency in RewardPreviewCurrencyOrder)
        {
            int? count = null;
            foreach (var reward in _finishScreenRewards)
            {
                if (
                    reward.RewardCurrency != currency
                    || !reward.hasRewardId
                    || reward.RewardId != RewardFactory.FinishScreenId
                    || !reward.GrantRewardConditions.Contains(condition)
                )
                    continue;
                count = (count ?? 0) + reward.RewardValue.Times(multiplier);
            }
            if (count is { } sum)
                preview.Add(new CurrencyRewardConfigEntity(currency, sum, [condition]));
        }
        return [.. preview];
    }
}

internal static class RewardMatchers
{
    public static readonly Matcher<MetaEntity> Ungranted = MetaMatcher
        .AllOf(MetaMatcher.Reward, MetaMatcher.GrantRewardConditions, MetaMatcher.RewardCurrency, MetaMatcher.RewardValue)
        .NoneOf(MetaMatcher.RewardGranted);
}
