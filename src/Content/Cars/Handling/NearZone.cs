using Slipline.Engine.Physics;

namespace Slipline.Content.Cars;

/// <summary>The room beside a car through which traffic must go for a close pass. A car that crawls or parks passes nobody.</summary>
internal sealed class NearZone : Component, IFixedUpdate
{
    /// <summary>Metres from the doors: less than what two cars in the middle of their lanes leave between them.</summary>
    private const float Reach = 1.1f;
    private const float LeastSpeed = 50 / 3.6f;

    public required RigidBody Body { get; init; }
    public required SceneObject Sensor { get; init; }

    public static void Add(SceneObject car, Vector3 size)
    {
        var sensor = new SceneObject("Near Zone", car) { Layer = Layers.OnlyWithBackgroundCar };
        sensor.Add(
            new BoxCollider
            {
                IsTrigger = true,
                Center = new(0, size.Y / 2 + 0.2f, 0),
                Size = size with { X = size.X + 2 * Reach },
            }
        );
        car.Add(new NearZone { Body = car.Require<RigidBody>(), Sensor = sensor });
    }

    public void FixedUpdate() => Sensor.SetActive(Body.Velocity.Length() >= LeastSpeed);
}
