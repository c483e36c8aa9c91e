using Slipline.Engine.Physics;

namespace Slipline.Game.Presentation;

/// <summary>Finds how far a camera can swing round a car.</summary>
internal static class CameraSwing
{
    /// <summary>Degrees between the places that are tested on the way.</summary>
    private const float Step = 20;

    /// <summary>Degrees that a camera has to go round the car until it is at an angle from the car's tail.</summary>
    /// <param name="fromCar">From the car to the camera.</param>
    /// <param name="side">1 to swing past the car's left side, -1 past its right.</param>
    public static float WayTo(float angle, Transform car, Vector3 fromCar, int side) =>
        side * Angles.Delta(Heading(fromCar), Angles.Heading(car.Rotation) + 180 + side * angle);

    /// <summary>Turns the way from a car to its camera round the car.</summary>
    public static Vector3 Turn(Vector3 fromCar, float degrees) => Vector3.Transform(fromCar, Angles.About(Vector3.UnitY, degrees));

    public static float Heading(Vector3 way) => Angles.Heading(Angles.LookRotation(way));

    /// <param name="fromCar">From the car to the camera.</param>
    /// <param name="side">1 to swing past the car's left side, -1 past its right.</param>
    /// <param name="clear">Half the size of the space that has to be free between car and camera, in metres.</param>
    /// <param name="most">Degrees to which it has to swing.</param>
    /// <returns>The degrees that nothing blocks.</returns>
    public static float Find(PhysicsWorld physics, Vector3 car, Vector3 fromCar, int side, Vector3 clear, float most, int blockers)
    {
        var swing = 0f;
        while (swing < most && IsFree(swing + Step))
            swing += Step;
        return MathF.Min(swing, MathF.Max(0, most));

        bool IsFree(float degrees) =>
            !physics.BoxCast(
                car + Vector3.UnitY,
                clear,
                Quaternion.Identity,
                Turn(fromCar, side * degrees),
                fromCar.Length(),
                out _,
                blockers
            );
    }
}
