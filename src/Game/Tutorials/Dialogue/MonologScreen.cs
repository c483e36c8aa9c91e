using Slipline.Engine.Input;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <summary>The dialogue screen: a speaker, one line at a time, and buttons to continue and to skip.</summary>
public sealed class MonologScreen : FullScreenUI
{
    /// <summary>Real seconds for which a new line ignores input: a press that early was meant for the car.</summary>
    public const float GuardSeconds = 0.4f;

    /// <summary>
    /// Real seconds for which driving keys close neither the first line, which interrupts the drive, nor the last, so that they can be read.
    /// </summary>
    private const float DriveGuardSeconds = 1.5f;

    private float _shownAt;
    private bool _isFirstLine;

    public required Label TextLabel { get; init; }
    public required Label CounterLabel { get; init; }
    public required Button NextButton { get; init; }
    public required Button SkipButton { get; init; }

    /// <summary>Covers the screen, so that a click anywhere continues.</summary>
    public required Button BackgroundButton { get; init; }

    /// <summary>The caption of <see cref="NextButton"/> on all lines but the last.</summary>
    public required SceneObject NextCaption { get; init; }
    public required SceneObject LastCaption { get; init; }

    /// <summary>Its keys close the last line, as the player then wants to drive on.</summary>
    public required HintedKeys Throttle { get; init; }
    public required Timeline ShowTimeline { get; init; }
    public required Timeline LineTimeline { get; init; }

    /// <summary>The player's answer to the current line; null until there is one.</summary>
    public MonologResult? Answer { get; private set; }

    public override void Initialize()
    {
        NextButton.Clicked += Continue;
        BackgroundButton.Clicked += Continue;
        SkipButton.Clicked += () => TakeAnswer(MonologResult.Skipped);
        Throttle.Tried = () => TakeAnswer(MonologResult.Continued, DriveGuardSeconds);
    }

    public void ShowLine(string text, int index, int count)
    {
        Answer = null;
        _shownAt = Host.Clock.RealTime;
        _isFirstLine = index == 0;
        TextLabel.Text = text;
        CounterLabel.Text = count > 1 ? $"{index + 1} / {count}" : "";
        NextCaption.SetActive(index < count - 1);
        LastCaption.SetActive(index == count - 1);
        LineTimeline.PlayFromStart().Forget();
    }

    public void Continue() => TakeAnswer(MonologResult.Continued, IsDrifting ? DriveGuardSeconds : GuardSeconds);

    public void ContinueByDrivingKey() => TakeAnswer(MonologResult.Continued, _isFirstLine ? DriveGuardSeconds : GuardSeconds);

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowTimeline);

    /// <summary>The first line interrupts the drive, and a player who drifts goes on pressing the handbrake for a moment.</summary>
    private bool IsDrifting => _isFirstLine && (Host.Input.WasPressed(Key.Space) || Host.Input.WasPressed(PadButton.South));

    private void TakeAnswer(MonologResult answer, float guardSeconds = GuardSeconds)
    {
        if (Host.Clock.RealTime - _shownAt >= guardSeconds)
            Answer ??= answer;
    }
}
