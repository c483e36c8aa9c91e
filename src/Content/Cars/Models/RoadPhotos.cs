/*
 * Describes a studio photo subject for each map on the coast plan and parks the cars in its scene.
 * Nothing is built until a subject's callback runs: Park then makes a new scene active, builds the
 * map in it and adds the cars. Cars and viewpoints are both placed by distance along one
 * RoadLayout, so they keep together where the road bends.
 */
using Slipline.Content.Maps;
using Slipline.Content.Maps.Workshop;
using Slipline.Content.Studio;
using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Models;

/// <summary>All cars of the list on the coast road, from in front, from behind and from beside, at every time of day.</summary>
internal static class RoadPhotos
{
    private const float Start = 900, Between = 7.5f;

    public static IEnumerable<StudioSubject> Subjects => MapList.All.Where(static map => map.Plan == Coast.Plan).Select(static map =>
    {
        var road = new RoadLayout(map.Plan);
        // Cars face growing distance, so the eye at Start + 48 aimed back at Start + 22 sees their
        // fronts, and the one at Start - 9 their tails.
        return new StudioSubject("lineup/" + map.Time.ToString().ToLowerInvariant(), host => Park(host, map, road),
            Look(road, Start + 48, 6.5f, 1.6f, Start + 22, 4), Look(road, Start - 9, 7.2f, 1.9f, Start + 20, 4.6f), Look(road, Start + 52, -1.6f, 1.7f, Start + 30, 3.4f, 27));
    });

    private static void Park(GameHost host, ShippedMap map, RoadLayout road)
    {
        host.Scenes.Active = host.Scenes.Create(map.Hash);
        MapScene.Build(map, host.Scenes.Active, BakedMap.Open(map.Plan));
        for (var i = 0; i < CarList.All.Count; i++)
        {
            // Cars alternate between two lanes: beyond half the median, car 0 stands half a lane
            // width out at 900 and car 1 one and a half at 907.5.
            var (distance, lane) = (Start + i * Between, road.Plan.Road.MedianWidth / 2 + road.Plan.Road.LaneWidth * (i % 2 + 0.5f));
            var car = CarList.Build(CarList.All[i]);
            car.Transform.Position = road.Point(distance, lane);
            // A point one unit further along the same lane gives the heading.
            car.Transform.Rotation = Angles.LookRotation(road.Point(distance + 1, lane) - road.Point(distance, lane));
            host.Scenes.Active.Add(car);
            // The last one brakes.
            if (i == 0) car.Require<CarModel>().Lamps[CarSlot.BrakeLamp].Glow.BaseColor = new Color(1, 0.05f, 0.03f);
        }
    }

    private static Viewpoint Look(RoadLayout road, float distance, float offset, float height, float at, float atOffset, float view = 42)
    {
        var eye = road.Point(distance, offset, height);
        return new Viewpoint(eye, Angles.LookRotation(road.Point(at, atOffset, 0.5f) - eye), view, 0.2f, 9000);
    }
}
