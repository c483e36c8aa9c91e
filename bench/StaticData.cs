using BenchmarkDotNet.Engines;
using Slipline.Content;
using Slipline.Game.Config;

namespace Slipline.Bench;

/// <summary>All static data must load within 100 ms in a new process.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 10, iterationCount: 1)]
public class StaticData
{
    private readonly GameHost _host = new();

    public StaticData() => GameContent.Register(_host.Assets);

    [Benchmark]
    public object? Load() => _host.Assets.Load<StaticDataConfig>(StaticDataConfig.Address).Asset;
}
