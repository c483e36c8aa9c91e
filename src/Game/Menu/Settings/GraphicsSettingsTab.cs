/*
 * Binds quality, frame rate, full screen, blur and bloom to their services and to the display.
 * Control events write through at once, while ShowValues reads the state back without notifying. A
 * new quality refreshes the two effect boxes as well, since support for bloom depends on it. Full
 * screen also has a path from the display to its box, which lasts from OnWake until OnDestroyed.
 */
using Slipline.Game.Presentation;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed class GraphicsSettingsTab : SettingsTab
{
    private IQualityService _quality = null!;
    private ITargetFrameRate _frameRate = null!;
    private IRadialBlurService _blur = null!;
    private IBloomService _bloom = null!;
    private IDrevantAnalytics _analytics = null!;

    /// <summary>In the order of <see cref="GameGraphicsQuality"/>.</summary>
    public required ISegmentButtonsBlock Quality { get; init; }

    /// <summary>In the order of <see cref="FrameRateType"/>.</summary>
    public required ISegmentButtonsBlock FrameRate { get; init; }

    public required ICheckboxButton FullScreen { get; init; }
    public required ICheckboxButton Blur { get; init; }

    /// <summary>Shown at the quality levels that have this effect.</summary>
    public required ICheckboxButton Bloom { get; init; }

    public void SetDependencies(
        IQualityService quality,
        ITargetFrameRate frameRate,
        IRadialBlurService blur,
        IBloomService bloom,
        IDrevantAnalytics analytics
    )
    {
        _quality = quality;
        _frameRate = frameRate;
        _blur = blur;
        _bloom = bloom;
        _analytics = analytics;
    }

    protected override void OnWake()
    {
        Quality.onSelectionChanged += SelectQuality;
        FrameRate.onSelectionChanged += index => _frameRate.SaveFrameRate((FrameRateType)index);
        FullScreen.onStateChanged += isFull => Host.Display.IsFullScreen = isFull;
        // Picks up changes made outside this tab. Setting the box without notification keeps them
        // from being written to the display a second time.
        Host.Display.FullScreenChanged += FullScreen.SetIsCheckedWithoutNotify;
        Blur.onStateChanged += isOn => _blur.SetBlurEnabled(isOn);
        Bloom.onStateChanged += isOn => _bloom.SetBloomEnabled(isOn);
    }

    /// <summary>
    /// The event belongs to the display, not to this tab, so a handler left behind would keep the
    /// checkbox reachable and still call it after the tab is gone.
    /// </summary>
    protected override void OnDestroyed() => Host.Display.FullScreenChanged -= FullScreen.SetIsCheckedWithoutNotify;

    protected override void ShowValues()
    {
        Quality.ForceSelectAtIndexWithoutNotify((int)_quality.GetSelectedQuality());
        FrameRate.ForceSelectAtIndexWithoutNotify((int)_frameRate.GetFrameRate());
        FullScreen.SetIsCheckedWithoutNotify(Host.Display.IsFullScreen);
        ShowEffects();
    }

    private void ShowEffects()
    {
        Blur.SetIsCheckedWithoutNotify(_blur.IsBlurEnabled);
        Bloom.SceneObject.SetActive(_bloom.IsBloomSupportedInCurrentGraphicsQuality);
        Bloom.SetIsCheckedWithoutNotify(_bloom.IsBloomEnabled);
    }

    /// <summary>
    /// The effects are read after the quality is selected, because the bloom support they query is
    /// that of the current quality.
    /// </summary>
    private void SelectQuality(int index)
    {
        var quality = (GameGraphicsQuality)index;
        _quality.SelectQuality(quality);
        ShowEffects();
        _analytics.ReportQuality(quality.ToString());
    }
}
