using Slipline.Content.Icons;
using Slipline.Content.Studio;
using Slipline.Engine.Drawing;
using Slipline.Game.App.Updates;
using Slipline.Game.Services.Ads;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>What comes between the player and the game for a while.</summary>
public static class NoticeScreens
{
    private const float Width = 780;

    public static ScreenTemplate<PitStopScreen> PitStop => new("PitStop", () =>
        Screen("PitStop",
            Dim(),
            Panel(
                Row(Look.Gap, Picture(Icon.PitStop, 60, Look.Accent), Heading("Finish.PitStop")),
                Paragraph("PitStop.Text", Width),
                Spacer(8),
                ProgressBar(out var progress, Look.Accent, 16),
                Spacer(8),
                Row(0, Spacer(), SecondaryButton("PitStop.Leave").GoesBack().As(out var leave))).At(Spot.Center))
        .SceneObject.Add(new PitStopScreen { Progress = progress, LeaveButton = leave }));

    public static ScreenTemplate<UpdateRequiredScreen> UpdateRequired => new("UpdateRequired", () =>
        Screen("UpdateRequired",
            Dim(),
            Panel(
                Heading("Update.Title"),
                Paragraph("Update.Text", Width),
                Spacer(8),
                Row(Look.Gap, Spacer(), SecondaryButton("Settings.Quit").As(out var quit), PrimaryButton("Update.Get").Main().As(out var get))).At(Spot.Center))
        .SceneObject.Add(new UpdateRequiredScreen { OpenStoreButton = get, QuitButton = quit }));

    public static IEnumerable<StudioSubject> Subjects =>
    [
        new("ui/pit-stop", static host => new ScreenStage(host).Show(PitStop), default(Viewpoint)),
        new("ui/update", static host => new ScreenStage(host, "de").Show(UpdateRequired), default(Viewpoint)),
    ];
}
