using Slipline.Engine.Physics;

namespace Slipline.Game.Ai;

/// <summary>Adds the collider through which an opponent hits traffic for a moment after touching the player.</summary>
public static class PvpBotBackgroundCarColliderSetupHelper
{
    public const string ColliderName = "ColliderWithBackgroundCars";

    /// <summary>Metres by which the collider is smaller than the body, so that a close pass does not count as a hit.</summary>
    private static readonly Vector3 SizeDiff = new(0.5f, 0, 0.5f);

    /// <summary>Copies the car's first box. The copy follows only requests for its own two layers.</summary>
    public static void SetupCollider(SceneObject car)
    {
        var source = car.GetInChildren<BoxCollider>(includeInactive: true)!;
        var copy = new SceneObject(ColliderName, car) { Layer = Layers.OnlyWithBackgroundCar };
        copy.Transform.SetPositionAndRotation(source.Transform.Position, source.Transform.Rotation);
        copy.Add(new BoxCollider { Center = source.Center, Size = source.Size - SizeDiff });
        copy.FollowLayerRequests(Layers.OnlyWithBackgroundCar, Layers.IgnoreCollisions);
    }

    /// <summary>Lets the object move between these layers when its entity asks for one of them.</summary>
    public static void FollowLayerRequests(this SceneObject part, params int[] layers) =>
        part.Add<CustomLayerChanger>().SetupLayers(layers.ToDictionary(static layer => layer));
}
