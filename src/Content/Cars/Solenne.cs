using Slipline.Content.Cars.Liveries;
using Slipline.Content.Cars.Models;
using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>An open two-seater, small and round, made for evenings by the sea.</summary>
public static class Solenne
{
    public static PlayerCar Car => new(4, Blueprint, CarTierLevel.Level3, 352, 21_000)
    {
        MaxSpeed = (235, 268), Torque = (950, 1150), Stability = (74, 88), Brake = (2600, 3150), Weight = (1050, 970),
        Liveries = [
            new(4_000, Color.Hex(0x0F4D3A), (Color.Hex(0xF1E9D2), Patterns.Roundel(-0.05f, 0.52f, 0.20f)), (Color.Hex(0xF1E9D2), Patterns.Stripe(0.05f, 0.12f))),
            new(4_800, Color.Hex(0x2A1650), (Color.Hex(0xFF6A3D), Patterns.Fade(0.6f, 2.0f))),
        ],
    };

    private static readonly Color Leather = Color.Hex(0x8A5A38);

    public static readonly CarBlueprint Blueprint = new("Solenne", new WheelSet(1.22f, -1.16f, 0.775f, 0.325f, 0.225f) { RearWidth = 0.24f }, Parts)
    {
        Paint = Color.Hex(0xA81420), Rim = "Lattice",
        Body = new Shell(
            new Ring(1.92f, -1.84f, 0.78f, new((1.9f, 0.17f), (0, 0.16f), (-1.8f, 0.23f))),
            new Ring(1.99f, -1.90f, new((1.3f, 0.875f), (0, 0.84f), (-1.2f, 0.89f)), new((1.9f, 0.21f), (0, 0.21f), (-1.8f, 0.28f))) { Soft = 0.6f },
            new Ring(2.03f, -1.95f, new((1.3f, 0.89f), (0, 0.85f), (-1.2f, 0.905f)), new((1.9f, 0.40f), (0, 0.40f), (-1.9f, 0.46f))) { Soft = 0.95f },
            new Ring(1.97f, -1.97f, new((1.3f, 0.885f), (0, 0.86f), (-1.2f, 0.905f)), new((1.9f, 0.56f), (1.2f, 0.66f), (0.2f, 0.66f), (-1.1f, 0.75f), (-1.9f, 0.74f))) { Soft = 0.4f },
            new Ring(1.85f, -1.94f, new((1.3f, 0.80f), (0, 0.785f), (-1.2f, 0.81f)), new((1.9f, 0.61f), (1.2f, 0.775f), (0.2f, 0.79f), (-1.1f, 0.865f), (-1.9f, 0.83f))) { Soft = 0.8f },
            new Ring(1.74f, -1.90f, new((1.3f, 0.49f), (0.3f, 0.58f), (-1.4f, 0.52f)), new((1.8f, 0.64f), (1.2f, 0.81f), (0.3f, 0.86f), (-1.1f, 0.89f), (-1.9f, 0.86f))),
            new Ring(1.68f, -1.88f, 0, new((1.8f, 0.645f), (1.2f, 0.825f), (0.3f, 0.875f), (-1.1f, 0.895f), (-1.9f, 0.865f)))),
        Cabin = new Shell(
            new Ring(0.72f, -0.98f, new((0.4f, 0.69f), (-0.2f, 0.72f), (-0.8f, 0.70f)), 0.84f) { NoseCorner = 0.4f, TailCorner = 0.24f, NoseSquare = 0.8f, TailSquare = 0.85f },
            new Ring(0.50f, -0.9f, new((0.2f, 0.65f), (-0.7f, 0.66f)), new((0.5f, 1.02f), (-0.8f, 1.02f))) { NoseCorner = 0.38f, TailCorner = 0.24f, NoseSquare = 0.82f },
            new Ring(0.24f, -0.8f, new((0.0f, 0.585f), (-0.6f, 0.58f)), new((0.2f, 1.175f), (-0.8f, 1.175f))) { NoseCorner = 0.34f, TailCorner = 0.24f, NoseSquare = 0.85f, Soft = 0.4f },
            new Ring(0.14f, -0.7f, new((0.0f, 0.36f), (-0.6f, 0.36f)), 1.195f) { NoseCorner = 0.3f, TailCorner = 0.2f },
            new Ring(0.10f, -0.66f, 0, 1.2f) { NoseCorner = 0.3f, TailCorner = 0.2f }) { Rows = (8, 8, 5) },
    };

    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Outline.Front(-0.1f, (-0.1f, 0.88f), (0.9f, 0.88f), (0.9f, 1.145f), (-0.1f, 1.15f)), to: 0.84f)
        .OpenTop(1.175f, pillar: 0.98f)
        .Lamp(Outline.Front(1.2f, (0.48f, 0.545f), (0.80f, 0.59f), (0.80f, 0.72f), (0.56f, 0.68f)), 0.06f,
            Light.Round(CarSlot.HeadLamp, 0.645f, 0.625f, 0.046f))
        .Lamp(Outline.Rear(-1.5f, (0.54f, 0.63f), (0.88f, 0.63f), (0.88f, 0.745f), (0.58f, 0.745f)), 0.03f,
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-1.5f, (0.58f, 0.665f), (0.88f, 0.665f), (0.88f, 0.715f), (0.60f, 0.715f))))
        .Intake(Outline.Front(1.6f, (-0.1f, 0.26f), (0.44f, 0.26f), (0.50f, 0.43f), (-0.1f, 0.45f)), bars: 4, bar: new Patch(CarSlot.Metal))
        .SideGap((0.66f, 0.82f), (0.68f, 0.42f), (0.60f, 0.25f), (-0.42f, 0.25f), (-0.52f, 0.50f), (-0.48f, 0.86f))
        .TopGap((0.68f, 0.78f), (0.60f, 1.26f), (0.42f, 1.62f), (0.0f, 1.68f))
        .TopGap((0.56f, -1.80f), (0.56f, -1.20f), (0.0f, -1.14f))
        .RearGap((0.56f, 0.83f), (0.50f, 0.56f), (0.0f, 0.54f))
        .Badge(0.60f).Badge(0.72f, rear: true)
        .Wipers(0.64f, 0.58f)
        .Mirror(0.42f, 0.81f)
        .Handle(-0.34f, 0.72f, CarSlot.Metal)
        .Plates(0.48f, 0.62f)
        .Blade(-0.8f, 0.85f, 0.02f)
        .Exhaust(0.50f, 0.30f, 0.04f)
        .Hoop(0.36f, -0.92f, 0.87f)
        .Cockpit(-0.28f, 0.34f, cloth: Leather);
}
