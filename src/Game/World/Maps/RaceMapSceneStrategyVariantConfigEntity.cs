namespace Slipline.Game.World;

/// <summary>How one variant of a map is loaded, and where cars start on it.</summary>
public sealed record RaceMapSceneStrategyVariantConfigEntity
{
    public SceneLoadType SceneLoadType { get; init; } = SceneLoadType.Keyed;

    /// <summary>The scene's place in the build; for <see cref="SceneLoadType.BuildSettings"/>.</summary>
    public int MapSceneIndex { get; init; }

    /// <summary>The scene's asset key; for <see cref="SceneLoadType.Keyed"/>.</summary>
    public string MapSceneAddress { get; init; } = "";

    public PlayerRaceMapDriftType PlayerDriftType { get; init; } = PlayerRaceMapDriftType.Highway;

    /// <summary>From the road's centre at a spawn distance: x to the right of the road's direction, z along it.</summary>
    public Vector3 PlayerSpawnOffset { get; init; }

    /// <summary>Spawn points as distances along the road. The first is the default.</summary>
    public IReadOnlyList<float> SpawnPointSplineOffsets { get; init; } = [];

    /// <summary>Distance of the first opponent's preview car. The others follow at a fixed spacing.</summary>
    public float PvpBotPreviewCarSplineOffset { get; init; }

    public DirectionAlongSpline PvpBotPreviewDirectionAlongSpline { get; init; }

    public bool HasSpline { get; init; } = true;

    /// <summary>Euler angles in degrees at which cars start on a map without a road.</summary>
    public Vector3 NoSplineSpawnOffsetRotation { get; init; }

    public string SplineAddress { get; init; } = "";
    public string TrafficConfigAddress { get; init; } = "";
    public string RoadLinesInfoConfigAddress { get; init; } = "";

    public bool IsKeyedScene => SceneLoadType == SceneLoadType.Keyed;
    public bool IsBuildSettingsScene => SceneLoadType == SceneLoadType.BuildSettings;
}
