namespace Slipline.Content.Maps;

/// <summary>A field of long hedges beside the road, such as lavender or vines. The land has to be level with the road there.</summary>
internal sealed record Rows(Side Side, float Nearest, float Furthest, float Every, float Height, uint Low, uint High) : Scenery
{
    private const float Buried = 1.6f;

    public override void Build(Site site)
    {
        var bands = new List<Band>();
        var row = 0;
        for (var at = Nearest; at < Furthest; at += Every, row++)
        {
            var half = Every * 0.32f;
            // From afar every second row is enough.
            var onlyNear = row % 2 == 1;
            bands.Add(new(at, -Buried, at + half * 0.7f, Height, SurfaceKind.Land, Low, onlyNear));
            bands.Add(new(at + half * 0.7f, Height, at + half * 1.3f, Height, SurfaceKind.Land, High, onlyNear));
            bands.Add(new(at + half * 1.3f, Height, at + half * 2, -Buried, SurfaceKind.Land, Low, IsOnlyNear: true));
        }
        new ExtrudedProfile(Side, [.. bands]) { Step = 3 }.Build(site);
    }
}
