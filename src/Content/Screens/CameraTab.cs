using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The settings of the race cameras: a panel for each, of which one is seen. They are low, to leave the picture free.</summary>
internal static class CameraTab
{
    private static readonly string[] Behind =
    [
        "Camera.View",
        "Camera.Height",
        "Camera.Distance",
        "Camera.Tilt",
        "Camera.Return",
        "Camera.Shake",
    ];
    private static readonly string[] Seat = ["Camera.View", "Camera.Height", "Camera.Forward", "Camera.Shake"];

    public static CameraSettingsTab Tab()
    {
        (CameraCustomValuesUIPanel Panel, Button Next)[] cameras =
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
        CameraCustomValuesUIPanel[] panels = [.. cameras.Select(static camera => camera.Panel)];
        return Layers(panels)
            .High(156)
            .SceneObject.Add(
                new CameraSettingsTab { Panels = panels, NextCameraButtons = [.. cameras.Select(static camera => camera.Next)] }
            );
    }

    private static (CameraCustomValuesUIPanel, Button) Panel(
        string name,
        string[] values,
        Func<SceneObject, ISegmentButtonsBlock, CameraValueControls, CameraCustomValuesUIPanel> make
    )
    {
        var column = Column(
                20,
                TabRow(values).Even().As(out var switchers),
                Row(
                        Theme.WideGap,
                        KeyButton("C", name, Key.C, PadButton.North).Wide(340).As(out var next),
                        Slider().Growing().As(out var slider),
                        Number(40).Wide(110).As(out var value),
                        PillButton("Settings.Reset").As(out var reset)
                    )
                    .High(72)
            )
            .Filling();
        return (
            Layers(column).Filling().SceneObject.Add(make(column.SceneObject, switchers, new CameraValueControls(slider, reset, value))),
            next
        );
    }
}
