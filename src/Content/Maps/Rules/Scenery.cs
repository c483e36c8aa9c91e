namespace Slipline.Content.Maps;

/// <summary>Something that a map's author puts beside the road: a rule that places props, or builds along a stretch.</summary>
internal abstract record Scenery
{
    public abstract void Build(Site site);
}

internal enum Side
{
    Left,
    Right,
    Both,
}

/// <summary>Where the front of a thing points.</summary>
internal enum Facing
{
    /// <summary>To the road.</summary>
    Road,

    /// <summary>To the drivers who pass on its side.</summary>
    Traffic,

    /// <summary>Anywhere.</summary>
    Any,
}
