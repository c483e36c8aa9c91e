namespace Slipline.Game.Race;

/// <summary>Draws markers over opponents, and arrows at the screen's edge to those out of view.</summary>
public sealed class OffscreenIndicatorFeature : Feature
{
    public OffscreenIndicatorFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<StartRenderOffscreenIndicators>();
        Add<DrawDistanceOffscreenIndicators>();
        Add<FinishRenderOffscreenIndicators>();
    }
}
