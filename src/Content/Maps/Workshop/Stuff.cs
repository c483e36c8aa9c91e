namespace Slipline.Content.Maps.Workshop;

/// <summary>What a surface in the landscape is made of. Its colour is painted on each shape; the light of the day decides the rest.</summary>
internal enum Stuff
{
    Land,
    Asphalt,
    Matt,
    Satin,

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
    Leaves,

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

    /// <summary>Lights that are always on.</summary>
    AlwaysLit,
    Sea,
    Foam,
}
