namespace Slipline.Content.Maps;

/// <summary>
/// The material of a surface in the landscape. Its colour comes from the vertices; see <see cref="MapMaterials"/> for the
/// rest.
/// </summary>
internal enum SurfaceKind
{
    /// <summary>The ground beside the road.</summary>
    Land,

    /// <summary>Distant ground with thickets.</summary>
    Scrub,
    Fields,
    Rock,
    Asphalt,
    Matt,
    Satin,

    /// <summary>The galvanised steel of crash barriers.</summary>
    Rail,

    /// <summary>Weathered walls of houses.</summary>
    Plaster,

    /// <summary>Single rocks with cracks and lichen.</summary>
    Boulder,

    /// <summary>Masonry.</summary>
    Stone,

    /// <summary>The walls of storehouses and sheds, with doors and windows. The harbour's theme brings their texture.</summary>
    Storehouse,

    /// <summary>Corrugated sheet metal.</summary>
    Ribbed,

    /// <summary>The ground of yards.</summary>
    Concrete,

    /// <summary>Painted lines and paving on the ground.</summary>
    Paint,

    /// <summary>Walls with many windows.</summary>
    Facade,

    /// <summary>Clipped hedges and pots of flowers.</summary>
    Leaves,

    /// <summary>Alpha-tested pictures from <see cref="PlantSheet"/>.</summary>
    Plants,

    /// <summary>Sails and wires, which are visible from both sides.</summary>
    Cloth,
    Containers,

    /// <summary>The lining of tunnels.</summary>
    Tiles,
    Glass,

    /// <summary>Windows that are lit after dark.</summary>
    LitWindow,

    /// <summary>Signs with text.</summary>
    Sign,

    /// <summary>Signs with text that are lit after dark.</summary>
    LitSign,

    /// <summary>Lamps that shine after dark.</summary>
    Lamp,

    /// <summary>Tubes and panels that shine in their own colour, brighter after dark.</summary>
    Neon,

    /// <summary>Lights that are always on.</summary>
    AlwaysLit,

    /// <summary>Signals that are always on.</summary>
    RedLight,
    GreenLight,
    Sea,
    Foam,
}
