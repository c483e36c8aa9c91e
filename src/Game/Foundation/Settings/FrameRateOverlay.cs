/*
 * Counts frames and unscaled seconds from the start, and takes a reading whenever at least half a
 * second has passed since the last one. The average covers the whole run, the current rate only
 * the latest interval.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

/// <summary>Measures the frame rate and shows it as "AVG: 59.8, Current: 60.0".</summary>
public sealed class FrameRateOverlay : Component, IUpdate
{
    private const float SecondsBetweenReadings = 0.5f;

    private IStringBuilderService _texts = null!;
    private int _frames;
    private int _framesAtReading;
    private float _seconds;
    private float _secondsAtReading;

    public required Label Label { get; init; }

    public float AverageFps => _seconds > 0 ? _frames / _seconds : 0;
    public float CurrentFps { get; private set; }

    /// <summary>Measuring continues while hidden.</summary>
    public bool IsShown
    {
        get => Label.SceneObject.ActiveSelf;
        set => Label.SceneObject.SetActive(value);
    }

    /// <summary>
    /// Must be called before a reading is taken while shown, as the text is built with this
    /// service.
    /// </summary>
    public void SetDependencies(IStringBuilderService texts) => _texts = texts;

    public void Update()
    {
        _frames++;
        _seconds += Host.Clock.UnscaledDeltaTime;
        if (_seconds - _secondsAtReading < SecondsBetweenReadings)
            return;
        // 30 frames in 0.5 seconds give 60. The check above keeps the divisor from being zero.
        CurrentFps = (_frames - _framesAtReading) / (_seconds - _secondsAtReading);
        (_framesAtReading, _secondsAtReading) = (_frames, _seconds);
        if (IsShown)
            Label.SetText(_texts.CleanReusableSb.Append("AVG: ").AppendF1(AverageFps).Append(", Current: ").AppendF1(CurrentFps));
    }
}
