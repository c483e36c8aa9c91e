namespace Slipline.Game.Ai;

/// <summary>Steers opponents past obstacles, and to random offsets while the road ahead is free.</summary>
public sealed class AdvancedPathfindFeature : Feature
{
    public AdvancedPathfindFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<CalculatePathfindSafeOvertakeDistanceFromSpeedSystem>();
        Add<AdvancedPathFindTargetOffsetXSystem>();
        Add<RecalculateRandomTargetOffsetXSystem>();
        Add<MoveTowardsRandomTargetOffsetXSystem>();
    }
}
