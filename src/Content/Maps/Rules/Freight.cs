/*
 * Tries every cell of a fixed grid of 40 by 40 around the map's origin and puts at most one
 * container block in each. A cell is dropped by a roll, near the wall or inside a free circle, and
 * only then is a block made and tested for room. Each block put adds its solids to the site, so
 * later cells keep an alley from it.
 */
namespace Slipline.Content.Maps;

/// <summary>Fills the free space of a yard with blocks of containers and alleys between them.</summary>
/// <param name="Free">Circles that stay empty: x, z and radius.</param>
internal sealed record Freight(params Vector3[] Free) : Scenery
{
    private const float StepX = 44;
    private const float StepZ = 27;
    private const float FromRoad = 16;
    private const float FromWall = 30;
    private const float Alley = 11;
    private const float Chance = 0.66f;

    public override void Build(Site site)
    {
        var yard = site.Land.Yard ?? throw new InvalidOperationException("Only a map with a yard has room for freight.");
        for (var i = -20; i < 20; i++)
        for (var j = -20; j < 20; j++)
        {
            var (x, z) = (i * StepX, j * StepZ);
            if (PositionRandom.Roll(i, j, 61) > Chance || yard.DistanceInside(x, z) < FromWall)
                continue;
            if (Free.Any(place => Vector2.Distance(new(place.X, place.Y), new(x, z)) < place.Z))
                continue;
            // From 2 up: a roll of 0.5 gives 2 + (int)1.95 = 3.
            var highest = 2 + (int)(PositionRandom.Roll(i, j, 64) * 3.9f);
            var block = Containers.Block(2, 3 + (int)(PositionRandom.Roll(i, j, 63) * 2.9f), highest - 1, highest);
            var place = Matrix4x4.CreateTranslation(x, YardShape.Drawn, z);
            if (site.HasRoomFor(block, place, FromRoad, Alley))
                site.Put(block, place);
        }
    }
}
