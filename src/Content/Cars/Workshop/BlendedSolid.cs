using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>
/// A solid made of rounded cones that flow into each other, for shapes that grew rather than were pressed: hands, sleeves,
/// shoulders. It is meshed with surface nets, one vertex for each cell that the surface passes.
/// </summary>
internal sealed class BlendedSolid
{
    private readonly List<Cone> _cones = [];
    private Cone? _shading;

    /// <param name="blend">Metres over which the cone's surface runs into that of the cones before it.</param>
    public BlendedSolid Add(Vector3 from, Vector3 to, float fromRadius, float toRadius, float blend)
    {
        _cones.Add(new(from, to - from, fromRadius, toRadius, blend));
        return this;
    }

    /// <summary>A bar that is not part of the solid, but darkens what lies close to it.</summary>
    public BlendedSolid ShadedBy(Vector3 from, Vector3 to, float radius)
    {
        _shading = new(from, to - from, radius, radius, 0);
        return this;
    }

    /// <param name="cell">Metres: the length of a triangle's side.</param>
    public void AddTo(MeshBuilder mesh, float cell, Color color) => AddTo(mesh, cell, _ => color);

    /// <param name="colorAt">By the place on the surface.</param>
    /// <inheritdoc cref="AddTo(MeshBuilder, float, Color)"/>
    public void AddTo(MeshBuilder mesh, float cell, Func<Vector3, Color> colorAt)
    {
        var (min, size) = Box(cell);
        var inside = new bool[size.X, size.Y, size.Z];
        for (var x = 0; x < size.X; x++)
        for (var y = 0; y < size.Y; y++)
        for (var z = 0; z < size.Z; )
        {
            // No surface is nearer than the distance, so the next samples are on the same side.
            var distance = Distance(min + new Vector3(x, y, z) * cell);
            for (var same = Math.Max(1, (int)(MathF.Abs(distance) / cell)); same > 0 && z < size.Z; same--, z++)
                inside[x, y, z] = distance < 0;
        }

        var points = new Dictionary<(int, int, int), (uint Point, Vector3 Place, Vector3 Normal)>();
        for (var x = 1; x < size.X - 1; x++)
        for (var y = 1; y < size.Y - 1; y++)
        for (var z = 1; z < size.Z - 1; z++)
        {
            // Each edge that crosses the surface is shared by four cells, whose vertices make a quad.
            if (inside[x, y, z] != inside[x + 1, y, z])
                Quad((x, y, z), (x, y - 1, z), (x, y - 1, z - 1), (x, y, z - 1));
            if (inside[x, y, z] != inside[x, y + 1, z])
                Quad((x, y, z), (x - 1, y, z), (x - 1, y, z - 1), (x, y, z - 1));
            if (inside[x, y, z] != inside[x, y, z + 1])
                Quad((x, y, z), (x - 1, y, z), (x - 1, y - 1, z), (x, y - 1, z));
        }

        void Quad((int, int, int) a, (int, int, int) b, (int, int, int) c, (int, int, int) d)
        {
            var (p, q, r, s) = (Vertex(a), Vertex(b), Vertex(c), Vertex(d));
            Triangle(p, q, r);
            Triangle(p, r, s);
        }

        void Triangle(
            (uint Point, Vector3 Place, Vector3 Normal) a,
            (uint Point, Vector3 Place, Vector3 Normal) b,
            (uint Point, Vector3 Place, Vector3 Normal) c
        )
        {
            var facing = Vector3.Cross(b.Place - a.Place, c.Place - a.Place);
            if (facing.LengthSquared() < 1e-14f)
                return;
            if (Vector3.Dot(facing, a.Normal + b.Normal + c.Normal) >= 0)
                mesh.Triangle(a.Point, b.Point, c.Point);
            else
                mesh.Triangle(a.Point, c.Point, b.Point);
        }

        (uint Point, Vector3 Place, Vector3 Normal) Vertex((int X, int Y, int Z) at)
        {
            if (points.TryGetValue(at, out var known))
                return known;
            var place = min + (new Vector3(at.X, at.Y, at.Z) + new Vector3(0.5f)) * cell;
            // The cell's middle slides down to the surface.
            for (var i = 0; i < 2; i++)
                place -= Slope(Distance, place) * Math.Clamp(Distance(place), -cell, cell);
            var normal = Slope(Distance, place);
            mesh.Color = colorAt(place) * Openness(place, normal);
            return points[at] = (mesh.Point(place, normal), place, normal);
        }
    }

    private (Vector3 Min, (int X, int Y, int Z) Size) Box(float cell)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var cone in _cones)
        {
            var radius = new Vector3(MathF.Max(cone.FromRadius, cone.ToRadius) + cell * 2.5f);
            min = Vector3.Min(min, Vector3.Min(cone.From, cone.From + cone.Along) - radius);
            max = Vector3.Max(max, Vector3.Max(cone.From, cone.From + cone.Along) + radius);
        }
        var size = (max - min) / cell;
        return (min, ((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2));
    }

    /// <summary>The place on the surface that is nearest to one close to it, or so many metres above it.</summary>
    public Vector3 OnSurface(Vector3 place, float lift)
    {
        for (var i = 0; i < 4; i++)
            place -= Slope(Distance, place) * (Distance(place) - lift);
        return place;
    }

    /// <summary>Where a ray reaches the surface, or so many metres above it.</summary>
    public Vector3 OnSurface(Vector3 from, Vector3 direction, float lift)
    {
        for (var i = 0; i < 40; i++)
            from += direction * (Distance(from) - lift);
        return from;
    }

    /// <summary>Metres to the surface of all cones together; negative within.</summary>
    private float Distance(Vector3 place)
    {
        var distance = 1f;
        foreach (var cone in _cones)
        {
            var next = cone.Distance(place);
            // The polynomial smooth minimum.
            var near = MathF.Max(0, cone.Blend - MathF.Abs(distance - next)) / cone.Blend;
            distance = MathF.Min(distance, next) - near * near * cone.Blend / 4;
        }
        return distance;
    }

    private static Vector3 Slope(Func<Vector3, float> distance, Vector3 place)
    {
        const float Step = 0.0005f;
        return Vector3.Normalize(new(Along(Vector3.UnitX), Along(Vector3.UnitY), Along(Vector3.UnitZ)));

        float Along(Vector3 axis) => distance(place + axis * Step) - distance(place - axis * Step);
    }

    /// <summary>How much light reaches a place: creases are darker.</summary>
    private float Openness(Vector3 place, Vector3 normal)
    {
        const float Reach = 0.009f;
        var above = place + normal * Reach;
        var free = Distance(above) / Reach;
        if (_shading is { } bar)
            free = MathF.Min(free, 0.3f + bar.Distance(above) / Reach);
        return MathF.Sqrt(Math.Clamp(free, 0.2f, 1));
    }

    private readonly record struct Cone(Vector3 From, Vector3 Along, float FromRadius, float ToRadius, float Blend)
    {
        public float Distance(Vector3 place)
        {
            var t = Math.Clamp(Vector3.Dot(place - From, Along) / Along.LengthSquared(), 0, 1);
            return Vector3.Distance(place, From + Along * t) - float.Lerp(FromRadius, ToRadius, t);
        }
    }
}
