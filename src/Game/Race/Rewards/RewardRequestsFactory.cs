namespace Slipline.Game.Race;

/// <summary>
/// Creates requests to show, pay or multiply the rewards of the race. The reward systems carry them out in the next
/// frame.
/// </summary>
public interface IRewardRequestsFactory
{
    MetaEntity CreateClearRewardsUIHoldersRequest();
    MetaEntity CreateRegisterRewardsUIHoldersRequest(GrantRewardCondition condition);
    MetaEntity CreateDestroyRewardRequest(string rewardId);
    MetaEntity CreateGrantRewardRequest(GrantRewardCondition condition, string rewardId, float animationDuration);
    MetaEntity CreateMultiplyGrantedRewardsRequest(float multiplier, float animationDuration);
}

public sealed class RewardRequestsFactory : IRewardRequestsFactory
{
    public MetaEntity CreateClearRewardsUIHoldersRequest()
    {
        var request = CreateRequest();
        request.isClearRewardUIHoldersRequest = true;
        return request;
    }

    public MetaEntity CreateRegisterRewardsUIHoldersRequest(GrantRewardCondition condition)
    {
        var request = CreateRequest();
        request.isRegisterRewardUIHoldersRequest = true;
        request.AddGrantRewardCondition(condition);
        return request;
    }

    public MetaEntity CreateDestroyRewardRequest(string rewardId)
    {
        var request = CreateRequest();
        request.isDestroyRewardRequest = true;
        request.AddRewardId(rewardId);
        return request;
    }

    public MetaEntity CreateGrantRewardRequest(GrantRewardCondition condition, string rewardId, float animationDuration)
    {
        var request = CreateRequest();
        request.isGrantRewardRequest = true;
        request.AddRewardId(rewardId);
        request.AddGrantRewardCondition(condition);
        request.AddAnimationDuration(animationDuration);
        return request;
    }

    public MetaEntity CreateMultiplyGrantedRewardsRequest(float multiplier, float animationDuration)
    {
        var request = CreateRequest();
        request.isMultiplyGrantedRewardsRequest = true;
        request.AddRewardMultiplier(multiplier);
        request.AddAnimationDuration(animationDuration);
        return request;
    }

    private static MetaEntity CreateRequest()
    {
        var request = CreateEntity.EmptyMeta();
        request.isRewardRequest = true;
        return request;
    }
}
