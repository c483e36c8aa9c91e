/*
 * Registers the travel distance systems in order: tracking flags are set before the two updates
 * that need them, and the relocation mark is cleared after both.
 */
namespace Slipline.Game.Race;

/// <summary>Measures travel distance.</summary>
public sealed class DistanceFeature : Feature
{
    public DistanceFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<StartTrackTravelDistanceAfterCountdownFinishSystem>();
        Add<UpdateTravelDistanceFromSplineSystem>();
        Add<UpdateTravelDistanceFromPositionChangeSystem>();
        Add<ForgetRelocationSystem>();
        Add<CleanupStartTrackTravelDistanceAfterCountdownFinishRequestSystem>();
    }
}
