using Slipline.Game.World;

namespace Slipline.Game.Tests.Vehicle;

#pragma warning disable CS0067 // Nothing happens here.
/// <summary>
/// Subscribing works, but the events are not raised, so handlers attached here don't run.
/// </summary>
internal sealed class NoUpdates : IUpdateService
{
    public event Action? onUpdate;
    public event Action? onFixedUpdate;
    public event Action? onLateUpdate;
    public event Action? onPostLateUpdate;
    public event Action? onDrawGizmos;
}
#pragma warning restore CS0067

/// <summary>
/// A map that is set is not kept: the two queries go on agreeing that none is selected.
/// </summary>
internal sealed class NoMap : IRaceMapSelector
{
    public void SetCurrentRaceMap(IRaceMap? raceMap) { }

    public void SetCurrentRaceMap(string raceMapHash) { }

    public bool IsRaceMapSelected() => false;

    public IRaceMap? GetCurrentRaceMap() => null;
}

internal sealed class NoRoad : IRoadLinesInfoProvider
{
    public void ActualizeData(RoadLinesInfoConfig config, IRaceMapSpline spline) { }

    public void CleanupData() { }

    public RoadWidthData GetMainRoadWidthAtDistance(float distanceAlongSpline) => default;

    public bool HasRoadLineAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine) => false;

    public bool HasRoadLineAtRange(float fromDistance, float toDistance, DirectionAlongSpline direction, RoadLine roadLine) => false;

    /// <summary>
    /// Zero could pass for a real speed. Only the two Has queries tell that there is no line.
    /// </summary>
    public float GetRoadLineSpeedKmhAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine) => 0;

    public float GetRoadLineSpeedAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine) => 0;

    public float GetRoadLineOffsetXAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine) => 0;
}
