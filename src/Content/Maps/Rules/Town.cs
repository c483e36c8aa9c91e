/*
 * Rolls an angle and a distance for each house, snaps the spot to a grid of 46 m and skips it if
 * the cell is taken or too near the road, the yard or the shore. Count is therefore an upper
 * limit.
 */
namespace Slipline.Content.Maps;

/// <summary>Many houses in straight streets, with towers in the middle: a distant town that the player never reaches.</summary>
internal sealed record Town(float X, float Z, float Radius, int Count) : Scenery
{
    private const float Block = 46;
    private const float FromRoad = 70;

    public override void Build(Site site)
    {
        var taken = new HashSet<(int, int)>();
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(PositionRandom.Roll(i, 0, (int)X) * MathF.Tau);
            var away = PositionRandom.Roll(i, 1, (int)X) * Radius;
            var cell = ((int)MathF.Round((X + cos * away) / Block), (int)MathF.Round((Z + sin * away) / Block));
            // A cell stays taken even if a later check rejects it.
            if (!taken.Add(cell))
                continue;
            var (x, z) = (cell.Item1 * Block, cell.Item2 * Block);
            // Without a yard the comparison with null is false, so only the road counts.
            if (MathF.Abs(site.Road.Find(x, z).Offset) < FromRoad || site.Land.Yard?.DistanceInside(x, z) > -60)
                continue;
            if (site.Land.Shore.Measure(x, z).Inland < 30)
                continue;
            // The chance of a tower falls from 0.75 in the middle to 0 at half the radius.
            var house = PositionRandom.Roll(i, 2, (int)X) < 0.75f - 1.5f * away / Radius ? Skyline.Tower : Skyline.Tenement;
            site.Diorama.PutDistant(
                house,
                Matrix4x4.CreateRotationY(i % 2 * MathF.PI / 2) * Matrix4x4.CreateTranslation(x, site.Ground.Height(x, z), z)
            );
        }
    }
}
