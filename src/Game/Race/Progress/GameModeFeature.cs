using Slipline.Game.Services;

namespace Slipline.Game.Race;

/// <summary>The race clock, and the reports sent on the way.</summary>
public sealed class GameModeFeature : Feature
{
    public GameModeFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<UpdateGameModeDurationWhenNoCountdownSystem>();
        Add<AnalyticsFeature>();
    }
}
