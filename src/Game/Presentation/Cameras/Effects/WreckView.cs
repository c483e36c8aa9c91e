using Slipline.Engine.Physics;

namespace Slipline.Game.Presentation;

/// <summary>Finds the place from which a camera shows a wreck best, with neither walls nor other cars between.</summary>
internal static class WreckView
{
    /// <summary>Degrees from a wreck's tail to the camera that shows it best.</summary>
    private const float BestAngle = 144;

    /// <summary>Degrees between the places that are compared.</summary>
    private const float Step = 12;

    /// <summary>Degrees from the best angle that are as bad as one hidden corner of the wreck.</summary>
    private const float HiddenCorner = 60;

    /// <summary>Degrees from the best angle that are as bad as one degree of the way there.</summary>
    private const float WayShare = 0.1f;

    /// <summary>Metres that stay free behind the camera.</summary>
    private const float Clearance = 0.9f;

    /// <summary>Metres above the ground at which low walls are looked for.</summary>
    private const float LowWall = 0.6f;

    /// <summary>Corners of a car that should be seen, in metres from its middle on the ground.</summary>
    private static readonly Vector3[] Corners =
    [
        new(-0.8f, 0.8f, 1.8f),
        new(0.8f, 0.8f, 1.8f),
        new(-0.8f, 0.8f, -1.8f),
        new(0.8f, 0.8f, -1.8f),
    ];

    private static readonly int Walls = Layers.Mask(Layers.Wall) | Layers.Mask(Layers.Opaque);

    private static readonly int Cars =
        Layers.Mask(Layers.Traffic) | Layers.Mask(Layers.PvpBotPlayerInteraction) | Layers.Mask(Layers.PvpBotNoPlayerInteraction);

    /// <param name="fromCar">From the wreck to the camera.</param>
    /// <returns>Degrees round the wreck to the best place that the camera reaches without passing a wall.</returns>
    public static float FindWay(PhysicsWorld physics, Transform car, Vector3 fromCar)
    {
        var (best, least) = (0f, float.MaxValue);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            // A camera that starts behind a wall comes out from there.
            var isOut = false;
            for (var way = 0f; way <= 180; way += Step)
            {
                var place = CameraSwing.Turn(fromCar, side * way);
                var isBehindWall = IsBehindWall(physics, car.Position, place);
                if (isBehindWall && isOut)
                    break;
                if (isBehindWall)
                    continue;
                isOut = true;
                var angle = Angles.Between(-car.Forward with { Y = 0 }, place with { Y = 0 });
                var faults = MathF.Abs(angle - BestAngle) + way * WayShare + CountHidden(physics, car, place) * HiddenCorner;
                if (faults < least)
                    (best, least) = (side * way, faults);
            }
        }
        return best;
    }

    /// <param name="fromCar">From the car to the camera.</param>
    public static bool IsBehindWall(PhysicsWorld physics, Vector3 car, Vector3 fromCar)
    {
        var way = fromCar with { Y = 0 };
        // Some walls stand on the ground, and others hang above it, such as the container on a trailer.
        return IsWallAt(LowWall) || IsWallAt(fromCar.Y);

        bool IsWallAt(float height) => physics.RayCast(car + Vector3.UnitY * height, way, way.Length() + Clearance, out _, Walls);
    }

    /// <summary>Counts the corners of the wreck from which something stands in the way to the camera.</summary>
    private static int CountHidden(PhysicsWorld physics, Transform car, Vector3 fromCar)
    {
        var hidden = 0;
        // From the wreck, since a cast ignores what contains its start, such as a van that stands round the camera.
        foreach (var corner in Corners)
            if (physics.RayCast(car.TransformPoint(corner), fromCar, fromCar.Length() + Clearance, out _, Walls | Cars))
                hidden++;
        return hidden;
    }
}
