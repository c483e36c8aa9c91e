using System.Globalization;
using Slipline.Engine.Input;
using Slipline.Game.Economy;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Bench;

/// <summary>
/// Drives single races of the campaign in a car at their target points, to set their paces: campaign [RACES] [DRIVERS] [RUNS] [SEED],
/// lists with commas. "held:100" is the middling driver who never exceeds 100 km/h. The dawdler drives at 70 % of the fastest opponent's
/// pace until the last sixth of the first stretch, and the command fails if it gets through the gate. Other lazy drivers: standing,
/// throttle, wall, backwards, and a number, which keeps to the line that many metres to the right of the road's centre.
/// </summary>
internal static class CampaignRaces
{
    private const string Dawdling = "dawdler";
    private const string Held = "held:";

    public static int Run(string[] arguments)
    {
        var numbers = arguments.List(0, string.Join(',', Enumerable.Range(1, 20))).Select(int.Parse).Order();
        var runs = arguments.Number(2, 2);
        var seed = arguments.Number(3, 0);
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var money = game.Get<MoneyController>();
        var hasDawdlerPassed = false;
        Console.WriteLine(
            "race  driver    points  pace  result  seconds  km/h  leads  pays/min  ghosts  margin at the gates  between the last two  opponents' spread"
        );
        foreach (var number in numbers)
        foreach (var name in arguments.List(1, "middling"))
            for (var run = 0; run < runs; run++)
            {
                var race = Prepare(game, number);
                var pace = FastestPace(game);
                game.OpenRaceCards();
                RandomSource.Rules.Seed((ulong)(number * 100 + seed + run));
                var before = money.GetActualSoftCurrencyCount();
                game.StartCampaignRace();
                var record = game.RaceTheCampaign(DriverNamed(name, pace, race));
                game.LeaveCampaignResult();
                var minutes = (record.Seconds + CareerDiary.SecondsBetweenRaces) / 60;
                var pay = (money.GetActualSoftCurrencyCount() - before) / minutes;
                hasDawdlerPassed |= name == Dawdling && record.Gates.Count > 1;
                Console.WriteLine(
                    $"{number, 4}  {name, -10}{race.PlayerTargetPp, 6}{pace, 6:0}  {(record.IsWon ? "won" : "lost"), -6}{record.Seconds, 9:0}{record.MeanKmh, 6:0}{record.LeadShare, 7:P0}{pay, 10:n0}{record.Ghosts, 8}  "
                        + $"{List(static gate => gate.PlayerMargin), -21}{List(static gate => gate.LastGap), -22}{List(static gate => gate.OpponentSpread)}"
                );

                string List(Func<CampaignRaceRecord.Gate, float> metres) =>
                    string.Join(" ", record.Gates.Select(gate => $"{metres(gate), 4:0}"));
            }
        return hasDawdlerPassed ? 1 : 0;
    }

    private static Driver DriverNamed(string name, float pace, RaceConfigEntity race) =>
        name switch
        {
            Dawdling => new Dawdler(race, pace),
            "standing" => new LaneDriver(2, kmh: 0),
            "throttle" => new KeyHolder(Key.Up),
            "wall" => new KeyHolder(Key.Up, Key.Right),
            "backwards" => new KeyHolder(Key.Down),
            _ when name.StartsWith(Held) => HeldTo(float.Parse(name[Held.Length..], CultureInfo.InvariantCulture)),
            _ when float.TryParse(name, CultureInfo.InvariantCulture, out var offset) => new LaneDriver(offset),
            _ => CareerPlayer.DriverNamed(name),
        };

    private static RacingDriver HeldTo(float kmh)
    {
        var middling = RacingDriver.Middling().Ability;
        return new(middling with { MaxKmh = top => MathF.Min(middling.MaxKmh(top), kmh) });
    }

    /// <summary>The pace of the race and of its fastest opponent's balance entry, in km/h.</summary>
    private static float FastestPace(PlayedGame game)
    {
        var creator = game.Get<IEliminationRaceBotConfigCreator>();
        return Enumerable
            .Range(0, creator.GetBotsCount())
            .Max(bot => creator.CreateBotCreationConfig(bot).UtilityAIConfig.Functions[0].Then[0].ModifyValue);
    }

    /// <summary>Sets the campaign to a race, and selects the cheapest car of its class, upgraded to the target points.</summary>
    private static RaceConfigEntity Prepare(PlayedGame game, int number)
    {
        var configs = game.Get<IEliminationRaceConfigProvider>();
        var progression = game.Get<IEliminationRaceProgressionService>();
        game.Get<ISecureSaveLoad>().Write("el.rc.cmpg", default(RaceNumber));
        progression.ActualizeCurrentRaceNumber();
        game.CompleteCampaignRaces(number - 1);

        var race = configs.FindRaceConfig(progression.GetCurrentRaceNumber())!;
        var tier = configs.FindChapterConfig(progression.GetCurrentRaceNumber().ChapterIndex)!.RequiredPlayerCarLevel;
        var cars = game.Get<IPlayerCarSkinController>();
        var car = CareerPlayer.CheapestCarOf(tier, cars).Hash;
        cars.TryForceUnlockSkinByHash(car);
        cars.TrySaveSelectedSkinByHash(car);
        var stats = game.Get<IStatInfoService>();
        while (
            game.Get<IPlayerPerformancePoints>().GetPerformancePointsForCar(car) < race.PlayerTargetPp
            && CareerPlayer.BestUpgrade(stats, car) is { } stat
        )
            stats.UpgradeStatForCar(stat, car);
        return race;
    }
}
