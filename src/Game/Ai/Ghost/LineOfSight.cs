namespace Slipline.Game.Ai;

/// <summary>Measures how much of one car another one hides, and whether the viewer is inside it.</summary>
internal static class LineOfSight
{
    private const int Samples = 10;

    // Metres between the line of sight and the side of the other car.
    private const float FullyHidden = 0.3f;
    private const float Free = 0.9f;

    /// <summary>Metres from the line of sight to a vehicle that blocks it.</summary>
    private const float Blocking = 0.3f;

    /// <summary>The same for a vehicle that has just blocked it, against flicker.</summary>
    private const float StillBlocking = 0.6f;

    /// <summary>Metres from the viewer to a car that is fully drawn.</summary>
    private const float ClearOfViewer = 0.6f;

    // Metres between the car of a viewer in the driver's seat and a ghost that is fully drawn.
    private const float ClearAcross = 0.25f;
    private const float ClearAlong = 1;

    /// <returns>0 when the car can be seen freely, 1 when the other one stands before its middle.</returns>
    public static float Hidden(Vector3 eye, GameEntity car, GameEntity other) =>
        Clearance(eye, car, car.Size3D.Y / 2, other).RemapClampedTo01(Free, FullyHidden);

    /// <summary>Whether a vehicle encloses the viewer or hides even the roof of the car.</summary>
    public static bool Blocks(Vector3 eye, GameEntity car, GameEntity vehicle, bool didBlock) =>
        Clearance(eye, car, car.Size3D.Y, vehicle) < (didBlock ? StillBlocking : Blocking);

    /// <returns>0 while a ghost encloses the viewer or the car in whose seat the viewer is, 1 when it is clear of them.</returns>
    public static float Presence(Vector3 eye, GameEntity car, GameEntity ghost)
    {
        var presence = Math.Clamp(Outside(FromMiddle(eye, ghost), ghost.Size3D / 2) / ClearOfViewer, 0, 1);
        if (!IsInside(eye, car))
            return presence;
        var across = MathF.Abs(car.SplineOffsetX - ghost.SplineOffsetX) - (car.Size3D.X + ghost.Size3D.X) / 2;
        var along = MathF.Max(car.GapTo(ghost), ghost.GapTo(car));
        return Math.Clamp(MathF.Max(across / ClearAcross, along / ClearAlong), 0, presence);
    }

    public static bool IsInside(Vector3 eye, GameEntity car) => Outside(FromMiddle(eye, car), car.Size3D / 2) <= 0;

    /// <summary>
    /// Metres between another car and the line from the viewer to a height over the middle of a car. What lies within the car counts no
    /// more, since a ghost may overlap it from the front.
    /// </summary>
    private static float Clearance(Vector3 eye, GameEntity car, float height, GameEntity other)
    {
        var to = car.View.SceneObject.Transform.Position + new Vector3(0, height, 0);
        var nearest = float.MaxValue;
        for (var i = 0; i <= Samples; i++)
        {
            var place = Vector3.Lerp(eye, to, (float)i / Samples);
            if (IsInside(place, car))
                break;
            nearest = MathF.Min(nearest, Outside(FromMiddle(place, other), other.Size3D / 2));
        }
        return nearest;
    }

    private static Vector3 FromMiddle(Vector3 point, GameEntity car) =>
        car.View.SceneObject.Transform.InverseTransformPoint(point) - new Vector3(0, car.Size3D.Y / 2, 0);

    /// <summary>Metres from a point to a box around the origin.</summary>
    private static float Outside(Vector3 point, Vector3 half) => Vector3.Max(Vector3.Abs(point) - half, Vector3.Zero).Length();
}
