using Slipline.Content.Icons;
using Slipline.Content.Texts;
using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// The settings screen. To add a tab, write its function and add it, with its icon and texts, to the template's list.
/// </summary>
public static class SettingsView
{
    /// <summary>Leaves the car in the showroom in view.</summary>
    private const float Width = 800;

    /// <summary>Leaves the road in view during a ride.</summary>
    private const float NarrowWidth = 640;
    private const float TabsTop = 124;
    private const float SheetTop = 202;
    private const float SliderWidth = 300;
    private const float ChoiceWidth = 440;
    private const float LanguageHeight = 84;
    private const int LanguagesPerRow = 2;

    public static ScreenTemplate<SettingsScreen> Template =>
        new(
            "Settings",
            () =>
            {
                (SettingsTab Tab, Icon Icon, string Name, string Info)[] pages =
                [
                    (Graphics(), Icon.Picture, "Settings.Graphics", "Settings.Graphics.Info"),
                    (Sound(), Icon.Speaker, "Settings.Sound", "Settings.Sound.Info"),
                    (Language(), Icon.Globe, "Settings.Language", "Settings.Language.Info"),
                    (Gameplay(), Icon.Flag, "Settings.Gameplay", "Settings.Gameplay.Info"),
                    (CameraTab.Tab(), Icon.Camera, "Settings.Camera", "Settings.Camera.Info"),
                    (Controls(), Icon.Wheel, "Settings.Controls", "Settings.Controls.Info"),
                    (KeysTable.Tab(), Icon.Mouse, "Settings.Keys", "Settings.Keys.Info"),
                ];
                SettingsTab[] tabs = [.. pages.Select(static page => page.Tab)];
                Stack[] intros = [.. pages.Select(static page => Intro(page.Icon, page.Name, page.Info))];
                var buttons = TabRow(pages.Select(static page => page.Name));
                var sheet = Panel([.. intros, .. tabs]).Wide(Width).At(Anchor.TopLeft, Theme.Margin, SheetTop);
                sheet.Padding = new Insets(44, 28, 44, 32);
                var root = Screen(
                    "Settings",
                    Layers(Dim().Tinted(Theme.Dim.WithAlpha(0.3f))).Filling().As(out var dim),
                    Shade(Anchor.Top, 260, 0.55f),
                    Heading("Settings.Title").Shadowed().High(58).At(Anchor.Top, 0, Theme.TopMargin),
                    buttons.Even().WithTabKeys().Across(Anchor.Top, 58, Theme.Margin, TabsTop),
                    sheet,
                    KeyHints(KeyHint("Enter", "A", "Keys.Change"), KeyHint("Esc", "B", "Lbl.Back"))
                );
                return root.SceneObject.Add(
                    new SettingsScreen
                    {
                        CanvasGroup = root,
                        Page = dim,
                        Intros = [.. intros.Select(static intro => intro.SceneObject)],
                        Sheet = sheet.RectTransform,
                        SheetWidth = Width,
                        NarrowSheetWidth = NarrowWidth,
                        TabButtons = buttons,
                        Tabs = tabs,
                    }
                );
            }
        );

    /// <summary>The heading of a tab, with a line that describes it.</summary>
    private static Stack Intro(Icon icon, string name, string info) =>
        Row(
            22,
            Picture(icon, 64, Theme.Accent),
            Column(-2, Text(TypeStyle.Heading with { Size = 50 }, name), Text(TypeStyle.Quiet with { Size = 26, MinSize = 20 }, info))
                .Wide(0)
                .Growing()
        );

    private static GraphicsSettingsTab Graphics() =>
        Tab(
            SettingLine(
                "Settings.Quality",
                TabRow("Settings.Graphics.Low", "Settings.Graphics.Medium", "Settings.Graphics.High")
                    .Even()
                    .Wide(ChoiceWidth)
                    .As(out var quality),
                "Settings.Quality.Hint"
            ),
            SettingLine("Settings.FrameRate", TabRowOf("30", "60").As(out var frameRate), "Settings.FrameRate.Hint"),
            CheckBox("Settings.FullScreen", "Settings.FullScreen.Hint").As(out var fullScreen),
            CheckBox("Settings.Blur", "Settings.Blur.Hint").As(out var blur),
            CheckBox("Settings.Bloom", "Settings.Bloom.Hint").As(out var bloom)
        )
            .SceneObject.Add(
                new GraphicsSettingsTab
                {
                    Quality = quality,
                    FrameRate = frameRate,
                    FullScreen = fullScreen,
                    Blur = blur,
                    Bloom = bloom,
                }
            );

    private static SoundSettingsTab Sound() =>
        Tab(
            SettingLine("Settings.Music", PercentSlider(SliderWidth, out var music), "Settings.Music.Hint"),
            SettingLine("Settings.Effects", PercentSlider(SliderWidth, out var sounds), "Settings.Effects.Hint")
        )
            .SceneObject.Add(new SoundSettingsTab { Music = music, Sounds = sounds });

    private static LanguageSettingsTab Language()
    {
        var languages = TabGrid(new GameTexts().Languages.Count, LanguagesPerRow, out var names).Even();
        foreach (var name in names)
            name.Size = TypeStyle.Strong.Size;
        foreach (var card in languages.Buttons)
            card.High(LanguageHeight);
        // Keeps the cards of the last row as wide as the others.
        for (var place = names.Count; place % LanguagesPerRow != 0; place++)
            Spacer().Transform.SetParent(languages.Buttons[^1].Transform.Parent, keepWorldPlace: false);
        return Tab(Spacer(4), languages).SceneObject.Add(new LanguageSettingsTab { Languages = languages, Names = names });
    }

    private static GameplaySettingsTab Gameplay() =>
        Tab(
            SettingLine(
                "Settings.Units",
                TabRow("Settings.Units.Miles", "Settings.Units.Kilometres").As(out var units),
                "Settings.Units.Hint"
            ),
            CheckBox("Settings.Ghost", "Settings.Ghost.Hint").As(out var ghost),
            WeeklyEventViews.NameSetting(),
            Row(0, PillButton("Settings.Privacy", Icon.Globe).As(out var privacy))
        )
            .SceneObject.Add(
                new GameplaySettingsTab
                {
                    Units = units,
                    OpponentGhost = ghost,
                    PrivacyLink = privacy.SceneObject.Add(new WebLink { Button = privacy }),
                }
            );

    private static ControlsSettingsTab Controls() =>
        Tab(
            CheckBox("Keys.LaneAssist", "Settings.LaneAssist.Hint", hintLines: 2).As(out var laneAssist),
            CheckBox("Settings.ManualGears", "Settings.ManualGears.Hint", hintLines: 2).As(out var manualGears),
            SettingLine(
                "Settings.Touch",
                TabRow("Settings.Controls.Buttons", "Settings.Controls.Tilt", "Settings.Controls.Wheel")
                    .Even()
                    .Wide(ChoiceWidth)
                    .As(out var steering)
            ),
            Layers(
                    TouchHint("Settings.Touch.Buttons").As(out var buttonsHint),
                    TouchHint("Settings.Touch.Tilt").As(out var tiltHint),
                    TouchHint("Settings.Touch.Wheel").As(out var wheelHint)
                )
                .High(72),
            SettingLine("Settings.Sensitivity", PercentSlider(SliderWidth, out var sensitivity)).As(out var sensitivityLine)
        )
            .SceneObject.Add(
                new ControlsSettingsTab
                {
                    ManualGears = manualGears,
                    LaneAssist = laneAssist,
                    Steering = steering,
                    Hints = [buttonsHint, tiltHint, wheelHint],
                    Sensitivity = sensitivity,
                    SensitivityLine = sensitivityLine.SceneObject,
                }
            );

    private static Label TouchHint(string key)
    {
        var hint = Text(TypeStyle.Quiet with { Size = 26, MinSize = 20 }, key).Filling();
        hint.Wraps = true;
        hint.VerticalAlign = VerticalAlign.Top;
        return hint;
    }

    private static Stack Tab(params ReadOnlySpan<UiComponent?> lines) => Column(8, lines);
}
