namespace Slipline.Game.Race;

/// <summary>Runs the rewards of a race, from their growth to their payment.</summary>
public sealed class RewardFeature : Feature
{
    public RewardFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ProcessTravelDistanceRewardSystem>();
        Add<ProcessCloseCallRewardSystem>();
        Add<ProcessDriftRewardSystem>();
        Add<GrantCarRewardOnWinSystem>();
        Add<DeactivateRewardsOnGameFinishSystem>();
        Add<ClearRewardUIHoldersSystem>();
        Add<RegisterRewardUIHoldersSystem>();
        Add<GrantRewardsWithIdSystem>();
        Add<MultiplyGrantedRewardsSystem>();
        Add<DiscardGrantedRewardsOnReviveSystem>();
        Add<ActivateRewardsOnReviveSystem>();
        Add<DestroyRewardsWithIdSystem>();
        Add<DestructRewardRequestsSystem>();
        Add<SaveUnpaidRewardsSystem>();
    }
}
