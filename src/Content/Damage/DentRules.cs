namespace Slipline.Content.Damage;

/// <summary>How the body of a car gives way. Metres, where nothing else is said.</summary>
internal sealed record DentRules
{
    /// <summary>The player's car survives several hits, and is seen from close behind.</summary>
    public static readonly DentRules Player = new()
    {
        MaxDepthAtEnds = 0.42f,
        MaxDepthAtSides = 0.17f,
        CrushedAtOnce = 0.7f,
        AddsUp = true,
        Folding = 0.7f,
        Widening = 1,
        MinHalfWidth = 0.15f,
        MaxHalfWidth = float.PositiveInfinity,
        LoosensFront = true,
        RearFromAhead = 0.8f,
        MaxHeightOfLooseRear = float.PositiveInfinity,
    };

    /// <summary>
    /// Traffic cars are mostly hit once, and seen from farther away, where many folds look like shards. They crumple deeper, and give way
    /// on the whole nose, unless only a corner was hit.
    /// </summary>
    public static readonly DentRules Traffic = new()
    {
        MaxDepthAtEnds = 0.525f,
        MaxDepthAtSides = 0.2125f,
        CrushedAtOnce = 1,
        Folding = 0.5f,
        Widening = 1.6f,
        MinHalfWidth = 0.55f,
        MaxHalfWidth = 1.2f,
        // Vans, buses and lorries have neither a boot lid nor a bumper to lose.
        MaxHeightOfLooseRear = 1.8f,
        HasUndercarriage = true,
        DarkensLamps = true,
    };

    /// <summary>By which the nose and the tail can be pushed in.</summary>
    public required float MaxDepthAtEnds { get; init; }
    public required float MaxDepthAtSides { get; init; }

    /// <summary>Share of what can still give way that the hardest hit crushes.</summary>
    public required float CrushedAtOnce { get; init; }

    /// <summary>Whether a second hit in the same place goes deeper than the first.</summary>
    public bool AddsUp { get; init; }

    /// <inheritdoc cref="Dent.Folding"/>
    public required float Folding { get; init; }

    /// <summary>Width of a dent, relative to the width on which the car was hit.</summary>
    public required float Widening { get; init; }
    public required float MinHalfWidth { get; init; }
    public required float MaxHalfWidth { get; init; }

    /// <summary>Whether hits open the bonnet and tear off the front bumper.</summary>
    public bool LoosensFront { get; init; }

    /// <summary>
    /// How much a hit to the front half loosens boot and rear bumper, compared with one to the rear. Without it, the damage of a head-on
    /// crash would be out of the camera's sight.
    /// </summary>
    public float RearFromAhead { get; init; }

    /// <summary>Height of the tallest car with a boot and a bumper that come loose.</summary>
    public required float MaxHeightOfLooseRear { get; init; }

    /// <summary>Whether the car shows its axles after a hit, as it may roll over.</summary>
    public bool HasUndercarriage { get; init; }

    /// <summary>Whether the glow of a lamp goes out in a dent. That of the player's car depends on its health.</summary>
    public bool DarkensLamps { get; init; }
}
