using Slipline.Content.Studio;
using Slipline.Engine.Drawing;
using Slipline.Game.App;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The screen for an outdated version of the game, and studio subjects of notices.</summary>
public static class NoticeScreens
{
    private const float Width = 780;

    public static ScreenTemplate<UpdateRequiredScreen> UpdateRequired =>
        new(
            "UpdateRequired",
            () =>
                Screen(
                    "UpdateRequired",
                    Dim(),
                    Panel(
                            Heading("Update.Title"),
                            Paragraph("Update.Text", Width),
                            Spacer(8),
                            Row(
                                Theme.Gap,
                                Spacer(),
                                SecondaryButton("Settings.Quit").As(out var quit),
                                PrimaryButton("Update.Get").Main().As(out var get)
                            )
                        )
                        .At(Anchor.Center)
                )
                    .SceneObject.Add(
                        new UpdateRequiredScreen { StoreLink = get.SceneObject.Add(new WebLink { Button = get }), QuitButton = quit }
                    )
        );

    public static IEnumerable<StudioSubject> Subjects =>
        [
            .. new Texts.GameTexts().Languages.Select(static language => new StudioSubject(
                $"ui/pit-stop-{language}",
                host =>
                {
                    var pitStop = new ScreenStage(host, language).Show(PitStopView.Template).Require<PitStopScreen>();
                    pitStop.ShowGain("double_win");
                    pitStop.Progress.SetProgress01(0.62f);
                },
                default(Viewpoint)
            )),
            new("ui/update", static host => new ScreenStage(host, "de").Show(UpdateRequired), default(Viewpoint)),
        ];
}
