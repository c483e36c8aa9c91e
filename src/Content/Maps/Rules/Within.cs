namespace Slipline.Content.Maps;

/// <summary>Applies rules to a range of the road other than their stretch.</summary>
internal sealed record Within(float From, float To, params Scenery[] Rules) : Scenery
{
    public override void Build(Site site)
    {
        foreach (var rule in Rules)
            rule.Build(site with { From = From, To = To });
    }
}

/// <summary>A prop that spans the road, at each of some distances: its origin on the road's line, its front towards the traffic.</summary>
internal sealed record Overhead(Prop Prop, params float[] Distances) : Scenery
{
    public override void Build(Site site)
    {
        foreach (var distance in Distances)
            site.Put(Prop, site.Road.Place(distance, 0, turn: 180));
    }
}
