namespace Slipline.Content.Maps;

/// <summary>Randomly scattered props between two distances from the asphalt, never in the water or on a rock face.</summary>
internal sealed record Scatter(Side Side, float Nearest, float Furthest, float Per100Metres, params Prop[] Props) : Scenery
{
    private const float FromRailway = 9;

    /// <summary>0 spreads them evenly, 1 gathers them in groups.</summary>
    public float Grouped { get; init; } = 0.4f;

    /// <summary>The least upward component of the ground's normal: lower values allow steeper ground.</summary>
    public float Steepest { get; init; } = 0.8f;

    public float Smallest { get; init; } = 0.75f;
    public float Largest { get; init; } = 1.25f;

    public override void Build(Site site)
    {
        var seed = (int)(site.From * 7 + Nearest * 13 + Per100Metres * 5 + Props[0].Name.Length);
        var wanted = (int)(site.Length / 100 * Per100Metres);
        foreach (var side in Site.Factors(Side))
        {
            for (var i = 0; i < wanted; i++)
            {
                float Chance(int of) => PositionRandom.Roll(i * 8 + of, side, seed);
                var distance = site.From + site.Length * Chance(0);
                // Denser near the road, where they are seen.
                var beside = float.Lerp(Nearest, Furthest, MathF.Pow(Chance(1), 1.5f));
                var place = site.Place(
                    distance,
                    side * (site.Road.HalfWidth + beside),
                    Facing.Any,
                    Chance(2),
                    float.Lerp(Smallest, Largest, Chance(3))
                );
                var (x, z) = (place.M41, place.M43);
                if (Grouped > 0 && TerrainNoise.At(x / 45, z / 45, seed) < (Grouped - 0.5f) * 0.8f)
                    continue;
                var prop = Props[(int)(Chance(4) * Props.Length)];
                if (IsFree(site, x, z) && site.HasRoomFor(prop, place))
                    site.Put(prop, place);
            }
        }
    }

    private bool IsFree(Site site, float x, float z)
    {
        var (_, offset) = site.Road.Find(x, z);
        return MathF.Abs(offset) - site.Road.HalfWidth >= Nearest - 0.5f
            && site.Ground.Height(x, z) > site.Road.Plan.Land.SeaLevel + 1.6f
            && site.Parts.Railway.All(point => Vector2.Distance(new(point.Position.X, point.Position.Z), new(x, z)) > FromRailway)
            && site.Ground.Flatness(x, z, 2) > Steepest;
    }
}
