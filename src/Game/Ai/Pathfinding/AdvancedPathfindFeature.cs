namespace Slipline.Game.Ai;

/// <summary>Opponents find a way past obstacles, and wander while there is none.</summary>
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
