using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using Slipline.Game.Presentation.Cameras;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The settings of the race cameras: a panel for each, of which one is seen.</summary>
internal static class CameraTab
{
    private static readonly string[] Behind = ["Camera.View", "Camera.Height", "Camera.Distance", "Camera.Tilt", "Camera.Return", "Camera.Shake"];
    private static readonly string[] Seat = ["Camera.View", "Camera.Height", "Camera.Forward", "Camera.Shake"];

    public static CameraSettingsTab Tab() => Layers(
            Panel("Camera.Behind", Behind, static (holder, switchers, controls) => new ThirdPersonRigCameraCustomValuesUIPanel { Holder = holder, CustomValuesSwitchers = switchers, Controls = controls }).As(out var behind),
            Panel("Camera.Distant", Behind, static (holder, switchers, controls) => new DistantThirdPersonRigCameraCustomValuesUIPanel { Holder = holder, CustomValuesSwitchers = switchers, Controls = controls }).As(out var distant),
            Panel("Camera.Seat", Seat, static (holder, switchers, controls) => new FirstPersonRigCameraCustomValuesUIPanel { Holder = holder, CustomValuesSwitchers = switchers, Controls = controls }).As(out var seat)).High(260)
        .SceneObject.Add(new CameraSettingsTab { Panels = [behind, distant, seat] });

    private static CameraCustomValuesUIPanel Panel(string name, string[] values, Func<SceneObject, ISegmentButtonsBlock, CameraValueControls, CameraCustomValuesUIPanel> make)
    {
        var column = Column(Look.WideGap,
            Row(Look.WideGap, Strong(name).Growing(), Quiet("Camera.Hint")).High(56),
            TabRow(values).As(out var switchers),
            Row(Look.WideGap, Slider().Growing().As(out var slider), Number(40).Wide(110).As(out var value), PillButton("Settings.Reset").As(out var reset)).High(72)).Filling();
        return Layers(column).Filling().As(out var root).SceneObject.Add(make(column.SceneObject, switchers, new CameraValueControls(slider, reset, value)));
    }
}
