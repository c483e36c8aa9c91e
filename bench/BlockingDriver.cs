/*
 * Lets a bold racing driver steer until the car is at least 5 m ahead of the rival, then copies
 * the rival's sideways position at a fixed speed. The choice is made anew on each call, so it
 * races again as soon as the lead shrinks.
 */
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>Races into the lead, and then drives slowly in front of the rival.</summary>
internal sealed class BlockingDriver(float kmh) : Driver
{
    /// <summary>In metres.</summary>
    private const float MinLead = 5;

    private readonly RacingDriver _racer = RacingDriver.Bold();

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        var rival = Contexts.sharedInstance.game.GetGroup(GameMatcher.PvpBot).First;
        // The pattern also fails on null. Both values must be present, because the lead and the
        // sideways position are read from them.
        if (
            rival is not { hasSplineTotalTravelDistance: true, hasSplineOffsetX: true }
            || car.SplineTotalTravelDistance - rival.SplineTotalTravelDistance < MinLead
        )
        {
            _racer.Drive(input, car, road);
            return;
        }
        Follow(input, car, road, rival.SplineOffsetX);
        Hold(input, car, kmh);
    }
}
