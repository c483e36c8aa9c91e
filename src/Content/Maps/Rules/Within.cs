namespace Slipline.Content.Maps;

/// <summary>Applies rules to a given range of the road instead of their whole stretch.</summary>
internal sealed record Within(float From, float To, params Scenery[] Rules) : Scenery
{
    public override void Build(Site site)
    {
        foreach (var rule in Rules)
            rule.Build(site with { From = From, To = To });
    }
}

/// <summary>
/// A prop that spans the road at each of the given distances. Its origin is on the road's line, its front faces the traffic.
/// </summary>
internal sealed record Overhead(Prop Prop, params float[] Distances) : Scenery
{
    public override void Build(Site site)
    {
        foreach (var distance in Distances)
            site.Put(Prop, site.Road.Place(distance, 0, turn: 180));
    }
}
