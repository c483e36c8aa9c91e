using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Traffic;

/// <summary>A delivery van: a short bonnet before a tall box.</summary>
public static class Van
{
    public static readonly CarBlueprint Blueprint = new("Van", new WheelSet(1.72f, -1.55f, 0.86f, 0.35f, 0.22f), Parts)
    {
        Rim = "Saucer",
        Body = new Shell(
            new Ring(2.46f, -2.58f, 0.88f, new((2.4f, 0.27f), (-2.5f, 0.30f))) { TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.54f, -2.62f, new((1.8f, 0.97f), (-2.4f, 0.97f)), new((2.4f, 0.31f), (-2.5f, 0.34f))) { Soft = 0.5f, TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.58f, -2.64f, new((1.8f, 0.99f), (-2.4f, 0.985f)), 0.58f) { Soft = 0.8f, TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.52f, -2.64f, new((1.8f, 0.985f), (-2.4f, 0.98f)), new((2.4f, 0.86f), (1.7f, 0.98f), (0.8f, 1.04f), (-2.5f, 1.04f))) { Soft = 0.35f, TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.40f, -2.62f, new((1.8f, 0.90f), (-2.4f, 0.93f)), new((2.4f, 0.95f), (1.8f, 1.14f), (0.8f, 1.20f), (-2.5f, 1.20f))) { Soft = 0.6f, TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.30f, -2.60f, new((1.8f, 0.56f), (-2.4f, 0.6f)), new((2.4f, 0.98f), (1.8f, 1.20f), (0.8f, 1.22f), (-2.5f, 1.21f))) { TailCorner = 0.2f },
            new Ring(2.26f, -2.59f, 0, new((2.4f, 0.99f), (1.8f, 1.21f), (0.8f, 1.23f), (-2.5f, 1.22f))) { TailCorner = 0.2f }) { Rows = (6, 16, 4) },
        Cabin = new Shell(
            new Ring(1.98f, -2.60f, new((1.5f, 0.90f), (-2.3f, 0.94f)), 1.2f) { NoseCorner = 0.36f, TailCorner = 0.16f, NoseSquare = 0.86f, TailSquare = 0.9f },
            new Ring(1.60f, -2.60f, new((1.2f, 0.88f), (-2.3f, 0.93f)), 1.62f) { NoseCorner = 0.34f, TailCorner = 0.16f, NoseSquare = 0.86f, TailSquare = 0.9f },
            new Ring(1.18f, -2.57f, new((0.8f, 0.82f), (-2.3f, 0.87f)), new((1.2f, 2.12f), (0.6f, 2.2f), (-2.5f, 2.2f))) { NoseCorner = 0.34f, TailCorner = 0.16f, NoseSquare = 0.86f, TailSquare = 0.9f, Soft = 0.4f },
            new Ring(0.94f, -2.50f, new((0.6f, 0.52f), (-2.3f, 0.56f)), new((1.2f, 2.2f), (0.5f, 2.28f), (-2.5f, 2.27f))) { TailCorner = 0.16f },
            new Ring(0.86f, -2.48f, 0, new((1.2f, 2.22f), (0.5f, 2.3f), (-2.5f, 2.29f))) { TailCorner = 0.16f }) { Rows = (6, 9, 4) },
    };

    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Outline.Front(0.9f, (-0.1f, 1.26f), (1.0f, 1.26f), (1.0f, 2.06f), (-0.1f, 2.10f)), to: 0.8f)
        .Pane(Outline.Side((1.85f, 1.27f), (1.7f, 2.2f), (0.70f, 1.95f), (0.66f, 1.27f)), from: 0.95f)
        .Pane(Outline.Rear(-2.4f, (0.06f, 1.40f), (0.72f, 1.40f), (0.70f, 1.96f), (0.06f, 1.96f)))
        .Band(new Patch(CarSlot.Trim, Color.Hex(0x26282C)), Outline.Below(0.50f))
        .Lamp(Outline.Front(1.9f, (0.60f, 0.78f), (0.96f, 0.80f), (0.96f, 1.0f), (0.66f, 0.95f)), 0.05f,
            Light.Round(CarSlot.HeadLamp, 0.76f, 0.88f, 0.06f), Light.Strip(CarSlot.TurnRight, Outline.Front(1.9f, (0.88f, 0.82f), (0.96f, 0.82f), (0.96f, 0.96f), (0.88f, 0.95f))))
        .Intake(Outline.Front(2.0f, (-0.1f, 0.62f), (0.52f, 0.62f), (0.50f, 0.80f), (-0.1f, 0.80f)), bars: 2)
        .Lamp(Outline.Rear(-2.3f, (0.84f, 0.80f), (1.0f, 0.80f), (1.0f, 1.16f), (0.84f, 1.16f)), 0.03f,
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-2.3f, (0.86f, 0.99f), (1.0f, 0.99f), (1.0f, 1.13f), (0.86f, 1.13f))),
            Light.Strip(CarSlot.TurnRight, Outline.Rear(-2.3f, (0.86f, 0.84f), (1.0f, 0.84f), (1.0f, 0.94f), (0.86f, 0.94f))))
        .SideGap((1.24f, 1.2f), (1.24f, 0.5f), (1.18f, 0.42f), (0.50f, 0.42f), (0.50f, 1.2f))
        .SideGap((0.42f, 0.42f), (-0.92f, 0.42f), (-0.96f, 1.2f))
        .RearGap((0.0f, 1.2f), (0.0f, 0.42f))
        .Mirror(1.22f, 1.10f, slot: CarSlot.Accent)
        .Handle(0.62f, 0.98f, CarSlot.Accent)
        .Plates(0.50f, 0.62f);
}
