/*
 * Follows one free ride from its end through payment and doubling to a revive, with the real
 * reward classes bound in the container of a TestRace. The rewards are created first; the distance
 * and the reason for the end then decide what is pending. Requests turn pending rewards into money
 * while the host runs frames, so the balance is read after RunFrames.
 */
using Slipline.Engine.Saving;
using Slipline.Game.Economy;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Race;

namespace Slipline.Game.Tests.Race;

public class RewardTests
{
    private readonly TestRace _race = new(static bind =>
    {
        bind.Single<SecureSaveLoad>(new ValueStore(), new DefaultJsonParser()).As<ISecureSaveLoad>();
        bind.Single<MoneyController>().AndItself();
        bind.Single<GemsController>().AndItself();
        bind.Single<PerformancePointsController>().AndItself();
        bind.Single<XPController>().AndItself();
        bind.Single<CurrencyAggregator>();
        bind.Single<RewardFactory>();
        bind.Single<RewardRequestsFactory>();
        bind.Single<FinishScreenRewardPreviewService>();
        bind.Single<PendingRewardService>();
        bind.Single<WinLoseFactory>();
        bind.Single<ReviveCallbackFactory>();
    });

    [Fact]
    public void An_end_is_paid_once_can_be_doubled_and_is_taken_back_by_a_revive()
    {
        _race.Start<FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>();
        var (money, requests, winLose) = (
            _race.Container.Resolve<MoneyController>(),
            _race.Container.Resolve<IRewardRequestsFactory>(),
            _race.Container.Resolve<IWinLoseFactory>()
        );
        var player = CreateEntity.Empty();
        player.isPlayer = true;
        player.AddTravelDistance(0);
        // Pays 0.25 a metre: 10.2 m come to 2.55, which is pending as 3 once the ride has ended.
        _race
            .Container.Resolve<IRewardFactory>()
            .CreateRewardForTravelDistance(CurrencyType.money, 0.25f, GrantRewardConditionExtensions.All, RewardUIHolderId.FreeRide);
        // Tied to GameLose alone, so these 1000 would show up in the pending sum if the crash
        // reported after the win still counted.
        _race
            .Container.Resolve<IRewardFactory>()
            .CreateFixedReward(
                new CurrencyRewardConfigEntity(CurrencyType.money, 1000, [GrantRewardCondition.GameLose]),
                RewardUIHolderId.Race
            );

        player.ReplaceTravelDistance(10.2f);
        _race.Host.RunFrames(1);
        Assert.Equal(0, Pending());
        winLose.TryWin(WinReason.free_ride_exit);
        winLose.TryLose(LoseReason.crashed);
        _race.Host.RunFrames(1);
        // At 4000 m the distance would be worth 1000. Pending stays at 3, because the ride is
        // measured at its end.
        player.ReplaceTravelDistance(4000);
        _race.Host.RunFrames(1);
        Assert.Equal(
            6,
            Assert
                .Single(
                    _race
                        .Container.Resolve<IFinishScreenRewardPreviewService>()
                        .CreateCurrenciesAfterRewardMultiplier(GrantRewardCondition.GameWin, 2)
                )
                .Count
        );
        Assert.Equal(3, Pending());

        requests.CreateGrantRewardRequest(GrantRewardCondition.GameWin, RewardFactory.FinishScreenId, 0);
        _race.Host.RunFrames(1);
        // Asking for the same grant again must not add another 3. The factor then applies to what
        // was granted, 3 × 2 = 6.
        requests.CreateGrantRewardRequest(GrantRewardCondition.GameWin, RewardFactory.FinishScreenId, 0);
        requests.CreateMultiplyGrantedRewardsRequest(2, 0);
        Assert.Equal(3, Pending());
        _race.Host.RunFrames(2);
        Assert.Equal((6, 0), (money.GetActualSoftCurrencyCount(), Pending()));

        // The revive takes back all 6 and opens the ride again, so that TryLose works although a
        // win was settled before.
        _race.Container.Resolve<IReviveCallbackFactory>().CreateReviveCallback();
        _race.Host.RunFrames(2);
        Assert.Equal(0, money.GetActualSoftCurrencyCount());
        winLose.TryLose(LoseReason.crashed);
        Assert.Single(_race.Contexts.gameLifecycle.GetGroup(GameLifecycleMatcher.GameLose));

        int Pending() => _race.Container.Resolve<IPendingRewardService>().GetPendingRewardValue(CurrencyType.money);
    }
}
