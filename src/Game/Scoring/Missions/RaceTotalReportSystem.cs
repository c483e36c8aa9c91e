using Slipline.Engine.Entities;

namespace Slipline.Game.Scoring;

/// <summary>Adds one total of the race to the missions. A repaired free ride ends more than once, and each end adds only what is new.</summary>
public abstract class RaceTotalReportSystem(GameLifecycleContext gameLifecycle) : FinishReportSystem(gameLifecycle), ITearDownSystem
{
    private int _reported;

    public void TearDown() => _reported = 0;

    protected int TakeUnreported(int total)
    {
        var unreported = Math.Max(0, total - _reported);
        _reported += unreported;
        return unreported;
    }
}
