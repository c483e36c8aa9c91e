namespace Slipline.Content.Maps;

/// <summary>Props all over a round area away from the road: woods on a hill, houses around a bay.</summary>
internal sealed record Woodland(float X, float Z, float Radius, int Count, params Prop[] Props) : Scenery
{
    private const float FromYard = 45;
    private const float TreeLine = 190;

    public float FromRoad { get; init; } = 70;
    public float Grouped { get; init; } = 0.5f;

    /// <summary>The least upward component of the ground's normal: lower values allow steeper ground.</summary>
    public float Steepest { get; init; } = 0.72f;

    public float Smallest { get; init; } = 0.8f;
    public float Largest { get; init; } = 1.3f;

    public override void Build(Site site)
    {
        var seed = (int)(X * 3 + Z * 7);
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(PositionRandom.Roll(i, 0, seed) * MathF.Tau);
            var away = MathF.Sqrt(PositionRandom.Roll(i, 1, seed)) * Radius;
            var (x, z) = (X + cos * away, Z + sin * away);
            if (TerrainNoise.Rough(x / 130, z / 130, 2, seed) < (Grouped - 0.5f) * 1.6f - 0.2f)
                continue;
            var toRoad = MathF.Abs(site.Road.Find(x, z).Offset) - site.Road.HalfWidth;
            if (toRoad < FromRoad || site.Land.Yard?.DistanceInside(x, z) > -FromYard)
                continue;
            var height = site.Ground.Height(x, z);
            if (
                height < site.Road.Plan.Land.SeaLevel + 3
                || height > site.Road.Plan.Land.SeaLevel + TreeLine
                || site.Ground.Flatness(x, z, 12) < Steepest
            )
                continue;
            var prop = Props[(int)(PositionRandom.Roll(i, 2, seed) * Props.Length)];
            var place =
                Matrix4x4.CreateScale(float.Lerp(Smallest, Largest, PositionRandom.Roll(i, 3, seed)))
                * Matrix4x4.CreateRotationY(PositionRandom.Roll(i, 4, seed) * MathF.Tau)
                * Matrix4x4.CreateTranslation(x, height, z);
            site.Put(prop, place, isDistant: true);
        }
    }
}
