using Slipline.Engine.Physics;

namespace Slipline.Content.Cars;

/// <summary>The sensor beside a car through which traffic must go for a close pass.</summary>
internal static class NearZone
{
    /// <summary>Metres from the doors: less than what two cars in the middle of their lanes leave between them.</summary>
    private const float Reach = 1.1f;

    public static void Add(SceneObject car, Vector3 size) =>
        new SceneObject("Near Zone", car) { Layer = Layers.OnlyWithBackgroundCar }.Add(
            new BoxCollider
            {
                IsTrigger = true,
                Center = new(0, size.Y / 2 + 0.2f, 0),
                Size = size with { X = size.X + 2 * Reach },
            }
        );
}
