/*
 * Copies the figures of a free ride from entities to its label on the screen. Each system reads a
 * group in Execute and hands the values to IFreeRideLabelUIService, without changing an entity or
 * keeping a figure for the next run. Close calls and distance go out once for each matching
 * entity, while drift points and money are summed first and go out as one number.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Economy;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.FreeRide;

public sealed class ShowFreeRideLabelAfterCountdownAnimationFinishSystem(MetaContext meta, GameContext game, IFreeRideLabelUIService ui)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _starts = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownAnimationFinished)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.Player);

    public void Execute()
    {
        // The loops serve only as conditions. ShowUI is called once for each pair of a finished
        // countdown and a player, so if either group is empty, the label is not shown.
        foreach (var _ in _starts)
        foreach (var __ in _players)
            ui.ShowUI();
    }
}

public sealed class NotifyFreeRideUIAboutPlayerCloseCallsCountSystem(MetaContext meta, IFreeRideLabelUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TotalCount));

    public void Execute()
    {
        foreach (var tracker in _trackers)
            ui.SetOvertakesCount(tracker.TotalCount);
    }
}

public sealed class NotifyFreeRideUIAboutPlayerDriftPointsSystem(MetaContext meta, IFreeRideLabelUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _holders = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftPointsHolder, MetaMatcher.TotalPoints));

    public void Execute()
    {
        // The sum is rebuilt at each run, so holders with 30 and 12 points give 42. Without a
        // holder the display still gets 0 and does not keep an old figure.
        var points = 0;
        foreach (var holder in _holders)
            points += holder.TotalPoints;
        ui.SetDriftPoints(points);
    }
}

/// <summary>The points are the money that the ride has earned so far.</summary>
public sealed class NotifyFreeRideUIAboutPlayerTotalPointsSystem(MetaContext meta, IFreeRideLabelUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.Reward, MetaMatcher.RewardUIHolderId, MetaMatcher.RewardCurrency, MetaMatcher.RewardValue)
    );

    public void Execute()
    {
        var points = 0;
        // The group also matches rewards for other holders and currencies. Of 100 and 50 in money
        // for FreeRide and 70 for another holder, only 150 is counted.
        foreach (var reward in _rewards)
            if (reward is { RewardUIHolderId: RewardUIHolderId.FreeRide, RewardCurrency: CurrencyType.money })
                points += reward.RewardValue;
        ui.SetTotalPoints(points);
    }
}

public sealed class NotifyFreeRideUIAboutPlayerTravelDistanceSystem(GameContext game, IFreeRideLabelUIService ui) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance));

    public void Execute()
    {
        foreach (var player in _players)
            ui.SetTravelDistance(player.TravelDistance);
    }
}
