using Slipline.Game.Services;

namespace Slipline.Game.Race;

/// <summary>Runs the race clock and the analytics reports during a race.</summary>
public sealed class GameModeFeature : Feature
{
    public GameModeFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<UpdateGameModeDurationWhenNoCountdownSystem>();
        Add<AnalyticsFeature>();
    }
}
