/*
 * Chooses a benchmark by the first command-line argument, passes the remaining ones on, and
 * returns its result as the exit code of the process. Options that begin with a dash go to
 * BenchmarkDotNet instead, which measures single functions; the named commands bring their own
 * measuring code. Anything else prints the usage text.
 */
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Slipline.Bench;

// Kept in step with the switch below by hand: a new command needs an entry in both. The
// indentation of the closing quotes is cut from every line, so the text must not start left of
// them.
const string Usage = """
    dotnet run -c Release --project bench -- COMMAND

    The whole game, without a window:
      rides [HOW MANY] [SECONDS]   free rides by keys and buttons, from the garage and back
      monkey [SEEDS] [MINUTES] [FIRST SEED]
                                   random input, checked against rules that must always hold
      damage [together | KEY]      damages each saved value and file in turn, and plays every mode after each
      event-scores weave|drift [RUNS] [WEEK]
                                   places of simulated drivers on the weekly leaderboards
      event-year [WEEKS] [SEED]    a year of weekly events with restarts and clock changes; each week must pay once
      leaderboard                  time and memory of a frame while 10,000 rows scroll and climb
      replay                       the waiting time between two rides
      balance [CAR ...]            pay for five minutes compared with the prices: the tables of docs/balance.md
      career [DRIVER] [CHAPTERS] [SEED]
                                   a simulated campaign, compared with the promises of docs/balance.md
      campaign [RACES] [DRIVERS] [RUNS] [SEED]
                                   single races of the campaign in a car at their target points
      battles [MAPS] [CARS] [RUNS] [DRIVERS]
                                   win rates of simulated drivers, compared with the targets
      battle-soak [HOW MANY] [SECONDS]
                                   many battles in a row: errors, leftover entities and memory
      highways [MAPS] [CARS] [RUNS] [DRIVERS]
                                   pace and pay of the racing drivers, and of blind ones
      sound [ROADS] [CARS] [FOLDER]
                                   loudness, peaks, music and crashes, each beside its range
      wheel                        delay from a key to the front wheels, and the cost of HUD and camera

    One subject:
      cars [STANCE] [SUBJECT]      the tuning sheet of all cars, and their laps; a stance is low, high, nose-down or nose-up
      models                       triangles and draw calls of each car
      maps                         loading time of each map
      traffic MAP [DENSITY] [PACE] [KM/H] [MINUTES] [SEED]
                                   an hour of traffic, with everything that a player would complain about
      traffic-cost [SECONDS]       cost of 60 traffic cars in a frame and in a physics step
      opponents [laps,shoves,traffic] [MAPS] [CARS] [SEEDS] [DIFFICULTIES] [DRIVERS]
                                   barrier contacts, steering, collisions and pass-throughs of opponents
      opponent-cost [SECONDS]      cost of three opponents in a frame and in a physics step
      --filter '*'                 time and memory of single functions; --list flat lists them

    With a screen:
      start                        time and memory until the menu; build src/Slipline in Release first
      Frame rates have a program of their own: dotnet run -c Release --project bench/Frames
    """;

// The first pattern that fits wins, and names must match exactly, in lower case. "rides 5 60"
// passes on "5" and "60". Patterns without a slice take no arguments, so "wheel 3" falls through
// to the usage text with exit code 2, as does an empty command line. "--help" has to stand above
// the pattern for a leading dash, which would fit it too; with a further argument after it, it
// does go to BenchmarkDotNet.
return args switch
{
    ["rides", .. var arguments] => Rides.Run(arguments),
    ["monkey", .. var arguments] => Monkey.Run(arguments),
    ["damage", .. var arguments] => Damage.Run(arguments),
    ["event-scores", .. var arguments] => EventScores.Run(arguments),
    ["event-year", .. var arguments] => EventYear.Run(arguments),
    ["leaderboard"] => LeaderboardCost.Run(),
    ["replay"] => Replay.Run(),
    ["balance", .. var arguments] => Balance.Run(arguments),
    ["career", .. var arguments] => Career.Run(arguments),
    ["campaign", .. var arguments] => CampaignRaces.Run(arguments),
    ["battles", .. var arguments] => Battles.Run(arguments),
    ["battle-soak", .. var arguments] => BattleSoak.Run(arguments),
    ["highways", .. var arguments] => Highways.Run(arguments),
    ["sound", .. var arguments] => SoundMix.Run(arguments),
    ["wheel"] => AtTheWheel.Run(),
    ["cars", .. var arguments] => CarSheet.Run(arguments),
    ["models"] => CarModels.Run(),
    ["maps"] => MapLoads.Run(),
    ["traffic", .. var arguments] => TrafficHour.Run(arguments),
    ["traffic-cost", .. var arguments] => TrafficCost.Run(arguments),
    ["opponents", .. var arguments] => new Opponents(arguments).Run(),
    ["opponent-cost", .. var arguments] => OpponentCost.Run(arguments),
    ["start"] => Start.Run(),
    ["--help"] => ShowUsage(exitCode: 0),
    [['-', ..], ..] => RunMicroBenchmarks(args),
    _ => ShowUsage(exitCode: 2),
};

// Asking for help is a success and gives 0; a command that was not understood gives 2, which sets
// it apart from the 1 of a benchmark that missed its limits.
static int ShowUsage(int exitCode)
{
    Console.WriteLine(Usage);
    return exitCode;
}

// Run the benchmarks in this process: that needs no second build, and finds the baked files.
static int RunMicroBenchmarks(string[] args)
{
    // The short job runs few iterations, which gives quick figures with a wider error. Results go
    // next to the built program, wherever the command was started.
    var config = DefaultConfig
        .Instance.AddJob(Job.ShortRun.WithToolchain(new InProcessEmitToolchain(new())))
        .WithArtifactsPath(Path.Combine(AppContext.BaseDirectory, "results"));
    // Gets the arguments untouched, including the first, because BenchmarkDotNet parses options
    // such as --filter and --list itself.
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
    // The summaries that Run returns are not examined: these benchmarks have no limits to miss,
    // and their figures are for reading.
    return 0;
}
