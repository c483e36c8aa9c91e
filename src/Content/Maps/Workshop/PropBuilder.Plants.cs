namespace Slipline.Content.Maps;

internal sealed partial class PropBuilder
{
    /// <summary>
    /// Radians between the crossed pictures of a plant that stands beside a road. Turned as <see cref="Site"/> does it, none of them
    /// is seen edge on by those who drive there.
    /// </summary>
    public const float RoadSpread = 1.15f;

    /// <summary>Upright pictures of a plant that cross each other above its foot.</summary>
    /// <param name="spread">Radians from the first to the last: see <see cref="Prop.IsTurnedToRoad"/>.</param>
    public void Crossed(Plant plant, Vector3 foot, float width, float height, int count, Color tint, float spread = RoadSpread)
    {
        var mirrored = Chance() < 0.5f ? -width : width;
        // The third card stands between the two of the far mesh, so that the change of mesh is not noticed.
        ReadOnlySpan<float> angles = [0, spread, spread / 2];
        foreach (var angle in angles[..count])
        {
            var (sin, cos) = MathF.SinCos(angle);
            Card(plant, foot, new Vector3(cos, 0, sin) * mirrored, Vector3.UnitY * height, tint);
        }
    }

    /// <summary>Three small plants that stand apart: on a slope, crossed pictures of low plants would look like an X.</summary>
    public void Tufts(Plant plant, Vector3 foot, float width, float height, Color tint)
    {
        ReadOnlySpan<(float X, float Z, float Angle)> places = [(-0.32f, 0, 0.15f), (0.38f, 0.16f, 1), (0, -0.3f, 0.55f)];
        foreach (var (x, z, angle) in places)
        {
            var (sin, cos) = MathF.SinCos(angle);
            var (wide, high) = (width * Between(0.45f, 0.65f), height * Between(0.75f, 1.1f));
            Card(plant, foot + new Vector3(x, 0, z) * width, new Vector3(cos, 0, sin) * wide, Vector3.UnitY * high, tint);
        }
    }

    /// <summary>
    /// A picture of a plant with the middle of its lower edge at a place, lit as if it were round. The normals of both edges lean
    /// outwards: between them the picture faces up, whichever way it stands, so that crossed pictures have the same light where they
    /// meet.
    /// </summary>
    public void Card(Plant plant, Vector3 foot, Vector3 across, Vector3 up, Color tint)
    {
        if (IsShadow)
            return;
        In(SurfaceKind.Plants, tint);
        var right = Vector3.Normalize(across);
        if (plant == Plant.Fir)
            mesh.Triangle(Corner(0, 0), Corner(1, 0), Corner(0.5f, 1));
        else
            mesh.Quad(Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1));

        uint Corner(float x, float y)
        {
            mesh.Color = tint * (0.78f + 0.22f * y);
            var normal = right * (x * 1.5f - 0.75f) + Vector3.UnitY * (0.35f + 0.45f * y);
            return mesh.Point(foot + across * (x - 0.5f) + up * y, normal, PlantSheet.PlaceOf(plant, x, y));
        }
    }

    /// <summary>A palm leaf that starts at an angle above the horizontal, in radians, and bends down.</summary>
    public void Frond(Vector3 root, Vector3 outward, float rise, float length, Color tint)
    {
        In(SurfaceKind.Plants, tint);
        // The slant keeps a leaf and its shadow from vanishing where they are seen edge on.
        var across = (Vector3.Cross(Vector3.UnitY, outward) + Vector3.UnitY * 0.6f) * (length * 0.17f);
        Vector3 Along(float t) => root + (outward * (MathF.Cos(rise) * t) + Vector3.UnitY * (MathF.Sin(rise) * t - 0.42f * t * t)) * length;
        if (IsShadow)
        {
            // Narrower, since the shadow has no gaps. Its upper side is the front, or the sun would see its back.
            uint Point(float t, float x) => mesh.Point(Along(t) + across * x, Vector3.UnitY);
            mesh.Quad(Point(0, 0), Point(0.55f, -0.6f), Point(1, 0), Point(0.55f, 0.6f));
            return;
        }
        uint Corner(float t, int x) =>
            mesh.Point(Along(t) + across * (x * 2 - 1), outward + Vector3.UnitY, PlantSheet.PlaceOf(Plant.Frond, x, t));
        var steps = isFar ? 1 : 2;
        for (var i = 0f; i < steps; i++)
        {
            var (a, b, c, d) = (Corner(i / steps, 0), Corner(i / steps, 1), Corner((i + 1) / steps, 1), Corner((i + 1) / steps, 0));
            mesh.Quad(a, b, c, d);
        }
    }

    /// <summary>The level outline of a crown of leaves, which only casts a shadow.</summary>
    public void ShadeLevel(Vector3 centre, float x, float z)
    {
        if (!IsShadow)
            return;
        const int corners = 35;
        const float halfLobes = 3.5f;
        var turn = Chance() * MathF.Tau;
        var middle = mesh.Point(centre, Vector3.UnitY);
        var ring = new uint[corners];
        for (var i = 0; i < corners; i++)
        {
            var angle = MathF.Tau * i / corners;
            var (sin, cos) = MathF.SinCos(angle);
            var reach = 0.72f + 0.28f * MathF.Abs(MathF.Sin(angle * halfLobes + turn)) + Between(-0.06f, 0.06f);
            ring[i] = mesh.Point(centre + new Vector3(cos * x, 0, sin * z) * reach, Vector3.UnitY);
        }
        for (var i = 0; i < corners; i++)
            mesh.Triangle(middle, ring[(i + 1) % corners], ring[i]);
    }

    /// <summary>A lump that only casts a shadow, since plant pictures cast none.</summary>
    public void Shade(Vector3 centre, Vector3 radii)
    {
        if (IsShadow)
            Lump(centre, radii, 6, Color.Black, Color.Black, 0.4f);
    }
}
