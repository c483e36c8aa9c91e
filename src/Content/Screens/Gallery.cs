/*
 * Shows the styled parts side by side, so that a change of style can be judged at a glance. Open
 * puts the template on a stage in the window; the template lays out buttons, controls, type and
 * icons in columns, with two sample lists and the languages along the bottom. Buttons are held in
 * a given state through Pinned, while the other controls get sample values after they are built.
 * Nothing here reads the player's progress.
 */
using Slipline.Content.Icons;
using Slipline.Engine;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A screen that shows all styled parts in every state.</summary>
public static class Gallery
{
    /// <summary>
    /// Drives the three sets of buttons, primary, secondary and pill. A state added here shows up
    /// in all three, under its key as the caption.
    /// </summary>
    private static readonly (string Key, ControlState State)[] States =
    [
        ("Gallery.Normal", ControlState.Normal),
        ("Gallery.Hovered", ControlState.Hovered),
        ("Gallery.Pressed", ControlState.Pressed),
        ("Gallery.Focused", ControlState.Focused),
        ("Gallery.Disabled", ControlState.Disabled),
    ];

    /// <summary>Opens the gallery in the window, where the language can be changed.</summary>
    public static void Open(GameHost host) => new ScreenStage(host).Show(Template);

    /// <summary>
    /// Each read gives a new template, and the parts are made when its builder runs.
    /// </summary>
    public static Template Template =>
        new(
            "Gallery",
            () =>
                Screen(
                    "Gallery",
                    Box(Color.Hex(0x2A2D3C), 0).Filling(),
                    TopBar(
                        [BackButton(), TabRow("Gallery.Buttons", "Gallery.Controls", "Gallery.Type")],
                        [MoneyPill(Money.Coins, out _), MoneyPill(Money.Gems, out _), PillButton("", Icon.Gear)]
                    ),
                    Row(
                            36,
                            Column(
                                    Theme.Gap,
                                    [
                                        Heading("Gallery.Buttons"),
                                        .. States.Select(static s => Pinned(PrimaryButton(s.Key, Icon.Play), s.State)),
                                    ]
                                )
                                .Wide(330),
                            Column(
                                    Theme.Gap,
                                    [
                                        Quiet("Gallery.Buttons"),
                                        .. States.Select(static s => Pinned(SecondaryButton(s.Key), s.State)),
                                        .. States.Select(static s => Pinned(PillButton(s.Key), s.State)),
                                    ]
                                )
                                .Wide(280),
                            Controls(),
                            TypeSamples()
                        )
                        .FromTop()
                        .At(Anchor.TopLeft, Theme.Margin, 130),
                    Cards().At(Anchor.BottomRight, Theme.Margin, 125),
                    UnevenCards().At(Anchor.BottomLeft, Theme.Margin + 682, 40),
                    Languages().At(Anchor.BottomRight, Theme.Margin, 40)
                ).SceneObject
        );

    /// <summary>
    /// The list gets one size for its cards, and SampleCards feeds it through the view.
    /// </summary>
    private static ScrollView Cards()
    {
        var list = RecycleList(out var view, SampleCards.CardSize, gap: 12).Wide(528);
        list.SceneObject.Add(new SampleCards { View = view });
        return list;
    }

    /// <summary>
    /// Counterpart of Cards for rows that differ in size. Its place, 682 past the margin, is where
    /// the third column begins: 330 + 36 + 280 + 36. Change it along with the widths of the button
    /// columns or their gap.
    /// </summary>
    private static ScrollView UnevenCards()
    {
        var list = PlaceholderList(out var view, SampleUnevenCards.Height, gap: 12).Wide(350);
        list.SceneObject.Add(new SampleUnevenCards { View = view });
        return list;
    }

    private static SegmentButtonsBlock Languages()
    {
        // The tabs come from the languages that the game's texts offer, so a new language appears
        // without a change here. LanguageRow sits on the row and works its tabs.
        var row = TabRowOf(new Texts.GameTexts().Languages);
        row.SceneObject.Add(new LanguageRow { Tabs = row });
        return row;
    }

    private static Stack Controls()
    {
        // Sliders and check boxes come in pairs: the first gets a value below, the second keeps
        // its initial one, so both looks can be compared.
        var panel = Panel(
                Heading("Gallery.Controls"),
                SettingLine("Settings.Music", Slider().Wide(230).As(out var music)),
                SettingLine("Settings.Sound", Slider().Wide(230)),
                CheckBox("Settings.Vibration").As(out var on),
                CheckBox("Settings.Vibration"),
                Line(),
                Row(
                    Theme.Gap,
                    Body("Lbl.Speed").Growing(),
                    NumberWithUnit("Lbl.KmH", out var speed, 38),
                    Number(32, "+10").Colored(Theme.Accent)
                ),
                StatBar(out var stat, 440),
                Row(Theme.Gap, Body("Lbl.Stability").Growing(), Number(38, "71 %"), Number(32, "-8").Colored(Theme.Worse)),
                ProgressBar(out var progress),
                PriceTag(Money.Coins, out var price)
            )
            .Wide(536);
        music.Value = 0.7f;
        // Sets the tick without telling listeners, since no player made this change.
        on.SetIsCheckedWithoutNotify(true);
        speed.Text = "236";
        // Progress values run from 0 to 1, so the bar below stands at 71 percent.
        stat.SetProgress01(0.52f, 0.1f);
        progress.SetProgress01(0.71f);
        price.Text = "9,800";
        return panel;
    }

    private static Stack TypeSamples() =>
        Column(Theme.Gap, [Quiet("Menu.YourCar"), Title().Saying("Kestrel GT").Wide(560), Paragraph("Gallery.Sample", 520), .. IconRows()]);

    /// <summary>
    /// Takes the icons straight from the enum, eight to a row, so a new icon appears by itself. The
    /// last row may be shorter: 20 icons would give rows of 8, 8 and 4.
    /// </summary>
    private static IEnumerable<Stack> IconRows() =>
        Enum.GetValues<Icon>().Chunk(8).Select(static row => Row(22, [.. row.Select(static icon => Picture(icon, 40))]));

    /// <summary>
    /// Returns the control with its own type, so the call can wrap a button right inside a list of
    /// parts.
    /// </summary>
    private static T Pinned<T>(T control, ControlState state)
        where T : Control
    {
        // The control must carry a ButtonLook, as the buttons passed here do; on one without it
        // this line throws.
        control.Get<ButtonLook>()!.Pinned = state;
        return control;
    }
}
