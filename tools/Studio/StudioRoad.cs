using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

namespace Slipline.Studio;

/// <summary>One place on the coast road in the evening, for subjects that need a car with something around it.</summary>
internal static class StudioRoad
{
    private const float Spot = 1260,
        Lane = 2.15f,
        Near = 0.05f,
        Far = 9000;

    private static readonly Lazy<(Vector3 Position, Quaternion Rotation)> Place = new(static () =>
        new RoadLayout(Coast.Plan).PlaceAt(Spot, Lane)
    );

    public static void Park(GameHost host, SceneObject car)
    {
        car.Transform.SetPositionAndRotation(Place.Value.Position, Place.Value.Rotation);
        OpenMap.Load(host, "coast-evening").Scene.Add(car);
    }

    /// <summary>A viewpoint by its position and rotation in the parked car's axes.</summary>
    public static Viewpoint See(Vector3 place, Quaternion turn, float fieldOfView)
    {
        var (position, rotation) = Place.Value;
        return new(position + Vector3.Transform(place, rotation), rotation * turn, fieldOfView, Near, Far);
    }
}
