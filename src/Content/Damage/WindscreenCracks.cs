using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>Cracks and grime on the windscreen of a damaged car, as its driver sees them. They spread from the side of the first hit.</summary>
internal sealed class WindscreenCracks(MeshRenderer glass, CloseUp left, CloseUp right) : CarCrashPart, ICarConditionPart
{
    /// <summary>Half the size of the cracked part, in metres across and up the glass.</summary>
    private static readonly Vector2 Half = new(0.62f, 0.3f);

    /// <summary>
    /// Metres from the driver's eyes to the middle of the cracked part, for a hit on the left. The first star is clear of the road ahead.
    /// </summary>
    private const float LeftAside = 0.02f;

    /// <summary>The same for a hit on the right.</summary>
    private const float RightAside = 0.14f;

    /// <summary>Metres from the driver's eyes to the pillar where the glass ends.</summary>
    private const float ToPillar = -0.32f;

    /// <summary>Metres of the glass that the edge of the dashboard hides.</summary>
    private const float AboveFoot = 0.015f;

    /// <summary>Health below which each stage begins, and its number of stars.</summary>
    private static readonly (float Below, Lazy<Material> Look)[] Stages =
    [
        (0.93f, Stage(1, 0.15f)),
        (0.65f, Stage(2, 0.4f)),
        (0.3f, Stage(3, 0.75f)),
    ];

    /// <summary>Where the stars are in the picture, and how far their cracks reach.</summary>
    private static readonly (Vector2 Centre, float Reach)[] Stars =
    [
        (new(0.26f, 0.4f), 0.5f),
        (new(0.86f, 0.5f), 0.3f),
        (new(0.66f, 0.74f), 0.4f),
    ];

    public static void Add(CarModel model)
    {
        var mirrored = model.Body.GetAllInChildren<MeshRenderer>().Find(static renderer => renderer.CloseUp?.Mesh.Name == "windscreen");
        if (mirrored is not { Mesh: { } nothing, CloseUp: { } reflections })
            return;
        var (left, right) = (PaneOn(-1), PaneOn(1));
        var cracks = new SceneObject("Windscreen Cracks", model.Body);
        var renderer = new MeshRenderer
        {
            Mesh = nothing,
            Materials = [new("whole glass")],
            VisibleTo = 12,
            CastsShadow = false,
        };
        cracks.Add(renderer);
        cracks.Add(new WindscreenCracks(renderer, left, right));

        CloseUp PaneOn(int side) => reflections with { Mesh = BuildPane(reflections.Mesh, reflections.Around, side) };
    }

    /// <summary>Paints all stages in the background, since a crash must not wait for them.</summary>
    private static readonly Lazy<Task> Painting = new(static () =>
        Task.Run(static () =>
        {
            foreach (var (_, look) in Stages)
                _ = look.Value;
        })
    );

    /// <summary>Null until a crash after the last repair.</summary>
    private CloseUp? _pane;

    protected override void OnCrash(Crash crash)
    {
        _pane ??= Transform.InverseTransformPoint(crash.Contact.Point).X < 0 ? left : right;
        if (glass.CloseUp != null)
            glass.CloseUp = _pane;
    }

    public void Show(float health)
    {
        _ = Painting.Value;
        if (health >= 1)
            _pane = null;
        Material? look = null;
        foreach (var (below, stage) in Stages)
            if (health < below)
                look = stage.Value;
        glass.CloseUp = look == null ? null : _pane ?? right;
        if (look != null)
            glass.Materials = [look];
    }

    /// <summary>A flat pane just inside the glass, before the driver. It stands on the foot of the glass, where the cracks end.</summary>
    /// <param name="side">Where the first star is: -1 for left, 1 for right.</param>
    private static Mesh BuildPane(Mesh windscreen, Vector3 eyes, int side)
    {
        var ahead = windscreen
            .Vertices.Where(vertex => MathF.Abs(vertex.Position.X - eyes.X) < 0.1f)
            .Select(static v => v.Position)
            .ToArray();
        var (foot, top) = (ahead.MinBy(static place => place.Y), ahead.MaxBy(static place => place.Y));
        var up = Vector3.Normalize(top - foot with { X = top.X });
        var low = foot + up * AboveFoot - Vector3.Cross(Vector3.UnitX, up) * 0.01f;
        var middle = side < 0 ? LeftAside : RightAside;
        var mesh = new MeshBuilder();
        var (from, to) = (MathF.Max(middle - Half.X, ToPillar), middle + Half.X);
        mesh.Quad(Point(to, 0), Point(from, 0), Point(from, 1), Point(to, 1));
        return mesh.Build("cracked windscreen");

        uint Point(float x, float v) =>
            mesh.Point(
                low with { X = eyes.X + x } + up * (2 * Half.Y * v),
                -Vector3.UnitZ,
                new(0.5f - side * (x - middle) / (2 * Half.X), v)
            );
    }

    private static Lazy<Material> Stage(int stars, float grime) =>
        new(() =>
            new("cracked windscreen")
            {
                // Lit glass over half the picture would cost too much: cracks and dust only catch the light.
                BaseMap = PaintCracks(stars, grime),
                BaseColor = new(0.82f, 0.85f, 0.88f),
                Surface = Surface.Glow,
            }
        );

    private static Texture PaintCracks(int stars, float grime)
    {
        var pixels = new Vector2(1024, 512);
        var lines = new List<(Vector2 From, Vector2 To, float Strength)>();
        var random = new RandomSource(11);
        foreach (var (centre, reach) in Stars)
            AddStar(lines, random, centre * new Vector2(2, 1), reach);
        var perStar = lines.Count / Stars.Length;
        var cover = new float[(int)pixels.X * (int)pixels.Y];
        foreach (var (from, to, strength) in lines.Take(perStar * stars))
            Draw(cover, (int)pixels.X, from * pixels.Y, to * pixels.Y, strength);
        return Pictures.Paint(
            "cracked windscreen",
            (int)pixels.X,
            (int)pixels.Y,
            (x, y) =>
            {
                var edge = MathF.Min(MathF.Min(x, 1 - x) * 5, MathF.Min(y, 1 - y) * 4);
                var crack = cover[(int)(y * pixels.Y) * (int)pixels.X + (int)(x * pixels.X)] * Math.Clamp(edge * 2, 0, 1);
                var dirt = Noise.At(x * 14, y * 7) * 0.6f + Noise.At(x * 60, y * 34) * 0.5f;
                var haze = grime * Math.Clamp((dirt - 0.42f) * 0.9f, 0, 0.34f) * Math.Clamp(edge, 0, 1);
                var alpha = crack + haze * (1 - crack);
                return Color.Lerp(Color.Hex(0x5C5348), Color.Hex(0xEAF2F6), alpha > 0 ? crack / alpha : 0).WithAlpha(alpha * 0.9f);
            }
        );
    }

    /// <summary>Rays with kinks from the point of the blow, and rings between them.</summary>
    private static void AddStar(List<(Vector2, Vector2, float)> lines, RandomSource random, Vector2 centre, float reach)
    {
        const int Rays = 13;
        const int Rings = 4;
        var corners = new Vector2[Rays, Rings + 1];
        for (var ray = 0; ray < Rays; ray++)
        {
            var angle = (ray + random.Range(-0.35f, 0.35f)) / Rays * MathF.Tau;
            var length = reach * random.Range(0.45f, 1.25f);
            corners[ray, 0] = centre;
            for (var ring = 1; ring <= Rings; ring++)
            {
                angle += random.Range(-0.09f, 0.09f);
                var away = length * MathF.Pow(ring / (float)Rings, 1.7f);
                corners[ray, ring] = centre + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * away;
                lines.Add((corners[ray, ring - 1], corners[ray, ring], 1 - 0.17f * ring));
            }
            if (ray % 3 == 0)
                AddRunningCrack(lines, random, corners[ray, Rings], angle, reach);
        }
        for (var ray = 0; ray < Rays; ray++)
        for (var ring = 1; ring <= 3; ring++)
            lines.Add((corners[ray, ring], corners[(ray + 1) % Rays, ring], random.Range(0f, 1f) < 0.75f ? 0.55f : 0));
    }

    /// <summary>A fine crack that runs on across the glass in a slight bend.</summary>
    private static void AddRunningCrack(List<(Vector2, Vector2, float)> lines, RandomSource random, Vector2 from, float angle, float reach)
    {
        const int Pieces = 7;
        var bend = random.Range(-0.14f, 0.14f);
        for (var i = 0; i < Pieces; i++)
        {
            angle += bend + random.Range(-0.12f, 0.12f);
            var to = from + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (reach * random.Range(0.16f, 0.3f));
            lines.Add((from, to, 0.75f - 0.08f * i));
            from = to;
        }
    }

    private static void Draw(float[] cover, int width, Vector2 from, Vector2 to, float strength)
    {
        const float Thickness = 1.65f;
        var steps = (int)MathF.Ceiling(Vector2.Distance(from, to) * 2) + 1;
        for (var i = 0; i <= steps; i++)
        {
            var at = Vector2.Lerp(from, to, i / (float)steps);
            for (var y = (int)at.Y - 2; y <= (int)at.Y + 2; y++)
            for (var x = (int)at.X - 2; x <= (int)at.X + 2; x++)
            {
                if (x < 0 || x >= width || y < 0 || y >= cover.Length / width)
                    continue;
                var near = strength * Smoothing.Ramp(Vector2.Distance(at, new Vector2(x, y)), Thickness + 0.8f, Thickness - 0.5f);
                cover[y * width + x] = MathF.Max(cover[y * width + x], near);
            }
        }
    }
}
