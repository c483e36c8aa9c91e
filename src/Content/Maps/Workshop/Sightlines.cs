using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Finds the pieces of a map that are visible from each section of its road, and not behind hills or buildings.</summary>
internal sealed class Sightlines(RoadLayout road, IReadOnlyList<MapPiece> pieces)
{
    /// <summary>Metres of road that share one result.</summary>
    public const float Section = 40;

    /// <summary>Metres above the road up to which the results are valid.</summary>
    public const float EyeHeight = 6;

    private const int PostsPerSection = 4;

    /// <summary>Metres around the road within which a piece may cast a shadow into the picture while it is hidden itself.</summary>
    private const float ShadowReach = 150;
    private const float AlwaysSeen = 30;

    // Surfaces with gaps hide nothing.
    private static readonly SurfaceKind[] Gappy = [SurfaceKind.Plants, SurfaceKind.Cloth, SurfaceKind.Foam];

    private readonly Outline[] _outlines = [.. pieces.AsParallel().AsOrdered().Select(static piece => new Outline(piece))];

    /// <summary>For each section in turn, whether each piece is visible from it.</summary>
    public bool[] Find()
    {
        var sections = (int)MathF.Ceiling(road.Length / Section);
        var fromPosts = new bool[sections * PostsPerSection][];
        Parallel.For(
            0,
            fromPosts.Length,
            static () => new DepthPanorama(),
            (post, _, panorama) =>
            {
                fromPosts[post] = SeenFrom(post * Section / PostsPerSection, panorama);
                return panorama;
            },
            static _ => { }
        );
        return
        [
            .. from section in Enumerable.Range(0, sections)
            from piece in Enumerable.Range(0, pieces.Count)
            select Enumerable.Range(section * PostsPerSection, PostsPerSection + 1).Any(post => fromPosts[post % fromPosts.Length][piece]),
        ];
    }

    private bool[] SeenFrom(float distance, DepthPanorama panorama)
    {
        var here = road.Point(distance, 0);
        var isSeen = Array.ConvertAll(_outlines, outline => outline.DistanceTo(here) < (outline.CastsShadow ? ShadowReach : AlwaysSeen));
        foreach (var lift in (ReadOnlySpan<float>)[1.2f, EyeHeight - 1])
        foreach (var side in (ReadOnlySpan<float>)[-0.95f, 0.95f])
        {
            var eye = road.Point(distance, side * road.HalfWidth, lift);
            panorama.Clear(eye);
            foreach (var outline in _outlines)
                if (outline.IsDrawnFrom(eye))
                    panorama.Draw(outline.From(eye).Solid);
            for (var i = 0; i < isSeen.Length; i++)
            {
                var outline = _outlines[i];
                if (isSeen[i] || !outline.IsDrawnFrom(eye))
                    continue;
                var (solid, gappy) = outline.From(eye);
                isSeen[i] = panorama.Sees(solid, hasBacks: false) || panorama.Sees(gappy, hasBacks: true);
            }
        }
        return isSeen;
    }

    /// <summary>The triangles of a piece, near and far.</summary>
    private sealed class Outline(MapPiece piece)
    {
        private readonly (Vector3[] Solid, Vector3[] Gappy) _near = Split(piece.Mesh);
        private readonly (Vector3[] Solid, Vector3[] Gappy) _far = Split(piece.FarMesh ?? piece.Mesh);

        public bool CastsShadow => piece.ShadowMesh != null;

        public (Vector3[] Solid, Vector3[] Gappy) From(Vector3 eye) => DistanceTo(eye) > piece.FarFrom ? _far : _near;

        public bool IsDrawnFrom(Vector3 eye) => DistanceTo(eye) < piece.VisibleTo;

        public float DistanceTo(Vector3 point) => Vector3.Distance(Vector3.Clamp(point, piece.Mesh.Min, piece.Mesh.Max), point);

        private static (Vector3[] Solid, Vector3[] Gappy) Split(Mesh mesh)
        {
            Vector3[] Corners(bool areGappy) =>
                [
                    .. mesh
                        .Parts.Where((_, part) => Sightlines.Gappy.Contains((SurfaceKind)part) == areGappy)
                        .SelectMany(static part => part)
                        .Select(corner => mesh.Vertices[corner].Position),
                ];
            return (Corners(false), Corners(true));
        }
    }
}
