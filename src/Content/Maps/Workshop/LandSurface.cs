using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Colours the land's triangles and splits them into map pieces.</summary>
internal sealed class LandSurface(RoadLayout road, LandForm land)
{
    private const float NearCell = 320;
    private const float FarCell = 1400;

    /// <summary>Metres from the road beyond which land is only seen from afar.</summary>
    private const float FarFrom = 600;

    /// <summary>How many times larger the textures are there.</summary>
    private const float FarMapScale = 3.5f;

    /// <summary>Metres from the camera beyond which the border of soil and rock is coarser.</summary>
    private const float CoarseFrom = 180;

    /// <summary>How many times coarser it is there.</summary>
    private const float FarCoarseness = 2.5f;

    /// <summary>Metres from the road's line within which the ground's texture is aligned with the road.</summary>
    private const float BesideReach = 40;

    /// <summary>The same for rock faces, which are higher.</summary>
    private const float CliffReach = 160;

    /// <summary>Metres that the ground's texture covers.</summary>
    public const float MapSize = 16;

    /// <summary>Metres of a rock face that its texture covers. Stretched along the face, strata stay sharp at a flat angle.</summary>
    private static readonly Vector2 RockMapSize = new(48, 26);

    private static readonly Color Concrete = Color.Hex(0x7E7A74);
    private static readonly Color QuayWall = Color.Hex(0x64615C);

    private readonly LandPaint _paint = new(road);

    public IEnumerable<MapPiece> Pieces(IReadOnlyList<(Vector3 A, Vector3 B, Vector3 C)> triangles)
    {
        var normals = new Dictionary<Vector3, Vector3>();
        foreach (var (a, b, c) in triangles)
        {
            var facing = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c])
                normals[corner] = normals.GetValueOrDefault(corner) + facing;
        }
        foreach (var corner in normals.Keys)
            normals[corner] = Vector3.Normalize(normals[corner]);

        var (edge, farEdge) = (new RockEdge(road, _paint), new RockEdge(road, _paint, FarCoarseness));
        var corners = normals.ToDictionary(static pair => pair.Key, pair => edge.Corner(pair.Key, pair.Value));
        var cells = new SortedDictionary<(float Size, int X, int Z), (MeshBuilder Near, MeshBuilder Far)>();
        foreach (var (a, b, c) in triangles)
        {
            if (MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) < road.Plan.Land.SeaLevel - 0.5f)
                continue;
            var middle = (a + b + c) / 3;
            var size = IsFar(middle) ? FarCell : NearCell;
            var key = (size, (int)MathF.Floor(middle.X / size), (int)MathF.Floor(middle.Z / size));
            if (!cells.TryGetValue(key, out var cell))
                cells[key] = cell = (new MeshBuilder(), new MeshBuilder());
            foreach (var part in edge.Split(corners[a], corners[b], corners[c]))
                Add(cell.Near, part.A, part.B, part.C);
            foreach (var part in farEdge.Split(corners[a], corners[b], corners[c]))
                Add(cell.Far, part.A, part.B, part.C);
        }
        foreach (var (key, (near, far)) in cells)
        {
            var farMesh = far.VertexCount < near.VertexCount ? far.Build($"land {key} far") : null;
            yield return new MapPiece(near.Build($"land {key}"), farMesh, CoarseFrom, MapPiece.Everywhere);
        }
    }

    private bool IsFar(Vector3 middle) => MathF.Abs(road.Find(middle.X, middle.Z).Offset) > FarFrom;

    private void Add(MeshBuilder mesh, LandCorner a, LandCorner b, LandCorner c)
    {
        var middle = (a.At + b.At + c.At) / 3;
        var away = MathF.Abs(road.Find(middle.X, middle.Z).Offset);
        var slope = Vector3.Normalize(Vector3.Cross(b.At - a.At, c.At - a.At));
        var cover =
            land.Yard?.Contains(middle.X, middle.Z) == true
                ? SurfaceKind.Concrete
                : _paint.CoverAt(middle, a.Bareness + b.Bareness + c.Bareness > 0);
        mesh.Part = (int)cover;
        mesh.Triangle(Corner(a), Corner(b), Corner(c));

        uint Corner(LandCorner corner)
        {
            var (at, normal) = (corner.At, corner.Normal);
            mesh.Color =
                cover == SurfaceKind.Concrete
                    ? slope.Y > 0.5f
                        ? Concrete * (1 + 0.1f * TerrainNoise.At(at.X / 65, at.Z / 65))
                        : QuayWall
                    : _paint.At(at, normal, middle, cover);
            // Rock has sharp edges, other ground is smooth.
            var sharpness = cover switch
            {
                SurfaceKind.Concrete => 1,
                SurfaceKind.Rock => 0.6f,
                _ => 0.2f,
            };
            return mesh.Point(
                at,
                Vector3.Lerp(normal, slope, sharpness),
                cover switch
                {
                    SurfaceKind.Land when away < BesideReach => AlongTheRoad(at, middle) / MapSize,
                    SurfaceKind.Rock when away < CliffReach => AlongTheRoad(at, middle) with { Y = at.Y } / RockMapSize,
                    _ => MapPlace(at, slope, cover) / (away > FarFrom && cover != SurfaceKind.Fields ? FarMapScale : 1),
                }
            );
        }
    }

    /// <summary>Metres along and beside the road, as texture coordinates that join from triangle to triangle. They follow the road, so that <see cref="SpeedBlur"/> can blur along it.</summary>
    private Vector2 AlongTheRoad(Vector3 at, Vector3 middle)
    {
        var (distance, offset) = road.Find(at.X, at.Z);
        // The road is a loop: near its start, two corners of a triangle can be a whole lap apart.
        var laps = MathF.Round((distance - road.Find(middle.X, middle.Z).Distance) / road.Length);
        var rise = MathF.Abs(at.Y - road.HeightAt(distance));
        return new Vector2(distance - laps * road.Length, offset + MathF.CopySign(rise, offset));
    }

    private static Vector2 MapPlace(Vector3 at, Vector3 slope, SurfaceKind cover) =>
        cover switch
        {
            // Strata lie level in whichever direction a rock face points.
            SurfaceKind.Rock => new Vector2(MathF.Abs(slope.X) > MathF.Abs(slope.Z) ? at.Z : at.X, at.Y) / RockMapSize,
            _ => new Vector2(at.X, at.Z)
                / cover switch
                {
                    SurfaceKind.Concrete => YardPainter.Size,
                    SurfaceKind.Scrub => 210,
                    SurfaceKind.Fields => 520,
                    _ => MapSize,
                },
        };
}
