namespace Slipline.Game.Race;

/// <summary>Arrows at the screen's edge to cars out of view.</summary>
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
