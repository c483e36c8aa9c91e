/*
 * Chains the steps of the spin count: reset or measure the turn, add it up, compare it with the
 * target, pay the points and run down the combo time. Later steps read what earlier ones stored.
 */
namespace Slipline.Game.Scoring;

/// <summary>Counts spins.</summary>
public sealed class DriftSpinTrackerFeature : Feature
{
    public DriftSpinTrackerFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ResetDrift360Angles_WhenDoingDonutsSystem>();
        Add<SetDrift360AngleDifferenceSystem>();
        Add<ResetDriftDonutsAnglesWhenNotDoingDonutsSystem>();
        Add<SetDriftDonutsAngleDifferenceSystem>();
        Add<ResetDriftAngles_WhenPlayerStableTractionSystem>();
        Add<AddDriftSpinAngleDifferenceSystem>();
        Add<CheckDriftSpinPerformedSystem>();
        Add<RewardPointsForDriftSpinPerformedSystem>();
        Add<DecreaseLeftTimeForDriftSpinCombo>();
    }
}
