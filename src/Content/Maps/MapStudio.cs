/*
 * Makes ten studio subjects along the coast map's road, each with a camera behind a parked car and
 * a callback that builds map and car once a host is given.
 */
using Slipline.Content.Maps.Workshop;
using Slipline.Content.Studio;
using Slipline.Content.TestStrip;
using Slipline.Engine;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Ten spots of each map at each time of day, as the driver of a red car sees them.</summary>
internal static class MapStudio
{
    private const int Spots = 10;

    public static IEnumerable<StudioSubject> Subjects =>
        from plan in (MapPlan[])[Coast.Plan]
        from spot in Enumerable.Range(0, Spots)
        select Subject(plan, spot);

    private static StudioSubject Subject(MapPlan plan, int spot)
    {
        var road = new RoadLayout(plan);
        // The offset of 0.35 keeps the spots off both ends: on a road of 10,000 m they lie at 350,
        // 1,350 and so on up to 9,350, which leaves road ahead to look at.
        var distance = road.Length * (spot + 0.35f) / Spots;
        return Chase($"{plan.Key} {spot}", plan, road, distance);
    }

    private static StudioSubject Chase(string name, MapPlan plan, RoadLayout road, float distance)
    {
        var lane = road.Plan.Road.MedianWidth / 2 + road.Plan.Road.LaneWidth / 2;
        var place = road.Place(distance, lane);
        var (_, forward) = road.Curve.At(distance);
        var eye = road.Point(distance, lane) - forward * 5.6f + Vector3.UnitY * 2.1f;
        // The eye is 5.6 m behind the car and 2.1 m up, the target 14 m ahead and 0.9 m up, so on
        // a level, straight road the view tilts down by about 3.5 degrees.
        var look = Angles.LookRotation(road.Point(distance + 14, lane * 0.9f, 0.9f) - eye);
        return new StudioSubject(name, host =>
        {
            MapScene.Build(plan, host);
            var car = PlainCar.Build(Color.Hex(0xC81E1E));
            car.Transform.Position = place.Translation;
            car.Transform.Rotation = Angles.LookRotation(road.Point(distance + 1, lane) - road.Point(distance, lane));
            host.Scenes.Active.Add(car);
        }, new Viewpoint(eye, look, 55, 0.3f, 9000));
    }
}
