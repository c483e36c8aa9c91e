/*
 * Builds the camera settings: a panel for each of three cameras, and templates for two older ones.
 * An array of Adjustment describes a panel's values, and Panel turns it into switchers, one shared
 * slider and a stack of hints. The caller's lambda then wraps these in the component for that
 * camera. The order of an array is the order of its switchers and hints, so it has to agree with
 * what the panel component expects at each index.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// The settings of the race cameras: one panel for each, of which one is shown. They fit a narrow sheet, so that the road stays
/// in view.
/// </summary>
internal static class CameraTab
{
    private static readonly Adjustment View = new("Camera.View", "Camera.View.Hint");
    private static readonly Adjustment Height = new("Camera.Height", "Camera.Height.Hint");
    private static readonly Adjustment Shake = new("Camera.Shake", "Camera.Shake.Hint");
    /// <summary>
    /// Six values at two per row give three rows of switchers. The chase camera and the distant one
    /// share this list.
    /// </summary>
    private static readonly Adjustment[] Behind =
    [
        View,
        Height,
        new("Camera.Distance", "Camera.Distance.Hint"),
        new("Camera.Tilt", "Camera.Tilt.Hint"),
        new("Camera.Return", "Camera.Return.Hint"),
        Shake,
    ];
    private static readonly Adjustment[] Seat = [View, Height, new("Camera.Forward", "Camera.Forward.Hint"), Shake];
    /// <summary>
    /// The order differs from Behind: height comes first and view fourth. The first four share one
    /// hint.
    /// </summary>
    private static readonly Adjustment[] OlderBehind =
    [
        new("Camera.Height", "Camera.Total.Hint"),
        new("Camera.Distance", "Camera.Total.Hint"),
        new("Camera.Tilt", "Camera.Total.Hint"),
        new("Camera.View", "Camera.Total.Hint"),
        Shake,
        new("Camera.Return", "Camera.Return.Hint"),
    ];

    public static CameraSettingsTab Tab()
    {
        CameraCustomValuesUIPanel[] panels =
        [
            Panel(
                "Camera.Behind",
                Behind,
                static (holder, switchers, controls) =>
                    new ThirdPersonRigCameraCustomValuesUIPanel
                    {
                        Holder = holder,
                        CustomValuesSwitchers = switchers,
                        Controls = controls,
                    }
            ),
            Panel(
                "Camera.Distant",
                Behind,
                static (holder, switchers, controls) =>
                    new DistantThirdPersonRigCameraCustomValuesUIPanel
                    {
                        Holder = holder,
                        CustomValuesSwitchers = switchers,
                        Controls = controls,
                    }
            ),
            Panel(
                "Camera.Seat",
                Seat,
                static (holder, switchers, controls) =>
                    new FirstPersonRigCameraCustomValuesUIPanel
                    {
                        Holder = holder,
                        CustomValuesSwitchers = switchers,
                        Controls = controls,
                    }
            ),
        ];
        // The older panels are passed as templates keyed by camera mode. Tab calls neither of
        // their methods itself, and they are not among the panels in the column below.
        var older = new Dictionary<GameCameraMode, Template<CameraCustomValuesUIPanel>>
        {
            [GameCameraMode.TPV] = new("Older chase camera", OlderChasePanel),
            [GameCameraMode.FPV] = new("Older seat camera", OlderSeatPanel),
        };
        return Column(0, panels).SceneObject.Add(new CameraSettingsTab { Panels = [.. panels], OptionalPanels = older });
    }

    private static SceneObject OlderChasePanel() =>
        Panel(
            "Camera.OlderBehind",
            OlderBehind,
            static (holder, switchers, controls) =>
                new ThirdPersonCameraCustomValuesUIPanel
                {
                    Holder = holder,
                    CustomValuesSwitchers = switchers,
                    Controls = controls,
                }
        ).SceneObject;

    /// <summary>
    /// Two values make a single row of switchers. Like OlderChasePanel, this returns the scene
    /// object, because a template is made from one.
    /// </summary>
    private static SceneObject OlderSeatPanel() =>
        Panel(
            "Camera.OlderSeat",
            [View, Shake],
            static (holder, switchers, controls) =>
                new FirstPersonCameraCustomValuesUIPanel
                {
                    Holder = holder,
                    CustomValuesSwitchers = switchers,
                    Controls = controls,
                }
        ).SceneObject;

    /// <summary>
    /// Builds the controls first and calls make last, because the component needs the finished
    /// holder, switchers and slider as its properties. The make parameter is what differs between
    /// cameras with the same values, such as the two that use Behind.
    /// </summary>
    private static CameraCustomValuesUIPanel Panel(
        string name,
        Adjustment[] values,
        Func<SceneObject, ISegmentButtonsBlock, CameraValueControls, CameraCustomValuesUIPanel> make
    )
    {
        // One hint for each value, in the same order, so that a switcher's index also finds its
        // hint.
        Label[] hints = [.. values.Select(static value => Hint(value.HintKey))];
        var column = Column(
            18,
            KeyButton("C", name, Key.C, PadButton.North).As(out var next),
            Line(),
            TabGrid(values.Select(static value => value.NameKey), perRow: 2).Even().As(out var switchers),
            Row(
                Theme.WideGap,
                Slider().Wide(0).Growing().As(out var slider),
                Number(44).Aligned(TextAlign.Right).Wide(90).As(out var value)
            ),
            Layers(hints).High(72),
            Row(0, Spacer(), PillButton("Settings.Reset", Icon.Replay).As(out var reset))
        );
        column.SceneObject.Add(new SelectedHint { Tabs = switchers, Hints = hints });
        // The component goes on an outer column and gets the inner one as its holder. Hiding the
        // holder then leaves the component's own object active, so it can show the panel again.
        return Column(0, column).SceneObject.Add(make(column.SceneObject, switchers, new CameraValueControls(slider, reset, value, next)));
    }

    private static Label Hint(string key)
    {
        // The hints fill the same area, 72 high, on top of one another, which works because
        // SelectedHint leaves at most one active.
        var hint = Text(TypeStyle.Quiet with { Size = 27, MinSize = 0 }, key).Filling();
        hint.Wraps = true;
        hint.VerticalAlign = VerticalAlign.Top;
        return hint;
    }

    /// <summary>The hint says what the slider's number means.</summary>
    private sealed record Adjustment(string NameKey, string HintKey);

    /// <summary>
    /// Keeps the visible hint in step with the selected switcher by comparing indices on every
    /// update, so it needs no event from the tabs. Hints must have the order of the tabs.
    /// </summary>
    private sealed class SelectedHint : Component, IUpdate
    {
        public required SegmentButtonsBlock Tabs { get; init; }
        public required Label[] Hints { get; init; }

        public void Update()
        {
            // An index that fits no hint switches all of them off.
            for (var i = 0; i < Hints.Length; i++)
                Hints[i].SceneObject.SetActive(i == Tabs.SelectionIndex);
        }
    }
}
