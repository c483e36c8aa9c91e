/*
 * Shows the prize car and passes on at most one claim per show. OnShown stores the callback and
 * locks the button, the end of the show animation unlocks it, and the first accepted click locks
 * it again. Clicks during the animation are dropped, not kept for later.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

public readonly record struct ClaimCarOnFinishScreenUIEntity(Sprite? CarIcon, Action? ClaimAction);

/// <summary>Replaces the finish screen after a race whose prize is a car.</summary>
public sealed class FinishScreenClaimCar
    : FullScreenUIBase,
        IFullScreenShowableWithParam<ClaimCarOnFinishScreenUIEntity>,
        IFullScreenHideable
{
    private Action? _claimAction;
    private bool _canClick;

    public required Image CarIcon { get; init; }
    public required Button ClaimButton { get; init; }
    public required Timeline ShowTimeline { get; init; }

    public override void Initialize() => ClaimButton.Clicked += Claim;

    public void OnShown(ClaimCarOnFinishScreenUIEntity param)
    {
        // Needed because the screen is reused: an earlier show that ended without a claim leaves
        // this true.
        _canClick = false;
        CarIcon.Sprite = param.CarIcon;
        _claimAction = param.ClaimAction;
    }

    public override void OnShowAnimationFinished() => _canClick = true;

    public void OnHidden() { }

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowTimeline);

    private void Claim()
    {
        if (!_canClick)
            return;
        // Locked before the callback runs, so that a click arriving during it cannot claim again.
        _canClick = false;
        _claimAction?.Invoke();
    }
}
