namespace Slipline.Content.Maps;

/// <summary>Evenly spaced props in a line along the road, in metres from the asphalt. A solid prop without room leaves a gap.</summary>
internal sealed record Row(Side Side, float Beside, float Every, params Prop[] Props) : Scenery
{
    public Facing Facing { get; init; } = Facing.Road;

    /// <summary>Metres by which the row starts later.</summary>
    public float Shift { get; init; }

    /// <summary>Metres above the road's surface, as on a bridge or a pavement. Null: on the land.</summary>
    public float? LiftFromRoad { get; init; }

    /// <summary>Share of the places that stay empty.</summary>
    public float Gaps { get; init; }

    /// <summary>Takes the props in turn, so that no two neighbours are the same. Otherwise they are random.</summary>
    public bool IsInTurn { get; init; }

    public override void Build(Site site)
    {
        var count = Math.Max(1, (int)((site.Length - Shift) / Every));
        foreach (var side in Site.Factors(Side))
        {
            for (var i = 0; i < count; i++)
            {
                var chance = PositionRandom.Roll(i, side, (int)(site.From + Beside * 10));
                if (chance < Gaps)
                    continue;
                var distance = site.From + Shift + (i + 0.5f) * Every;
                if (distance > site.To - 1)
                    break;
                var offset = site.Road.Beside(side, Beside);
                var place = site.Place(distance, offset, Facing, PositionRandom.Roll(i, side, 78), 1, LiftFromRoad);
                var prop = Props[IsInTurn ? i % Props.Length : (int)(PositionRandom.Roll(i, side, 77) * Props.Length)];
                if (site.HasRoomFor(prop, place))
                    site.Put(prop, place);
            }
        }
    }
}
