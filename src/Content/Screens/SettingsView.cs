using Slipline.Content.Texts;
using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>To add a tab, write its function and put it, with the key of its name, into the two lists of the template.</summary>
public static class SettingsView
{
    private const float Width = 1700, TabHeight = 344, SliderWidth = 460;

    public static ScreenTemplate<SettingsScreen> Template => new("Settings", () =>
    {
        SettingsTab[] tabs = [Graphics(), Sound(), Language(), Gameplay(), CameraTab.Tab(), Controls(), KeysTable.Tab()];
        var root = Screen("Settings",
            Dim(),
            Panel(
                Row(0, Heading("Settings.Title").Growing(), TabRow("Settings.Graphics", "Settings.Sound", "Settings.Language", "Settings.Gameplay", "Settings.Camera", "Settings.Controls", "Settings.Keys").As(out var buttons).WithTabKeys()),
                Line(),
                Layers(tabs).High(TabHeight),
                Line(),
                Row(0, Spacer(), SecondaryButton("Settings.Quit").As(out var quit))).Wide(Width).At(Spot.Center));
        return root.SceneObject.Add(new SettingsScreen { CanvasGroup = root, TabButtons = buttons, Tabs = tabs, QuitButton = quit });
    });

    private static GraphicsSettingsTab Graphics() => Tab(
        SettingLine("Settings.Quality", TabRow("Settings.Graphics.Low", "Settings.Graphics.Medium", "Settings.Graphics.High").As(out var quality)),
        SettingLine("Settings.FrameRate", TabRowOf("30", "60").As(out var frameRate)),
        CheckBox("Settings.FullScreen").As(out var fullScreen),
        Row(2 * Look.WideGap, CheckBox("Settings.Blur").Growing().As(out var blur), CheckBox("Settings.Bloom").Growing().As(out var bloom)).As(out var effects))
        .SceneObject.Add(new GraphicsSettingsTab { Quality = quality, FrameRate = frameRate, FullScreen = fullScreen, Blur = blur, Bloom = bloom, EffectsLine = effects.SceneObject });

    private static SoundSettingsTab Sound() => Tab(
        SettingLine("Settings.Music", Slider(step: 0.05f).Wide(SliderWidth).As(out var music)),
        SettingLine("Settings.Effects", Slider(step: 0.05f).Wide(SliderWidth).As(out var sounds)))
        .SceneObject.Add(new SoundSettingsTab { Music = music, Sounds = sounds });

    private static LanguageSettingsTab Language() => Tab(
        TabGrid(new GameTexts().Languages.Count, 4, out var names).As(out var languages))
        .SceneObject.Add(new LanguageSettingsTab { Languages = languages, Names = names });

    private static GameplaySettingsTab Gameplay() => Tab(
        SettingLine("Settings.Units", TabRow("Settings.Units.Miles", "Settings.Units.Kilometres").As(out var units)))
        .SceneObject.Add(new GameplaySettingsTab { Units = units });

    private static ControlsSettingsTab Controls() => Tab(
        Row(2 * Look.WideGap, CheckBox("Settings.ManualGears").Growing().As(out var manualGears), CheckBox("Keys.LaneAssist").Growing().As(out var laneAssist)),
        SettingLine("Settings.Touch", TabRow("Settings.Controls.Buttons", "Settings.Controls.Tilt", "Settings.Controls.Wheel").As(out var steering)),
        Layers(
            Quiet("Settings.Touch.Buttons").Filling().As(out var buttonsHint),
            Quiet("Settings.Touch.Tilt").Filling().As(out var tiltHint),
            Quiet("Settings.Touch.Wheel").Filling().As(out var wheelHint)).High(40),
        SettingLine("Settings.Sensitivity", Slider(step: 0.05f).Wide(SliderWidth).As(out var sensitivity)).As(out var sensitivityLine))
        .SceneObject.Add(new ControlsSettingsTab
        {
            ManualGears = manualGears, LaneAssist = laneAssist, Steering = steering, Hints = [buttonsHint, tiltHint, wheelHint],
            Sensitivity = sensitivity, SensitivityLine = sensitivityLine.SceneObject,
        });

    private static Stack Tab(params ReadOnlySpan<UiComponent?> lines) => Column(Look.Gap, lines).Across(Spot.Top, TabHeight);
}
