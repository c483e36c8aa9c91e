using Slipline.Game.Services.Analytics;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed class GraphicsSettingsTab : SettingsTab
{
    private IQualityService _quality = null!;
    private ITargetFrameRate _frameRate = null!;
    private IDrevantAnalytics _analytics = null!;

    /// <summary>In the order of <see cref="GameGraphicsQuality"/>.</summary>
    public required ISegmentButtonsBlock Quality { get; init; }

    /// <summary>In the order of <see cref="FrameRateType"/>.</summary>
    public required ISegmentButtonsBlock FrameRate { get; init; }

    public required ICheckboxButton FullScreen { get; init; }

    public void SetDependencies(IQualityService quality, ITargetFrameRate frameRate, IDrevantAnalytics analytics) =>
        (_quality, _frameRate, _analytics) = (quality, frameRate, analytics);

    protected override void OnWake()
    {
        Quality.onSelectionChanged += SelectQuality;
        FrameRate.onSelectionChanged += index => _frameRate.SaveFrameRate((FrameRateType)index);
        FullScreen.onStateChanged += isFull => Host.Display.IsFullScreen = isFull;
    }

    protected override void ShowValues()
    {
        Quality.ForceSelectAtIndexWithoutNotify((int)_quality.GetSelectedQuality());
        FrameRate.ForceSelectAtIndexWithoutNotify((int)_frameRate.GetFrameRate());
        FullScreen.SetIsCheckedWithoutNotify(Host.Display.IsFullScreen);
    }

    private void SelectQuality(int index)
    {
        var quality = (GameGraphicsQuality)index;
        _quality.SelectQuality(quality);
        _analytics.ReportQuality(quality.ToString());
    }
}
