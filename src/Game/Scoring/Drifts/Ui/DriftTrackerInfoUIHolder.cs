/*
 * Draws the numbers and bars of a drift and decides when the panel appears and fades.
 * UpdateDriftViewVisibility compares the request with two states before it acts: the holder's
 * ActiveSelf stays true until a fade has finished, while _isHidden turns true as soon as hiding
 * begins. SetDependencies must come before the methods that write points or the trigger's factor,
 * since they build their text with the service it sets.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Scoring;

/// <summary>The HUD panel of the current drift: its points, their multiplier, and the time left for the next slide.</summary>
public sealed class DriftTrackerInfoUIHolder : UiComponent, IGameScreenPart
{
    private const float HideDuration = 0.25f;

    private IStringBuilderService _stringBuilderService = null!;
    private Tween? _hiding;
    /// <summary>
    /// True from the start of a fade, while the holder is still active, which keeps further hide
    /// calls from starting the fade again.
    /// </summary>
    private bool _isHidden;
    private int _points;

    public required CanvasGroup ShowHideAnimationHolder { get; init; }
    public required SceneObject DriftInfoVisibilityHolder { get; init; }
    public required ShakeAnimatorOnChangeBase ShakePointsOnDriftChange { get; init; }
    public required PopAnimatorBase PointsMultiplierPopAnimator { get; init; }
    public required Label DriftPointsLabel { get; init; }
    public required ITextLabelFormatter MultiplierLabel { get; init; }
    public required IProgressBar MultiplierProgressBar { get; init; }
    public required IProgressBar LeftDurationProgressBar { get; init; }
    public required SceneObject ReadyForComboHolder { get; init; }
    public required Label PointsMultiplierLabel { get; init; }
    public required Timeline PointsMultiplierAnimation { get; init; }

    public void SetDependencies(IStringBuilderService stringBuilderService) => _stringBuilderService = stringBuilderService;

    public void ClearViewBeforeGameStart() => Hide();

    public void Hide()
    {
        // UpdateDriftViewVisibility calls Show only when this is set, so switching off the holder
        // alone would keep the panel from coming back.
        _isHidden = true;
        _hiding?.Kill();
        DriftInfoVisibilityHolder.SetActive(false);
    }

    /// <summary>Repeated calls have no effect, and do not interrupt a fade.</summary>
    public void UpdateDriftViewVisibility(bool isVisible)
    {
        // During a fade the holder is still active, so a request to show returns here. The panel
        // comes back with the first such call after the fade.
        if (isVisible == DriftInfoVisibilityHolder.ActiveSelf)
            return;
        if (isVisible)
        {
            if (_isHidden)
                Show();
        }
        else if (!_isHidden)
            StartHiding();
        // The next drift is compared with 0, not with the last number of this one.
        _points = 0;
        _isHidden = !isVisible;
        PointsMultiplierPopAnimator.StopAnimation();
        ShakePointsOnDriftChange.ResetAnimation();
    }

    public void UpdateDriftPoints(int driftPoints)
    {
        DriftPointsLabel.SetText(_stringBuilderService.CleanReusableSb.AppendInt_CommasBetweenThousands(driftPoints));
        // Must compare before _points is overwritten. An equal number matters too, as it lets the
        // shake die down.
        ShakePointsOnDriftChange.SetValueChanged(driftPoints != _points);
        _points = driftPoints;
    }

    public void UpdateMultiplierLabel(float multiplier, float nextMultiplierProgress01)
    {
        var whole = MathF.Floor(multiplier);
        // Takes the first decimal without rounding up. In floats 1.3 - 1 times 10 is just under 3,
        // so the added 0.001 is needed to get 3 and not 2. For 1.99995 the sum passes 10, and the
        // clamp keeps the digit at 9.
        MultiplierLabel.SetTextParameters(whole, Math.Clamp(MathF.Floor((multiplier - whole) * 10 + 0.001f), 0, 9));
        MultiplierProgressBar.SetProgress01(nextMultiplierProgress01);
    }

    public void UpdateDriftLeftDurationProgress01(float left01) => LeftDurationProgressBar.SetProgress01(left01);

    public void UpdateReadyForCombo(bool isReady) => ReadyForComboHolder.SetActive(isReady);

    public void AnimateMultiplierPop() => PointsMultiplierPopAnimator.AnimatePop();

    public void AnimatePointsMultipliedByTrigger(float multiplier)
    {
        PointsMultiplierLabel.SetText(_stringBuilderService.CleanReusableSb.Append('X').AppendF1(multiplier));
        PointsMultiplierAnimation.Restart();
    }

    private void Show()
    {
        // Rewinds the trigger's animation, so that a returning panel does not show it half played.
        PointsMultiplierAnimation.ToFirstFrame();
        _hiding?.Kill();
        // A finished fade leaves the alpha at 0, so an active holder alone would still be
        // invisible.
        ShowHideAnimationHolder.Alpha = 1;
        DriftInfoVisibilityHolder.SetActive(true);
    }

    private void StartHiding()
    {
        _hiding?.Kill();
        ShowHideAnimationHolder.Alpha = 1;
        // The holder is switched off only when the fade is done, or the fade would not be seen.
        _hiding = Host.Tweens.Play(
            ShowHideAnimationHolder.FadeTo(0, HideDuration).WhenDone(() => DriftInfoVisibilityHolder.SetActive(false))
        );
    }
}
