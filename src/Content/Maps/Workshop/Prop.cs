namespace Slipline.Content.Maps;

/// <summary>The distance up to which a prop is drawn.</summary>
internal enum DrawDistance
{
    Near,
    Midway,
    Far,

    /// <summary>Drawn at any distance: towers, bridges and other landmarks.</summary>
    Landmark,
}

/// <summary>
/// A shape that can be placed in the landscape, built around its own origin with its front towards +z. It is built twice: in
/// full, and simplified for the distance.
/// </summary>
internal sealed record Prop(string Name, DrawDistance DrawDistance, Action<PropBuilder> Shape)
{
    /// <summary>Half the width of a wide prop whose foot has to follow the slope.</summary>
    public float Spread { get; init; }

    /// <summary>The steepest slope that its foot can follow, in metres of rise per metre.</summary>
    public float MaxLean { get; init; } = float.PositiveInfinity;

    /// <summary>On a slope, its foot sinks into the ground and does not follow it: round things would look sheared.</summary>
    public bool SinksIntoSlopes { get; init; }

    /// <summary>
    /// A plant of crossed pictures: whichever way it is placed, it is turned so that the traffic sees none of them edge on.
    /// </summary>
    public bool IsTurnedToRoad { get; init; }

    /// <summary>A model that is added when the map loads, and drawn instead of the shape.</summary>
    public MoverKind? Model { get; init; }

    /// <summary>Lamps, in the prop's own space.</summary>
    public LampPost[] Lights { get; init; } = [];

    /// <summary>Collision boxes, in the prop's own space. They are left out where no car can reach them.</summary>
    public CollisionBox[] Solids { get; init; } = [];
}
