namespace Slipline.Content.Maps;

/// <summary>Finds the pieces of a map that are visible from each section of its road, and not behind hills.</summary>
internal sealed class Sightlines(RoadLayout road, Ground ground)
{
    /// <summary>Metres of road that share one result.</summary>
    public const float Section = 40;

    /// <summary>Metres above the road up to which the results are valid.</summary>
    public const float EyeHeight = 8;

    private const int Directions = 360;
    private const int Rings = 64;
    private const float FirstRing = 40;
    private const float RingGrowth = 1.08f;
    private const float AlwaysSeen = 150;
    private const float SampleCell = 25;

    /// <summary>A tolerance as a slope, since only some points of each piece are tested.</summary>
    private const float Doubt = 0.008f;

    /// <summary>For each section in turn, whether each piece is visible from it.</summary>
    public bool[] Find(IReadOnlyList<MapPiece> pieces)
    {
        var samples = pieces.AsParallel().AsOrdered().Select(SamplesOf).ToArray();
        var sections = (int)MathF.Ceiling(road.Length / Section);
        var fromPosts = Enumerable
            .Range(0, sections + 1)
            .AsParallel()
            .AsOrdered()
            .Select(post => SeenFrom(post * Section, samples))
            .ToArray();
        return
        [
            .. from section in Enumerable.Range(0, sections)
            from piece in Enumerable.Range(0, pieces.Count)
            select fromPosts[section][piece] || fromPosts[section + 1][piece],
        ];
    }

    private bool[] SeenFrom(float distance, Vector3[][] samples)
    {
        // Inside a tunnel everything is visible that can be seen from in front of its mouths.
        var stretch = road.StretchAt(distance);
        var (from, to) = road.RangeOf(stretch);
        float[] places = stretch.Bed == RoadBed.Tunnel ? [from - Section / 2, to + Section / 2] : [distance];
        var here = road.Point(distance, 0);
        var eyes = places.Select(place => road.Point(place, 0, EyeHeight)).Select(eye => (Eye: eye, Horizon: HorizonOf(eye))).ToArray();
        var near = stretch.Bed == RoadBed.Tunnel ? to - from : AlwaysSeen;
        return
        [
            .. samples.Select(points =>
                points.Any(point => Vector3.Distance(point, here) < near || eyes.Any(e => IsAbove(e.Horizon, point - e.Eye)))
            ),
        ];
    }

    /// <summary>For each direction and ring, the steepest slope from the eye to the land up to that ring.</summary>
    private float[,] HorizonOf(Vector3 eye)
    {
        var horizon = new float[Directions, Rings];
        for (var direction = 0; direction < Directions; direction++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * direction / Directions);
            var (steepest, away) = (float.MinValue, FirstRing);
            for (var ring = 0; ring < Rings; ring++, away *= RingGrowth)
            {
                if (ground.TryFind(eye.X + cos * away, eye.Z + sin * away, out var height))
                    steepest = MathF.Max(steepest, (height - eye.Y) / away);
                horizon[direction, ring] = steepest;
            }
        }
        return horizon;
    }

    private static bool IsAbove(float[,] horizon, Vector3 fromEye)
    {
        var away = new Vector2(fromEye.X, fromEye.Z).Length();
        var ring = Math.Min(Rings, (int)MathF.Log(MathF.Max(away, FirstRing) / FirstRing, RingGrowth)) - 1;
        if (ring < 0)
            return true;
        var direction = (int)((MathF.Atan2(fromEye.Z, fromEye.X) / MathF.Tau + 1) * Directions);
        return fromEye.Y / away + Doubt > MathF.Min(horizon[direction % Directions, ring], horizon[(direction + 1) % Directions, ring]);
    }

    /// <summary>The highest point in each small square of a piece.</summary>
    private Vector3[] SamplesOf(MapPiece piece)
    {
        var highest = new Dictionary<(int, int), Vector3>();
        var mesh = piece.Mesh;
        foreach (var part in mesh.Parts)
            for (var i = 0; i < part.Length; i += 3)
            {
                var (a, b, c) = (mesh.Vertices[part[i]].Position, mesh.Vertices[part[i + 1]].Position, mesh.Vertices[part[i + 2]].Position);
                foreach (var point in (ReadOnlySpan<Vector3>)[a, b, c, (a + b) / 2, (b + c) / 2, (c + a) / 2, (a + b + c) / 3])
                {
                    var cell = ((int)MathF.Floor(point.X / SampleCell), (int)MathF.Floor(point.Z / SampleCell));
                    if (!highest.TryGetValue(cell, out var known) || known.Y < point.Y)
                        highest[cell] = point;
                }
            }
        return [.. highest.Values.Select(SeenAs)];
    }

    /// <summary>A point in a tunnel is visible whenever its nearer mouth is.</summary>
    private Vector3 SeenAs(Vector3 point)
    {
        var (distance, offset) = road.Find(point.X, point.Z);
        var stretch = road.StretchAt(distance);
        if (stretch.Bed != RoadBed.Tunnel || MathF.Abs(offset) > road.HalfWidth + 2 || point.Y > road.HeightAt(distance) + EyeHeight)
            return point;
        var (from, to) = road.RangeOf(stretch);
        return road.Point(distance - from < to - distance ? from : to, 0, EyeHeight);
    }
}
