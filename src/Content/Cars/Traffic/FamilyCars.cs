using Slipline.Content.Painting;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;

namespace Slipline.Content.Cars;

/// <summary>Ordinary traffic cars: one body as a saloon, an estate and a taxi.</summary>
public static class FamilyCars
{
    public static readonly CarBlueprint Saloon = new("Saloon", Wheels, car => Boot(Doors(car, "KT 4071")))
    {
        Body = Body, Flare = 0.015f, TailRise = 0.12f,
        Cabin = new LoftedSurface(
            new Ring(1.08f, -1.78f, new((0.7f, 0.72f), (0, 0.765f), (-1.1f, 0.74f), (-1.6f, 0.66f)), 0.95f)
                { NoseCorner = 0.38f, TailCorner = 0.34f, NoseSquare = 0.82f },
            new Ring(0.74f, -1.50f, new((0.5f, 0.68f), (-0.3f, 0.715f), (-1.2f, 0.67f)), new((0.7f, 1.16f), (0, 1.18f), (-1.5f, 1.16f)))
                { NoseCorner = 0.36f, TailCorner = 0.34f, NoseSquare = 0.82f },
            new Ring(0.28f, -1.06f, new((0.1f, 0.57f), (-0.4f, 0.60f), (-1.0f, 0.56f)), new((0.3f, 1.355f), (-0.4f, 1.405f), (-1.0f, 1.36f)))
                { NoseCorner = 0.3f, TailCorner = 0.32f, NoseSquare = 0.86f, Soft = 0.5f },
            new Ring(0.12f, -0.90f, new((0.0f, 0.36f), (-0.9f, 0.35f)), new((0.3f, 1.395f), (-0.4f, 1.45f), (-1.0f, 1.395f)))
                { NoseCorner = 0.28f, TailCorner = 0.28f },
            new Ring(0.04f, -0.84f, 0, new((0.3f, 1.405f), (-0.4f, 1.46f), (-1.0f, 1.405f))) { NoseCorner = 0.28f, TailCorner = 0.28f }) { Rows = (5, 6, 4) },
    };

    public static readonly CarBlueprint Estate = new("Estate", Wheels, car => Doors(car, "MW 926")
        .Pane(Side((1.1f, 0.96f), (1.0f, 1.36f), (-1.66f, 1.32f), (-1.86f, 1.10f), (-1.74f, 1.0f)), from: 0.93f, to: 2.2f).Post(-0.38f).Post(-1.18f)
        .Pane(Rear(-1.6f, (-0.1f, 1.04f), (0.62f, 1.04f), (0.54f, 1.34f), (-0.1f, 1.36f)))
        .RoofRack(0.50f, 0.0f, -1.62f, 1.455f, bars: 2)
        .Lamp(Rear(-1.9f, (0.60f, 0.66f), (0.9f, 0.66f), (0.9f, 0.92f), (0.54f, 0.92f)), Bulb(0.70f, 0.84f, 0.07f))
        .Inset(CarSlot.TurnRight, Rear(-1.9f, Box(0.62f, 0.68f, 0.88f, 0.75f))))
    {
        Body = Body, Flare = 0.015f, TailRise = 0.12f,
        Cabin = new LoftedSurface(
            new Ring(1.08f, -2.14f, new((0.7f, 0.72f), (0, 0.765f), (-1.9f, 0.73f)), 0.95f) { NoseCorner = 0.38f, TailCorner = 0.24f, NoseSquare = 0.82f },
            new Ring(0.74f, -2.06f, new((0.5f, 0.68f), (-0.3f, 0.715f), (-1.8f, 0.69f)), new((0.7f, 1.16f), (0, 1.18f), (-2.0f, 1.17f)))
                { NoseCorner = 0.36f, TailCorner = 0.24f, NoseSquare = 0.82f },
            new Ring(0.28f, -1.90f, new((0.1f, 0.57f), (-0.4f, 0.60f), (-1.7f, 0.57f)), new((0.3f, 1.355f), (-0.4f, 1.405f), (-1.8f, 1.37f)))
                { NoseCorner = 0.3f, TailCorner = 0.22f, NoseSquare = 0.86f, Soft = 0.5f },
            new Ring(0.12f, -1.72f, new((0.0f, 0.36f), (-1.6f, 0.35f)), new((0.3f, 1.395f), (-0.4f, 1.45f), (-1.8f, 1.41f)))
                { NoseCorner = 0.28f, TailCorner = 0.2f },
            new Ring(0.04f, -1.66f, 0, new((0.3f, 1.405f), (-0.4f, 1.46f), (-1.8f, 1.42f))) { NoseCorner = 0.28f, TailCorner = 0.2f }) { Rows = (5, 7, 4) },
    };

    public static readonly CarBlueprint Taxi = Saloon with
    {
        Name = "Taxi", Paint = Color.Hex(0xF0B400),
        Parts = car => Boot(Doors(car, "TX 55"))
            .Sticker(Side(Box(-0.85f, 0.60f, 0.9f, 0.72f)),
                new Ink(Color.Hex(0x141518), static at => MathF.Max(MathF.Abs(at.Y - 0.66f) - 0.05f, MathF.Sin(at.X * 63) * MathF.Sin((at.Y - 0.66f) * 63) / 63)))
            .Block(Patch.Plastic(), new(0, 1.525f, -0.35f), new(0.44f, 0.15f, 0.12f))
            .Sign(Front(0, TaxiSign), -0.285f, Color.Hex(0xFFE9A0), [new(Color.Black, Lettering.Plain("TAXI", 0, 1.53f, 0.085f))], CarSlot.Display, 300)
            .Sign(Rear(0, TaxiSign), -0.415f, Color.Hex(0xFFE9A0), [new(Color.Black, Lettering.Plain("TAXI", 0, 1.53f, 0.085f))], CarSlot.Display, 300),
    };

    private static (float, float)[] TaxiSign => Box(-0.1f, 1.465f, 0.21f, 1.595f);
    private static WheelSet Wheels => new(1.40f, -1.27f, 0.775f, 0.322f, 0.21f);

    private static LoftedSurface Body => new(
        new Ring(2.10f, -2.16f, 0.78f, new((2.1f, 0.20f), (0, 0.19f), (-2.1f, 0.25f))),
        new Ring(2.17f, -2.22f, new((1.4f, 0.865f), (0, 0.85f), (-1.3f, 0.865f)), new((2.1f, 0.24f), (0, 0.24f), (-2.1f, 0.30f))) { Soft = 0.5f },
        new Ring(2.22f, -2.31f, new((1.4f, 0.88f), (0, 0.865f), (-1.3f, 0.88f)), new((2.1f, 0.47f), (0, 0.45f), (-2.1f, 0.54f))) { Soft = 0.4f },
        new Ring(2.18f, -2.265f, new((1.4f, 0.875f), (0, 0.87f), (-1.3f, 0.88f)),
            new((2.1f, 0.69f), (1.2f, 0.76f), (0, 0.80f), (-1.3f, 0.83f), (-2.2f, 0.84f))) { Soft = 0.3f },
        new Ring(2.06f, -2.25f, new((1.4f, 0.80f), (0, 0.79f), (-1.3f, 0.80f)),
            new((2.1f, 0.75f), (1.2f, 0.88f), (0.4f, 0.92f), (-1.0f, 0.94f), (-2.2f, 0.95f))) { Soft = 0.6f },
        new Ring(1.96f, -2.23f, new((1.4f, 0.51f), (0.4f, 0.60f), (-1.7f, 0.56f)),
            new((2.1f, 0.77f), (1.2f, 0.92f), (0.5f, 0.975f), (-1.3f, 0.98f), (-2.2f, 0.97f))),
        new Ring(1.92f, -2.21f, 0, new((2.1f, 0.775f), (1.2f, 0.935f), (0.5f, 0.99f), (-1.3f, 0.99f), (-2.2f, 0.975f)))) { Rows = (5, 16, 4) };

    private static CarBuilder Boot(CarBuilder car) => car
        .Band(Patch.Plastic(), Rear(-2.0f, (-0.1f, 0.41f), (0.9f, 0.41f), (0.9f, 0.50f), (-0.1f, 0.50f)))
        .Pane(Side((1.1f, 0.96f), (1.0f, 1.36f), (-0.80f, 1.32f), (-1.24f, 1.08f), (-1.18f, 0.99f)), from: 0.93f).Post(-0.38f)
        .Pane(Rear(-0.9f, (-0.1f, 1.04f), (0.9f, 1.04f), (0.9f, 1.33f), (-0.1f, 1.35f)), from: 2.36f)
        .Lamp(Rear(-1.9f, (0.46f, 0.72f), (0.9f, 0.72f), (0.9f, 0.885f), (0.38f, 0.885f)), Bulb(0.54f, 0.81f, 0.06f), Bulb(0.72f, 0.84f, 0.04f))
        .Inset(CarSlot.TurnRight, Rear(-1.9f, Box(0.65f, 0.735f, 0.88f, 0.79f)));

    private static CarBuilder Doors(CarBuilder car, string number) => car
        .Pane(Front(0.0f, (-0.1f, 0.99f), (0.9f, 0.96f), (0.9f, 1.345f), (-0.1f, 1.38f)), to: 0.78f)
        .Band(Patch.Plastic(), [static c => c.Position.Y - 0.27f - MathF.Max(0, -1.6f - c.Position.Z) * 0.22f])
        .Lamp(Front(1.6f, (0.44f, 0.61f), (0.85f, 0.63f), (0.85f, 0.765f), (0.48f, 0.725f)), Bulb(0.60f, 0.675f, 0.05f))
        .Inset(CarSlot.TurnRight, Front(1.6f, Box(0.73f, 0.645f, 0.84f, 0.74f)))
        .Intake(Front(1.7f, (-0.1f, 0.59f), (0.38f, 0.59f), (0.44f, 0.705f), (-0.1f, 0.705f)), Slats(bright: true), 0.02f)
        .Vent(Front(1.5f, (-0.1f, 0.29f), (0.66f, 0.29f), (0.58f, 0.42f), (-0.1f, 0.42f)), Slats())
        .SideGap((0.94f, 0.89f), (0.94f, 0.29f)).SideGap((-0.36f, 0.29f), (-0.38f, 0.92f))
        .SideGap((-0.80f, 0.29f), (-0.88f, 0.62f), (-1.16f, 0.82f), (-1.18f, 0.93f))
        .RearGap((0.56f, 0.66f), (0.54f, 0.58f), (0.0f, 0.58f))
        .Mirror(0.70f, 0.89f, slot: CarSlot.Accent).Handle(-0.20f, 0.76f).Handle(-0.92f, 0.78f)
        .Moulding(0.86f, -0.70f, 0.46f, 0.06f)
        .Badge(0.65f).Plates(number, 0.49f, 0.72f);
}
