using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Touch controls: pedals and arrows near the lower corners, within reach of the thumbs.</summary>
internal static class TouchControlsView
{
    private const float Edge = 44;
    private const float Gap = 18;
    private const float ArrowSize = 200;
    private const float PedalWidth = 190;
    private const float PedalHeight = 230;
    private const float HandbrakeSize = 140;
    private const float WheelSize = 350;
    private const float ArrowsAbove = 170;
    private const float WheelAbove = 122;
    private const float HandbrakeAbove = 492;
    private const float PedalsAbove = 310;
    private const float GearsAbove = PedalsAbove + PedalHeight + Gap;

    private static readonly Color Plate = Theme.Pill.WithAlpha(0.42f);
    private static readonly Color Pressed = Theme.Accent.WithAlpha(0.62f);
    private static readonly Color Mark = Theme.Text.WithAlpha(0.85f);

    public static CanvasGroup Build(out TouchControls controls)
    {
        var shown = Layers(
                Pedal("Left", Chevron(Icon.Back), ArrowSize, ArrowSize, out var left).At(Anchor.BottomLeft, Edge, ArrowsAbove),
                Pedal("Right", Chevron(Icon.Next), ArrowSize, ArrowSize, out var right)
                    .At(Anchor.BottomLeft, Edge + ArrowSize + Gap, ArrowsAbove),
                Wheel(out var wheel, out var retainer).At(Anchor.BottomLeft, Edge + 20, WheelAbove),
                Pedal("Handbrake", Number(78, "P").Colored(Mark).Sized(80, 90), HandbrakeSize, HandbrakeSize, out var handbrake)
                    .At(Anchor.BottomLeft, Edge, HandbrakeAbove),
                Pedal("Throttle", Chevron(Icon.Up), PedalWidth, PedalHeight, out var throttle).At(Anchor.BottomRight, Edge, PedalsAbove),
                Layers().Sized(PedalWidth, PedalHeight).At(Anchor.BottomLeft, Edge, ArrowsAbove).Named("BrakeLeft").As(out var brakeLeft),
                Layers(Pedal("Brake", Chevron(Icon.Down), PedalWidth, PedalHeight, out var brake).At(Anchor.BottomLeft))
                    .Sized(PedalWidth, PedalHeight)
                    .At(Anchor.BottomRight, Edge + PedalWidth + Gap, PedalsAbove)
                    .Named("BrakeRight")
                    .As(out var brakeRight),
                Row(Gap, Gear(Icon.Minus, out var gearDown), Gear(Icon.Plus, out var gearUp)).As(out var gears)
            )
            .Filling()
            .Named("Touch");
        gears.At(Anchor.BottomRight, Edge, GearsAbove);
        shown.SceneObject.Add(new PlayerManualGearboxButtonsPlaceholder { ManualGearboxButtonsHolder = gears.SceneObject });
        shown.SceneObject.Add(
            new CarMobileInputButtonsLayoutFromMode
            {
                BrakeButton = brake,
                LeftButton = left,
                RightButton = right,
                SteeringWheel = wheel,
                BrakeLeftParent = brakeLeft.RectTransform,
                BrakeRightParent = brakeRight.RectTransform,
            }
        );
        var holder = Layers(shown.Hidden()).Filling().Named("TouchControls");
        controls = holder.SceneObject.Add(
            new TouchControls
            {
                Shown = shown.SceneObject,
                Throttle = throttle,
                Brake = brake,
                Handbrake = handbrake,
                Left = left,
                Right = right,
                SteeringWheel = wheel,
                GearUp = gearUp,
                GearDown = gearDown,
                Detector = holder.SceneObject.Add(
                    new ButtonPressDetector { Buttons = [throttle, brake, handbrake, left, right], TouchRetainers = [retainer] }
                ),
            }
        );
        return holder;
    }

    private static Image Chevron(Icon icon) => Picture(icon, 84, Mark);

    private static Image Pedal(string name, UiComponent mark, float width, float height, out PressButton button)
    {
        var plate = Box(Plate, 40).Sized(width, height).Named(name).With(mark.At(Anchor.Center));
        plate.IsTarget = true;
        button = plate.SceneObject.Add(
            new PressButton
            {
                Graphics = plate,
                DefaultColor = Plate,
                PressedColor = Pressed,
            }
        );
        return plate;
    }

    private static ExtendedButton Gear(Icon icon, out ClickButton click)
    {
        var button = MakeButton<ExtendedButton>(ButtonColors.Pill, 100, 0, [Picture(icon, 40)], radius: 36).Wide(PedalWidth);
        button.TakesFocus = false;
        click = button.SceneObject.Add(new ClickButton { Button = button });
        return button;
    }

    /// <summary>A frame around the wheel, so that it rotates about its middle.</summary>
    private static CanvasGroup Wheel(out SteeringWheelController wheel, out TouchRetainer retainer)
    {
        var area = Box(Plate, WheelSize / 2).Filling().Named("SteeringWheel");
        area.IsTarget = true;
        area.With(
            Outline(Mark, WheelSize / 2, 30).Filling(),
            Box(Mark, 6).Sized(WheelSize - 50, 34).At(Anchor.Center),
            Box(Mark, 6).Sized(34, WheelSize / 2 - 20).At(Anchor.Bottom, 0, 15),
            Box(Theme.Accent, 4).Sized(16, 32).At(Anchor.Top)
        );
        retainer = area.SceneObject.Add(new TouchRetainer());
        wheel = area.SceneObject.Add(new SteeringWheelController { Retainer = retainer });
        return Layers(area).Sized(WheelSize, WheelSize).Named("WheelFrame");
    }
}
