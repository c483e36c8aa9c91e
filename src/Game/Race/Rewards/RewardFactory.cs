using Slipline.Game.Economy;

namespace Slipline.Game.Race;

public readonly record struct FixedRewardCreationEntity(
    int RewardAmount,
    CurrencyType CurrencyType,
    GrantRewardCondition[] GrantRewardConditions,
    string RewardId,
    RewardUIHolderId UIHolderId
);

/// <summary>Creates the rewards of a race: fixed amounts, a car, and money that grows with distance, close calls and drifts.</summary>
public interface IRewardFactory
{
    MetaEntity CreateFixedReward(CurrencyRewardConfigEntity reward, RewardUIHolderId uiHolderId);
    MetaEntity CreateFixedReward(CurrencyRewardConfigEntity reward, RewardUIHolderId uiHolderId, string rewardId);
    MetaEntity CreateFixedReward(in FixedRewardCreationEntity reward);
    MetaEntity CreateCarReward(int carHash);
    MetaEntity CreateRewardForTravelDistance(
        CurrencyType currencyType,
        float multiplier,
        GrantRewardCondition[] conditions,
        RewardUIHolderId uiHolderId
    );
    MetaEntity CreateRewardForCloseCalls(
        CurrencyType currencyType,
        float multiplier,
        GrantRewardCondition[] conditions,
        RewardUIHolderId uiHolderId
    );
    MetaEntity CreateRewardForDrift(
        CurrencyType currencyType,
        float multiplier,
        GrantRewardCondition[] conditions,
        RewardUIHolderId uiHolderId
    );
}

public sealed class RewardFactory : IRewardFactory
{
    /// <summary>The id of rewards that the finish screen pays.</summary>
    public const string FinishScreenId = "finscr";

    public MetaEntity CreateFixedReward(CurrencyRewardConfigEntity reward, RewardUIHolderId uiHolderId) =>
        CreateFixedReward(reward, uiHolderId, FinishScreenId);

    public MetaEntity CreateFixedReward(CurrencyRewardConfigEntity reward, RewardUIHolderId uiHolderId, string rewardId) =>
        CreateFixedReward(
            new FixedRewardCreationEntity(reward.Count, reward.CurrencyType, reward.GrantRewardConditions, rewardId, uiHolderId)
        );

    public MetaEntity CreateFixedReward(in FixedRewardCreationEntity reward)
    {
        var entity = CreateReward(reward.CurrencyType, reward.RewardId, reward.UIHolderId, reward.GrantRewardConditions);
        entity.AddRewardValue(reward.RewardAmount);
        return entity;
    }

    public MetaEntity CreateCarReward(int carHash)
    {
        var entity = CreateEntity.EmptyMeta();
        entity.isCarReward = true;
        entity.AddRewardValue(carHash);
        return entity;
    }

    public MetaEntity CreateRewardForTravelDistance(
        CurrencyType currencyType,
        float multiplier,
        GrantRewardCondition[] conditions,
        RewardUIHolderId uiHolderId
    )
    {
        var entity = CreateGrowingReward(currencyType, multiplier, conditions, uiHolderId);
        entity.isRewardForTravelDistance = true;
        return entity;
    }

    public MetaEntity CreateRewardForCloseCalls(
        CurrencyType currencyType,
        float multiplier,
        GrantRewardCondition[] conditions,
        RewardUIHolderId uiHolderId
    )
    {
        var entity = CreateGrowingReward(currencyType, multiplier, conditions, uiHolderId);
        entity.isRewardForCloseCall = true;
        return entity;
    }

    public MetaEntity CreateRewardForDrift(
        CurrencyType currencyType,
        float multiplier,
        GrantRewardCondition[] conditions,
        RewardUIHolderId uiHolderId
    )
    {
        var entity = CreateGrowingReward(currencyType, multiplier, conditions, uiHolderId);
        entity.isRewardForDrift = true;
        return entity;
    }

    private static MetaEntity CreateGrowingReward(
        CurrencyType currencyType,
        float multiplier,
        GrantRewardCondition[] conditions,
        RewardUIHolderId uiHolderId
    )
    {
        var entity = CreateReward(currencyType, FinishScreenId, uiHolderId, conditions);
        entity.AddRewardMultiplier(multiplier);
        return entity;
    }

    private static MetaEntity CreateReward(
        CurrencyType currencyType,
        string rewardId,
        RewardUIHolderId uiHolderId,
        GrantRewardCondition[] conditions
    )
    {
        var entity = CreateEntity.EmptyMeta();
        entity.isReward = true;
        entity.isActive = true;
        entity.AddRewardCurrency(currencyType);
        entity.AddRewardId(rewardId);
        entity.AddRewardUIHolderId(uiHolderId);
        entity.AddGrantRewardConditions(conditions);
        return entity;
    }
}
