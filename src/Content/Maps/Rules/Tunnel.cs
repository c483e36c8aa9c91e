using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Rules;

/// <summary>Lines the whole stretch with lit walls and a vault, and sets a portal at both ends.</summary>
internal sealed record Tunnel : Scenery
{
    private const float PortalHeight = 12;
    private const float PortalWidth = 17;
    private const uint Stone = 0xB8A58C;

    /// <summary>From the foot of a wall to the crown of the vault: metres from the asphalt's edge, and above it. The crown lies over the road's middle.</summary>
    private static readonly (float Out, float Up)[] Vault = [(RoadCollision.WallBeside, -0.4f), (RoadCollision.WallBeside, 3.4f), (-0.7f, 5.3f), (-4, 6.7f)];

    private const float Crown = 7.1f;
    private const float LampEvery = 22;

    public override void Build(Site site)
    {
        var half = site.Road.HalfWidth;
        var bands = new List<Band>();
        for (var i = 0; i + 1 < Vault.Length; i++)
            bands.Add(new(Vault[i].Out, Vault[i].Up, Vault[i + 1].Out, Vault[i + 1].Up, Stuff.Tiles, i == 0 ? 0xE9E2D2 : 0x8C8478u));
        bands.Add(new(Vault[^1].Out, Vault[^1].Up, -half, Crown, Stuff.Tiles, 0x7C756B));
        // A line of light along both walls and a dark band under it.
        bands.Add(new(0.7f, 3.15f, 0.7f, 3.33f, Stuff.AlwaysLit, 0xFFE3B0));
        bands.Add(new(0.72f, 1.1f, 0.72f, 1.35f, Stuff.Tiles, 0xC8702C, IsOnlyNear: true));
        bands.Add(new(0, 0.02f, 0.76f, 0.16f, Stuff.Tiles, 0x9A948A));
        new Along(Side.Both, [.. bands]) { Step = 3 }.Build(site);

        for (var at = site.From + LampEvery / 2; at < site.To; at += LampEvery) site.Lamps.Add(new LampPost(site.Road.Point(at, 0, Crown - 1), 16));

        Portal(site, site.From, -1);
        Portal(site, site.To, 1);
    }

    /// <summary>A stone front around the mouth, which looks along the road or against it.</summary>
    private static void Portal(Site site, float at, int facing) => site.Diorama.Shape(site.Road.Point(at, 0), Seen.Far, (int)at, b =>
    {
        var half = site.Road.HalfWidth;
        b.Place = site.Road.Place(at, 0);
        b.In(Stuff.Matt, Stone);
        (float X, float Y)[] mouth = [.. Vault.Select(p => (half + p.Out, p.Up)), (0, Crown)];
        (float X, float Y)[] outline = [(PortalWidth, -0.4f), (PortalWidth, 6), (PortalWidth * 0.9f, PortalHeight * 0.8f), (half * 0.8f, PortalHeight), (0, PortalHeight + 0.6f)];
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i + 1 < mouth.Length; i++)
            {
                var z = facing * 0.6f;
                Vector3 P((float X, float Y) p) => new(p.X * side, p.Y, z);
                Face(P(mouth[i]), P(outline[i]), P(outline[i + 1]), P(mouth[i + 1]));
                // The depth of the front, and its coping.
                Face(P(mouth[i]), P(mouth[i + 1]), P(mouth[i + 1]) with { Z = -z }, P(mouth[i]) with { Z = -z });
                b.Mesh.Color = Color.Hex(0xD8C8AC);
                Face(P(outline[i + 1]), P(outline[i]), P(outline[i]) with { Z = -z * 3 }, P(outline[i + 1]) with { Z = -z * 3 });
                b.Mesh.Color = Color.Hex(Stone);
            }

            void Face(Vector3 p, Vector3 q, Vector3 r, Vector3 s) { if (side * facing > 0) b.Mesh.Face(p, q, r, s); else b.Mesh.Face(s, r, q, p); }
        }
        b.In(Stuff.AlwaysLit, 0xFFE3B0).Box(-0.5f, Crown + 0.7f, facing * 0.62f - 0.05f, 0.5f, Crown + 1.2f, facing * 0.62f + 0.05f);
    });
}
