namespace Slipline.Game.World;

/// <summary>A place on the road's spline. Forward is the direction of growing distance.</summary>
public readonly record struct SplinePoint(Vector3 Position, Vector3 Up, Vector3 Forward)
{
    private const float Coincide = 1e-10f;

    public SplinePoint(Vector3 position, Quaternion rotation)
        : this(position, Vector3.Transform(Vector3.UnitY, rotation), Vector3.Transform(Vector3.UnitZ, rotation)) { }

    public Quaternion Rotation => LookAlong(Forward, Up);

    public Vector3 Right
    {
        get
        {
            var right =
                (Up - Forward).LengthSquared() >= Coincide ? Vector3.Cross(Up, Forward)
                : (Up - Vector3.UnitY).LengthSquared() < Coincide ? Vector3.UnitX
                : Vector3.Cross(Vector3.UnitY, Forward);
            var length = right.Length();
            return length <= 1e-5f ? Vector3.Zero : right / length;
        }
    }

    internal static Quaternion LookAlong(Vector3 forward, Vector3 up)
    {
        if ((up - forward).LengthSquared() >= Coincide)
            return Angles.LookRotation(forward, up);
        return (up - Vector3.UnitY).LengthSquared() < Coincide
            ? Angles.LookRotation(Vector3.UnitY, -Vector3.UnitZ)
            : Angles.LookRotation(forward, Vector3.UnitY);
    }
}

/// <summary>The result of a closest-point query. Callers keep one and reuse it.</summary>
public sealed class SplinePointExtended
{
    /// <summary>Of the closest point, within the loop.</summary>
    public float DistanceFromStart { get; set; }

    /// <summary>Metres from the road's line to the queried place; positive to the right of the forward direction.</summary>
    public float OffsetX { get; set; }

    public Vector3 Position { get; set; }
    public Vector3 Up { get; set; } = Vector3.UnitY;
    public Vector3 Forward { get; set; } = Vector3.UnitZ;
    public Quaternion Rotation => SplinePoint.LookAlong(Forward, Up);
}

/// <summary>One result of a query for several places.</summary>
public readonly record struct SplinePointJobResult(float DistanceFromStart, float OffsetX, Vector3 Position, Vector3 Forward);
