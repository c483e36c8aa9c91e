/*
 * Registers the two timeout systems first, so that the completion mark set by the first is there
 * when the system that brings back the touch controls runs later in the same frame.
 */
namespace Slipline.Game.Race;

/// <summary>Runs the camera flight that replaces the countdown's numbers.</summary>
public sealed class CountdownFlyCameraFeature : Feature
{
    public CountdownFlyCameraFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<FlyCameraCountdownProgressTimeoutSystem>();
        Add<FlyCameraCountdownCompletedAnimationTimeoutSystem>();
        Add<MakeInvisibleMobileInputHudOnFlyCameraCountdownStart>();
        Add<MakeVisibleAndShowMobileInputHudOnFlyCameraCompleted>();
        Add<MakeVisibleMobileInputHudOnFlyCameraCountdownDestruct>();
        Add<ReactivateCarSoundOnFlyCameraCountdownStart>();
    }
}
