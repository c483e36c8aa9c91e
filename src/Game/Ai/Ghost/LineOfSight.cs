namespace Slipline.Game.Ai;

/// <summary>Measures how much of one car another one hides.</summary>
internal static class LineOfSight
{
    private const int Samples = 10;

    // Metres between the line of sight and the side of the other car.
    private const float FullyHidden = 0.3f;
    private const float Free = 0.9f;

    /// <returns>0 when the car can be seen freely, 1 when the other one stands before its middle.</returns>
    public static float Hidden(Vector3 eye, GameEntity car, GameEntity other)
    {
        var place = other.View.SceneObject.Transform;
        var half = other.Size3D / 2;
        var from = place.InverseTransformPoint(eye) - new Vector3(0, half.Y, 0);
        var to = place.InverseTransformPoint(car.View.SceneObject.Transform.Position) + new Vector3(0, car.Size3D.Y / 2 - half.Y, 0);
        var nearest = float.MaxValue;
        for (var i = 0; i <= Samples; i++)
        {
            var point = Vector3.Lerp(from, to, (float)i / Samples);
            var outside = Vector3.Max(Vector3.Abs(point) - half, Vector3.Zero);
            nearest = MathF.Min(nearest, outside.Length());
        }
        return nearest.RemapClampedTo01(Free, FullyHidden);
    }
}
