/*
 * Times frames of the real window at evenly spaced points along a map's road, once for each
 * quality. The constructor opens the window, loads the map and builds the cars; Run sets the
 * quality and calls Measure for each point. Measure makes a short drive, in which Arrange moves
 * the same cars and the viewpoint before each frame, and FrameMeter takes the cost.
 */
using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Drawing;

namespace Slipline.Bench;

/// <summary>Measures how fast the window draws a map at points along its road, with the player's car and traffic in view.</summary>
internal sealed class PlaceFrames : IDisposable
{
    private const int Places = 12;
    private const int FramesAtPlace = 30;
    /// <summary>
    /// Frames thrown away after the jump to a new point, so that its first frames do not distort
    /// the median.
    /// </summary>
    private const int FramesToSettle = 3;
    private const float MetresAFrame = 0.75f;
    private const float FullRoad = 150;

    private readonly GameHost _host = new();
    private readonly GameWindow _window;
    private readonly OpenMap _road;
    private readonly List<SceneObject> _cars;

    public PlaceFrames(string map, int cars)
    {
        _host.Clock.TargetFrameRate = 0;
        _window = new GameWindow(_host, FrameMeter.Width, FrameMeter.Height);
        _road = OpenMap.Load(_host, map);
        // Each model appears as often as its share, so taking them in turn gives the right mix:
        // shares of 2 and 1 give A, A, B. Index 0 below is the player's car, so traffic begins
        // with the second entry.
        var traffic = TrafficList.All.SelectMany(static car => Enumerable.Repeat(car, car.Share)).ToList();
        _cars =
        [
            .. Enumerable
                .Range(0, cars)
                .Select(i => _road.Scene.Add(i == 0 ? CarList.Build(CarList.All[0]) : TrafficList.Look(traffic[i % traffic.Count]))),
        ];
    }

    public void Run(Quality[] qualities)
    {
        // Warm-up, until the runtime has optimised the code.
        for (var i = 0; i < 5; i++)
            Measure(0);

        Console.WriteLine("quality   frames/s   slowest place   processor ms   bytes/frame   draws   triangles");
        foreach (var quality in qualities)
        {
            _host.Drawing.Quality = quality;
            _host.Drawing.Effects.Bloom = quality == Quality.High;
            // On a road of 6,000 metres the points lie 500 metres apart. The list is needed:
            // without it, every average below would drive and measure again.
            var places = Enumerable.Range(0, Places).Select(i => Measure(_road.Curve.Length * i / Places)).ToList();
            var slowest = places.MaxBy(static place => place.Cost.Milliseconds);
            // The rate comes from the average time, not from averaged rates: places of 10 and 30
            // ms give 50 frames per second.
            Console.WriteLine(
                $"{quality, -8} {1000 / places.Average(static p => p.Cost.Milliseconds), 9:F1}"
                    + $" {1000 / slowest.Cost.Milliseconds, 5:F1} at {slowest.Distance, 4:F0} m"
                    + $" {places.Average(static p => p.Cost.ProcessorMilliseconds), 14:F1} {places.Average(static p => p.Cost.Bytes), 13:F0}"
                    + $" {places.Average(static p => p.Draws), 7:F0} {places.Average(static p => p.Triangles), 11:N0}"
            );
        }
    }

    public void Dispose() => _window.Dispose();

    /// <summary>The median frame of a short drive.</summary>
    private (float Distance, FrameCost Cost, int Draws, int Triangles) Measure(float start)
    {
        var costs = new List<FrameCost>();
        for (var frame = 0; frame < FramesToSettle + FramesAtPlace; frame++)
        {
            Arrange(start + frame * MetresAFrame);
            costs.Add(FrameMeter.Measure(_window.Frame));
        }
        // Counted after the last frame of the drive, while the cost returned below is that of the
        // median one.
        var (draws, triangles) = _window.CountDrawn();
        // After the first three are skipped, 30 costs remain, and index 15 is the upper of the
        // middle two. Processor time and bytes belong to that same frame; they are not medians of
        // their own.
        return (start, costs.Skip(FramesToSettle).OrderBy(static cost => cost.Milliseconds).ElementAt(FramesAtPlace / 2), draws, triangles);
    }

    private void Arrange(float distance)
    {
        for (var i = 0; i < _cars.Count; i++)
        {
            // The first car is 6 metres ahead of the viewpoint, and the others spread over 150
            // metres: ten cars stand at 6, 21, 36 and so on, on alternating sides.
            var (place, turn) = _road.PlaceAt(distance + 6 + i * FullRoad / _cars.Count, i % 2 == 0 ? 2.1f : 5.8f);
            _cars[i].Transform.SetPositionAndRotation(place, turn);
        }
        // The eye is on the player's line, 2.2 metres up, and looks at a point 25 metres ahead and
        // 1 metre up, so the player's car is in view.
        var eye = _road.PlaceAt(distance, 2.1f).Position + Vector3.UnitY * 2.2f;
        var target = _road.PlaceAt(distance + 25, 2.1f).Position + Vector3.UnitY;
        _host.Drawing.Viewpoint = new Viewpoint(eye, Angles.LookRotation(target - eye), 62, 0.3f, 9000);
    }
}
