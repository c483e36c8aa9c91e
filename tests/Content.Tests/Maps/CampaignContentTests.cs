/*
 * Checks the shipped campaign against the lists of maps and cars, and checks the opponents that a
 * played game creates from it. The constructor loads the campaign anew for each test, because
 * xUnit makes a new instance of the class per test. The tests of content read variant 0 through
 * Chapters. The tests of opponents start a PlayedGame in a temporary folder instead and ask its
 * services.
 */
using Slipline.Content.Campaign;
using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Game.Ai;
using Slipline.Game.Config;
using Slipline.Game.Garage;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Content.Tests.Maps;

public class CampaignContentTests
{
    private readonly EliminationRaceModeConfigEntity _campaign;

    public CampaignContentTests()
    {
        var host = TestGame.Create();
        GameContent.Register(host.Assets);
        _campaign = host.Assets.Load<StaticDataConfig>(StaticDataConfig.Address).Asset!.EliminationRaceModeConfig!;
    }

    private ChapterConfigEntity[] Chapters => _campaign.GetAbVariant(0).Chapters;

    [Fact]
    public void Every_race_has_a_picture_a_start_on_the_road_and_arches_under_the_open_sky()
    {
        // Metres kept free of arches before and after a tunnel: one from 100 to 200 m rules out
        // arches between 90 and 210 m.
        const float archDepth = 10;
        foreach (var chapter in Chapters)
        {
            var road = new RoadLayout(MapList.All.Single(map => map.Hash == chapter.RaceMapHash).Plan);
            foreach (var race in chapter.Races)
            {
                Assert.NotEmpty(race.MapIconAddress);

                // The second row of the grid must not be behind the start of the loop, where it would count as a lap ahead.
                Assert.InRange(race.SplineSpawnOffset, 20, road.Length - 20);
                // The first distance must be the longest one, though later ones may equal it.
                Assert.Equal(race.EliminationDistances.Max(), race.EliminationDistances[0]);
                // The distances are lengths, so they are summed up from the start to give places
                // on the road, and wrapped because a race can run past the end of the loop.
                foreach (var arch in race.EliminationDistances.AccumulatedFrom(race.SplineSpawnOffset).Select(road.Wrap))
                    Assert.False(
                        road.Tunnels.Any(tunnel => arch > tunnel.From - archDepth && arch < tunnel.To + archDepth),
                        $"{chapter.RaceMapHash}: {arch} m"
                    );
            }
        }
    }

    /// <summary>
    /// Both sides are compared as sequences, so the prize cars must be listed in the order in which
    /// the chapters and races give them away, each just once.
    /// </summary>
    [Fact]
    public void Every_car_that_is_not_sold_is_won_in_the_chapter_of_its_class() =>
        Assert.Equal(
            CarList.All.Where(static car => car.IsPrize).Select(static car => (car.Hash, car.Class)),
            from chapter in Chapters
            from race in chapter.Races
            where race.HasCarReward
            select (race.CarRewardHash, chapter.RequiredPlayerCarLevel)
        );

    [Fact]
    public void A_wrong_campaign_is_refused_with_all_its_mistakes()
    {
        // The copies made by "with" leave the loaded campaign as it is. The unknown map and the
        // unknown car 99 are found by CampaignContent, the other mistakes by the FindMistakes of
        // each entity.
        var race = Chapters[0].Races[0] with { EliminationDistances = [100, 100], CarRewardHash = 99 };
        var chapter = Chapters[0] with { RaceMapHash = "harbour-day", BotCarLevels = [CarTierLevel.Level1], Races = [race] };
        var campaign = _campaign with { BotAIBalanceConfigs = [], AbVariants = [new([chapter])] };
        Assert.Equal(["there is no highway \"harbour-day\"", "there is no car 99 to be won"], CampaignContent.FindUnknownNames(campaign));
        Assert.Equal((1, 1, 1), (campaign.FindMistakes().Count(), chapter.FindMistakes().Count(), race.FindMistakes().Count()));
    }

    [Fact]
    public void No_two_opponents_of_a_race_have_the_same_car()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var creator = game.Get<IEliminationRaceBotConfigCreator>();
        // Repeated a hundred times, since one try could miss a duplicate that turns up only now
        // and then.
        for (var race = 0; race < 100; race++)
            Assert.Distinct(Enumerable.Range(0, creator.GetBotsCount()).Select(bot => creator.CreateBotCreationConfig(bot).BotCarHash));
    }

    [Fact]
    public void Opponents_drive_at_the_races_pace_plus_their_balance_unless_the_race_has_a_behaviour_for_them()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var configs = game.Get<IEliminationRaceConfigProvider>();
        var (shared, stats) = configs.GetGlobalConfig().BotAIBalanceConfigs[1];
        var races = configs.FindChapterConfig(0)!.Races;
        var creator = game.Get<IEliminationRaceBotConfigCreator>();
        // Read before any opponent is created, so that the comparison further down shows that the
        // balance was added to a copy and not to the shared behaviour.
        var sharedPace = PaceOf(shared);
        // Opponent 1 takes the balance at index 1. In the first race the lower end of its speed
        // range is added to the race's pace.
        Assert.Equal(races[0].OpponentPace + stats.MaxSpeed.Lower, PaceOf(creator.CreateBotCreationConfig(1).UtilityAIConfig));

        game.CompleteCampaignRaces(4);
        // A precondition for the next check: the race asks for so many more points than the
        // player's car has that the upper ends of the ranges apply.
        Assert.True(races[4].PlayerTargetPp - Pebble.Car.Points > stats.PpMaxDifference);
        var opponent = creator.CreateBotCreationConfig(1);
        Assert.Equal(
            (races[4].OpponentPace + stats.MaxSpeed.Upper, stats.RelativePower.Upper),
            (PaceOf(opponent.UtilityAIConfig), opponent.RelativePower)
        );
        Assert.Equal(sharedPace, PaceOf(shared));

        // Five equal entries are enough for index 4, the race reached after four wins. Each holds
        // one behaviour, so opponent 0 gets that very object while opponent 1 finds none and gets
        // one of its own.
        var scripted = configs.GetGlobalConfig() with
        {
            BotUtilityAIConfigsByLevel = [.. Enumerable.Repeat(new EliminationRaceLevelBotUtilityAIConfigs([shared]), 5)],
        };
        // Built by hand to replace the config provider alone. The other services come from the
        // running game and so keep its progress.
        creator = new EliminationRaceBotConfigCreator(
            game.Get<IEliminationRaceProgressionService>(),
            game.Get<IEliminationRaceChapterProgressService>(),
            new EliminationRaceConfigProvider(Stub.Of<IStaticDataProvider>((_, _) => scripted), game.Get<IRemoteConfigService>()),
            game.Get<IPvpBotVisualsService>(),
            game.Get<IPlayerPerformancePoints>()
        );
        Assert.Same(shared, creator.CreateBotCreationConfig(0).UtilityAIConfig);
        Assert.NotSame(shared, creator.CreateBotCreationConfig(1).UtilityAIConfig);

        static float PaceOf(BotUtilityAIConfig behaviour) => behaviour.Functions[0].Then[0].ModifyValue;
    }
}
