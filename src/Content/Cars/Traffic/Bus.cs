using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Traffic;

/// <summary>The bus along the coast.</summary>
public static class Bus
{
    private const float Front = 5.2f, Back = -4.9f, Half = 1.24f;

    public static readonly CarBlueprint Blueprint = new("Bus", new WheelSet(3.1f, -2.7f, 1.07f, 0.48f, 0.30f), Parts)
    {
        Rim = "Saucer", Flare = 0,
        Body = new Shell(
            Ring(-0.06f, 0.98f, 0.32f, 1),
            Ring(0, 1, 0.38f, 0.4f),
            Ring(0.03f, 1.005f, 0.80f, 0.6f),
            Ring(0.01f, 1, 1.20f, 0.4f),
            Ring(-0.04f, 0.975f, 1.26f, 0.5f),
            Ring(-0.1f, 0, 1.27f, 1)) { Rows = (5, 14, 4) },
        Cabin = new Shell(
            Ring(-0.03f, 0.985f, 1.25f, 1),
            Ring(-0.08f, 0.98f, 2.0f, 1),
            Ring(-0.24f, 0.93f, 2.92f, 0.35f),
            Ring(-0.6f, 0.6f, 3.03f, 1),
            Ring(-0.8f, 0, 3.05f, 1)) { Rows = (5, 10, 4) },
    };

    private static Ring Ring(float nose, float width, float height, float soft) =>
        new(Front + nose, Back - nose * 0.3f, width * Half, height) { NoseCorner = 0.42f, TailCorner = 0.3f, NoseSquare = 0.9f, TailSquare = 0.92f, Soft = soft };

    private static CarBuilder Parts(CarBuilder car)
    {
        car.Pane(Outline.Front(4.4f, (-0.1f, 1.32f), (1.3f, 1.32f), (1.3f, 2.55f), (-0.1f, 2.55f)), to: 0.86f);
        // A door behind the front corner, then a row of windows.
        car.Pane(Outline.Side((4.72f, 1.34f), (4.72f, 2.6f), (4.28f, 2.6f), (4.28f, 1.34f)), from: 0.99f);
        for (var i = 0; i < 5; i++)
        {
            var (from, to) = (4.05f - i * 1.7f, 4.05f - i * 1.7f - 1.62f);
            car.Pane(Outline.Side((from, 1.42f), (from, 2.55f), (to, 2.55f), (to, 1.42f)), to: 2.02f);
        }
        return car
            .Pane(Outline.Rear(-4.5f, (-0.1f, 1.55f), (1.0f, 1.55f), (0.98f, 2.5f), (-0.1f, 2.5f)))
            .Band(new Patch(CarSlot.Accent), Outline.Below(0.62f))
            .Lamp(Outline.Front(4.7f, (0.70f, 0.72f), (1.16f, 0.72f), (1.16f, 0.92f), (0.70f, 0.92f)), 0.05f,
                Light.Round(CarSlot.HeadLamp, 0.83f, 0.82f, 0.07f), Light.Strip(CarSlot.TurnRight, Outline.Front(4.7f, (1.02f, 0.76f), (1.16f, 0.76f), (1.16f, 0.88f), (1.02f, 0.88f))))
            .Lamp(Outline.Rear(-4.5f, (0.98f, 0.74f), (1.18f, 0.74f), (1.18f, 1.18f), (0.98f, 1.18f)), 0.03f,
                Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-4.5f, (1.01f, 0.96f), (1.18f, 0.96f), (1.18f, 1.14f), (1.01f, 1.14f))),
                Light.Strip(CarSlot.TurnRight, Outline.Rear(-4.5f, (1.01f, 0.78f), (1.18f, 0.78f), (1.18f, 0.91f), (1.01f, 0.91f))))
            .Intake(Outline.Rear(-4.7f, (-0.1f, 0.62f), (0.72f, 0.62f), (0.72f, 1.05f), (-0.1f, 1.05f)), depth: 0.03f, bars: 4)
            .SideGap((4.76f, 1.22f), (4.76f, 0.42f), (4.24f, 0.42f), (4.24f, 1.22f))
            .Box(new Patch(CarSlot.Trim, Color.Hex(0x0C0D0F)), new(0, 2.75f, Front - 0.3f), new(1.5f, 0.26f, 0.2f), onlyNear: true)
            .Box(new Patch(CarSlot.TurnRight), new(0, 2.75f, Front - 0.195f), new(0.9f, 0.1f, 0.01f), onlyNear: true)
            .Mirror(4.75f, 1.2f, reach: 0.2f, slot: CarSlot.Accent)
            .Plates(0.5f, 0.5f);
    }
}
