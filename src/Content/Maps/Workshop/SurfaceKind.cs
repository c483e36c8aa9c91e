namespace Slipline.Content.Maps;

/// <summary>What a surface in the landscape is made of. Its colour is painted on each shape; the light of the day decides the rest.</summary>
internal enum SurfaceKind
{
    /// <summary>The ground beside the road.</summary>
    Land,

    /// <summary>The ground further off, with thickets on it.</summary>
    Scrub,
    Fields,
    Rock,
    Asphalt,
    Matt,
    Satin,

    /// <summary>The galvanised steel of crash barriers.</summary>
    Rail,

    /// <summary>Walls of houses, stained by the weather.</summary>
    Plaster,

    /// <summary>Laid stones.</summary>
    Stone,

    /// <summary>Sheet metal with ribs.</summary>
    Ribbed,

    /// <summary>The ground of yards.</summary>
    Concrete,

    /// <summary>Lines on that ground.</summary>
    Paint,

    /// <summary>Walls with many windows, seen from far away.</summary>
    Facade,

    /// <summary>Clipped hedges and pots of flowers.</summary>
    Leaves,

    /// <summary>Cut-out pictures from the sheet of plants.</summary>
    Plants,

    /// <summary>Sails and wires, which are seen from both sides.</summary>
    Cloth,
    Containers,

    /// <summary>The inside of tunnels, which no daylight reaches.</summary>
    Tiles,
    Glass,

    /// <summary>Glass with somebody at home: shines after dark.</summary>
    LitWindow,

    /// <summary>Boards with writing.</summary>
    Sign,

    /// <summary>Boards with writing that shine after dark.</summary>
    LitSign,

    /// <summary>Lamps and signs that shine after dark.</summary>
    Lamp,

    /// <summary>Tubes and panels that shine in their own colour after dark.</summary>
    Neon,

    /// <summary>Lights that are always on.</summary>
    AlwaysLit,

    /// <summary>Signals that are always on.</summary>
    RedLight,
    GreenLight,
    Sea,
    Foam,
}
