using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The speed, large; the gear beside it; and below them a row of lights that rises with the revs.</summary>
internal static class Dashboard
{
    private const int Lights = 28,
        RedLights = 4;
    private const float LightWidth = 12,
        LightStep = 17.5f,
        LowestLight = 14,
        HighestLight = 46,
        LightsAbove = 40;
    private const float Width = Lights * LightStep,
        Height = 256,
        NumbersAbove = 100;

    /// <summary>Units to the right for each unit of height: as the numbers lean.</summary>
    private const float Lean = 0.21f;

    /// <summary>The red lights begin a little before the best moment to shift, since a hand needs its time.</summary>
    private const int MaxRpm = 7350,
        RedRpm = MaxRpm * (Lights - RedLights) / Lights;

    private static readonly Color Red = Color.Hex(0xFF4B3A),
        Unlit = Color.Hex(0x484B58, 0.7f),
        UnlitRed = Color.Hex(0x7A2620, 0.75f);

    public static CanvasGroup Build(out IRpmNeedle needle, out Label speed, out Label unit, out Label gear, out Image sliding)
    {
        var board = Layers(
                Number(184).Shadowed().Sized(340, 160).At(Anchor.BottomRight, 8, NumbersAbove).As(out speed),
                Text(TypeStyle.Strong with { Size = 30, Color = Theme.Text })
                    .Shadowed()
                    .Sized(160, 34)
                    .At(Anchor.BottomRight, 4)
                    .As(out unit),
                Leaning(Theme.Pill, 84, 88, 10)
                    .At(Anchor.BottomLeft, 62, NumbersAbove + 6)
                    .With(Number(78).Filling().Aligned(TextAlign.Center).As(out gear)),
                Picture(Icon.Drift, 48, Theme.Accent).At(Anchor.BottomLeft, 0, NumbersAbove + 26).As(out sliding).Hidden()
            )
            .Sized(Width, Height)
            .Named("Dashboard");

        List<RpmFill> fills = [];
        for (var i = 0; i < Lights; i++)
        {
            var isRed = i >= Lights - RedLights;
            var lit = Light(i, isRed ? Red : Theme.Text);
            lit.Fill = FillKind.ToRight;
            board.With(Light(i, isRed ? UnlitRed : Unlit), lit);
            fills.Add(new(-i, Lights - i, lit));
        }
        needle = board.SceneObject.Add(
            new RpmNeedleRotation
            {
                MaxRPM = MaxRpm,
                BadRPM = RedRpm,
                RpmFills = fills,
                BadRpmHolders = [new(gear, Theme.Accent, Red)],
            }
        );
        needle.SetRpm(0);
        return board;
    }

    private static Image Light(int index, Color color)
    {
        var height = float.Lerp(LowestLight, HighestLight, MathF.Pow(index / (Lights - 1f), 1.6f));
        return Leaning(color, LightWidth, height, 2).At(Anchor.BottomLeft, index * LightStep, LightsAbove);
    }

    private static Image Leaning(Color color, float width, float height, float radius)
    {
        var box = Box(color, radius).Sized(width, height);
        box.Slant = height * Lean;
        return box;
    }
}
