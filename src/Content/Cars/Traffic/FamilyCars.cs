using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Traffic;

/// <summary>What most people drive: one body as a saloon, an estate and a taxi.</summary>
public static class FamilyCars
{
    public static readonly CarBlueprint Saloon = new("Saloon", Wheels, car => Doors(car)
        .Pane(Outline.Side((-0.42f, 0.99f), (-0.42f, 1.35f), (-0.88f, 1.31f), (-1.20f, 1.10f), (-1.18f, 1.0f)))
        .Pane(Outline.Rear(-0.9f, (-0.1f, 1.04f), (0.9f, 1.04f), (0.9f, 1.33f), (-0.1f, 1.35f)), from: 2.24f)
        .RearGap((0.72f, 0.95f), (0.66f, 0.62f), (0.0f, 0.60f)))
    {
        Body = Body(0.97f),
        Cabin = new Shell(
            new Ring(1.08f, -1.78f, new((0.7f, 0.72f), (0, 0.765f), (-1.1f, 0.74f), (-1.6f, 0.66f)), 0.95f) { NoseCorner = 0.38f, TailCorner = 0.34f, NoseSquare = 0.82f },
            new Ring(0.74f, -1.50f, new((0.5f, 0.68f), (-0.3f, 0.715f), (-1.2f, 0.67f)), new((0.7f, 1.16f), (0, 1.18f), (-1.5f, 1.16f))) { NoseCorner = 0.36f, TailCorner = 0.34f, NoseSquare = 0.82f },
            new Ring(0.28f, -1.06f, new((0.1f, 0.57f), (-0.4f, 0.60f), (-1.0f, 0.56f)), new((0.3f, 1.355f), (-0.4f, 1.405f), (-1.0f, 1.36f))) { NoseCorner = 0.3f, TailCorner = 0.32f, NoseSquare = 0.86f, Soft = 0.5f },
            new Ring(0.12f, -0.90f, new((0.0f, 0.36f), (-0.9f, 0.35f)), new((0.3f, 1.395f), (-0.4f, 1.45f), (-1.0f, 1.395f))) { NoseCorner = 0.28f, TailCorner = 0.28f },
            new Ring(0.04f, -0.84f, 0, new((0.3f, 1.405f), (-0.4f, 1.46f), (-1.0f, 1.405f))) { NoseCorner = 0.28f, TailCorner = 0.28f }) { Rows = (6, 10, 6) },
    };

    public static readonly CarBlueprint Estate = new("Estate", Wheels, car => Doors(car)
        .Pane(Outline.Side((-0.42f, 0.99f), (-0.42f, 1.36f), (-1.14f, 1.36f), (-1.20f, 1.0f)))
        .Pane(Outline.Side((-1.26f, 1.0f), (-1.20f, 1.36f), (-1.74f, 1.33f), (-1.88f, 1.02f)), to: 2.2f)
        .Pane(Outline.Rear(-1.6f, (-0.1f, 1.04f), (0.62f, 1.04f), (0.54f, 1.34f), (-0.1f, 1.36f)))
        .Box(new Patch(CarSlot.Accent), new(0, 1.47f, -0.75f), new(1.06f, 0.025f, 0.04f), onlyNear: true)
        .Box(new Patch(CarSlot.Accent), new(0, 1.47f, -1.45f), new(1.06f, 0.025f, 0.04f), onlyNear: true)
        .RearGap((0.66f, 1.0f), (0.62f, 0.56f), (0.0f, 0.54f)))
    {
        Body = Body(0.97f),
        Cabin = new Shell(
            new Ring(1.08f, -2.14f, new((0.7f, 0.72f), (0, 0.765f), (-1.9f, 0.73f)), 0.95f) { NoseCorner = 0.38f, TailCorner = 0.24f, NoseSquare = 0.82f },
            new Ring(0.74f, -2.06f, new((0.5f, 0.68f), (-0.3f, 0.715f), (-1.8f, 0.69f)), new((0.7f, 1.16f), (0, 1.18f), (-2.0f, 1.17f))) { NoseCorner = 0.36f, TailCorner = 0.24f, NoseSquare = 0.82f },
            new Ring(0.28f, -1.90f, new((0.1f, 0.57f), (-0.4f, 0.60f), (-1.7f, 0.57f)), new((0.3f, 1.355f), (-0.4f, 1.405f), (-1.8f, 1.37f))) { NoseCorner = 0.3f, TailCorner = 0.22f, NoseSquare = 0.86f, Soft = 0.5f },
            new Ring(0.12f, -1.72f, new((0.0f, 0.36f), (-1.6f, 0.35f)), new((0.3f, 1.395f), (-0.4f, 1.45f), (-1.8f, 1.41f))) { NoseCorner = 0.28f, TailCorner = 0.2f },
            new Ring(0.04f, -1.66f, 0, new((0.3f, 1.405f), (-0.4f, 1.46f), (-1.8f, 1.42f))) { NoseCorner = 0.28f, TailCorner = 0.2f }) { Rows = (6, 11, 5) },
    };

    public static readonly CarBlueprint Taxi = Saloon with
    {
        Name = "Taxi", Paint = Color.Hex(0xF0B400), Rim = "Saucer",
        Parts = car => Saloon.Parts(car)
            .Band(new Patch(CarSlot.Trim, Color.Hex(0x141518)), Outline.Side((2.0f, 0.60f), (2.0f, 0.70f), (-2.0f, 0.70f), (-2.0f, 0.60f)).Edges())
            .Box(new Patch(CarSlot.Trim, Color.Hex(0x141518)), new(0, 1.475f, -0.35f), new(0.46f, 0.03f, 0.16f))
            .Box(new Patch(CarSlot.HeadLamp), new(0, 1.545f, -0.35f), new(0.40f, 0.11f, 0.12f)),
    };

    private static WheelSet Wheels => new(1.40f, -1.27f, 0.765f, 0.322f, 0.21f);

    private static Shell Body(float tailHeight) => new(
        new Ring(2.10f, -2.16f, 0.78f, new((2.1f, 0.20f), (0, 0.19f), (-2.1f, 0.25f))),
        new Ring(2.17f, -2.22f, new((1.4f, 0.865f), (0, 0.85f), (-1.3f, 0.865f)), new((2.1f, 0.24f), (0, 0.24f), (-2.1f, 0.30f))) { Soft = 0.5f },
        new Ring(2.22f, -2.27f, new((1.4f, 0.88f), (0, 0.865f), (-1.3f, 0.88f)), new((2.1f, 0.47f), (0, 0.45f), (-2.1f, 0.50f))) { Soft = 0.9f },
        new Ring(2.18f, -2.29f, new((1.4f, 0.875f), (0, 0.87f), (-1.3f, 0.88f)), new((2.1f, 0.69f), (1.2f, 0.76f), (0, 0.80f), (-1.3f, 0.83f), (-2.2f, 0.84f))) { Soft = 0.3f },
        new Ring(2.06f, -2.26f, new((1.4f, 0.80f), (0, 0.79f), (-1.3f, 0.80f)), new((2.1f, 0.75f), (1.2f, 0.88f), (0.4f, 0.92f), (-1.0f, 0.94f), (-2.2f, tailHeight - 0.03f))) { Soft = 0.6f },
        new Ring(1.96f, -2.23f, new((1.4f, 0.51f), (0.4f, 0.60f), (-1.7f, 0.56f)), new((2.1f, 0.77f), (1.2f, 0.92f), (0.5f, 0.975f), (-1.3f, 0.98f), (-2.2f, tailHeight))),
        new Ring(1.92f, -2.21f, 0, new((2.1f, 0.775f), (1.2f, 0.935f), (0.5f, 0.99f), (-1.3f, 0.99f), (-2.2f, tailHeight + 0.005f)))) { Rows = (6, 18, 5) };

    private static CarBuilder Doors(CarBuilder car) => car
        .Pane(Outline.Front(0.0f, (-0.1f, 0.98f), (0.9f, 0.98f), (0.9f, 1.345f), (-0.1f, 1.38f)), to: 0.78f)
        .Pane(Outline.Side((1.1f, 0.99f), (1.0f, 1.4f), (-0.36f, 1.355f), (-0.36f, 0.99f)), from: 0.93f)
        .Lamp(Outline.Front(1.4f, (0.48f, 0.62f), (0.85f, 0.65f), (0.85f, 0.775f), (0.50f, 0.735f)), 0.05f,
            Light.Round(CarSlot.HeadLamp, 0.61f, 0.69f, 0.048f), Light.Strip(CarSlot.TurnRight, Outline.Front(1.4f, (0.76f, 0.66f), (0.85f, 0.66f), (0.85f, 0.75f), (0.76f, 0.74f))))
        .Lamp(Outline.Rear(-1.9f, (0.54f, 0.70f), (0.9f, 0.70f), (0.9f, 0.885f), (0.56f, 0.885f)), 0.03f,
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-1.9f, (0.58f, 0.80f), (0.88f, 0.80f), (0.88f, 0.865f), (0.58f, 0.865f))),
            Light.Strip(CarSlot.TurnRight, Outline.Rear(-1.9f, (0.58f, 0.72f), (0.88f, 0.72f), (0.88f, 0.775f), (0.58f, 0.775f))))
        .Intake(Outline.Front(1.7f, (-0.1f, 0.62f), (0.40f, 0.62f), (0.42f, 0.71f), (-0.1f, 0.71f)), depth: 0.03f, bars: 1, bar: new Patch(CarSlot.Metal))
        .Intake(Outline.Front(1.5f, (-0.1f, 0.29f), (0.60f, 0.29f), (0.66f, 0.41f), (-0.1f, 0.41f)), bars: 1)
        .SideGap((0.94f, 0.93f), (0.94f, 0.44f), (0.88f, 0.27f), (-0.38f, 0.27f), (-0.39f, 0.96f))
        .SideGap((-0.40f, 0.29f), (-0.82f, 0.29f), (-0.94f, 0.55f), (-1.12f, 0.78f), (-1.18f, 0.97f))
        .TopGap((0.70f, 1.05f), (0.66f, 1.46f), (0.52f, 1.86f), (0.0f, 1.92f))
        .Mirror(0.76f, 0.93f, slot: CarSlot.Accent)
        .Handle(-0.20f, 0.85f).Handle(-0.92f, 0.87f)
        .Plates(0.50f, 0.62f)
        .Exhaust(0.52f, 0.27f, 0.03f);
}
