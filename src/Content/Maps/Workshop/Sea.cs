/*
 * Builds the sea as flat squares at one level and lays foam where triangles of land cut that
 * level. Pieces drives both: Divide halves squares around the road's start until they are fine
 * enough for their distance to coast and road, then AddFoam turns triangles that cross the water's
 * edge into strips. In gathers the shapes by grid cell, and each cell becomes one map piece. The
 * colour is state of the cell's mesh builder, so it must be set before each point that needs it.
 */
using Slipline.Engine.Drawing;
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>The water, lighter where it is shallow, and the foam along the coast.</summary>
internal sealed class Sea(RoadLayout road, LandForm land)
{
    private const float MaxSize = 800;
    private const float MinSize = 50;
    private const float Horizon = 7000;
    private const float FoamWidth = 5.5f;

    /// <summary>How cliffy a coast may be to have breakers and wet sand. See <see cref="ShorePoint"/>.</summary>
    private const float FlattestCliff = 0.45f;

    /// <summary>From the wet sand to the second wave: metres out from the water's edge, and the colour there.</summary>
    private static readonly (float Out, Color Color)[] Surf =
    [
        (-9, Color.Hex(0x6C5030, 0)),
        (-3, Color.Hex(0x6C5030, 0.5f)),
        (0.6f, Color.White.WithAlpha(0.95f)),
        (6, Color.White.WithAlpha(0.08f)),
        (10, Color.White.WithAlpha(0.85f)),
        (13.5f, Color.White.WithAlpha(0)),
    ];

    private static readonly Color Deep = Color.Hex(0x0F3A58);
    private static readonly Color Middle = Color.Hex(0x17607A);
    private static readonly Color Shallow = Color.Hex(0x35968E);

    private float Level => road.Plan.Land.SeaLevel;

    /// <summary>
    /// Runs lazily: the meshes are built while the result is enumerated, and again on a second
    /// enumeration. The sorted cells keep the order of the pieces fixed.
    /// </summary>
    public IEnumerable<MapPiece> Pieces(IReadOnlyList<(Vector3 A, Vector3 B, Vector3 C)> landTriangles)
    {
        var water = new SortedDictionary<(int, int), MeshBuilder>();
        var centre = road.Point(0, 0);
        for (var x = -Horizon; x < Horizon; x += MaxSize)
        for (var z = -Horizon; z < Horizon; z += MaxSize)
            Divide(water, centre.X + x, centre.Z + z, MaxSize);
        foreach (var (cell, mesh) in water)
            yield return new MapPiece(mesh.Build($"sea {cell}"), null, 0, MapPiece.Everywhere);

        var foam = new SortedDictionary<(int, int), MeshBuilder>();
        foreach (var (a, b, c) in landTriangles)
            AddFoam(foam, a, b, c);
        foreach (var (cell, mesh) in foam)
            yield return new MapPiece(mesh.Build($"foam {cell}"), null, 0, 1800);
    }

    private void Divide(SortedDictionary<(int, int), MeshBuilder> water, float x, float z, float size)
    {
        // The centre speaks for the whole square. Its corners are about 0.71 sizes away, so beyond
        // 0.75 sizes plus 20 m inland no water can show: 620 m for a square of 800 m.
        var inland = land.Shore.Measure(x + size / 2, z + size / 2).Inland;
        if (inland > size * 0.75f + 20)
            return;
        var toRoad = MathF.Abs(road.Find(x + size / 2, z + size / 2).Offset);
        // Only squares near both the coast and the road are halved, from 800 m down to 50 m at the
        // least. Open water stays coarse.
        if (size > MinSize && -inland < size && toRoad < size * 3 + 300)
        {
            var half = size / 2;
            Divide(water, x, z, half);
            Divide(water, x + half, z, half);
            Divide(water, x, z + half, half);
            Divide(water, x + half, z + half, half);
            return;
        }
        var mesh = In(water, x + size / 2, z + size / 2, 2400);
        mesh.Part = (int)SurfaceKind.Sea;
        mesh.Quad(Point(x, z), Point(x, z + size), Point(x + size, z + size), Point(x + size, z));

        uint Point(float px, float pz)
        {
            // A cliff of 1 counts as 24 m farther out, which moves the colour about halfway along
            // the first ramp of 45 m.
            var (inland, cliff) = land.Shore.Measure(px, pz);
            // The water is deep right in front of cliffs and quays.
            var outward = MathF.Max(0, -inland) + cliff * cliff * 24;
            mesh.Color = Color.Lerp(Color.Lerp(Shallow, Middle, Ramp(outward, 0, 45)), Deep, Ramp(outward, 30, 260));
            return mesh.Point(new Vector3(px, Level, pz), Vector3.UnitY, new Vector2(px, pz) / 40);
        }
    }

    /// <summary>Adds a strip of foam where a triangle of land dips into the water.</summary>
    private void AddFoam(SortedDictionary<(int, int), MeshBuilder> foam, Vector3 a, Vector3 b, Vector3 c)
    {
        Span<Vector3> corners = [a, b, c];
        Span<Vector3> crossings = new Vector3[2];
        var found = 0;
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % 3]);
            // A corner exactly at the level counts as land. The ends lie on different sides, so
            // their heights differ and the division is sound: from 3 m above to 1 m below, the
            // share is 0.75.
            if (from.Y >= Level != to.Y >= Level && found < 2)
                crossings[found++] = Vector3.Lerp(from, to, (Level - from.Y) / (to.Y - from.Y));
        }
        if (found < 2 || MathF.Abs(road.Find(a.X, a.Z).Offset) > 900 || land.Shore.Measure(a.X, a.Z).Cliff > 1.5f)
            return;

        var mesh = In(foam, a.X, a.Z, 500);
        mesh.Part = (int)SurfaceKind.Foam;
        var (p, q) = (crossings[0], crossings[1]);
        var (pOut, qOut) = (Outward(p), Outward(q));
        // Keeps the strip's winding facing up, like that of the water, whichever way the
        // triangle's sides were walked.
        if (Vector3.Cross(q - p, pOut).Y < 0)
            (p, q, pOut, qOut) = (q, p, qOut, pOut);
        // Gentle coasts get the whole surf, five quads between six stops. Islands measure a cliff
        // of 1 and so get the plain strip below.
        if (land.Shore.Measure(a.X, a.Z).Cliff < FlattestCliff)
        {
            for (var i = 0; i + 1 < Surf.Length; i++)
                mesh.Quad(InSurf(p, pOut, Surf[i]), InSurf(q, qOut, Surf[i]), InSurf(q, qOut, Surf[i + 1]), InSurf(p, pOut, Surf[i + 1]));
            return;
        }
        // The strip starts 1 m inland at nearly full white. Both inner points must be added before
        // the colour turns transparent for the outer ones.
        mesh.Color = Color.White.WithAlpha(0.8f);
        var (ip, iq) = (mesh.Point(Raised(p - pOut), Vector3.UnitY), mesh.Point(Raised(q - qOut), Vector3.UnitY));
        mesh.Color = Color.White.WithAlpha(0);
        mesh.Quad(ip, iq, mesh.Point(Raised(q + qOut * FoamWidth), Vector3.UnitY), mesh.Point(Raised(p + pOut * FoamWidth), Vector3.UnitY));

        uint InSurf(Vector3 edge, Vector3 outward, (float Out, Color Color) at)
        {
            mesh.Color = at.Color;
            // Stops inland have a negative distance and climb with the beach; those at sea stay on
            // the water.
            var place = edge + outward * at.Out;
            return mesh.Point(Raised(place with { Y = MathF.Max(Level, land.Height(place.X, place.Z)) }), Vector3.UnitY);
        }
    }

    private static Vector3 Raised(Vector3 point) => point + Vector3.UnitY * 0.15f;

    private Vector3 Outward(Vector3 at)
    {
        var normal = land.Normal(at.X, at.Z, 6);
        // The level part of the land's normal points downhill, here towards the sea. On flat
        // ground it has no direction, and normalizing it would give NaN.
        var flat = new Vector3(normal.X, 0, normal.Z);
        return flat.LengthSquared() < 1e-6f ? Vector3.UnitX : Vector3.Normalize(flat);
    }

    private static MeshBuilder In(SortedDictionary<(int, int), MeshBuilder> cells, float x, float z, float size)
    {
        // Floor keeps negative places apart: -100 m in cells of 500 m is cell -1, where a plain
        // cast would give 0.
        var key = ((int)MathF.Floor(x / size), (int)MathF.Floor(z / size));
        if (!cells.TryGetValue(key, out var mesh))
            cells[key] = mesh = new MeshBuilder();
        return mesh;
    }
}
