using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>
/// The plan of a map: the road's line and lanes, the land around it, and the scenery of each stretch. The build makes
/// everything else from it. Distances are metres along the road from its first knot.
/// </summary>
internal sealed record MapPlan
{
    public required string Key { get; init; }

    /// <summary>In English. The localization keys follow from <see cref="Key"/>.</summary>
    public required string Name { get; init; }
    public required string Info { get; init; }

    /// <summary>Index of the campaign chapter that opens the map. Null: open from the beginning.</summary>
    public int? LockedByChapter { get; init; }

    public PlayerRaceMapDriftType DriftType { get; init; } = PlayerRaceMapDriftType.Highway;

    /// <summary>Multiplies the weaving event's points, so that roads with fewer cars to pass pay alike.</summary>
    public float TrafficWeaveMultiplier { get; init; } = 1;

    public MapTheme Theme { get; init; } = new();

    /// <summary>Folders with scenery that only this map uses. Changes there rebake no other map.</summary>
    public string[] OwnSources { get; init; } = [];

    /// <summary>
    /// The viewpoints of the map's card for each <see cref="DayTime"/>: metres along the road, to the right of its middle and
    /// above it.
    /// </summary>
    public required Vector3[] CardViews { get; init; }

    /// <summary>Distances at which the studio takes its pictures.</summary>
    public required float[] PhotoSpots { get; init; }

    /// <summary>Distances at which races can start. A new player starts at the first.</summary>
    public required float[] SpawnDistances { get; init; }

    public required RoadPlan Road { get; init; }
    public required LandPlan Land { get; init; }

    /// <summary>Level concrete around the road that cars can drive on. The road is only painted on it.</summary>
    public Yard? Yard { get; init; }

    /// <summary>The stretches in order. Each ends where the next begins, the last at the road's end.</summary>
    public required Stretch[] Stretches { get; init; }

    /// <summary>Scenery at single places, which belongs to no stretch.</summary>
    public Scenery[] Landmarks { get; init; } = [];

    /// <summary>Scenery that fills the space left by landmarks and stretches.</summary>
    public Scenery[] Filling { get; init; } = [];
}

/// <summary>A part of the road with its own ground and scenery, up to a distance.</summary>
internal sealed record Stretch(string Name, float Until)
{
    public RoadBed Bed { get; init; } = RoadBed.Ground;
    public Soil Soil { get; init; } = Soil.Meadow;

    /// <summary>
    /// Metres beside the road over which the land changes from the road's height to its own. Short slopes make rock cuttings.
    /// </summary>
    public float LeftSlope { get; init; } = 30;
    public float RightSlope { get; init; } = 30;

    /// <summary>The colour of the road's surface. Null: grey asphalt.</summary>
    public uint? Paving { get; init; }

    /// <summary>A lane in a colour of its own, counted from the left edge of a one-way road.</summary>
    public (int Lane, uint Color)? PaintedLane { get; init; }

    /// <summary>Keeps the land on the right below the road, so that the sea is visible.</summary>
    public bool HasSeaView { get; init; }

    public Scenery[] Scenery { get; init; } = [];
}

/// <summary>What the road lies on.</summary>
internal enum RoadBed
{
    Ground,
    Bridge,
    Tunnel,
}

/// <summary>The vegetation or pavement beside the road.</summary>
internal enum Soil
{
    Meadow,
    Heath,
    Forest,
    Fields,
    Town,

    /// <summary>Concrete everywhere.</summary>
    Paved,
    Sand,
}

/// <summary>The shape of the land: its coastline and its hills.</summary>
internal sealed record LandPlan
{
    public float SeaLevel { get; init; } = -16;

    /// <summary>Corners of the coastline, with the land on the left of the walking direction. The last one joins the first.</summary>
    public required ShorePoint[] Shore { get; init; }

    /// <summary>Height of flat land.</summary>
    public float Level { get; init; } = -0.5f;

    /// <summary>Height of the land by x and z. Replaces coast and hills on maps that compute their own shape.</summary>
    public Func<RoadLayout, Vector2, float>? Relief { get; init; }

    /// <summary>Colour of the land by place. Replaces the colours of the soil on maps that compute their own.</summary>
    public Func<Vector3, SurfaceKind, Color>? Tint { get; init; }

    public Hill[] Hills { get; init; } = [];

    /// <summary>Round islands in the sea.</summary>
    public Island[] Islands { get; init; } = [];
}

/// <summary>A corner of the coastline. Cliff: 0 is a flat beach, 1 a steep cliff, 2 a quay.</summary>
internal readonly record struct ShorePoint(float X, float Z, float Cliff = 1);

/// <summary>A hill. Rugged ones have crests and gullies.</summary>
internal readonly record struct Hill(float X, float Z, float Radius, float Height, float Rugged = 0.5f);

internal readonly record struct Island(float X, float Z, float Radius);

/// <summary>Level ground at height 0 with a wall around it. Its corners run anticlockwise, seen from above with z up.</summary>
internal sealed record Yard(params Vector2[] Corners);
