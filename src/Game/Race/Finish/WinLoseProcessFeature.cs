namespace Slipline.Game.Race;

/// <summary>Starts the finish flow in the frame in which the race is won or lost.</summary>
public sealed class WinLoseProcessFeature : Feature
{
    public WinLoseProcessFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ProcessWinSystem>();
        Add<ProcessLoseSystem>();
        Add<DestroyImmediateGameWinLoseStatusesOnReviveSystem>();
        Add<CleanupLoseProcessStatusSystem>();
        Add<CleanupWinProcessStatusSystem>();
    }
}
