using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;

// dotnet run -c Release --project bench -- traffic coast
if (args is ["traffic", ..]) return Slipline.Bench.TrafficHour.Run(args[1..]);

// dotnet run -c Release --project bench -- cars
if (args is ["cars", ..]) return Slipline.Bench.CarSheet.Run(args[1..]);

// dotnet build -c Release src/Slipline && dotnet run -c Release --project bench -- start
if (args is ["start"]) return Slipline.Bench.Start.Run();

// dotnet run -c Release --project bench -- traffic-cost
if (args is ["traffic-cost", ..]) return Slipline.Bench.TrafficCost.Run(args[1..]);

// dotnet run -c Release --project bench -- rides 100
if (args is ["rides", ..]) return Slipline.Bench.Rides.Run(args[1..]);

// dotnet run -c Release --project bench -- monkey 20 10
if (args is ["monkey", ..]) return Slipline.Bench.Monkey.Run(args[1..]);

// dotnet run -c Release --project bench -- replay
if (args is ["replay"]) return Slipline.Bench.Replay.Run();

// dotnet run -c Release --project bench -- wheel
if (args is ["wheel"]) return Slipline.Bench.AtTheWheel.Run();

// dotnet run -c Release --project bench -- models
if (args is ["models"]) return Slipline.Bench.CarModels.Run();

// dotnet run -c Release --project bench -- maps
if (args is ["maps"]) return Slipline.Bench.MapLoads.Run();

// dotnet run -c Release --project bench -- balance
if (args is ["balance", ..]) return Slipline.Bench.Balance.Run(args[1..]);

// dotnet run -c Release --project bench -- --filter '*'
// Measured in this process, which needs no second build and finds the baked files.
var config = DefaultConfig.Instance
    .AddJob(Job.ShortRun.WithToolchain(new InProcessEmitToolchain(new())))
    .WithArtifactsPath(Path.Combine(AppContext.BaseDirectory, "results"));
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
return 0;
