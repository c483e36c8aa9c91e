using Slipline.Engine.Assets;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>What the driver has before him in every race: speed, gear, revs, and the switches of his helps.</summary>
public static class DrivingHud
{
    /// <summary>Below all screens.</summary>
    private const int Order = -10;

    private const float DriftWidth = 172,
        LaneWidth = 248;

    public static void Register(AssetRegistry assets) => assets.Register(CarMobileInputHUD.AssetPath, static () => Template);

    public static Template<CarMobileInputHUDHolder> Template =>
        new(
            "Driving",
            static () =>
            {
                var canvas = Canvas.Create("Driving", Order);
                canvas.SceneObject.Add(CanvasTabletAdaptation.KeepingWidth());
                var drift = KeySwitch("Q", "Hud.DriftMode", Key.Q, PadButton.West, DriftWidth, out var driftOn, out var driftOff);
                var lane = KeySwitch("E", "Hud.LaneAssist", Key.E, PadButton.Up, LaneWidth, out var laneOn, out var laneOff);
                lane.SceneObject.Add(new LineAssistButton { EnabledButton = laneOn, DisabledButton = laneOff });
                var root = Screen(
                    "Root",
                    TouchControlsView.Build(out var touch),
                    FirstKeys().At(Anchor.BottomLeft, Theme.Margin, 124),
                    Row(12, drift, lane).At(Anchor.BottomLeft, Theme.Margin, 46),
                    Dashboard
                        .Build(out var needle, out var speed, out var unit, out var gear, out var sliding)
                        .At(Anchor.BottomRight, Theme.Margin, 36)
                );
                root.TakesFocus = false;
                root.SceneObject.Add<IndependentTouchpadController>();
                root.Transform.SetParent(canvas.Transform, keepWorldPlace: false);
                return canvas
                    .SceneObject.Add(
                        new CarMobileInputHUDHolder
                        {
                            Root = root.SceneObject,
                            CanvasGroup = root,
                            CarMobileInputReader = root.SceneObject.Add(new CarMobileInputReader { Touch = touch }),
                            CarDashboardUI = root.SceneObject.Add(
                                new CarDashboardUI
                                {
                                    RPMNeedle = needle,
                                    KMHLabel = speed,
                                    KMHUnitLabel = unit,
                                    GearLabel = gear,
                                    DriftModeButton = drift.SceneObject.Add(
                                        new CarDriftModeButton { EnabledDriftModeButton = driftOn, DisabledDriftModeButton = driftOff }
                                    ),
                                    TractionStatusButton = root.SceneObject.Add(
                                        new CarTractionStatusButton { DoingDriftIndicator = sliding.SceneObject }
                                    ),
                                }
                            ),
                        }
                    )
                    .SceneObject;
            }
        );

    private static CanvasGroup FirstKeys()
    {
        var list = Column(
                10,
                Hint("Keys.Accelerate", "W", "RT"),
                Hint("Keys.Brake", "S", "LT"),
                Hint("Keys.Steer", "A  D", "LS"),
                Hint("Keys.Handbrake", "Space", "A"),
                Hint("Keys.Gears", "Shift  Ctrl", "RB  LB").As(out var gears)
            )
            .At(Anchor.BottomLeft);
        list.Padding = new Insets(14, 16, 26, 16);
        list.SceneObject.Add(new Image { Color = Theme.Pill.WithAlpha(0.6f), Radius = 20 });
        list.SceneObject.Add(new PlayerManualGearboxButtonsPlaceholder { ManualGearboxButtonsHolder = gears.SceneObject });
        var hints = Layers(list).Filling();
        var place = Layers(hints).Named("KeyHints");
        place.SceneObject.Add(new DrivingKeyHints { Hints = hints });
        return place;

        static Stack Hint(string meaning, string keys, string pad) =>
            Row(12, Text(TypeStyle.Strong with { Size = 27 }, meaning), Spacer(), KeyCap(keys, pad));
    }
}
