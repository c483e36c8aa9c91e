using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Slipline.Bench;

const string Usage = """
    dotnet run -c Release --project bench -- COMMAND

    The whole game, without a window:
      rides [HOW MANY] [SECONDS]   free rides by keys and buttons, from the garage and back
      monkey [SEEDS] [MINUTES] [FIRST SEED]
                                   presses anything at any time, and looks for what breaks
      damage [together | KEY]      damages each saved value and file in turn, and plays every mode with it
      event-scores weave|drift [RUNS] [WEEK]
                                   where simulated drivers end on the weekly leaderboards
      event-year [WEEKS] [SEED]    a year of weeks with restarts and clock changes, each paid once
      leaderboard                  time and memory of a frame while 10,000 rows scroll and climb
      replay                       the wait between two rides
      balance [CAR ...]            what five minutes pay, against the prices: the tables of docs/balance.md
      career [DRIVER] [CHAPTERS] [SEED]
                                   a new player's way through the campaign, against the promises of docs/balance.md
      campaign [RACES] [DRIVERS] [RUNS]
                                   single races of the campaign in a car at their target points
      battles [MAPS] [CARS] [RUNS] [DRIVERS]
                                   how often each driver wins a battle, against the targets
      battle-soak [HOW MANY] [SECONDS]
                                   many battles in a row: errors, leftovers and memory
      highways [MAPS] [CARS] [RUNS] [DRIVERS]
                                   pace and pay of the racing drivers, and of blind ones
      wheel                        a key's way to the tyres, and the cost of HUD and camera

    One subject:
      cars [STANCE] [SUBJECT]      the tuning sheet of all cars, and their laps; a stance is low, high, nose-down or nose-up
      models                       what each car costs to draw
      maps                         how long each map loads
      traffic MAP [DENSITY] [PACE] [KM/H] [MINUTES] [SEED]
                                   an hour of traffic, and what a player would complain about
      traffic-cost [SECONDS]       what 60 cars cost in a frame and in a physics step
      opponents [laps,shoves,traffic] [MAPS] [CARS] [SEEDS] [DIFFICULTIES] [DRIVERS]
                                   barrier contacts, calm wheels, shoves and pass-throughs of opponents
      opponent-cost [SECONDS]      what three opponents cost in a frame and in a physics step
      --filter '*'                 time and memory of single pieces of code; --list flat names them

    With a screen:
      start                        time and memory until the menu; build src/Slipline in Release first
      Frame rates have a program of their own: dotnet run -c Release --project bench/Frames
    """;

return args switch
{
    ["rides", .. var wishes] => Rides.Run(wishes),
    ["monkey", .. var wishes] => Monkey.Run(wishes),
    ["damage", .. var wishes] => Damage.Run(wishes),
    ["event-scores", .. var wishes] => EventScores.Run(wishes),
    ["event-year", .. var wishes] => EventYear.Run(wishes),
    ["leaderboard"] => LeaderboardCost.Run(),
    ["replay"] => Replay.Run(),
    ["balance", .. var wishes] => Balance.Run(wishes),
    ["career", .. var wishes] => Career.Run(wishes),
    ["campaign", .. var wishes] => CampaignRaces.Run(wishes),
    ["battles", .. var wishes] => Battles.Run(wishes),
    ["battle-soak", .. var wishes] => BattleSoak.Run(wishes),
    ["highways", .. var wishes] => Highways.Run(wishes),
    ["wheel"] => AtTheWheel.Run(),
    ["cars", .. var wishes] => CarSheet.Run(wishes),
    ["models"] => CarModels.Run(),
    ["maps"] => MapLoads.Run(),
    ["traffic", .. var wishes] => TrafficHour.Run(wishes),
    ["traffic-cost", .. var wishes] => TrafficCost.Run(wishes),
    ["opponents", .. var wishes] => new Opponents(wishes).Run(),
    ["opponent-cost", .. var wishes] => OpponentCost.Run(wishes),
    ["start"] => Start.Run(),
    ["--help"] => ShowUsage(exitCode: 0),
    [['-', ..], ..] => MeasurePieces(args),
    _ => ShowUsage(exitCode: 2),
};

static int ShowUsage(int exitCode)
{
    Console.WriteLine(Usage);
    return exitCode;
}

// Run the benchmarks in this process: that needs no second build, and finds the baked files.
static int MeasurePieces(string[] args)
{
    var config = DefaultConfig
        .Instance.AddJob(Job.ShortRun.WithToolchain(new InProcessEmitToolchain(new())))
        .WithArtifactsPath(Path.Combine(AppContext.BaseDirectory, "results"));
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
    return 0;
}
