using Slipline.Game.World;

namespace Slipline;

/// <summary>A map with one straight road along z, which repeats after 2 km. Tests may set another road, and traffic.</summary>
public sealed class TestMap : IRaceMap, IRaceMapSelector, IRaceMapSpline
{
    public const float Length = 2000;

    public string MapHash => "test";
    public bool HasAbVariant => false;
    public bool IsAbVariant => false;
    public bool IsHighway => PlayerDriftType == PlayerRaceMapDriftType.Highway;
    public RaceMapUICardConfigEntity UIConfig => throw new NotSupportedException();
    public TrafficConfig? TrafficConfig { get; set; }
    public IRaceMapSpline? MapSpline => OtherRoad ?? this;
    public IRaceMapSpline? OtherRoad { get; set; }
    public PlayerRaceMapDriftType PlayerDriftType { get; set; }
    public Vector3 PlayerSpawnOffset => Vector3.Zero;
    public IReadOnlyList<float> SpawnSplineOffsets => [50];
    public float PvpBotPreviewCarSplineOffset => 0;
    public DirectionAlongSpline PvpBotPreviewDirectionAlongSpline => DirectionAlongSpline.ForwardAlongSpline;
    public float TrafficWeaveMapMultiplier => 1;

    public Task LoadMapAsync() => Task.CompletedTask;

    public Task UnloadMapAsync() => Task.CompletedTask;

    public void ShowMap() { }

    public void HideMap() { }

    public void SetCurrentRaceMap(IRaceMap? raceMap) { }

    public void SetCurrentRaceMap(string raceMapHash) { }

    public bool IsRaceMapSelected() => true;

    public IRaceMap? GetCurrentRaceMap() => this;

    public SceneObject SceneObject => throw new NotSupportedException();
    public float SplineLength => Length;
    public float SplineLengthFloat => Length;
    public bool IsInitialized => true;

    public Task InitializeAsync() => Task.CompletedTask;

    public void Cleanup() { }

    public float WrapDistance(float distance) => distance - MathF.Floor(distance / Length) * Length;

    public float CalculateDistanceFromStart(Vector3 position) => WrapDistance(position.Z);

    public SplinePoint CalculateClosestPoint(Vector3 position) => new(new Vector3(0, 0, position.Z), Vector3.UnitY, Vector3.UnitZ);

    public SplinePoint CalculatePointAtDistance(float distance, Vector3 localOffset) =>
        new(new Vector3(localOffset.X, 0, distance + localOffset.Z), Vector3.UnitY, Vector3.UnitZ);

    public void CalculateClosestPoint(Vector3 position, SplinePointExtended splinePoint)
    {
        splinePoint.Position = new Vector3(0, 0, position.Z);
        splinePoint.Forward = Vector3.UnitZ;
        splinePoint.OffsetX = position.X;
        splinePoint.DistanceFromStart = WrapDistance(position.Z);
    }
}
