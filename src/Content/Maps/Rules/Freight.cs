using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Rules;

/// <summary>Fills what is left of a yard with blocks of containers, with alleys between them. It comes last.</summary>
internal sealed record Freight(params Vector3[] Free) : Scenery
{
    // Places are x and z of a circle that stays free, and its radius.

    private const float StepX = 44;
    private const float StepZ = 27;
    private const float FromRoad = 17;
    private const float FromWall = 14;
    private const float FromOthers = 34;
    private const float Chance = 0.72f;

    public override void Build(Site site)
    {
        var yard = site.Land.Yard ?? throw new InvalidOperationException("Only a map with a yard has room for freight.");
        for (var i = -20; i < 20; i++)
            for (var j = -20; j < 20; j++)
            {
                var (x, z) = (i * StepX + j % 2 * 9, j * StepZ);
                if (Dice.Roll(i, j, 61) > Chance || yard.DistanceInside(x, z) < FromWall + 12) continue;
                if (MathF.Abs(site.Road.Find(x, z).Offset) < site.Road.HalfWidth + FromRoad) continue;
                if (Free.Any(place => Vector2.Distance(new(place.X, place.Y), new(x, z)) < place.Z)) continue;
                if (site.Parts.Solids.Any(solid => MathF.Abs(solid.Place.M41 - x) < FromOthers && MathF.Abs(solid.Place.M43 - z) < FromOthers * 0.6f)) continue;
                new ContainerBlock(x, z, 0, Dice.Roll(i, j, 62) < 0.4f ? 1 : 2, 2 + (int)(Dice.Roll(i, j, 63) * 3.9f), 1 + (int)(Dice.Roll(i, j, 64) * 3.9f)).Build(site);
            }
    }
}
