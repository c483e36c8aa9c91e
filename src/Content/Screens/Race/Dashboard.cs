/*
 * Builds the round instrument and, inside the same object, the narrow plate that stands in for it
 * in the driver's seat. Arcs, ticks and needle all take their angles from AngleOf, so a change to
 * the scale moves them together. Build hands the pieces to the components that drive them: one for
 * the needle, one for the two layouts, one for the gear and one for each lamp. What the rest of
 * the HUD must feed comes back as DashboardParts.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>One round instrument: the revs as an arc, the speed in its middle, the gear and two status lamps in its opening.</summary>
internal static class Dashboard
{
    private const float Size = 216;
    private const float ArcSize = 196;
    private const float ArcWidth = 10;

    /// <summary>The line that remains in the driver's seat.</summary>
    private const float SeatWidth = 190;
    private const float SeatHeight = 46;

    private const float LampSize = 44;

    /// <summary>The arc's share of a full turn.</summary>
    private const float Sweep = 0.66f;

    /// <summary>The arc's start in degrees counter-clockwise from the top.</summary>
    private const float Start = Sweep * 180;

    /// <summary>
    /// Both this and RedRpm are multiples of RpmPerTick, 14 and 12 times, so that one tick marks
    /// the start of the red zone and another the end of the arc. Keep it so when changing any of
    /// the three.
    /// </summary>
    private const int MaxRpm = 7350;

    /// <summary>The red zone begins a little before the best moment to shift, to allow for the player's reaction.</summary>
    private const int RedRpm = 6300;
    private const int RpmPerTick = 525;

    private static readonly Color Red = Color.Hex(0xFF4B3A);

    /// <param name="driftMode">Active while the drift mode is on.</param>
    /// <param name="laneAssist">Active while the lane assist is on.</param>
    public static CanvasGroup Build(SceneObject driftMode, SceneObject laneAssist, out DashboardParts parts)
    {
        // Later layers cover earlier ones: the pale arc and the red one show the whole scale, and
        // the arc of the revs fills up over both.
        var gauge = Layers(
                Element("Backing", HudBacking(Size / 2)).Tinted(Theme.Panel.WithAlpha(0.76f)).Filling(),
                Arc(Color.White.WithAlpha(0.18f), 0, RedRpm),
                Arc(Red.WithAlpha(0.5f), RedRpm, MaxRpm),
                Arc(Theme.Text, 0, MaxRpm).As(out var revs)
            )
            .Filling()
            .Named("Gauge");
        for (var rpm = 0; rpm <= MaxRpm; rpm += RpmPerTick)
            gauge.With(Tick(rpm));
        // The mark sits at the top of a square as large as the arc and with the same centre, so
        // turning the square carries the mark along the arc.
        gauge.With(
            Layers(Box(Theme.Accent, 3).Sized(6, 24).At(Anchor.Top, 0, -4)).Sized(ArcSize, ArcSize).At(Anchor.Center).As(out var needle)
        );
        var dial = Layers(
                gauge,
                Layers(
                        Element(
                                "SpeedBacking",
                                new Image
                                {
                                    Color = Theme.Dark.WithAlpha(0.5f),
                                    Radius = 44,
                                    Shadow = new Shadow(Theme.Dark.WithAlpha(0.5f), 20),
                                }
                            )
                            .Filling()
                    )
                    .Sized(150, 104)
                    .At(Anchor.Center, 0, -4)
                    .As(out var speedBacking),
                Layers(Element("Plate", HudBacking(SeatHeight / 2)).Filling())
                    .Sized(SeatWidth, SeatHeight)
                    .At(Anchor.BottomRight)
                    .As(out var seatPlate),
                Number(82).Shadowed().Sized(180, 86).At(Anchor.Center, -2, -16).As(out var speed),
                Text(TypeStyle.Strong with { Size = 23, Color = Theme.QuietOnPicture })
                    .Shadowed()
                    .Sized(140, 28)
                    .At(Anchor.Center, 0, 29)
                    .As(out var unit),
                Box(Color.White.WithAlpha(0.16f), 27)
                    .Sized(54, 54)
                    .At(Anchor.Center, 0, 74)
                    .With(GearDigit().As(out var lastGear), GearDigit().As(out var gear))
                    .As(out var gearHolder),
                Layers(
                        Lamp(Icon.LaneAssist, laneAssist).At(Anchor.Center, 53, 60),
                        Lamp(Icon.Drift, driftMode).At(Anchor.Center, -53, 60),
                        Picture(Icon.Drift, LampSize, Theme.Accent).At(Anchor.Center, -53, 60).Hidden().As(out var sliding)
                    )
                    .Filling()
                    .As(out var lamps)
            )
            .Sized(Size, Size)
            .Named("Dashboard");
        GearReading.AddTo(gear, lastGear);
        // The plate's left edge and its middle, measured from the dial's centre: -82 and -85. Here
        // y counts upwards, while the offsets given to At from the centre count downwards. The
        // readings' places follow from these two, so the speed goes to x = -30, the unit to 28 and
        // the gear to 82.
        const float left = Size / 2 - SeatWidth;
        const float middle = (SeatHeight - Size) / 2;
        dial.SceneObject.Add(
            new SeeThroughDashboard
            {
                Gauge = gauge,
                Lamps = lamps,
                SpeedBacking = speedBacking,
                SeatPlate = seatPlate,
                Readings =
                [
                    new(speed.RectTransform, new(left + 52, middle), 0.44f),
                    new(unit.RectTransform, new(left + 110, middle - 2), 0.85f),
                    new(gearHolder.RectTransform, new(left + 164, middle), 0.74f),
                ],
            }
        );
        // The needle's end angles and the fill's range must describe the same sweep as Arc does,
        // or the needle would part from the end of the filled arc.
        var rpmNeedle = dial.SceneObject.Add(
            new RpmNeedleRotation
            {
                MaxRPM = MaxRpm,
                BadRPM = RedRpm,
                Needle = needle.RectTransform,
                MinRPMRotation = AngleOf(0),
                MaxRPMRotation = AngleOf(MaxRpm),
                RpmFills = [new(0, Sweep, revs)],
                BadRpmHolders = [new(gear, Theme.Accent, Red)],
            }
        );
        // Arc has built the revs completely filled, so the instrument is set to zero before it is
        // first seen.
        rpmNeedle.SetRpm(0);
        parts = new DashboardParts(rpmNeedle, speed, unit, gear, sliding.SceneObject);
        return dial;
    }

    /// <summary>
    /// Both digits fill the same holder, so the last gear and the current one lie exactly over each
    /// other.
    /// </summary>
    private static Label GearDigit() => Number(46).Filling(new Insets(0, 0, 3, 0)).Aligned(TextAlign.Center);

    /// <summary>
    /// Degrees counter-clockwise from the top: 0 rpm gives 118.8, half of MaxRpm gives 0 and MaxRpm
    /// gives -118.8, which leaves the opening at the bottom.
    /// </summary>
    private static float AngleOf(int rpm) => Start - 360 * Sweep * rpm / MaxRpm;

    private static Image Arc(Color color, int fromRpm, int toRpm)
    {
        var arc = Ring(color, ArcSize, ArcWidth, FillKind.Radial).At(Anchor.Center);
        // Sweep is a float and comes first, so the integers are not divided among themselves. The
        // red zone gets 0.66 * 1050 / 7350, about 0.094 of a turn.
        arc.FillAmount = Sweep * (toRpm - fromRpm) / MaxRpm;
        arc.Transform.LocalEulerAngles = new Vector3(0, 0, AngleOf(fromRpm));
        return arc;
    }

    private static Image Tick(int rpm)
    {
        const float radius = ArcSize / 2 - ArcWidth - 8;
        // The angle runs counter-clockwise from the top, hence the minus signs: the tick for 0 rpm
        // lands at about (-70, 39), to the lower left of the centre.
        var (sin, cos) = MathF.SinCos(AngleOf(rpm) * Angles.ToRadians);
        var tick = Box(rpm >= RedRpm ? Red : Theme.FaintText, 1).Sized(2, 6).At(Anchor.Center, -sin * radius, -cos * radius);
        tick.Transform.LocalEulerAngles = new Vector3(0, 0, AngleOf(rpm));
        return tick;
    }

    private static Image Lamp(Icon icon, SceneObject source)
    {
        var lamp = Picture(icon, LampSize);
        lamp.SceneObject.Add(new StatusLamp { Lamp = lamp, Source = source });
        return lamp;
    }
}

/// <summary>
/// The pieces that the HUD's game components write to; Sliding is the accented drift icon, which
/// starts hidden over the drift lamp.
/// </summary>
internal sealed record DashboardParts(IRpmNeedle Needle, Label Speed, Label Unit, Label Gear, SceneObject Sliding);
