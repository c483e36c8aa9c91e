namespace Slipline.Game.Race;

/// <summary>The camera flies in before the race begins.</summary>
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
