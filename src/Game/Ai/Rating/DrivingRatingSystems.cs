/*
 * Rates driving from throttle and steering with one timer per car. Two mirrored systems share that
 * timer: one handles cars rated bad, the other cars rated perfect, and a switch flips both flags
 * and restarts it. A third system measures how long the bad rating has lasted.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

/// <summary>
/// Switches the rating after some time of the other kind of driving. Driving of the current kind reduces that time
/// again.
/// </summary>
public abstract class SwitchDrivingRatingSystem(GameContext game, InputContext input, ITimeService time, bool toPerfect) : IExecuteSystem
{
    private const float SecondsToSwitch = 0.35f;
    private const float FullThrottle = 0.9f;
    private const float StraightSteering = 0.1f;

    private readonly Group<InputEntity> _inputs = input.GetGroup(InputMatcher.AllOf(InputMatcher.ThrottleInput, InputMatcher.SteerInput));
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.TrackDrivingPerfect,
            toPerfect ? GameMatcher.DrivingBad : GameMatcher.DrivingPerfect,
            GameMatcher.DrivingPerfectDurationInternal
        )
    );

    public void Execute()
    {
        // Without input the timers stand still and the rating stays.
        if (_inputs.First is not { } controls)
            return;
        // The sign makes the rate positive for driving that speaks for the switch, whichever way
        // this system switches.
        var rate = PerfectRate(controls.ThrottleInput, MathF.Abs(controls.SteerInput)) * (toPerfect ? 1 : -1);
        foreach (var car in _cars)
        {
            // Stopping at zero keeps a long stretch of the current kind from building up credit
            // that would delay a later switch.
            var progress = (car.DrivingPerfectDurationInternal + rate * time.DeltaTime).ZeroIfNegative();
            if (progress >= SecondsToSwitch)
            {
                progress = 0;
                car.isDrivingPerfect = toPerfect;
                car.isDrivingBad = !toPerfect;
            }
            car.ReplaceDrivingPerfectDurationInternal(progress);
        }
    }

    /// <summary>1 for flat out and straight, down to -2 for no throttle at full lock.</summary>
    private static float PerfectRate(float throttle, float steering)
    {
        // Half throttle on a straight gives (-1 + 1) / 2 = 0, so the timer holds. No throttle on a
        // straight gives -0.5, which turns perfect into bad after 0.7 s; at full lock as well it
        // is -2 and takes 0.175 s.
        var throttleTerm = throttle > FullThrottle ? 1 : -2 * (1 - throttle);
        var steeringTerm = steering < StraightSteering ? 1 : -2 * steering;
        return (throttleTerm + steeringTerm) / 2;
    }
}

public sealed class WaitForDrivingPerfectSystem(GameContext game, InputContext input, ITimeService time)
    : SwitchDrivingRatingSystem(game, input, time, toPerfect: true);

public sealed class WaitForDrivingBadSystem(GameContext game, InputContext input, ITimeService time)
    : SwitchDrivingRatingSystem(game, input, time, toPerfect: false);

public sealed class UpdateDrivingBadDurationSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TrackDrivingPerfect, GameMatcher.DrivingBadDuration)
    );

    public void Execute()
    {
        // Any time not rated bad sets the duration back to zero, so it covers only the current bad
        // spell.
        foreach (var car in _cars)
            car.ReplaceDrivingBadDuration(car.isDrivingBad ? car.DrivingBadDuration + time.DeltaTime : 0);
    }
}
