using Slipline.Content.Icons;
using Slipline.Content.Studio;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>What comes between the player and the game for a while.</summary>
public static class NoticeScreens
{
    private const float Width = 780,
        ClockSize = 200;

    public static ScreenTemplate<PitStopScreen> PitStop =>
        new(
            "PitStop",
            () =>
            {
                var jobs = new List<(Image, Image)>();
                var root = Screen(
                    "PitStop",
                    Dim(),
                    Panel(
                            Row(
                                48,
                                Element(
                                        "Clock",
                                        new Image
                                        {
                                            Color = Theme.Track,
                                            Radius = ClockSize / 2,
                                            Border = 14,
                                        }
                                    )
                                    .Sized(ClockSize, ClockSize)
                                    .With(
                                        Element(
                                                "Ring",
                                                new Image
                                                {
                                                    Color = Theme.Accent,
                                                    Radius = ClockSize / 2,
                                                    Border = 14,
                                                    Fill = FillKind.Radial,
                                                }
                                            )
                                            .Filling()
                                            .As(out var ring),
                                        Number(110).Aligned(TextAlign.Center).Filling(new Insets(0, 0, 8, 0)).As(out var seconds)
                                    ),
                                Column(8, Heading("Finish.PitStop"), Paragraph("PitStop.Text", 640))
                            ),
                            Spacer(16),
                            Row(Theme.Gap, Job(Icon.Wheel), Job(Icon.PitStop), Job(Icon.Wrench), Job(Icon.Flag)),
                            Spacer(16),
                            Row(
                                0,
                                Spacer(),
                                SecondaryButton("PitStop.Leave", null, KeyCap("Esc", "B", Theme.QuietText)).GoesBack().As(out var leave)
                            )
                        )
                        .At(Anchor.Center)
                );
                var crew = root.SceneObject.Add(
                    new PitCrew
                    {
                        Ring = ring,
                        Seconds = seconds,
                        Jobs = jobs,
                    }
                );
                crew.SetProgress01(0);
                return root.SceneObject.Add(new PitStopScreen { Progress = crew, LeaveButton = leave });

                Stack Job(Icon icon)
                {
                    var job = Column(
                            14,
                            Row(0, Spacer(), Picture(icon, 56).As(out var picture), Spacer()),
                            ProgressBar(out var bar, Theme.Accent, 10)
                        )
                        .Growing();
                    jobs.Add((bar.SceneObject.Require<Image>(), picture));
                    return job;
                }
            }
        );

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
                    .SceneObject.Add(new UpdateRequiredScreen { OpenStoreButton = get, QuitButton = quit })
        );

    public static IEnumerable<StudioSubject> Subjects =>
        [
            .. new Texts.GameTexts().Languages.Select(static language => new StudioSubject(
                $"ui/pit-stop-{language}",
                host => new ScreenStage(host, language).Show(PitStop).Require<PitStopScreen>().Progress.SetProgress01(0.62f),
                default(Viewpoint)
            )),
            new("ui/update", static host => new ScreenStage(host, "de").Show(UpdateRequired), default(Viewpoint)),
        ];
}
