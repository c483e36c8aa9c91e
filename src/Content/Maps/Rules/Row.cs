using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Rules;

/// <summary>Props in a line along the road, evenly spaced, at a distance from the asphalt.</summary>
internal sealed record Row(Side Side, float Beside, float Every, params Prop[] Props) : Scenery
{
    public Facing Facing { get; init; } = Facing.Road;

    /// <summary>Metres by which the row begins later.</summary>
    public float Shift { get; init; }

    /// <summary>Stands on the road's own height, as on a bridge or a pavement.</summary>
    public float? LiftFromRoad { get; init; }

    /// <summary>The part of places that stay empty.</summary>
    public float Gaps { get; init; }

    /// <summary>Where the lamp hangs, for rows of lamps: its height, and metres from the row towards the road.</summary>
    public (float Height, float TowardsRoad)? Light { get; init; }

    /// <summary>The size of what cars bump into, for rows that stand in a yard.</summary>
    public Vector3? Solid { get; init; }

    public override void Build(Site site)
    {
        var count = Math.Max(1, (int)((site.Length - Shift) / Every));
        foreach (var side in Site.Factors(Side))
        {
            for (var i = 0; i < count; i++)
            {
                var chance = Dice.Roll(i, side, (int)(site.From + Beside * 10));
                if (chance < Gaps) continue;
                var distance = site.From + Shift + (i + 0.5f) * Every;
                if (distance > site.To - 1) break;
                var offset = side * (site.Road.HalfWidth + Beside);
                var place = site.Place(distance, offset, Facing, chance, 1, LiftFromRoad);
                site.Diorama.Put(Props[(int)(Dice.Roll(i, side, 77) * Props.Length)], place);
                if (Solid is { } size) site.Parts.Solids.Add(new Solid(place, size));
                if (Light is { } light)
                    site.Lamps.Add(new LampPost(site.Road.Point(distance, offset - side * light.TowardsRoad, light.Height), light.Height * 2.6f));
            }
        }
    }
}
