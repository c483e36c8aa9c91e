using Slipline.Engine.Data;

namespace Slipline.Game.Events.Drift;

public sealed class DriftEventConfig : WeeklyEventConfig
{
    /// <summary>The view of a gate.</summary>
    public required Template<EntityView> DriftPointsMultiplierTemplate { get; init; }

    public DriftPointsMultipliersConfigEntity[] DriftPointsMultiplierConfigs { get; set; } = [];

    /// <summary>A map without a layout has no gates.</summary>
    public DriftPointsMultipliersConfigEntity GetDriftPointsMultiplierConfigs(string mapHash) =>
        Array.Find(DriftPointsMultiplierConfigs, layout => layout.MapHash == mapHash) ?? new(mapHash, []);

    /// <summary>Replaces the layout of a map, or adds it.</summary>
    public void SetDriftPointsMultiplier(DriftPointsMultipliersConfigEntity config)
    {
        var index = Array.FindIndex(DriftPointsMultiplierConfigs, layout => layout.MapHash == config.MapHash);
        if (index >= 0)
            DriftPointsMultiplierConfigs[index] = config;
        else
            DriftPointsMultiplierConfigs = [.. DriftPointsMultiplierConfigs, config];
    }
}

/// <summary>The positions of the gates on one map.</summary>
public sealed record DriftPointsMultipliersConfigEntity(string MapHash, DriftPointsMultipliersConfigEntity.Zone[] Zones)
{
    /// <summary>The first gates stand at the first points. A used gate is replaced by one at another point of the zone.</summary>
    public sealed record Zone([AtLeast(0)] int InitialSpawnPointsCount, GatePoint[] Points) : ICheckedData
    {
        public IEnumerable<string> FindMistakes() => Points.Length == 0 ? ["a zone needs at least one point"] : [];
    }

    /// <summary>A place on the ground in metres, and the direction through the gate in degrees clockwise from +z.</summary>
    public readonly record struct GatePoint(float X, float Z, float Heading)
    {
        public WorldPoint ToWorldPoint() => new(new Vector3(X, 0, Z), Angles.FromEuler(0, Heading, 0));
    }
}
