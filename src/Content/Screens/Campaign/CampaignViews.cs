/*
 * Builds the campaign's screens as templates, and two pieces for their headers. Each template
 * property returns a new ScreenTemplate with a function that lays out the screen, collects its
 * controls through out variables and adds the screen component to the root. Races shows the cards
 * in a recycled list, Warning compares the selected car with the recommended class, and
 * CinematicLines moves two black bars into view. SelectedCar is shared by Races and Warning, and
 * ProgressBadge can be used from outside as well.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.ChoiceParts;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// The screens of the campaign: its race cards, the warning about a weak car, and the bars of the finish camera.
/// </summary>
internal static class CampaignViews
{
    public static ScreenTemplate<EliminationRaceSelectionScreen> Races =>
        new(
            "Campaign",
            static () =>
            {
                // The list spans the whole screen, so that cut cards show that it scrolls.
                var list = RecycleList(out var view, RaceCardView.Size, gap: RaceCardView.Gap, ends: Theme.Margin);
                // The page gets an empty body here, because its real content, the list, is added
                // below without the page's margins.
                var root = Screen(
                    "Campaign",
                    Backdrop().As(out var backdrop),
                    Page("Mode.Campaign", Row(56, SelectedCar(), ProgressBadge()), Layers()).As(out var page)
                );
                // As a child of the page the list moves with it in the show and hide timelines,
                // though it spans the full width. Its height is that of one card.
                page.With(list.Across(Anchor.Left, RaceCardView.Size.Y, y: 72));
                // Showing and hiding use the same slide with the two end values swapped, so one
                // undoes the other.
                return root.SceneObject.Add(
                    new EliminationRaceSelectionScreen
                    {
                        ShowTimeline = Slide(page, backdrop, 1, 0),
                        HideTimeline = Slide(page, backdrop, 0, 1),
                        CardTemplate = RaceCardView.Template,
                        RecycleView = view,
                    }
                );
            }
        );

    public static ScreenTemplate<EliminationRaceWarning> Warning =>
        new(
            "CampaignWarning",
            static () =>
            {
                const float width = 860;
                // Caption and icon are handed to the screen component, which also gets a car and a
                // wrench sprite, so one button can serve two actions. The car is just the picture
                // it starts with.
                var action = PrimaryButton(
                    "",
                    null,
                    Text(TypeStyle.Heading with { Size = 54, Color = Theme.OnAccent }).Growing().As(out var caption),
                    Picture(Icon.Car, 48, Theme.OnAccent).As(out var icon)
                );
                // Dim comes before the panel, so that it darkens what is behind the warning and
                // not the warning itself.
                var root = Screen(
                    "CampaignWarning",
                    Dim(),
                    Panel(
                            Row(Theme.Gap, Picture(Icon.Warning, 52, Theme.Worse), Heading().Wide(0).Growing().As(out var header)),
                            Paragraph("", width).As(out var description),
                            Spacer(6),
                            Row(Theme.Gap, Quiet("Store.Selected").Growing(), SelectedCar()).High(60),
                            Line(),
                            Row(Theme.Gap, Quiet("Campaign.Recommended").Growing(), StoreParts.ClassLine(out var needed)).High(60),
                            Spacer(12),
                            action.Main(),
                            Row(
                                Theme.Gap,
                                SecondaryButton("Lbl.Back", Icon.Back).GoesBack().Growing().As(out var close),
                                SecondaryButton("Campaign.PlayAnyway", Icon.Play).Growing().As(out var anyway)
                            )
                        )
                        .At(Anchor.Center)
                );
                return root.SceneObject.Add(
                    new EliminationRaceWarning
                    {
                        ClassHolder = needed,
                        HeaderLabel = header,
                        DescriptionLabel = description,
                        CarsSprite = Icon.Car.Sprite(),
                        UpgradeSprite = Icon.Wrench.Sprite(),
                        ActionButtonImage = icon,
                        ActionButtonLabel = caption,
                        CloseButton = close,
                        ActionButton = action,
                        PlayAnywayButton = anyway,
                    }
                );
            }
        );

    public static ScreenTemplate<CinematicTopDownLinesScreen> CinematicLines =>
        new(
            "CinematicLines",
            static () =>
            {
                // Serves as the height of the bars and as their starting offset. Sharing it puts
                // each bar exactly outside its edge at the start, with no part showing and no
                // delay before it enters.
                const float depth = 138;
                // The flash comes last, so that it covers the bars as well as the picture.
                var root = Screen(
                    "CinematicLines",
                    Box(Color.Black, 0).Across(Anchor.Top, depth).As(out var top),
                    Box(Color.Black, 0).Across(Anchor.Bottom, depth).As(out var bottom),
                    Box(Color.White.WithAlpha(0.55f), 0).Filling().As(out var flash)
                );
                var timeline = root.NewTimeline().FadesOut(flash, at: 0.02f, seconds: 0.3f);
                // The top bar starts 138 above its place and settles at 0 after half a second.
                timeline
                    .Track<float>(y => top.RectTransform.AnchoredPosition = new Vector2(0, y))
                    .Key(0, depth)
                    .Key(0.5f, 0, Ease.CubicOut);
                // The sign is turned for the bottom bar: the same keys, from 138 to 0, move it
                // from -138 up to its place, so both bars arrive together.
                timeline
                    .Track<float>(y => bottom.RectTransform.AnchoredPosition = new Vector2(0, -y))
                    .Key(0, depth)
                    .Key(0.5f, 0, Ease.CubicOut);
                // The flash and both bars run on one timeline, so playing it starts the three
                // together.
                return root.SceneObject.Add(new CinematicTopDownLinesScreen { ShowTimeline = timeline });
            }
        );

    /// <summary>The number of won races, or the notice that the campaign is complete.</summary>
    public static Stack ProgressBadge()
    {
        // The two inner rows are alternatives: flag, bar and count while the campaign is under
        // way, and the trophy line once it is complete. The outer row has no gap, so a hidden one
        // leaves no space behind.
        var badge = Row(
                0,
                Row(
                        16,
                        Picture(Icon.Flag, 34, Theme.Accent),
                        ProgressBar(out var bar, Theme.Accent).Wide(240),
                        Number(42, "{0} / {1}").As(out var count)
                    )
                    .As(out var underWay),
                Row(
                        14,
                        Picture(Icon.Trophy, 42, Theme.Accent),
                        Text(TypeStyle.Heading with { Size = 42, Color = Theme.Accent }, "Campaign.Completed")
                    )
                    .As(out var completed)
            )
            .Named("CampaignProgress");
        // The formatter goes on the count's own object, where the text has two places to fill: 3
        // and 12 would read 3 / 12.
        badge.SceneObject.Add(
            new EliminationRaceProgressionBadge
            {
                ProgressionHolder = underWay.SceneObject,
                ProgressionLabel = count.SceneObject.Add(new TextFormatter()),
                ProgressionBar = bar,
                CompletedHolder = completed.SceneObject,
            }
        );
        return badge;
    }

    /// <summary>
    /// Makes a new row on each call, with its own PlayerClassHolder to fill in the car's name and
    /// class, so the screens that use it need not pass a car.
    /// </summary>
    private static Stack SelectedCar()
    {
        var car = Row(18, Text(TypeStyle.Heading with { Size = 42 }).As(out var name), StoreParts.ClassLine(out var holder));
        car.SceneObject.Add(new PlayerClassHolder { ClassHolder = holder, CarName = name });
        return car;
    }
}
