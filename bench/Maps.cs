/*
 * Holds two checks of the content's speed. MapLoads composes a game without a window, loads each
 * open map in turn and fails on the slowest one. RoadQueries is a benchmark class that prepares
 * fixed places along one road, so that its three methods time only the queries themselves.
 */
using System.Diagnostics;
using Slipline.Content;
using Slipline.Content.Maps;
using Slipline.Content.Texts;
using Slipline.Engine.Saving;
using Slipline.Game.App;
using Slipline.Game.Config;
using Slipline.Game.Foundation;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>Every map must load in under 1 s as in a race, also the first one in a new process.</summary>
internal static class MapLoads
{
    private static readonly TimeSpan Longest = TimeSpan.FromSeconds(1);

    public static int Run()
    {
        using var folder = new TemporaryFolder();
        using var data = new SaveFolder(folder.Path);
        // The slowest map decides, not the average; a load of exactly 1 s still passes.
        return Measure(data) <= Longest ? 0 : 1;
    }

    private static TimeSpan Measure(SaveFolder data)
    {
        var host = TestGame.Create();
        GameContent.Register(host.Assets);
        using var game = GameComposition.Compose(host, data, static bind => bind.Single<GameTexts>());
        // The static data and the list of maps are loaded before any stopwatch starts, so they do
        // not count towards the first map.
        host.Run(((IFirstPassLoader)game.Resolve<IStaticDataProvider>()).LoadAsync());
        host.Run(((IFirstPassLoader)game.Resolve<IRaceMapsProvider>()).LoadAsync());

        var (loader, slowest) = (game.Resolve<IRaceMapLoader>(), TimeSpan.Zero);
        foreach (var hash in OpenMap.Hashes)
        {
            // The time covers choosing, loading and showing the map and its first frame, so that
            // work put off until drawing is counted too. The first map also bears the cost of code
            // that runs for the first time in this process.
            var time = Stopwatch.StartNew();
            game.Resolve<IRaceMapSelector>().SetCurrentRaceMap(hash);
            host.Run(loader.LoadMapAsync());
            loader.ShowMap();
            host.RunFrames(1);
            Console.WriteLine($"{hash, -18}{time.ElapsedMilliseconds, 6} ms");
            if (time.Elapsed > slowest)
                slowest = time.Elapsed;
        }
        return slowest;
    }
}

/// <summary>A thousand queries of the coast's road must take under 1 ms and allocate nothing.</summary>
[MemoryDiagnoser]
public class RoadQueries
{
    private const int Count = 1000;

    private readonly RaceMapProjectedSpline _road = new() { Curve = new RoadLayout(Coast.Plan).Curve };
    private readonly RoadLinesInfoProvider _lanes = new();
    /// <summary>
    /// One answer object is filled again by each query of closest points, so that the benchmark
    /// itself allocates none.
    /// </summary>
    private readonly SplinePointExtended _answer = new();
    private readonly float[] _distances;
    private readonly Vector3[] _places;

    public RoadQueries()
    {
        // The lanes are worked out from the road's curve, so the road must exist before this call,
        // and the call must come before LaneOffsets runs.
        _lanes.ActualizeData(RoadLanes.Of(Coast.Plan.Road), _road);
        // Rolls depend only on the index, which keeps the queries the same in each run. The places
        // below are derived from these distances and must follow them; a roll of 0.25 puts a place
        // at 0.25 * 18 - 9 = -4.5 across the road.
        _distances = [.. Enumerable.Range(0, Count).Select(i => PositionRandom.Roll(i, 0) * _road.SplineLength)];
        _places =
        [
            .. _distances.Select(
                (distance, i) => _road.CalculatePointAtDistance(distance, new(PositionRandom.Roll(i, 1) * 18 - 9, 0, 0)).Position
            ),
        ];
    }

    [Benchmark]
    public void ClosestPoints()
    {
        foreach (var place in _places)
            _road.CalculateClosestPoint(place, _answer);
    }

    [Benchmark]
    public float PointsAtDistances()
    {
        var sum = 0f;
        foreach (var distance in _distances)
            sum += _road.CalculatePointAtDistance(distance, Vector3.UnitX).Position.X;
        // The sum is returned so that the compiler cannot drop the calculations as unused.
        return sum;
    }

    [Benchmark]
    public float LaneOffsets()
    {
        var sum = 0f;
        foreach (var distance in _distances)
            sum += _lanes.GetRoadLineOffsetXAtDistance(distance, DirectionAlongSpline.ForwardAlongSpline, RoadLine.Line2);
        return sum;
    }
}
