using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>
/// A map as its author writes it down: the road's line and lanes, the land around it, and stretch by stretch what stands
/// beside the road. Everything else is built from it. Distances are metres along the road from its first knot.
/// </summary>
internal sealed record MapPlan
{
    public required string Key { get; init; }

    /// <summary>In English; the texts' keys follow from <see cref="Key"/>.</summary>
    public required string Name { get; init; }
    public required string Info { get; init; }

    /// <summary>The chapter of the campaign that opens the map; none: it is open from the beginning.</summary>
    public int? LockedByChapter { get; init; }

    public PlayerRaceMapDriftType DriftType { get; init; } = PlayerRaceMapDriftType.Highway;

    /// <summary>Multiplies the weaving event's points, so that roads with fewer cars to pass pay alike.</summary>
    public float TrafficWeaveMultiplier { get; init; } = 1;

    public MapTheme Theme { get; init; } = new();

    /// <summary>Folders with scenery that only this map uses. Editing them bakes no other map again.</summary>
    public string[] OwnSources { get; init; } = [];

    /// <summary>From where its picture is taken at each <see cref="DayTime"/>: metres along the road, to the right of its middle and above it.</summary>
    public required Vector3[] CardViews { get; init; }

    /// <summary>Where the studio takes its pictures.</summary>
    public required float[] PhotoSpots { get; init; }

    /// <summary>Where races can start. A new player starts at the first.</summary>
    public required float[] SpawnDistances { get; init; }

    public required RoadPlan Road { get; init; }
    public required LandPlan Land { get; init; }

    /// <summary>Concrete to drive about on around the road, which then is only painted on it.</summary>
    public Yard? Yard { get; init; }

    /// <summary>In order; each ends where the next begins, the last at the road's end.</summary>
    public required Stretch[] Stretches { get; init; }

    /// <summary>Things that stand at one place and belong to no stretch.</summary>
    public Scenery[] Landmarks { get; init; } = [];

    /// <summary>What fills the room that landmarks and stretches have left.</summary>
    public Scenery[] Filling { get; init; } = [];
}

/// <summary>A part of the road with a character of its own.</summary>
internal sealed record Stretch(string Name, float Until)
{
    public RoadBed Bed { get; init; } = RoadBed.Ground;
    public Soil Soil { get; init; } = Soil.Meadow;

    /// <summary>Metres beside the road in which the land comes from the road's height to its own: short ones make rock cuttings.</summary>
    public float LeftSlope { get; init; } = 30;
    public float RightSlope { get; init; } = 30;

    /// <summary>The land on the right stays below the road, so that the sea is seen.</summary>
    public bool HasSeaView { get; init; }

    public Scenery[] Scenery { get; init; } = [];
}

/// <summary>What carries the road.</summary>
internal enum RoadBed
{
    Ground,
    Bridge,
    Tunnel,
}

/// <summary>What grows or lies on the land beside the road.</summary>
internal enum Soil
{
    Meadow,
    Heath,
    Forest,
    Fields,
    Town,

    /// <summary>Concrete as far as one sees.</summary>
    Paved,
    Sand,
}

/// <summary>The land: where it meets the sea, and where it rises.</summary>
internal sealed record LandPlan
{
    public float SeaLevel { get; init; } = -16;

    /// <summary>Corners of the coastline, land to the left when walking along them. The last one joins the first.</summary>
    public required ShorePoint[] Shore { get; init; }

    /// <summary>The height that flat land has.</summary>
    public float Level { get; init; } = -0.5f;

    /// <summary>The land's height at x and z, for a map that shapes it by itself instead of by shore and hills.</summary>
    public Func<RoadLayout, Vector2, float>? Relief { get; init; }

    /// <summary>The land's colour at a place, for a map that paints it by itself instead of by soil.</summary>
    public Func<Vector3, SurfaceKind, Color>? Tint { get; init; }

    public Hill[] Hills { get; init; } = [];

    /// <summary>Round pieces of land out at sea.</summary>
    public Island[] Islands { get; init; } = [];
}

/// <summary>A corner of the coastline; 0 is a flat beach, 1 a steep cliff, 2 a quay.</summary>
internal readonly record struct ShorePoint(float X, float Z, float Cliff = 1);

/// <summary>A rise of the land. Rugged ones have crests and gullies.</summary>
internal readonly record struct Hill(float X, float Z, float Radius, float Height, float Rugged = 0.5f);

internal readonly record struct Island(float X, float Z, float Radius);

/// <summary>Level ground at height 0 with a wall around it; its corners run against the clock, seen from above with z up.</summary>
internal sealed record Yard(params Vector2[] Corners);
