using Slipline.Engine.Entities;

namespace Slipline.Game.Race;

// Rewards that grow with distance, close calls and drifts. They have no value component until it is above 0.

public sealed class ProcessTravelDistanceRewardSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.RewardForTravelDistance, MetaMatcher.RewardMultiplier, MetaMatcher.Active)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance));

    public void Execute()
    {
        foreach (var reward in _rewards)
        foreach (var player in _players)
            reward.Earn(player.TravelDistance);
    }
}

public sealed class ProcessCloseCallRewardSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.RewardForCloseCall, MetaMatcher.RewardMultiplier, MetaMatcher.Active)
    );
    private readonly Group<MetaEntity> _closeCalls = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.RewardValue));

    public void Execute()
    {
        foreach (var reward in _rewards)
        foreach (var closeCall in _closeCalls)
            reward.Earn(closeCall.RewardValue);
    }
}

public sealed class ProcessDriftRewardSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.RewardForDrift, MetaMatcher.RewardMultiplier, MetaMatcher.Active)
    );
    private readonly Group<MetaEntity> _drifts = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.TotalPoints));
    private readonly Group<MetaEntity> _spins = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftSpinTracker, MetaMatcher.TotalPoints));

    public void Execute()
    {
        foreach (var reward in _rewards)
        {
            var points = 0;
            foreach (var drift in _drifts)
                points += drift.TotalPoints;
            foreach (var spin in _spins)
                points += spin.TotalPoints;
            reward.Earn(points);
        }
    }
}

internal static class RewardExtensions
{
    public static void Earn(this MetaEntity reward, float amount)
    {
        var value = (int)MathF.Ceiling(amount * reward.RewardMultiplier);
        if (value != 0 && (!reward.hasRewardValue || reward.RewardValue != value))
            reward.ReplaceRewardValue(value);
    }

    /// <summary>Rounds halves to the even number.</summary>
    public static int Times(this int value, float multiplier) => (int)MathF.Round(value * multiplier, MidpointRounding.ToEven);
}
