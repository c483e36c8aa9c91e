namespace Slipline.Engine.Desktop.Rendering;

/// <summary>The view frustum for culling: four side planes and one behind the camera.</summary>
internal readonly struct Frustum
{
    private readonly Plane _left;
    private readonly Plane _right;
    private readonly Plane _bottom;
    private readonly Plane _top;
    private readonly Plane _near;

    public Frustum(in Matrix4x4 m)
    {
        _left = Plane.Normalize(new(m.M14 + m.M11, m.M24 + m.M21, m.M34 + m.M31, m.M44 + m.M41));
        _right = Plane.Normalize(new(m.M14 - m.M11, m.M24 - m.M21, m.M34 - m.M31, m.M44 - m.M41));
        _bottom = Plane.Normalize(new(m.M14 + m.M12, m.M24 + m.M22, m.M34 + m.M32, m.M44 + m.M42));
        _top = Plane.Normalize(new(m.M14 - m.M12, m.M24 - m.M22, m.M34 - m.M32, m.M44 - m.M42));
        _near = Plane.Normalize(new(m.M14 + m.M13, m.M24 + m.M23, m.M34 + m.M33, m.M44 + m.M43));
    }

    public bool Sees(Vector3 centre, float radius) =>
        Plane.DotCoordinate(_left, centre) > -radius
        && Plane.DotCoordinate(_right, centre) > -radius
        && Plane.DotCoordinate(_bottom, centre) > -radius
        && Plane.DotCoordinate(_top, centre) > -radius
        && Plane.DotCoordinate(_near, centre) > -radius;

    /// <summary>Whether anything on a sphere's way may come into view, such as its shadow.</summary>
    public bool SeesOnWay(Vector3 from, Vector3 to, float radius) =>
        MathF.Max(Plane.DotCoordinate(_left, from), Plane.DotCoordinate(_left, to)) > -radius
        && MathF.Max(Plane.DotCoordinate(_right, from), Plane.DotCoordinate(_right, to)) > -radius
        && MathF.Max(Plane.DotCoordinate(_bottom, from), Plane.DotCoordinate(_bottom, to)) > -radius
        && MathF.Max(Plane.DotCoordinate(_top, from), Plane.DotCoordinate(_top, to)) > -radius
        && MathF.Max(Plane.DotCoordinate(_near, from), Plane.DotCoordinate(_near, to)) > -radius;
}
