/*
 * Builds the picture button that opens the weekly events from the menu, and the selection screen
 * with one large card per event. Both come from the Events table: a builder walks its rows in
 * order, lays out a picture with its labels, and catches the labels and bars it will need in out
 * variables. It then hands them to a component on the same scene object, which gets the references
 * and no values. So a label that is laid out but not handed over stays empty.
 */
using Slipline.Content.Icons;
using Slipline.Content.Maps;
using Slipline.Engine.Ui;
using Slipline.Game.Events;
using Slipline.Game.Modes;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The pictures that lead to the weekly events: the button in the menu, and the selection behind it.</summary>
internal static class WeeklyEventCards
{
    /// <summary>
    /// Stands between the two selection cards; SelectionCard takes it off the page width once, so
    /// the two must agree.
    /// </summary>
    private const float Gap = 28;
    private const float Inset = 44;

    /// <summary>
    /// The ratio of these sides, 448 / 196 or about 2.29, also decides how the photos are cropped
    /// for the button.
    /// </summary>
    private static readonly Vector2 ButtonSize = new(448, 196);

    /// <summary>In the order in which the events are bound.</summary>
    public static readonly Card[] Events =
    [
        new(GameModeHash.TrafficWeaveEvent, "Rush Hour", "event.name.valid", "Event.Weave.Info", "city-night"),
        new(GameModeHash.DriftEvent, "Harbour Drift", "event.name.drift", "Event.Drift.Info", "event-drift"),
    ];

    public static Template MenuButton => new("WeeklyEventButton", BuildMenuButton);

    public static ScreenTemplate<WeeklyEventSelectionScreen> Selection => new("WeeklyEvents", BuildSelection);

    private static SceneObject BuildMenuButton()
    {
        // One thin bar per event shares this row. The bars start at width 0 and grow, so they
        // split the room evenly whatever their number.
        var bars = Row(8).Across(Anchor.Bottom, 5, sides: 24, y: 16);
        var rows = new List<OpenWeeklyEventsButton.WeeklyEventData>();
        foreach (var card in Events)
        {
            bars.With(ProgressBar(out var bar, height: 5).Wide(0).Growing());
            // Label, picture and bar of an event travel together in one entry, so the nth bar
            // belongs to the nth event. The photo is cropped to the button's own ratio here, since
            // the one picture element shows them in turn.
            rows.Add(new(card.Name, card.NameKey, card.Mode, card.OpenPicture(ButtonSize.X / ButtonSize.Y), bar));
        }

        var button = ChoiceParts
            .PictureCard(ButtonSize, shade: 170, out var picture)
            .Named("WeeklyEventButton")
            .At(Anchor.TopRight)
            .With(
                TimeLeft(44, null, out var timer).At(Anchor.TopRight, 16, 16),
                Text(TypeStyle.Strong with { Size = 25, Color = Theme.QuietOnPicture }, "Event.Title")
                    .Shadowed()
                    .Wide(400)
                    .At(Anchor.BottomLeft, 24, 80),
                Row(
                        12,
                        Text(TypeStyle.Heading with { Size = 44, MinSize = 24 }).Wide(0).Growing().As(out var name),
                        Number(44).Colored(Theme.Accent).As(out var place)
                    )
                    .Across(Anchor.Bottom, 56, sides: 24, y: 28),
                bars
            );
        // Greys the photo to about two thirds (0xA8 is 168 of 255), so that the light text on it
        // stays readable.
        picture.Color = Color.Hex(0xA8A8A8);
        return button
            .SceneObject.Add(
                new OpenWeeklyEventsButton
                {
                    Button = button,
                    TimerLabel = timer,
                    EventNameLabel = name,
                    EventPlaceLabel = place,
                    EventImage = picture,
                    WeeklyEvents = rows,
                }
            )
            .SceneObject;
    }

    private static WeeklyEventSelectionScreen BuildSelection()
    {
        // The array is needed because SelectionCard builds scene objects. The rows are used twice
        // below, for the layout and for Buttons; a lazy query would build a second set of cards
        // that is not on the page.
        var rows = Events.Select(SelectionCard).ToArray();
        var root = Screen(
            "WeeklyEvents",
            ChoiceParts.Backdrop(),
            ChoiceParts
                .Page(
                    "Event.Title",
                    TimeLeft(58, Quiet("Event.EndsIn"), out var timer),
                    Row(Gap, [.. rows.Select(static row => row.Button)]).FromTop()
                )
                .As(out var page)
        );
        // Coming from the menu fades in the root and the page. Hiding and coming back animate the
        // page only, so the backdrop takes no part in them.
        return root.SceneObject.Add(
            new WeeklyEventSelectionScreen
            {
                TimerLabel = timer,
                Buttons = rows,
                ShowFromMenuTimeline = root.NewTimeline().Fades(root, seconds: 0.16f).Fades(page, seconds: 0.22f),
                HideTimeline = root.NewTimeline().FadesOut(page, at: 0, seconds: 0.12f),
                ShowBackTimeline = root.NewTimeline().Fades(page, seconds: 0.16f),
            }
        );
    }

    private static WeeklyEventSelectionScreen.WeeklyEventButton SelectionCard(Card card)
    {
        // Two cards and one gap fill the page width, and the height leaves room for the title and
        // 12 units more. A third event would need a third of the width less two gaps.
        var size = new Vector2((ChoiceParts.Width - Gap) / 2, ChoiceParts.Height - ChoiceParts.TitleHeight - 12);
        var button = ChoiceParts
            .PictureCard(size, shade: 520, out var picture)
            .Named(card.NameKey)
            .With(
                Column(
                        6,
                        Text(TypeStyle.Title with { Size = 100 }, card.NameKey).High(104),
                        Paragraph(card.InfoKey, size.X - 2 * Inset),
                        Spacer(18),
                        Row(
                            16,
                            Picture(Icon.Trophy, 48, Theme.Accent),
                            Number(68).Colored(Theme.Accent).As(out var place),
                            Quiet("Event.YourPlace")
                        )
                    )
                    .Wide(size.X - 2 * Inset)
                    .Shadowed()
                    .At(Anchor.BottomLeft, Inset, Inset)
            );
        // The crop follows the card's computed size, so the photo is not stretched when the page
        // measures change.
        picture.Sprite = card.OpenPicture(size.X / size.Y);
        return new(card.Mode, button.Inviting(ChoiceParts.Invitation("Event.Open", 68).At(Anchor.BottomRight, Inset, Inset)), place);
    }

    /// <summary>
    /// Sizes follow from the height: at 44 the clock is about 23, the digits about 27 and the side
    /// padding about 16. The menu button passes null as caption and shows just clock and time.
    /// </summary>
    private static Stack TimeLeft(float height, Label? caption, out Label timer)
    {
        var pill = Row(10, Picture(Icon.Clock, height * 0.52f), caption, Number(height * 0.62f).As(out timer)).High(height);
        pill.Padding = new Insets(height * 0.36f, 0);
        // The background goes on the row's own object, and a radius of half the height makes its
        // ends round.
        pill.SceneObject.Add(new Image { Color = Theme.Pill, Radius = height / 2 });
        return pill;
    }

    /// <summary>
    /// Mode must be unique within Events, since the statistics screen makes a dictionary of the
    /// cards by mode, which throws on a duplicate.
    /// </summary>
    public sealed record Card(GameModeHash Mode, string Name, string NameKey, string InfoKey, string Photo)
    {
        private const float PhotoAspect = 16 / 9f;

        /// <summary>The middle of the photo, cropped to an aspect ratio (width / height).</summary>
        public Sprite? OpenPicture(float aspect = PhotoAspect) => MapCard.OpenCropped(Photo, aspect);
    }
}
