/*
 * Builds a bridge around a stretch of road: first the deck, as an ExtrudedProfile, then the pylons
 * with their cables, then piers wherever no pylon is close. Pylons holds shares from 0 to 1, which
 * Build turns into distances along the road. Pier and Pylon draw in the road's own frame at such a
 * distance, with y = 0 at the road's surface.
 */
namespace Slipline.Content.Maps;

/// <summary>Carries the whole stretch on piers, with a cable-stayed pylon at each of the given shares of its length.</summary>
internal sealed record Bridge(params float[] Pylons) : Scenery
{
    private const float PylonHeight = 46;
    private const float DeckEdge = 1.15f;
    private const float DeckDepth = 1.7f;
    private const float CableEvery = 13;
    private const int CablesEachWay = 8;
    private const float PierEvery = 58;

    private const uint Concrete = 0xC9C2B6;
    private const uint White = 0xF4F1EA;

    public override void Build(Site site)
    {
        // Half a cross-section, drawn on both sides. The last band runs inwards by the road's half
        // width, so the two halves of the underside meet below the road's line.
        new ExtrudedProfile(
            Side.Both,
            new(0, 0.02f, DeckEdge, 0.02f, SurfaceKind.Matt, Concrete),
            new(DeckEdge, 0.02f, DeckEdge, -DeckDepth, SurfaceKind.Matt, White),
            new(DeckEdge, -DeckDepth, -site.Road.HalfWidth, -DeckDepth - 0.5f, SurfaceKind.Matt, 0x8D877D)
        )
        {
            Step = 4,
            DrawDistance = DrawDistance.Landmark,
        }.Build(site);

        var pylons = Pylons.Select(part => site.From + part * site.Length).ToArray();
        foreach (var at in pylons)
            site.Diorama.Shape(site.Road.Point(at, 0), DrawDistance.Landmark, (int)at, b => Pylon(site, b, at));
        for (var at = site.From + PierEvery / 2; at < site.To; at += PierEvery)
        {
            // Piers closer than 34.8 m to a pylon are dropped. A pylon midway between two piers is
            // 29 m from each and replaces both; one at a pier's own spot replaces just that pier.
            if (pylons.Any(pylon => MathF.Abs(pylon - at) < PierEvery * 0.6f))
                continue;
            site.Diorama.Shape(site.Road.Point(at, 0), DrawDistance.Landmark, (int)at, b => Pier(site, b, at));
        }
    }

    private static void Pier(Site site, PropBuilder b, float at)
    {
        b.Place = site.Road.Place(at, 0);
        b.In(SurfaceKind.Matt, Concrete).Block(-4.5f, -60, -1.1f, 4.5f, -DeckDepth - 0.4f, 1.1f);
        b.Box(-7.5f, -DeckDepth - 1.6f, -1.3f, 7.5f, -DeckDepth - 0.2f, 1.3f);
    }

    private static void Pylon(Site site, PropBuilder b, float at)
    {
        var legs = site.Road.HalfWidth + DeckEdge + 0.9f;
        b.Place = site.Road.Place(at, 0);
        b.In(SurfaceKind.Matt, White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The legs lean towards each other above the road.
            b.Leg(new(side * legs, -60, 0), new(side * legs, 0, 0), 1.5f, 1.3f);
            b.Leg(new(side * legs, 0, 0), new(side * 3.4f, PylonHeight, 0), 1.3f, 0.85f);
        }
        b.Box(-legs, -DeckDepth - 2, -1, legs, -DeckDepth - 0.1f, 1);
        b.Box(-5.2f, 29, -0.9f, 5.2f, 31, 0.9f);
        b.Box(-3.6f, PylonHeight - 1.2f, -0.9f, 3.6f, PylonHeight + 0.4f, 0.9f);
        b.In(SurfaceKind.RedLight, 0xFF3A2A).Box(-0.25f, PylonHeight + 0.4f, -0.25f, 0.25f, PylonHeight + 1, 0.25f);

        // Road.Point already gives places on the map, so the pylon's own frame must be dropped
        // before the cables are drawn.
        b.Place = Matrix4x4.Identity;
        b.In(SurfaceKind.Matt, 0xE8E6E0);
        for (var i = 1; i <= CablesEachWay; i++)
            foreach (var along in (ReadOnlySpan<int>)[-1, 1])
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Cables meet the deck 17 to 108 m from the pylon. Those that would end beyond the
                // stretch are left out.
                var foot = at + along * (i * CableEvery + 4);
                if (foot < site.From || foot > site.To)
                    continue;
                // The longest cable starts highest: 45 m up for the eighth, 31.7 m for the first.
                var height = PylonHeight - 1 - (CablesEachWay - i) * 1.9f;
                // The same slant as the upper legs, from their foot at the road to 3.4 m at the
                // top, so each cable starts on a leg. Change both together.
                var lean = float.Lerp(legs, 3.4f, height / PylonHeight);
                b.Bar(
                    site.Road.Point(at, side * lean, height),
                    site.Road.Point(foot, side * (site.Road.HalfWidth + DeckEdge - 0.2f), 0),
                    b.IsFar ? 0.13f : 0.08f,
                    3
                );
            }
    }
}
