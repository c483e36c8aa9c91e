/*
 * Makes subjects from screens that need no road or car behind them. Most go through On, which
 * wraps the host in a ScreenStage with a language and then lets the given action show a screen.
 * The splash subjects take the host directly, because SplashScreen.Show works without a stage.
 */
using Slipline.Content.Screens;
using Slipline.Content.Texts;
using Slipline.Engine.Drawing;
using Slipline.Game.Foundation;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Studio;

/// <summary>The gallery of styled parts, and the screens that the game shows in passing.</summary>
internal static class MenuPhotos
{
    /// <summary>
    /// Taken from the game's texts, so a new language there adds a gallery and a pit stop subject
    /// without a change here.
    /// </summary>
    private static readonly IReadOnlyList<string> Languages = new GameTexts().Languages;

    public static IEnumerable<StudioSubject> Subjects =>
        [
            .. Languages.Select(static language => On($"ui/gallery-{language}", stage => stage.Show(Gallery.Template), language)),
            .. Languages.Select(static language => On($"ui/pit-stop-{language}", ShowPitStop, language)),
            On("ui/no-internet", static stage => stage.Show(CoreScreens.NoInternet), "uk"),
            On("ui/loading", static stage => stage.Show(CoreScreens.LoadingIndicator)),
            On("ui/curtain", static stage => stage.Show(CoreScreens.Curtain)),
            On("ui/update", static stage => stage.Show(NoticeScreens.UpdateRequired), "de"),
            On(
                "ui/toast",
                static stage => stage.Show(ToastView.Template).Require<ToastScreen>().OnShown(GameTexts.Read("de")["Toast.CannotSave"]),
                "de"
            ),
            new("ui/splash", static host => SplashScreen.Show(host).OverrideCurrentProgress01(0.6f), default(Viewpoint)),
            new(
                "ui/splash-failure",
                static host => SplashScreen.Show(host).ShowFailure(RequiredAssets.Missing("static_data")),
                default(Viewpoint)
            ),
        ];

    /// <summary>
    /// The default viewpoint is passed on purpose: with one viewpoint the subject makes a single
    /// picture, while with none it would be put on a floor and seen from all sides. The stage is
    /// made inside the lambda, so listing the names builds no screen.
    /// </summary>
    private static StudioSubject On(string name, Action<ScreenStage> show, string language = "en") =>
        new(name, host => show(new ScreenStage(host, language)), default(Viewpoint));

    private static void ShowPitStop(ScreenStage stage)
    {
        var pitStop = stage.Show(PitStopView.Template).Require<PitStopScreen>();
        // Gain and progress are set by hand, here to 62 percent, since nothing is loading that
        // could move the bar.
        pitStop.ShowGain("double_win");
        pitStop.Progress.SetProgress01(0.62f);
    }
}
