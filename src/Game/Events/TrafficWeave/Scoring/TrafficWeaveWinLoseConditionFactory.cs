/*
 * Creates the entity that carries a weaving run and provides the shared ways to find it and to
 * change its points. The scoring and HUD systems reach it through ActiveWeavingRuns, so they
 * ignore it until it is active. TotalPoints changes at once, while CurrentPoints follows through
 * the animation that the extension methods start.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.World;

namespace Slipline.Game.Events.TrafficWeave;

public interface ITrafficWeaveWinLoseConditionFactory
{
    /// <summary>Creates the entity that holds the whole state of a run. The end of the countdown activates it.</summary>
    GameLifecycleEntity CreateWinCondition(float duration);
}

public sealed class TrafficWeaveWinLoseConditionFactory(IRaceMapSelector maps) : ITrafficWeaveWinLoseConditionFactory
{
    /// <summary>
    /// The HUD's counter starts with all its icons lit, whatever this value is, so the two must
    /// agree.
    /// </summary>
    public const int Lives = 3;

    public GameLifecycleEntity CreateWinCondition(float duration)
    {
        // Needs a selected race map: without one, this line throws.
        var mapMultiplier = maps.GetCurrentRaceMap()!.TrafficWeaveMapMultiplier;
        var run = CreateEntity.EmptyGameLifecycle();
        run.isGameFinishCondition = true;
        run.isGameWinConditionInTrafficWeaveMode = true;
        return run.AddGameWinReason(WinReason.traffic_weave_time_finished)
            .AddGameLoseReason(LoseReason.traffic_weave_crashed)
            .AddLeftLifesCount(Lives)
            .AddBlacklistCooldownEntities(new BlacklistCooldownEntities(capacity: 32))
            .AddMapMultiplier(mapMultiplier)
            .AddSpeedMultiplier(1)
            .AddComboMultiplier(1)
            .AddRecentCloseCallMultiplier(1)
            .AddTimeLeft(duration)
            .AddCurrentPoints(0)
            .AddTotalPoints(0);
    }
}

public static class TrafficWeaveExtensions
{
    internal static Group<GameLifecycleEntity> ActiveWeavingRuns(this GameLifecycleContext lifecycle) =>
        lifecycle.GetGroup(EventRun.Active.WithAllOf(GameLifecycleMatcher.GameWinConditionInTrafficWeaveMode));

    /// <summary>
    /// The total is replaced first, because the animation reads it as its target. With 20 points
    /// shown and a total of 45, adding 30 animates from 20 to 75.
    /// </summary>
    public static void AddPointsWithAnimation(this GameLifecycleEntity run, int points, float animationDuration) =>
        run.ReplaceTotalPoints(run.TotalPoints.AddSaturating(points)).AnimateCurrentPoints(animationDuration);

    /// <summary>
    /// The total stops at zero: losing 100 of 40 points leaves 0.
    /// </summary>
    public static void DecreasePointsWithAnimation(this GameLifecycleEntity run, int points, float animationDuration) =>
        run.ReplaceTotalPoints(Math.Max(run.TotalPoints - points, 0)).AnimateCurrentPoints(animationDuration);

    /// <summary>Animates the shown points from their current value to the total.</summary>
    public static void AnimateCurrentPoints(this GameLifecycleEntity run, float animationDuration) =>
        run.ReplaceAnimationPoints(new AnimationPoints(run.CurrentPoints, run.TotalPoints, animationDuration));
}
