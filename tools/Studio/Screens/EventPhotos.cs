/*
 * Sets up one subject, a car turned sideways before a drift gate on the harbour map at night. The
 * camera and the car are placed relative to Gate, so moving it moves the whole arrangement.
 */
using Slipline.Content.Cars;
using Slipline.Content.Events;
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

namespace Slipline.Studio;

/// <summary>The scene on the drift event's card, which is <c>Maps/Cards/event-drift.jpg</c>.</summary>
internal static class EventPhotos
{
    private static readonly Vector3 Gate = new(-205, 0, -246);

    public static IEnumerable<StudioSubject> Subjects =>
        [
            new(
                "event-drift",
                BuildDrift,
                new Viewpoint(Gate + new Vector3(-25, 1.1f, -1.2f), Angles.FromEuler(3, 87.5f, 0), 46, 0.2f, 9000)
            ),
        ];

    private static void BuildDrift(GameHost host)
    {
        // Put adds to the scene that is active at that moment, so the map is loaded first.
        OpenMap.Load(host, "harbour-night");
        Put(DriftGate.CreateTemplate().Build(), Gate, heading: 88);
        // The car stands 16 m before the gate and 9 m beyond the camera, turned 40 degrees from
        // the gate's heading (88 - 48).
        Put(CarList.Build(Vireo.Car), Gate + new Vector3(-16, 0, -0.8f), heading: 48);

        void Put(SceneObject item, Vector3 position, float heading)
        {
            item.Transform.SetPositionAndRotation(position, Angles.FromEuler(0, heading, 0));
            host.Scenes.Active.Add(item);
        }
    }
}
