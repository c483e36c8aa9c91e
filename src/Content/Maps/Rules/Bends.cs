namespace Slipline.Content.Maps;

/// <summary>Boards with arrows on the outside of every sharp bend, for both directions.</summary>
internal sealed record Bends : Scenery
{
    private const float Every = 16;
    private const float Look = 30;
    private const float SharpAngle = 10.5f;

    private static readonly Prop Left = Roadside.Chevron(-1);
    private static readonly Prop Right = Roadside.Chevron(1);

    public override void Build(Site site)
    {
        for (var at = site.From; at < site.To; at += Every)
        {
            var turn = Angles.Signed(site.Road.Curve.At(at - Look).Forward, site.Road.Curve.At(at + Look).Forward, Vector3.UnitY);
            if (MathF.Abs(turn) < SharpAngle)
                continue;
            // The outside of a right bend is on the left.
            var outside = turn > 0 ? -1 : 1;
            var offset = outside * (site.Road.HalfWidth + 1.7f);
            site.Diorama.Put(turn > 0 ? Right : Left, site.Place(at, offset, Facing.Any, 0.5f));
        }
    }
}
