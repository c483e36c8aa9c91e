namespace Slipline.Content.Maps;

/// <summary>How far away a thing is still worth its triangles.</summary>
internal enum DrawDistance
{
    Near,
    Midway,
    Far,

    /// <summary>From everywhere: towers, bridges, whatever one drives towards.</summary>
    Landmark,
}

/// <summary>
/// A thing that can stand in the landscape, shaped around its own origin with its front towards +z. It is shaped twice:
/// once for close by, and once, simpler, for the distance.
/// </summary>
internal sealed record Prop(string Name, DrawDistance DrawDistance, Action<PropBuilder> Shape)
{
    /// <summary>Half its width, for what is so wide that its foot has to follow the slope.</summary>
    public float Spread { get; init; }

    /// <summary>Its lamps, in its own space.</summary>
    public LampPost[] Lights { get; init; } = [];

    /// <summary>What cars bump into where they can reach it, in its own space.</summary>
    public CollisionBox[] Solids { get; init; } = [];
}
