namespace Slipline.Content.Tests.App;

/// <summary>Whole-game tests and benchmarks need a seed to give the same game at any load of the machine.</summary>
public sealed class RepeatabilityTests
{
    [Fact]
    public void Two_games_with_one_seed_are_in_the_same_place_in_the_same_frame_of_their_second_ride() => Assert.Equal(Play(), Play());

    private static (int Frame, Vector3 Position, float NextRandom) Play()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        RidePay.Of(game, WayToDrive.Good, seconds: 8);
        game.StartFreeRide(0);
        game.Drive(new LaneDriver(5.5f), seconds: 20);
        return (game.Host.Clock.FrameCount, game.Player!.WorldPosition, RandomSource.Rules.Value());
    }
}
