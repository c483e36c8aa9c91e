using Slipline.Game.Modes;

namespace Slipline.Content.Tests.Opponents;

public class OpponentDrivingTests
{
    [Fact]
    public void An_opponent_races_the_player_through_traffic()
    {
        using var race = new OpponentDrive();
        var rival = race.AddOpponent(Difficulty.Medium);
        race.AddTraffic();
        race.WaitForGo();

        race.Run(40, TrafficDriver.Good());

        Assert.InRange(rival.Lead, -120, 120);
        Assert.Equal((0, 0), (rival.BarrierContacts, rival.OncomingPassThroughs));
    }
}
