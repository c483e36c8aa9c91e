using Slipline.Content.Cars;
using Slipline.Content.Effects;
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Studio;

/// <summary>Studio subjects on the coast road at every time of day: each car and each traffic vehicle from four sides, and the traffic from near and far.</summary>
internal static class RoadPhotos
{
    private const float Start = 900,
        BetweenCars = 30,
        BetweenTraffic = 20;

    /// <summary>Yaw and pitch: from the front corner, the side, the rear corner, and as the chase camera sees it.</summary>
    private static readonly (float Yaw, float Pitch)[] Sides = [(145, 5), (90, 3), (35, 8), (0, 13)];

    public static IEnumerable<StudioSubject> Subjects =>
        MapList
            .All.Where(static map => map.Plan == Coast.Plan)
            .SelectMany(static map =>
            {
                var (road, time) = (new RoadLayout(map.Plan), map.Time.ToString().ToLowerInvariant());
                return (StudioSubject[])
                    [
                        new(
                            "lineup/" + time,
                            host => ParkCars(host, map, road),
                            [
                                .. CarList.All.SelectMany(
                                    (_, i) => Sides.Select(side => Around(PlaceAt(road, Start + i * BetweenCars, 0), side.Yaw, side.Pitch))
                                ),
                            ]
                        ),
                        new(
                            "lineup/traffic-" + time,
                            host => ParkTrafficAlone(host, map, road),
                            [
                                .. TrafficList.All.SelectMany(
                                    (car, i) =>
                                        Sides
                                            .Append((180, 5))
                                            .Select(side =>
                                                Around(
                                                    PlaceAt(road, Start + i * BetweenCars, 0),
                                                    side.Yaw,
                                                    side.Pitch,
                                                    car.IsHeavy ? 2 : 1.3f
                                                )
                                            )
                                ),
                            ]
                        ),
                        new(
                            "rush/" + time,
                            host => ParkTraffic(host, map, road),
                            [.. ((float[])[-8, 32, 72, -70]).Select(from => Ahead(PlaceAt(road, Start + from, 0)))]
                        ),
                    ];
            });

    private static void ParkCars(GameHost host, ShippedMap map, RoadLayout road)
    {
        OpenMap.Load(host, map.Hash);
        foreach (var (i, car) in CarList.All.Index())
        {
            var parked = Park(host, CarList.Build(car), PlaceAt(road, Start + i * BetweenCars, 0));
            ContactShadow.Add(parked.SceneObject, parked.Size);
        }
    }

    private static void ParkTrafficAlone(GameHost host, ShippedMap map, RoadLayout road)
    {
        OpenMap.Load(host, map.Hash);
        foreach (var (i, car) in TrafficList.All.Index())
            Park(host, TrafficList.Look(car, color: i), PlaceAt(road, Start + i * BetweenCars, 0));
    }

    /// <summary>One of each kind going the viewer's way and one coming; some brake, some blink, one flashes.</summary>
    private static void ParkTraffic(GameHost host, ShippedMap map, RoadLayout road)
    {
        OpenMap.Load(host, map.Hash);
        foreach (var (i, car) in TrafficList.All.Index())
        {
            var ahead = Park(host, TrafficList.Look(car), PlaceAt(road, Start + i * BetweenTraffic, 1 - i % 2));
            ahead.Lamps[i % 2 == 0 ? CarSlot.TurnLeft : CarSlot.BrakeLamp].Switch.SetActive(i % 4 < 2);
            var oncoming = Park(host, TrafficList.Look(car), PlaceAt(road, Start + (i + 0.3f) * BetweenTraffic, -1 - i % 2));
            if (i == 2)
                TrafficChassis.AddFlash(oncoming);
        }
    }

    private static CarModel Park(GameHost host, SceneObject car, (Vector3 Position, Quaternion Turn) place)
    {
        car.Transform.SetPositionAndRotation(place.Position, place.Turn);
        return host.Scenes.Active.Add(car).Require<CarModel>();
    }

    /// <summary>Lanes count from 0 to the right of the middle; those below 0 come the other way.</summary>
    private static (Vector3 Position, Quaternion Turn) PlaceAt(RoadLayout road, float distance, int lane)
    {
        var way = lane < 0 ? -1 : 1;
        var offset = way * road.Plan.Road.LaneOffset(road.Plan.Road.LaneCount - 1 - (lane < 0 ? -1 - lane : lane));
        return (road.Point(distance, offset), Angles.LookRotation(road.Point(distance + way, offset) - road.Point(distance, offset)));
    }

    private static Viewpoint Around((Vector3 Position, Quaternion Turn) car, float yaw, float pitch, float distance = 1)
    {
        var turn = car.Turn * Angles.FromEuler(pitch, yaw, 0);
        return new(
            car.Position + new Vector3(0, 0.7f, 0) - Vector3.Transform(Vector3.UnitZ, turn) * (6.4f * distance),
            turn,
            28,
            0.2f,
            9000
        );
    }

    private static Viewpoint Ahead((Vector3 Position, Quaternion Turn) from) =>
        new(from.Position + new Vector3(0, 2, 0), from.Turn * Angles.FromEuler(3, 0, 0), 50, 0.2f, 9000);
}
