namespace Slipline.Game.Race;

/// <summary>Hands the end of the race over to the screens.</summary>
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
