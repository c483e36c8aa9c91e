/*
 * Carries a drift's points from wheel slip to the HUD. Points gather as a float in CurrentPointsF
 * while the drift lasts; the grant rounds them into GainedPoints, and TotalPoints is the two
 * together. ComboPoints receives the same points but is emptied at each new multiplier, so it
 * cannot stand in for CurrentPointsF. PointsMultiplier applies at the moment points are added, so
 * a raise leaves those already gathered as they are.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Scoring;

public sealed class UpdatePlayerDriftingSideSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.DriftTracker);
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.DriftSlip, GameMatcher.Transform, GameMatcher.Rigidbody)
    );

    public void Execute()
    {
        if (!_trackers.HasEntities())
            return;
        foreach (var player in _players)
        {
            // Compares the direction of travel with the direction the car points in, around the
            // vertical axis. An angle of exactly 0 counts as right.
            var angle = Angles.Signed(player.Rigidbody.Velocity, player.Transform.Forward, Vector3.UnitY);
            player.ReplaceDriftSide(angle > 0 ? DriftSide.left : DriftSide.right);
        }
    }
}

/// <summary>Adds points in every physics step, in proportion to the wheels' slip.</summary>
public sealed class IncreaseDriftTrackerPointsSystem(MetaContext meta, GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.DriftTracker,
            MetaMatcher.Active,
            MetaMatcher.PointsMultiplier,
            MetaMatcher.CurrentPointsF,
            MetaMatcher.ComboPoints
        )
    );
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.DoingDrift, GameMatcher.DriftSlip)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            var config = staticData.GetPlayerConfig().DriftTrackerConfig;
            foreach (var player in _players)
            {
                // Too little slip also skips ReplaceTimeLeft below, so the drift's clock keeps
                // running down.
                if (player.DriftSlip < config.MinDriftSlipValue)
                    continue;
                // The step length does not enter here, so another physics rate would change the
                // score. Slip 2, multiplier 1.5 and a factor of 0.5 give 1.5 points a step; a
                // donuts factor of 2 makes that 3.
                var points = player.DriftSlip * tracker.PointsMultiplier * config.DriftSlipValueMultiplier;
                if (player.isDoingDonuts)
                    points *= config.DriftSlipValueDonutsMultiplier;
                // TimeLeft starts the drift's clock on the first scoring step, as the factory does
                // not add it, and each further one refills it.
                tracker
                    .ReplaceCurrentPointsF(tracker.CurrentPointsF + points)
                    .ReplaceComboPoints(tracker.ComboPoints + points)
                    .ReplaceTimeLeft(config.DriftComboDuration);
            }
        }
    }
}

/// <summary>Banks the points of the drift that has ended, and resets the combo.</summary>
public sealed class GrantDriftCurrentPointsSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.DriftTracker,
            MetaMatcher.GrantRewardRequest,
            MetaMatcher.GainedPoints,
            MetaMatcher.CurrentPointsF,
            MetaMatcher.ComboPoints,
            MetaMatcher.PointsMultiplier,
            MetaMatcher.CombosCount
        )
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            // Banks the points before CurrentPointsF is cleared, or the drift would be lost.
            // MathF.Round takes halves to the even number, so 2.5 banks 2, and the saturating sum
            // stops at the int limit instead of wrapping.
            tracker
                .ReplaceGainedPoints(tracker.GainedPoints.AddSaturating((int)MathF.Round(tracker.CurrentPointsF)))
                .ReplacePointsMultiplier(1)
                .ReplaceCombosCount(0)
                .ReplaceComboPoints(0)
                .ReplaceCurrentPointsF(0);
            tracker.isReadyForCombo = tracker.isGrantRewardRequest = false;
            // After a hit the clock is still there, and if left it would request another grant.
            // After an expiry it is already gone, hence the test.
            if (tracker.hasTimeLeft)
                tracker.RemoveTimeLeft();
            if (tracker.hasTimeLeftProgress01)
                tracker.RemoveTimeLeftProgress01();
        }
    }
}

public sealed class CalculateDriftTrackerTotalPointsSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.TotalPoints, MetaMatcher.GainedPoints, MetaMatcher.CurrentPointsF)
    );

    public void Execute()
    {
        // Rounds in the same way as the grant, so banking does not move the total: 100 gained and
        // 49.6 current give 150 before and after.
        foreach (var tracker in _trackers)
            tracker.ReplaceTotalPoints(tracker.GainedPoints.AddSaturating((int)MathF.Round(tracker.CurrentPointsF)));
    }
}

public sealed class UpdateDriftTrackerUISystem(MetaContext meta, IDriftTrackerUIService ui) : IExecuteSystem
{
    private const float MinPointsToShow = 0.1f;

    /// <summary>
    /// The factory adds neither ShowUI nor ComboProgress01. The progress first comes from
    /// CheckDriftReadyForMultiplierComboSystem, so a new tracker makes no UI calls before that.
    /// </summary>
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.DriftTracker,
            MetaMatcher.ShowUI,
            MetaMatcher.TotalPoints,
            MetaMatcher.CurrentPointsF,
            MetaMatcher.PointsMultiplier,
            MetaMatcher.ComboProgress01
        )
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            // Above this limit but below 0.5 the panel is shown with a rounded 0.
            if (tracker.CurrentPointsF <= MinPointsToShow)
            {
                ui.HideDriftTracker();
                continue;
            }
            // Showing comes first, because a change of visibility resets the panel's last points
            // and its shake.
            ui.ShowDriftTracker();
            ui.UpdateDriftPoints((int)MathF.Round(tracker.CurrentPointsF));
            ui.UpdateMultiplier(tracker.PointsMultiplier, tracker.ComboProgress01);
            ui.UpdateReadyForComboMultiplier(tracker.isReadyForCombo);
            if (tracker.hasTimeLeftProgress01)
                ui.UpdateLeftTime01(tracker.TimeLeftProgress01);
        }
    }
}
