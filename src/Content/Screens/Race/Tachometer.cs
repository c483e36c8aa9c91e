using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Race;

/// <summary>A round instrument: the revs around, the speed in the middle, the gear below.</summary>
internal static class Tachometer
{
    private const float Size = 372, RingWidth = 15;

    /// <summary>Degrees that the scale spans, with its gap at the bottom.</summary>
    private const float Span = 250;

    private const int MaxRpm = 8000, RedRpm = 6800;

    private static readonly Color Red = Color.Hex(0xFF4B3A);

    public static CanvasGroup Build(out IRpmNeedle needle, out Label speed, out Label unit, out Label gear, out Image sliding)
    {
        var dial = Layers(
            Box(Color.Hex(0x090A10, 0.62f), Size / 2).Filling(),
            Ring(Look.Accent, -6, 5, 1, Span / 2).As(out sliding).Hidden(),
            Ring(Look.Track, 12, RingWidth, Span / 360, Span / 2),
            Ring(Red.WithAlpha(0.85f), 12, RingWidth, (1 - (float)RedRpm / MaxRpm) * Span / 360, AngleOf(RedRpm)),
            Ring(Look.Text, 12, RingWidth, 0, Span / 2).As(out var fill),
            Number(156).Aligned(TextAlign.Center).Sized(300, 150).At(Spot.Center, 0, -14).As(out speed),
            Text(TypeStyle.Strong with { Size = 30, Color = Look.QuietText }).Aligned(TextAlign.Center).Sized(160, 36).At(Spot.Center, 0, 62).As(out unit),
            Number(74).Colored(Look.Accent).Aligned(TextAlign.Center).Sized(100, 70).At(Spot.Bottom, 0, 14).As(out gear)).Sized(Size, Size).Named("Tachometer");
        speed.Align = unit.Align = gear.Align = TextAlign.Center;
        for (var rpm = 0; rpm <= MaxRpm; rpm += 1000) dial.With(Mark(rpm));
        var hand = Layers(Box(Look.Accent, 3).Sized(7, 40).At(Spot.Top, 0, 2)).Filling().Named("Needle");
        dial.With(hand);
        needle = dial.SceneObject.Add(new RpmNeedleRotation
        {
            MaxRPM = MaxRpm, BadRPM = RedRpm, MinRPMRotation = Span / 2, MaxRPMRotation = -Span / 2, Needle = hand.RectTransform,
            RpmFills = [new(0, Span / 360, fill)], BadRpmHolders = [new(fill, Look.Text, Red), new(gear, Look.Accent, Red)],
        });
        needle.SetRpm(0);
        return dial;
    }

    /// <summary>A part of a ring, from an angle on, clockwise. Angles count to the left from the top.</summary>
    private static Image Ring(Color color, float room, float width, float part, float from)
    {
        var ring = Element("Ring", new Image { Color = color, Radius = Size / 2 - room, Border = width, Fill = FillKind.Radial, FillAmount = part }).Filling(new Insets(room, room));
        ring.Transform.LocalEulerAngles = new Vector3(0, 0, from);
        return ring;
    }

    private static CanvasGroup Mark(int rpm)
    {
        var angle = AngleOf(rpm);
        var mark = Layers(Box(rpm >= RedRpm ? Red : Look.Text.WithAlpha(0.6f), 1).Sized(4, 12).At(Spot.Top, 0, 34)).Filling().Named("Mark");
        mark.Transform.LocalEulerAngles = new Vector3(0, 0, angle);
        return mark;
    }

    private static float AngleOf(int rpm) => Span / 2 - Span * rpm / MaxRpm;
}
