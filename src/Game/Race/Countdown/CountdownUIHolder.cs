/*
 * Shows the numbers and "GO" in a single label and animates its scale and opacity. Both countdown
 * methods go through Play, which replaces the running animation, so only one at a time changes the
 * label. SetDependencies has to be called before OnCountdownFinished, which reads the length of a
 * step from the static data.
 */
using System.Globalization;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Config;

namespace Slipline.Game.Race;

/// <summary>Shows "3, 2, 1, GO" on the HUD.</summary>
public sealed class CountdownUIHolder : UiComponent
{
    private const int FirstTik = 3;
    private const float CountdownTikScale = 1.125f;
    private const float CountdownTikDuration = 0.125f;
    private const float FirstScale = 1.2f;
    private const float FirstDuration = 0.2f;
    private const float GoRestDuration = 0.2f;

    private IStaticDataProvider _staticDataProvider = null!;
    private Tween? _animation;

    public required Label TikLabel { get; init; }

    public void SetDependencies(IStaticDataProvider staticDataProvider) => _staticDataProvider = staticDataProvider;

    public void ClearView()
    {
        _animation?.Kill();
        TikLabel.Text = "";
    }

    public void OnCountdownTik(int tik)
    {
        TikLabel.Text = tik.ToString(CultureInfo.InvariantCulture);
        // The first number grows from 0 to 1.2 and settles at 1 within 0.325 s; later ones swell
        // from 1 to 1.125 and back within 0.25 s.
        Play(
            tik == FirstTik ? Tween.Sequence().Then(Scale(FirstScale, FirstDuration)).Then(Scale(1, CountdownTikDuration)) : Pulse(),
            startScale: tik == FirstTik ? 0 : 1
        );
    }

    public void OnCountdownFinished()
    {
        TikLabel.Text = "GO";
        // What remains of the step for the fade: with a step of 1 s, 1 - 0.25 - 0.2 = 0.55 s.
        // Steps shorter than 0.45 s give a negative rest, which is raised to 0 below.
        var rest = _staticDataProvider.GetFloat(StaticDataKeys.Countdown) - 2 * CountdownTikDuration - GoRestDuration;
        Play(
            Pulse().Wait(GoRestDuration).Then(TikLabel.FadeTo(0, MathF.Max(0, rest)).Eased(Ease.SineIn)).WhenDone(() => TikLabel.Text = ""),
            startScale: 1
        );
    }

    private TweenSequence Pulse() =>
        Tween.Sequence().Then(Scale(CountdownTikScale, CountdownTikDuration)).Then(Scale(1, CountdownTikDuration));

    private Tween Scale(float scale, float seconds) => Tween.Scale(TikLabel.Transform, scale, seconds).Eased(Ease.SineIn);

    private void Play(Tween animation, float startScale)
    {
        _animation?.Kill();
        TikLabel.Transform.LocalScale = new Vector3(startScale);
        // The fade of "GO" leaves the label transparent, so the next text would be invisible
        // without this.
        TikLabel.Color = TikLabel.Color.WithAlpha(1);
        // Scaled time, so that the number stands still in a pause as the countdown does.
        _animation = Host.Tweens.Play(animation.InGameTime().For(SceneObject));
    }
}
