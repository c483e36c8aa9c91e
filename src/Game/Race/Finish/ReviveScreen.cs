/*
 * Runs a revive offer against a countdown in unscaled time, so it also expires while the game is
 * paused. SetScreenEntity stores the two callbacks, OnShown draws the full circle, and the clock
 * starts only when the show animation has finished. From then on the ticker drives CountDown until
 * a button or the end of the time leads to Answer.
 */
using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

public sealed record ReviveScreenUIEntity(Action ReviveAction, Action DiscardReviveAction);

/// <summary>Offers to continue a race after a crash. The offer expires after some seconds, and only the first answer counts.</summary>
public sealed class ReviveScreen : FullScreenUI, IResultScreen
{
    private ReviveScreenUIEntity? _offer;
    private float? _secondsLeft;
    private bool _isClockStopped;

    /// <summary>In seconds.</summary>
    public int CountdownSeconds { get; init; } = 5;
    public required Label CountdownLabel { get; init; }
    public required Image CountdownCircle { get; init; }
    public required RewardedAdsButton ReviveButton { get; init; }
    public required Button DiscardReviveButton { get; init; }
    public required ReviveScreenAnimationConfigEntity Animation { get; init; }

    public void SetScreenEntity(ReviveScreenUIEntity entity) => _offer = entity;

    public override void Initialize()
    {
        DiscardReviveButton.Clicked += () => Answer(static offer => offer.DiscardReviveAction());
        // Stops the countdown at the click, while the offer stays open until the callback below
        // answers it. The flag also covers a click during the show animation, after which the
        // clock would otherwise start.
        ReviveButton.SubscribeOnClick(() => (_isClockStopped, _secondsLeft) = (true, null));
        ReviveButton.Initialize("finish_screen", "revive", () => Answer(static offer => offer.ReviveAction()));
        SceneObject.Add(new Ticker(this));
    }

    public override void OnShown()
    {
        _isClockStopped = false;
        Draw(CountdownSeconds);
    }

    public override void OnShowAnimationFinished()
    {
        // The offer must not expire during the pit stop that accepts it.
        if (_offer != null && !_isClockStopped)
            _secondsLeft = CountdownSeconds;
    }

    /// <summary>
    /// An offer that is still open is dropped here without calling either of its actions.
    /// </summary>
    public override void OnHidden() => (_offer, _secondsLeft) = (null, null);

    protected override UIAnimation CreateShowAnimation() => new ReviveScreenAnimation(Animation);

    private void Answer(Action<ReviveScreenUIEntity> answer)
    {
        // The offer is cleared before the action runs, so a second answer, such as a click just
        // after the time ran out, ends here.
        if (_offer is not { } offer)
            return;
        (_offer, _secondsLeft) = (null, null);
        answer(offer);
    }

    private void CountDown(float seconds)
    {
        if (_secondsLeft is not { } left)
            return;
        // With 0.01 s left and a frame of 0.016 s, left becomes -0.006, is drawn as 0, and the
        // offer is discarded.
        _secondsLeft = left -= seconds;
        Draw(MathF.Max(0, left));
        if (left <= 0)
            Answer(static offer => offer.DiscardReviveAction());
    }

    private void Draw(float seconds)
    {
        // CountdownSeconds is the divisor and must be above 0. With 4.2 of 5 seconds left the
        // circle is filled to 0.84 and the label is rounded up to "5", so "0" appears only when
        // the time is over.
        CountdownCircle.FillAmount = seconds / CountdownSeconds;
        CountdownLabel.Text = MathF.Ceiling(seconds).ToString(CultureInfo.InvariantCulture);
    }

    private sealed class Ticker(ReviveScreen screen) : Component, IUpdate
    {
        public void Update() => screen.CountDown(Host.Clock.UnscaledDeltaTime);
    }
}
