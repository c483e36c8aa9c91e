/*
 * Composes the pictures for the mode cards: each has a time of day on the coast road, a camera and
 * a row of cars. Photo turns these into a subject, and its local function At converts every place
 * from road measures into the world. Cars come as functions from Own and Traffic, so they are
 * built only when the subject is.
 */
using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

namespace Slipline.Studio;

/// <summary>
/// The scenes on the cards of the modes. Places are metres along the road from the scene's spot, to the right, and up.
/// </summary>
internal static class ModePhotos
{
    /// <summary>
    /// Each tuple is a car, its metres along from the spot and its metres to the right; a negative
    /// last number puts it left of the middle line.
    /// </summary>
    public static IEnumerable<StudioSubject> Subjects =>
        [
            Photo(
                "free-ride",
                DayTime.Evening,
                spot: 1240,
                eye: new(-7.2f, 4.9f, 1.2f),
                target: new(6, 0.9f, -0.3f),
                44,
                (Own(Ixion.Car), 0, 2.3f),
                (Traffic(0), 7, 5.6f),
                (Traffic(4), 30, 2),
                (Traffic(3), 21, -2)
            ),
            Photo(
                "campaign",
                DayTime.Day,
                spot: 900,
                eye: new(8, 0.4f, 0.9f),
                target: new(-4, 4, 0.2f),
                36,
                (Own(Solenne.Car), 0, 2.2f),
                (Own(Aldane.Car), -4, 5.4f),
                (Own(Vireo.Car), -12, 2.6f),
                (Own(Pebble.Car), -17, 5.6f)
            ),
            Photo(
                "battle",
                DayTime.Night,
                spot: 1343,
                eye: new(8.5f, 3.6f, 0.8f),
                target: new(0, 3.6f, 0.2f),
                36,
                (Own(Ixion.Car), 0, 2.1f),
                (Own(Redoubt.Car), -0.8f, 5.1f)
            ),
        ];

    private static Func<SceneObject> Own(PlayerCar car) => () => CarList.Build(car);

    /// <summary>
    /// The list is read inside the lambda, so a wrong index fails when the subject is built, not
    /// when it is listed.
    /// </summary>
    private static Func<SceneObject> Traffic(int index) =>
        () =>
            CarTemplate.BuildTraffic(
                TrafficList.All[index].Shape,
                BakedCar.Open(TrafficList.All[index].Shape),
                TrafficList.All[index].Colors[0]
            );

    private static StudioSubject Photo(
        string name,
        DayTime time,
        float spot,
        Vector3 eye,
        Vector3 target,
        float fieldOfView,
        params (Func<SceneObject> Build, float Along, float Right)[] cars
    )
    {
        // The map and the layout must come from the same plan, or cars and camera would miss the
        // road. Both are made on each read of Subjects, even if only names are wanted.
        var (map, road) = (new ShippedMap(Coast.Plan, time), new RoadLayout(Coast.Plan));
        return new(
            "mode-" + name,
            host =>
            {
                OpenMap.Load(host, map.Hash);
                foreach (var (build, along, right) in cars)
                {
                    // The car looks at a point one metre further on or back, by the sign of its
                    // side. The one at 21 and -2 in free-ride aims at 20, back down the road. The
                    // side must not be 0, because place and aim would then coincide and give no
                    // direction.
                    var (car, place) = (build(), At(new(along, right, 0)));
                    // Cars left of the middle line face the camera.
                    car.Transform.SetPositionAndRotation(place, Angles.LookRotation(At(new(along + MathF.Sign(right), right, 0)) - place));
                    host.Scenes.Active.Add(car);
                }
            },
            new Viewpoint(At(eye), Angles.LookRotation(At(target) - At(eye)), fieldOfView, 0.2f, 9000)
        );

        // X runs along the road, Y to the right and Z up, unlike in world space. The eye of
        // battle, for instance, lies at 1343 + 8.5 = 1351.5 m along the road, 3.6 m right and 0.8
        // m up.
        Vector3 At(Vector3 place) => road.Point(spot + place.X, place.Y, place.Z);
    }
}
