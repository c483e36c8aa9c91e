namespace Slipline.Content.Maps;

/// <summary>A rule of a map's plan that places props or builds along a stretch of the road.</summary>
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

/// <summary>The direction in which the front of a prop points.</summary>
internal enum Facing
{
    /// <summary>To the road.</summary>
    Road,

    /// <summary>To the traffic that passes on its side.</summary>
    Traffic,

    /// <summary>In a random direction.</summary>
    Any,
}
