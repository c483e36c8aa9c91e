/*
 * Assembles the driving HUD as a template and registers it under the path by which the game asks
 * for it. The two assist switches are made first, because the active state of their "on" parts
 * also feeds the dashboard's lamps and the first key hints. Key hints and switches share one
 * corner, and the switches wait until the hints are gone. Finally the holder on the canvas gets
 * the components for input and instruments, which sit on the root below it.
 */
using Slipline.Engine.Assets;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The driving part of the HUD: the instrument, the switches of the assists, key hints and touch controls, above the air of close passes.</summary>
public static class DrivingHud
{
    /// <summary>Below all screens.</summary>
    private const int Order = -10;

    private const float DriftWidth = 220;
    private const float LaneWidth = 306;

    /// <summary>
    /// Taking half of this off HudLowestRow puts the middle of a row this high on that line. The
    /// switches, the hints and the dashboard all use the same offset, so their lower edges line up.
    /// </summary>
    private const float KeysHeight = 56;

    public static void Register(AssetRegistry assets) => assets.Register(CarMobileInputHUD.AssetPath, static () => Template);

    public static Template<CarMobileInputHUDHolder> Template =>
        new(
            "Driving",
            static () =>
            {
                var canvas = Canvas.Create("Driving", Order);
                canvas.SceneObject.Add(CanvasTabletAdaptation.KeepingWidth());
                // Each switch gives out the two parts that stand for on and off. The component
                // that drives the lane switch is added just below, the one for the drift switch
                // with the dashboard.
                var drift = KeySwitch("Q", "Hud.DriftMode", Key.Q, PadButton.West, DriftWidth, out var driftOn, out var driftOff);
                var lane = KeySwitch("E", "Hud.LaneAssist", Key.E, PadButton.Up, LaneWidth, out var laneOn, out var laneOff);
                lane.SceneObject.Add(new LineAssistButton { EnabledButton = laneOn, DisabledButton = laneOff });
                // The order is the order of drawing, with the air effects at the back. FirstKeys
                // must also come before FadingButtons, which needs the object it gives out. The
                // dashboard and the touch controls stay outside the layer that hides during a
                // crash.
                var root = Screen(
                    "Root",
                    Headwind.Build(),
                    ClosePassGust.Build(),
                    TouchControlsView.Build(out var touch),
                    HiddenDuringCrash.Layer(
                        FirstKeys(laneOn, out var firstKeys),
                        FadingButtons
                            .AddTo(Row(12, drift, lane), after: firstKeys)
                            .At(Anchor.BottomLeft, HudMargin, HudLowestRow - KeysHeight / 2)
                    ),
                    Dashboard
                        .Build(driftOn.SceneObject, laneOn.SceneObject, out var dial)
                        .At(Anchor.BottomRight, HudMargin, HudLowestRow - KeysHeight / 2)
                );
                root.TakesFocus = false;
                root.SceneObject.Add<IndependentTouchpadController>();
                // The root keeps its local layout, so it fills the canvas instead of holding on to
                // its former place in the world.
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
                                    RPMNeedle = dial.Needle,
                                    KMHLabel = dial.Speed,
                                    KMHUnitLabel = dial.Unit,
                                    GearLabel = dial.Gear,
                                    DriftModeButton = drift.SceneObject.Add(
                                        new CarDriftModeButton { EnabledDriftModeButton = driftOn, DisabledDriftModeButton = driftOff }
                                    ),
                                    TractionStatusButton = root.SceneObject.Add(
                                        new CarTractionStatusButton { DoingDriftIndicator = dial.Sliding }
                                    ),
                                }
                            ),
                        }
                    )
                    .SceneObject;
            }
        );

    /// <summary>The keys of a first ride, in the place of the switches, which follow them.</summary>
    /// <param name="laneAssist">Active while the lane assist is on, which steers the car from the first metre on.</param>
    private static CanvasGroup FirstKeys(UiComponent laneAssist, out SceneObject shown)
    {
        var strip = Column(
                10,
                Hint("Keys.Gears", "Shift Ctrl", "RB LB").As(out var gears),
                Hint("Keys.LaneAssist.Info", "E", "↑").As(out var lane),
                Row(
                    30,
                    Hint("Keys.Accelerate", "W", "RT"),
                    Hint("Keys.Brake", "S", "LT"),
                    Hint("Keys.Steer", "A D", "LS"),
                    Hint("Keys.Handbrake", "Space", "A")
                )
            )
            .Backed(20, 10)
            .At(Anchor.BottomLeft, HudMargin, HudLowestRow - KeysHeight / 2);
        // Both components sit on the strip and are given one of its rows, so neither runs on the
        // object that it controls.
        strip.SceneObject.Add(new ShownWith { Part = lane.SceneObject, Others = [laneAssist] });
        strip.SceneObject.Add(new PlayerManualGearboxButtonsPlaceholder { ManualGearboxButtonsHolder = gears.SceneObject });
        var hints = Layers(strip).Filling();
        // FadingButtons waits while this object is active in the hierarchy, so the hints have to
        // be deactivated at their end; fading them out alone would keep the switches hidden. From
        // then on the switches have their 3.5 seconds.
        shown = hints.SceneObject;
        var place = Layers(hints).Filling().Named("KeyHints");
        place.SceneObject.Add(new DrivingKeyHints { Hints = hints });
        return place;

        static Stack Hint(string meaning, string keys, string pad) =>
            Row(10, ByDevice(Caps(keys, KeyCap), Caps(pad, PadCap)), Text(TypeStyle.Strong with { Size = 25 }, meaning));

        // Each name between spaces becomes a cap of its own: "Shift Ctrl" gives two, "Space" gives
        // one.
        static Stack Caps(string names, Func<string, Color?, Stack> cap) => Row(6, [.. names.Split(' ').Select(name => cap(name, null))]);
    }
}
