/*
 * Draws the splash and moves its bar. Update advances the bar towards the maximum of the phase,
 * and Show is the one place that changes the value, the bar and the percentage together. Two flags
 * must both be set for the bar to move by itself: one is the pause switch, the other is set by a
 * new maximum and cleared by an override. The view registers itself on waking, which is how
 * LoadingSplash finds it.
 */
using Slipline.Engine;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <param name="Instead">Hidden while the failure is shown.</param>
public sealed record SplashFailure(SceneObject Holder, Label Reason, Button QuitButton, SceneObject Instead);

/// <summary>The bar and the texts of the splash. The bar advances by itself, up to the maximum of the current phase.</summary>
public sealed class LoadingSplashView : Component, IUpdate
{
    private const float FinishDuration = 0.2f;
    private const float FinishPause = 0.1f;

    private bool _isProgressUpdating = true;
    private bool _isRunning;
    /// <summary>
    /// Holds one view per game, so several hosts in one process do not overwrite each other's
    /// splash.
    /// </summary>
    private static readonly PerGame<LoadingSplashView?> Shown = new();

    private float _currentProgress01;
    private float _maxProgress01;

    /// <summary>Share of the bar per second.</summary>
    public float ProgressSpeed { get; init; } = 0.5f;
    public required IProgressBar ProgressBar { get; init; }
    public required Label ProgressLabel { get; init; }
    public required Label ProgressText { get; init; }

    /// <summary>Replaces the bar if start-up fails.</summary>
    public required SplashFailure Failure { get; init; }

    /// <summary>The splash of this game, or null after loading.</summary>
    public static LoadingSplashView? Instance => Shown.Value;

    public float Progress01 => _currentProgress01;
    /// <summary>
    /// The tolerance absorbs float error: 0.996 counts as finished, 0.99 does not.
    /// </summary>
    public bool IsProgressFinished => MathF.Abs(_currentProgress01 - 1) <= 0.005f;

    public void SetProgressText(string text) => ProgressText.Text = text;

    public void SetIsProgressUpdating(bool isUpdating) => _isProgressUpdating = isUpdating;

    /// <summary>
    /// Also restarts a bar that an override has stopped. The maximum must not be negative, since
    /// Math.Clamp in Update throws if its upper bound is below 0.
    /// </summary>
    public void SetMaxProgress01(float progress) => (_maxProgress01, _isRunning) = (progress, true);

    public void ShowFailure(Exception failure)
    {
        _isProgressUpdating = false;
        (Host.Failure, Host.IsFailureShown) = (failure, true);
        // Prefers a message written for the player, if the failure contains one, to that of the
        // outermost exception, which may only name a loader.
        Failure.Reason.Text = (UserFacingException.FindIn(failure) ?? failure).Message;
        Failure.Instead.SetActive(false);
        Failure.Holder.SetActive(true);
    }

    public void OverrideCurrentProgress01(float progress)
    {
        // Stops Update from moving the bar, which would otherwise pull it back to the phase's
        // maximum between the steps of the tween.
        _isRunning = false;
        Show(progress);
    }

    public async Task FinishProgressAnimationAsync()
    {
        // A full bar skips both the tween and the pause after it.
        if (IsProgressFinished)
            return;
        await Host.Tweens.Play(Tween.Between(_currentProgress01, 1f, FinishDuration, OverrideCurrentProgress01));
        await Host.Tasks.Seconds(FinishPause);
    }

    public void Update()
    {
        if (!_isRunning || !_isProgressUpdating)
            return;
        // The step is cut at the maximum: from 0.46 with a frame of 0.1 seconds, 0.51 becomes
        // 0.48. A maximum below the current value moves the bar back to it.
        Show(Math.Clamp(_currentProgress01 + ProgressSpeed * Host.Clock.DeltaTime, 0, _maxProgress01));
    }

    protected override void OnWake()
    {
        Shown.Of(Host) = this;
        Failure.QuitButton.Clicked += Host.Quit;
        Show(0);
    }

    protected override void OnDestroyed()
    {
        // Clears the entry only if it is still this view, so the late end of an old splash does
        // not remove a newer one.
        if (Shown.Of(Host) == this)
            Shown.Of(Host) = null;
    }

    private void Show(float progress)
    {
        _currentProgress01 = progress;
        ProgressBar.SetProgress01(progress);
        // Halves go to the even number: 0.125 shows 12% and 0.375 shows 38%.
        ProgressLabel.Text = $"{MathF.Round(progress * 100, MidpointRounding.ToEven)}%";
    }
}
