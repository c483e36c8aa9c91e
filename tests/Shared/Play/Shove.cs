using Slipline.Game.Ai;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.World;

namespace Slipline;

/// <summary>The player's car leans into an opponent's side on an empty road, and is then taken out of the way.</summary>
/// <param name="GaveWay">Metres that the opponent moved away from the player.</param>
/// <param name="SecondsToSettle">From the end of the shove until it held a line again.</param>
internal sealed record Shove(OpponentWatch Watch, float GaveWay, float SecondsToSettle)
{
    private const float Beside = 2.6f;
    private const float ClosingSpeed = 4;
    private const float ShoveSeconds = 0.3f;
    private const float WatchedSeconds = 5;

    /// <summary>Metres behind the opponent at which the player is put down after the shove.</summary>
    private const float Gone = 40;

    // A car that holds its line: metres off its target, and degrees off the road.
    private const float OnLine = 0.6f;
    private const float Straight = 2.5f;

    /// <param name="side">Where the player comes from: -1 is the opponent's left.</param>
    /// <param name="ahead">Metres by which the player's car is ahead.</param>
    public static Shove Run(OpponentDrive race, float kmh, int side, float ahead)
    {
        var watch = race.AddOpponent(OpponentDrive.Steady(kmh));
        var bot = watch.Bot;
        race.WaitForGo();
        race.Cruise(kmh);
        // The opponent would make room before it is touched.
        race.Player.StopBeingObstacle().isGameCharacterToMoveAwayFrom = false;
        race.Player.UpdateAutoControlConfig(race.Get<IStaticDataProvider>().GetPvpBotConfig().AutoControlConfig);
        var distance = race.Player.SplineTotalTravelDistance + 20;
        var line = race.Get<IRoadLinesInfoProvider>().GetForwardWidthAtDistance(distance).CenterX;
        race.Place(race.Player, distance + ahead, line + side * Beside, kmh);
        race.Place(bot, distance, line, kmh);
        race.Player.ReplaceSplineTargetOffsetX(line + side * Beside);
        bot.isCarPathfind = false;
        race.Run(1);

        // At the road's edge the player's car may have lost some metres by now.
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
            if (time >= ShoveSeconds && watch.Lead < Gone / 2)
                race.Place(race.Player, bot.SplineTotalTravelDistance - Gone, race.Player.SplineOffsetX, kmh: 0);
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
