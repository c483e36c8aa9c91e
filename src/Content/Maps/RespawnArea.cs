using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Maps;

/// <summary>One respawn box under a whole map. Its respawn point moves to the road place nearest to the car that fell in.</summary>
internal sealed class RespawnArea(RoadLayout road, float laneOffset, Transform respawnPoint) : Component, ITriggerListener
{
    /// <summary>Metres below the lowest ground.</summary>
    private const float Depth = 8;

    /// <summary>Metres beyond the edges of the ground.</summary>
    private const float Margin = 1000;

    /// <summary>Metres from top to bottom.</summary>
    private const float Thickness = 200;

    /// <summary>Metres above the road from which the car drops onto its wheels.</summary>
    private const float Lift = 0.3f;

    public static SceneObject Build(RoadLayout road, Mesh ground, float laneOffset)
    {
        var area = new SceneObject("respawn area");
        var point = new SceneObject("respawn point", area).Transform;
        area.Add(
            new BoxCollider
            {
                IsTrigger = true,
                Center = ((ground.Min + ground.Max) / 2) with { Y = ground.Min.Y - Depth - Thickness / 2 },
                Size = (ground.Max - ground.Min + new Vector3(2 * Margin)) with { Y = Thickness },
            }
        );
        // Listeners are called in this order: the point is placed before the box reads it.
        area.Add(new RespawnArea(road, laneOffset, point));
        area.Add(new CarControllerRespawnBox { RespawnPoint = point });
        return area;
    }

    public void OnTriggerEnter(Collider own, Collider other)
    {
        var fallen = other.Transform.Position;
        var (position, rotation) = road.PlaceAt(road.Find(fallen.X, fallen.Z).Distance, laneOffset);
        respawnPoint.SetPositionAndRotation(position + Vector3.UnitY * Lift, rotation);
    }

    public void OnTriggerStay(Collider own, Collider other) { }

    public void OnTriggerExit(Collider own, Collider other) { }
}
