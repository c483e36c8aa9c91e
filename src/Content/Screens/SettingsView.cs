using Slipline.Content.Texts;
using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>To add a tab, write its function and put it, with the key of its name, into the two lists of the template.</summary>
public static class SettingsView
{
    private const float Width = 1620,
        PanelTop = 132,
        PageBottom = 128,
        SliderWidth = 560,
        LanguageHeight = 104;

    public static ScreenTemplate<SettingsScreen> Template =>
        new(
            "Settings",
            () =>
            {
                SettingsTab[] tabs = [Graphics(), Sound(), Language(), Gameplay(), CameraTab.Tab(), Controls(), KeysTable.Tab()];
                var buttons = TabRow(
                    "Settings.Graphics",
                    "Settings.Sound",
                    "Settings.Language",
                    "Settings.Gameplay",
                    "Settings.Camera",
                    "Settings.Controls",
                    "Settings.Keys"
                );
                var root = Screen(
                    "Settings",
                    Layers(Dim(), Box(Theme.Sheet, Theme.SheetRadius).Upright(Width, PanelTop, PageBottom)).Filling().As(out var page),
                    Heading("Settings.Title").Shadowed().High(58).At(Anchor.Top, 0, Theme.TopMargin),
                    Panel([buttons.Even().WithTabKeys(), Spacer(1), Line(), .. tabs]).Wide(Width).At(Anchor.Top, 0, PanelTop),
                    KeyHints(KeyHint("Enter", "A", "Keys.Change"), KeyHint("Esc", "B", "Lbl.Back")),
                    GarageScreens.QuitButton().As(out var quit)
                );
                return root.SceneObject.Add(
                    new SettingsScreen
                    {
                        CanvasGroup = root,
                        Page = page,
                        TabButtons = buttons,
                        Tabs = tabs,
                        QuitButton = quit,
                    }
                );
            }
        );

    private static GraphicsSettingsTab Graphics() =>
        Tab(
            SettingLine(
                "Settings.Quality",
                TabRow("Settings.Graphics.Low", "Settings.Graphics.Medium", "Settings.Graphics.High").As(out var quality),
                "Settings.Quality.Hint"
            ),
            SettingLine("Settings.FrameRate", TabRowOf("30", "60").As(out var frameRate), "Settings.FrameRate.Hint"),
            CheckBox("Settings.FullScreen", "Settings.FullScreen.Hint").As(out var fullScreen),
            Tab(
                    CheckBox("Settings.Blur", "Settings.Blur.Hint").As(out var blur),
                    CheckBox("Settings.Bloom", "Settings.Bloom.Hint").As(out var bloom)
                )
                .As(out var effects)
        )
            .SceneObject.Add(
                new GraphicsSettingsTab
                {
                    Quality = quality,
                    FrameRate = frameRate,
                    FullScreen = fullScreen,
                    Blur = blur,
                    Bloom = bloom,
                    EffectsLine = effects.SceneObject,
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
        var languages = TabGrid(new GameTexts().Languages.Count, 4, out var names).Even();
        foreach (var name in names)
            name.Size = TypeStyle.Strong.Size;
        foreach (var card in languages.Buttons)
            card.High(LanguageHeight);
        // The last row is one short.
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
            CheckBox("Settings.Ghost", "Settings.Ghost.Hint").As(out var ghost)
        )
            .SceneObject.Add(new GameplaySettingsTab { Units = units, OpponentGhost = ghost });

    private static ControlsSettingsTab Controls() =>
        Tab(
            CheckBox("Keys.LaneAssist", "Settings.LaneAssist.Hint").As(out var laneAssist),
            CheckBox("Settings.ManualGears", "Settings.ManualGears.Hint").As(out var manualGears),
            SettingLine(
                "Settings.Touch",
                TabRow("Settings.Controls.Buttons", "Settings.Controls.Tilt", "Settings.Controls.Wheel").As(out var steering)
            ),
            Layers(
                    Quiet("Settings.Touch.Buttons").Filling().As(out var buttonsHint),
                    Quiet("Settings.Touch.Tilt").Filling().As(out var tiltHint),
                    Quiet("Settings.Touch.Wheel").Filling().As(out var wheelHint)
                )
                .High(40),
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

    private static Stack Tab(params ReadOnlySpan<UiComponent?> lines) => Column(8, lines);
}
