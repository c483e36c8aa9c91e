using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

namespace Slipline.Studio;

/// <summary>The photo spots of each map, from behind a car and from a driver's seat.</summary>
internal static class MapStudio
{
    public static IEnumerable<StudioSubject> Subjects =>
        MapList.Places.SelectMany(static place =>
        {
            var road = new RoadLayout(place);
            return MapList
                .All.Where(map => map.Plan == place)
                .SelectMany(map =>
                    (StudioSubject[])
                        [
                            Subject(map.Hash, map, road, behind: 6.6f, above: 2.2f),
                            Subject(map.Hash + "/driver", map, road, behind: -12, above: 1.15f),
                            Card(map, road),
                        ]
                );
        });

    private static StudioSubject Subject(string name, ShippedMap map, RoadLayout road, float behind, float above)
    {
        var lane = road.Plan.Road.StartOffset;
        var spots = road.Plan.PhotoSpots;
        return new(
            name,
            host =>
            {
                OpenMap.Load(host, map.Hash);
                for (var spot = 0; spot < spots.Length; spot++)
                {
                    var car = CarList.Build(CarList.All[spot % CarList.All.Count]);
                    (car.Transform.Position, car.Transform.Rotation) = road.PlaceAt(spots[spot], lane);
                    host.Scenes.Active.Add(car);
                }
            },
            [.. spots.Select(distance => View(road, distance, lane, behind, above))]
        );
    }

    private static StudioSubject Card(ShippedMap map, RoadLayout road)
    {
        var from = map.Plan.CardViews[(int)map.Time];
        var eye = road.Point(from.X, from.Y, from.Z);
        return new(
            map.Hash + "/card",
            host => OpenMap.Load(host, map.Hash),
            new Viewpoint(eye, Angles.LookRotation(road.Point(from.X + 60, 0, from.Z * 0.7f) - eye), 46, 0.3f, 9000)
        );
    }

    private static Viewpoint View(RoadLayout road, float distance, float lane, float behind, float above)
    {
        var eye = road.Point(distance - behind, lane, above);
        return new Viewpoint(eye, Angles.LookRotation(road.Point(distance - behind + 20, lane * 0.9f, 1.7f) - eye), 58, 0.3f, 9000);
    }
}
