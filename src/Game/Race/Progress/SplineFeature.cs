/*
 * Registers the road measurements in the order of their data: the previous distance is saved
 * before the new point overwrites it, relocated cars are adjusted before laps are counted, and the
 * totals follow the laps.
 */
namespace Slipline.Game.Race;

/// <summary>Measures all cars along the road: distance, laps, offset and direction.</summary>
public sealed class SplineFeature : Feature
{
    public SplineFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<RefreshPreviousTravelDistanceSystem>();
        Add<UpdateSplinePointSystem>();
        Add<UpdateSplineBoundsSystem>();
        Add<KeepLoopOfRelocatedSystem>();
        Add<IncreaseSplineTravelLoopsCountSystem>();
        Add<DecreaseSplineTravelLoopsCountSystem>();
        Add<RecalculateSplineTotalTravelDistanceSystem>();
        Add<UpdateSplineMaxTotalTravelDistanceSystem>();
        Add<CalculateMovingDirectionAlongSplineSystem>();
    }
}
