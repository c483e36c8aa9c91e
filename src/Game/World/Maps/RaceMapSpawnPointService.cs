/*
 * Computes where the player and the opponents start. A Recalculate method picks an index into the
 * current map's spawn distances; the Get methods hand that distance to the Calculate methods,
 * which add the player's or the bot's offset. CalculateSpawnPoint turns a road position into a
 * world point on the ground. Z offsets need only a chosen map, while X offsets and world points
 * rely on data that loading the map provides.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Config;
using Slipline.Game.Race;

namespace Slipline.Game.World;

public sealed class RaceMapSpawnPointService(
    IStaticDataProvider staticDataProvider,
    IRaceMapSelector raceMapSelector,
    IRoadLinesInfoProvider roadLinesInfoProvider,
    PhysicsWorld physics
) : IRaceMapSpawnPointService
{
    /// <summary>Metres above the road, so that cars drop onto their springs and never start inside the road.</summary>
    private const float Lift = 0.05f;

    /// <summary>
    /// Hashes of maps whose first point has been given out by the random choice; 5 is a starting
    /// capacity, not a limit.
    /// </summary>
    private readonly HashSet<string> _recalculatedRandomPointForMaps = new(5);
    /// <summary>
    /// Shared by the maps and not reset when the map changes, so recalculate after a change: index
    /// 3 does not exist on a map with two points.
    /// </summary>
    private int _spawnPointIndex;

    private IRaceMap Map =>
        raceMapSelector.GetCurrentRaceMap() ?? throw new InvalidOperationException("No map has been chosen, so there is nowhere to start.");
    private IRaceMapSpline Spline =>
        Map.MapSpline ?? throw new InvalidOperationException($"The map \"{Map.MapHash}\" is not loaded, so there is nowhere to start.");
    private float SpawnDistance => Map.SpawnSplineOffsets[_spawnPointIndex];

    /// <summary>
    /// Add returns true only the first time for a hash, which gives index 0; later calls draw at
    /// random.
    /// </summary>
    public void RecalculateSpawnPointToBeRandom() =>
        _spawnPointIndex = _recalculatedRandomPointForMaps.Add(Map.MapHash) ? 0 : RandomSource.Rules.Range(0, Map.SpawnSplineOffsets.Count);

    public void RecalculateSpawnPointToBeStable() => _spawnPointIndex = 0;

    public float GetPlayerSpawnSplineOffsetZ() => CalculatePlayerSpawnSplineOffsetZ(SpawnDistance);

    public float GetPlayerSpawnSplineOffsetX() => CalculatePlayerSpawnSplineOffsetX(SpawnDistance);

    public float CalculatePlayerSpawnSplineOffsetX(float splineOffsetZ) => Map.PlayerSpawnOffset.X + CenterAt(splineOffsetZ);

    public float CalculatePlayerSpawnSplineOffsetZ(float splineOffsetZ) => Map.PlayerSpawnOffset.Z + splineOffsetZ;

    public float GetPvpBotSpawnSplineOffsetX(int botIndex) => CalculatePvpBotSpawnSplineOffsetX(SpawnDistance, botIndex);

    public float GetPvpBotSpawnSplineOffsetZ(int botIndex) => CalculatePvpBotSpawnSplineOffsetZ(SpawnDistance, botIndex);

    public float CalculatePvpBotSpawnSplineOffsetX(float splineOffsetZ, int botIndex) => BotOffset(botIndex).X + CenterAt(splineOffsetZ);

    public float CalculatePvpBotSpawnSplineOffsetZ(float splineOffsetZ, int botIndex) => BotOffset(botIndex).Z + splineOffsetZ;

    public WorldPoint GetPlayerSpawnPoint() => CalculatePlayerSpawnPoint(SpawnDistance);

    public WorldPoint CalculatePlayerSpawnPoint(float splineOffsetZ) => CalculateSpawnPoint(splineOffsetZ, Map.PlayerSpawnOffset);

    public WorldPoint GetPvpBotSpawnPoint(int botIndex) => CalculateBotSpawnPoint(SpawnDistance, botIndex);

    public WorldPoint CalculateBotSpawnPoint(float splineOffsetZ, int botIndex) => CalculateSpawnPoint(splineOffsetZ, BotOffset(botIndex));

    public WorldPoint CalculateSpawnPoint(float splineOffsetZ, Vector3 offset)
    {
        // The offset counts from the middle of the main road, so the centre is added to X before
        // the spline is asked: with CenterX 3, an X of -1.5 becomes 1.5.
        var point = Spline.CalculatePointAtDistance(splineOffsetZ, offset with { X = offset.X + CenterAt(splineOffsetZ) });
        // Lifted after the snap, which would otherwise take the lift away again.
        return new WorldPoint(physics.SnapToGround(point.Position) + Vector3.UnitY * Lift, point.Rotation);
    }

    /// <summary>
    /// Opponents are placed relative to the player's offset: (2, 0, 0) plus a bot's (-4, 0, 5)
    /// gives (-2, 0, 5).
    /// </summary>
    private Vector3 BotOffset(int botIndex) =>
        Map.PlayerSpawnOffset + staticDataProvider.GetVector3(StaticDataKeys.BotSpawnOffset(botIndex));

    private float CenterAt(float distance) => roadLinesInfoProvider.GetMainRoadWidthAtDistance(distance).CenterX;
}
