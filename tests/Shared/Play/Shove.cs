using Slipline.Game.Ai;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Steers the player's car into an opponent's side on an empty road, and then removes it.</summary>
/// <param name="GaveWay">Distance in metres that the opponent moved away from the player.</param>
/// <param name="SecondsToSettle">Time from the end of the contact until the opponent held a line again.</param>
internal sealed record Shove(OpponentWatch Watch, float GaveWay, float SecondsToSettle)
{
    private const float Beside = 2.6f;
    private const float ClosingSpeed = 4;
    private const float ShoveSeconds = 0.3f;
    private const float WatchedSeconds = 5;

    /// <summary>Distance behind the opponent, in metres, to which the player is moved after the contact.</summary>
    private const float DistanceAfterwards = 40;

    // Tolerances for a car that holds its line: metres off its target, and degrees off the road's direction.
    private const float OnLine = 0.6f;
    private const float Straight = 2.5f;

    /// <param name="side">The player's side: -1 is the opponent's left.</param>
    /// <param name="ahead">Lead of the player's car, in metres.</param>
    public static Shove Run(OpponentDrive race, float kmh, int side, float ahead)
    {
        var watch = race.AddOpponent(OpponentDrive.Steady(kmh));
        var bot = watch.Bot;
        race.WaitForGo();
        race.Cruise(kmh);
        // Otherwise the opponent would make way before the contact.
        race.Player.StopBeingObstacle().isGameCharacterToMoveAwayFrom = false;
        race.Player.UpdateAutoControlConfig(race.Get<IStaticDataProvider>().GetPvpBotConfig().AutoControlConfig);
        var distance = race.Player.SplineTotalTravelDistance + 20;
        var line = race.Get<IRoadLinesInfoProvider>().GetForwardWidthAtDistance(distance).CenterX;
        race.Place(race.Player, distance + ahead, line + side * Beside, kmh);
        race.Place(bot, distance, line, kmh);
        race.Player.ReplaceSplineTargetOffsetX(line + side * Beside);
        bot.isCarPathfind = false;
        race.Run(1);

        // The player's car may have fallen back at the road's edge.
        race.Place(race.Player, bot.SplineTotalTravelDistance + ahead, bot.SplineOffsetX + side * Beside, bot.SpeedKmh);
        race.Player.Rigidbody.Velocity -= race.Player.Transform.Right * side * ClosingSpeed;
        race.Player.ReplaceSplineTargetOffsetX(line);
        for (var waited = 0f; !bot.hasCooldownAfterHit; waited += TestGame.FrameSeconds)
        {
            if (waited > WatchedSeconds)
                throw new InvalidOperationException("The player's car never reached the opponent.");
            race.Run(TestGame.FrameSeconds);
        }
        return Observe(race, watch, side);
    }

    private static Shove Observe(OpponentDrive race, OpponentWatch watch, int side)
    {
        var bot = watch.Bot;
        var from = bot.SplineOffsetX;
        var gaveWay = 0f;
        var lastUnsettled = 0f;
        for (var time = 0f; time < WatchedSeconds; time += TestGame.FrameSeconds)
        {
            if (time >= ShoveSeconds && watch.Lead < DistanceAfterwards / 2)
                race.Place(race.Player, bot.SplineTotalTravelDistance - DistanceAfterwards, race.Player.SplineOffsetX, kmh: 0);
            race.Run(TestGame.FrameSeconds);
            if (bot.hasCooldownAfterHit)
                gaveWay = MathF.Max(gaveWay, (from - bot.SplineOffsetX) * side);
            var heading = Angles.Between(bot.Forward with { Y = 0 }, bot.SplineForward);
            if (MathF.Abs(bot.SplineOffsetX - bot.SplineTargetOffsetX) > OnLine || heading > Straight)
                lastUnsettled = time;
        }
        return new(watch, gaveWay, MathF.Max(0, lastUnsettled - ShoveSeconds));
    }
}
