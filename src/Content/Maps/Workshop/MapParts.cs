using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>Everything that the scenery rules have added to a map. Land and road are separate.</summary>
internal sealed class MapParts
{
    public SceneryBatcher Diorama { get; } = new();
    public List<LampPost> Lamps { get; } = [];
    public List<CollisionBox> Solids { get; } = [];
    public List<Mover> Movers { get; } = [];
    public List<Waypoint> Railway { get; } = [];
}

/// <summary>Scenery that is no part of the baked meshes, since it moves by itself or is a car of the traffic.</summary>
internal readonly record struct Mover(MoverKind Kind, Matrix4x4 Place);

internal enum MoverKind
{
    TurbineRotor,
    FerrisWheel,
    Balloon,
    Gulls,
    Flag,
    LighthouseBeam,
    ParkedSaloon,
    ParkedEstate,
    ParkedVan,
    ParkedLorry,
}
