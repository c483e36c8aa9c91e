namespace Slipline.Content.Maps;

/// <summary>Carries the stretch as a concrete deck on piers.</summary>
internal sealed record Viaduct : Scenery
{
    private const float Edge = 1.8f;
    private const float PierEvery = 45;
    private const uint Concrete = 0xA8A49C;

    private static readonly Prop Pier = new(
        "viaduct pier",
        DrawDistance.Midway,
        static b => b.In(SurfaceKind.Matt, Concrete).Block(-3.5f, -32, -1, 3.5f, -1, 1, top: false)
    );

    public override void Build(Site site)
    {
        new ExtrudedProfile(
            Side.Both,
            new(1.2f, 0, Edge, 0, SurfaceKind.Matt, Concrete, IsOnlyNear: true),
            new(Edge, 0, Edge, -1.6f, SurfaceKind.Matt, Concrete),
            new(Edge, -1.6f, -site.Road.HalfWidth, -2.2f, SurfaceKind.Matt, 0x84807A, IsOnlyNear: true)
        )
        {
            Step = 4,
        }.Build(site);
        for (var at = site.From + PierEvery / 2; at < site.To; at += PierEvery)
            site.Put(Pier, site.Road.Place(at, 0));
    }
}

/// <summary>A raised street beside the barrier, at the height of the road.</summary>
internal sealed record Pavement(Side Side, float Width) : Scenery
{
    /// <summary>Metres from the asphalt.</summary>
    public const float Start = 1.4f;

    private const float Kerb = 0.12f;

    public override void Build(Site site) =>
        new ExtrudedProfile(
            Side,
            new(Start, Kerb, Start + Width, Kerb, SurfaceKind.Stone, 0xA49E94),
            new(Start + Width, Kerb, Start + Width, -1.2f, SurfaceKind.Matt, 0x8C8880, IsOnlyNear: true)
        )
        {
            Step = 6,
        }.Build(site);
}

/// <summary>A park at the height of the road: a mown lawn with a path, between two pavements.</summary>
/// <param name="Until">Metres from the asphalt to the shopfronts behind it.</param>
internal sealed record Lawn(Side Side, float Until) : Scenery
{
    public const float Level = 0.3f;

    private const float Start = 7.4f;
    private const uint Mown = 0x7C9460;
    private const uint MownBack = 0x647E4A;

    /// <summary>Metres from the asphalt up to which each strip reaches.</summary>
    private static readonly (float Until, SurfaceKind Kind, uint Color)[] Strips =
    [
        (13, SurfaceKind.Land, MownBack),
        (19, SurfaceKind.Land, Mown),
        (23, SurfaceKind.Stone, 0xC4AC88),
        (30, SurfaceKind.Land, Mown),
        (37, SurfaceKind.Land, MownBack),
        (44, SurfaceKind.Land, Mown),
        (51, SurfaceKind.Land, MownBack),
    ];

    public override void Build(Site site)
    {
        new Pavement(Side, Start - Pavement.Start).Build(site);
        // The long pieces of the lawn overlap the shorter ones of the pavement, or gaps would show between them.
        var from = Start - 0.3f;
        var bands = new List<Band>();
        foreach (var (until, kind, color) in Strips.Append((Until, SurfaceKind.Stone, 0xA49E94u)))
        {
            bands.Add(new(from, Level, until, Level, kind, color));
            from = until;
        }
        new ExtrudedProfile(Side, [.. bands]) { Step = 12 }.Build(site);
    }

    /// <summary>A tree with its shade painted under it, since most of the lawn is beyond the reach of the shadow map.</summary>
    public static Prop Shaded(Prop tree) =>
        tree with
        {
            Shape = b =>
            {
                tree.Shape(b);
                if (b.IsShadow)
                    return;
                b.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * b.Place;
                b.In(SurfaceKind.Matt, 0x3C5428).Disc(Vector3.UnitZ * 0.06f, 4.5f, 7);
            },
        };
}
