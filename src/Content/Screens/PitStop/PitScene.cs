/*
 * Builds the picture of a pit stop and the timeline whose callbacks place and colour its parts.
 * Build makes the box and the timeline, then passes both to helpers that add parts from back to
 * front and register their tracks. The marks from Arrived to Green are shared by car, wheels,
 * hose, lights and crew, so moving one shifts them together. Each callback works from the track's
 * value alone, so a moment can be shown by setting Time and calling Evaluate.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// The animation of a pit stop: the car rolls in, is lifted, gets new wheels and fuel, and leaves on the green light.
/// Its timeline runs from 0 to 1.
/// </summary>
internal static class PitScene
{
    public const float Width = 1120;

    private const float Height = 400;
    private const float Floor = 62;

    /// <summary>Units to half the height of the car's sprite.</summary>
    private const float CarScale = 92;

    /// <summary>Units.</summary>
    private const float WheelSize = CarScale * 1.06f;

    /// <summary>Units.</summary>
    private const float Lift = 20;

    /// <summary>
    /// The marks have to rise, with room for the offsets added to them: a worn wheel has a key at
    /// Lifted + 0.08 = 0.28 and the next at WheelsOff + 0.04 = 0.40.
    /// </summary>
    private const float Arrived = 0.14f;
    private const float Lifted = 0.2f;
    private const float WheelsOff = 0.36f;
    private const float WheelsOn = 0.54f;
    private const float Tightened = 0.72f;
    private const float Dropped = 0.78f;
    private const float Green = 0.85f;

    public static Image Build(out Timeline film)
    {
        var scene = Box(Color.Hex(0x2B2F45), 0).Sized(Width, Height).Named("PitScene");
        scene.ColorBelow = Color.Hex(0x171925);
        // Parts wait outside the box: the car starts at -880, where its front, 294 units ahead, is
        // still left of the edge at -560.
        scene.SceneObject.Add(new ClipArea());
        film = scene.NewTimeline();
        AddGarage(scene, film);
        AddMechanic(scene, film, PitSprites.Standing, new Vector2(140, 210), -350, Floor + 6, from: -680);
        AddHose(scene, film);
        AddCar(scene, film);
        // The painted tool ends about 70 units from the figure's middle, so 82 units beside the
        // axle it reaches the wheel.
        AddMechanic(scene, film, PitSprites.Kneeling, new Vector2(150), -PitSprites.AxleX * CarScale - 82, Floor - 16, from: -680);
        AddMechanic(scene, film, PitSprites.Kneeling, new Vector2(150), PitSprites.AxleX * CarScale + 82, Floor - 16, from: 680);
        return scene;
    }

    private static void AddGarage(Image scene, Timeline film)
    {
        for (var i = 0; i < 7; i++)
            scene.With(Box(Color.White.WithAlpha(0.045f), 3).Sized(760, 30).At(Anchor.Bottom, 0, Floor + 22 + 36 * i));
        for (var i = 0; i < 7; i++)
            scene.With(Box(Color.Hex(0x0B0C13), 11).Sized(84, 28).At(Anchor.Bottom, i < 4 ? 480 : -480, Floor + 14 + 30 * (i % 4)));
        // The floor strip is 78 units high and comes after the stacks, whose lowest boxes start at
        // 76, so it covers their lower edge.
        scene.With(
            Box(Color.Hex(0x3A3E50), 0).Across(Anchor.Bottom, Floor + 16),
            Box(Theme.Coin, 0).Sized(720, 6).At(Anchor.Bottom, 0, 24),
            Box(Color.Hex(0x0B0C13), 14).Sized(290, 62).At(Anchor.Top, 0, 14)
        );

        const int lights = 5;
        for (var i = 0; i < lights; i++)
        {
            var light = Box(Theme.Track, 19).Sized(38, 38).At(Anchor.Top, 54 * (i - 2), 26);
            // Five lights turn red at 0.085, 0.255, 0.425, 0.595 and 0.765; at 0.85 they all
            // change to the accent colour.
            var litAt = Green * (i + 0.5f) / lights;
            scene.With(light);
            film.Track<float>(time =>
                    light.Color =
                        time >= Green ? Theme.Accent
                        : time >= litAt ? Color.Hex(0xFF4B3A)
                        : Theme.Track
                )
                .Key(0, 0)
                .Key(1, 1, Ease.Linear);
        }
    }

    private static void AddHose(Image scene, Timeline film)
    {
        // The left end, at -307, meets the standing mechanic's hand. The hose is gone at 0.75,
        // before the car starts to drop at 0.78.
        var hose = Box(Theme.Coin, 5).Sized(70, 12).At(Anchor.Bottom, -272, Floor + 124);
        hose.Fill = FillKind.ToRight;
        scene.With(hose);
        film.Track<float>(length => hose.FillAmount = length)
            .Key(0, 0)
            .Key(Lifted, 0)
            .Key(Lifted + 0.04f, 1)
            .Key(Tightened, 1)
            .Key(Tightened + 0.03f, 0);
    }

    private static void AddCar(Image scene, Timeline film)
    {
        // The tyres reach 4 units below Floor. The car's group has its origin at axle height, so
        // wheels at y = 0 sit on their axles.
        const float axleHeight = Floor + WheelSize / 2 - 4;
        var car = Layers(Figure(PitSprites.Car, new Vector2(6.4f, 2) * CarScale).At(Anchor.Center, 0, PitSprites.AxleY * CarScale))
            .Sized(0, 0);
        // The shadow belongs to the carriage and not to the car, so it follows the drive but stays
        // on the ground during the lift.
        var shadow = Box(Theme.Dark.WithAlpha(0.45f), 9).Sized(560, 18).At(Anchor.Center, 0, WheelSize / 2);
        var carriage = Layers(shadow, car.At(Anchor.Center)).Sized(0, 0).At(Anchor.Bottom, 0, axleHeight);
        scene.With(carriage);
        film.Track<float>(x => carriage.RectTransform.AnchoredPosition = new Vector2(x, axleHeight))
            .Key(0, -880)
            .Key(Arrived, 0, Ease.CubicOut)
            .Key(Green, 0)
            .Key(1, 900, Ease.CubicIn);
        film.Track<float>(y => car.RectTransform.AnchoredPosition = new Vector2(0, y))
            .Key(0, 0)
            .Key(Arrived, 0)
            .Key(Lifted, Lift, Ease.BackOut)
            .Key(Tightened, Lift)
            .Key(Dropped, 0, Ease.CubicIn);

        foreach (var side in (int[])[-1, 1])
        {
            var axle = side * PitSprites.AxleX * CarScale;
            var worn = AddWheel(car, film, PitSprites.WornWheel, out var wornTurn);
            // Places are relative to the car, so -Lift - 22 cancels the lift. At 640 a wheel is
            // out of view, but the left one would return to 260 as the car drives 900 to the
            // right; hence the jump to 3000.
            worn.Key(0, new(axle, 0))
                .Key(Lifted + 0.04f, new(axle, 0))
                .Key(Lifted + 0.08f, new(axle + side * 30, -Lift - 22))
                .Key(WheelsOff + 0.04f, new(side * 640, -Lift - 22), Ease.SineIn)
                .Key(WheelsOff + 0.05f, new(side * 3000, 0));
            // The roll in uses the carriage's times and easing, so that turning and driving stop
            // together.
            wornTurn.Key(0, 900).Key(Arrived, 0, Ease.CubicOut).Key(Lifted + 0.08f, 0).Key(WheelsOff + 0.04f, -side * 500, Ease.SineIn);
            var fresh = AddWheel(car, film, PitSprites.NewWheel, out var freshTurn);
            fresh
                .Key(0, new(side * 3000, 0))
                .Key(WheelsOff + 0.03f, new(side * 3000, 0))
                .Key(WheelsOff + 0.04f, new(side * 640, -Lift - 22))
                .Key(WheelsOn - 0.03f, new(axle + side * 30, -Lift - 22), Ease.SineOut)
                .Key(WheelsOn, new(axle, 0));
            // Tightening turns the wheel by -720 degrees, two full turns, so it ends upright.
            freshTurn
                .Key(0, -side * 500)
                .Key(WheelsOff + 0.04f, -side * 500)
                .Key(WheelsOn, 0, Ease.SineOut)
                .Key(Tightened, -720, Ease.SineInOut)
                .Key(Green, -720)
                .Key(1, -2000, Ease.SineIn);
        }
    }

    private static KeyTrack<Vector2> AddWheel(CanvasGroup car, Timeline film, Sprite sprite, out KeyTrack<float> turn)
    {
        var wheel = Figure(sprite, new Vector2(WheelSize)).At(Anchor.Center);
        car.With(wheel);
        turn = film.Track<float>(degrees => wheel.Transform.LocalEulerAngles = new Vector3(0, 0, degrees));
        return film.Track<Vector2>(place => wheel.RectTransform.AnchoredPosition = place);
    }

    /// <summary>Animates a crew member, who comes in from the side, works, and steps back before the car leaves.</summary>
    private static void AddMechanic(Image scene, Timeline film, Sprite sprite, Vector2 size, float x, float y, float from)
    {
        var mechanic = Figure(sprite, size).At(Anchor.Bottom, x, y);
        // The sprites face right, so a figure that comes from the right, with a positive from, is
        // mirrored.
        mechanic.Transform.LocalScale = new Vector3(-MathF.Sign(from), 1, 1);
        scene.With(mechanic);
        film.Track<float>(time =>
            {
                // 1 means at the side, 0 at work. The way back ends at 0.87, when the car, off
                // since 0.85, has moved only about 2 units.
                var away = 1 - Smoothing.Ramp(time, Arrived - 0.08f, Lifted) + Smoothing.Ramp(time, Tightened + 0.02f, Green + 0.02f);
                var tremble = time is > Lifted and < Lifted + 0.05f or > WheelsOn and < Tightened ? 2.5f * MathF.Sin(time * 420) : 0;
                // The hop has three arcs on each way and is 0 at both ends, so the figure stands
                // level while it works.
                mechanic.RectTransform.AnchoredPosition = new Vector2(
                    float.Lerp(x, from, away) + tremble,
                    y + 8 * MathF.Abs(MathF.Sin(away * 3 * MathF.PI))
                );
            })
            .Key(0, 0)
            .Key(1, 1, Ease.Linear);
    }

    private static Image Figure(Sprite sprite, Vector2 size) => Element("Figure", new Image { Sprite = sprite }).Sized(size.X, size.Y);
}
