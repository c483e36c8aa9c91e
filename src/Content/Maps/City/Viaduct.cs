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
    private const float Start = 1.4f;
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

/// <summary>A lawn at the height of the road, between two paths.</summary>
internal sealed record Lawn(Side Side, float Width) : Scenery
{
    private const float PathWidth = 6;

    public override void Build(Site site)
    {
        new Pavement(Side, PathWidth).Build(site);
        new ExtrudedProfile(
            Side,
            new(1.4f + PathWidth, 0.3f, 1.4f + Width, 0.9f, SurfaceKind.Land, 0x6C9C3C),
            new(1.4f + Width, 0.9f, 1.4f + Width, -4, SurfaceKind.Matt, 0x8C8880, IsOnlyNear: true)
        )
        {
            Step = 6,
        }.Build(site);
    }
}
