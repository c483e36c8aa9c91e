using Slipline.Content.Cars.Liveries;
using Slipline.Content.Cars.Models;
using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>A four-door saloon in a good suit: a long wheelbase, a calm waistline, and more under the bonnet than it says.</summary>
public static class Aldane
{
    public static PlayerCar Car => new(3, Blueprint, CarTierLevel.Level2, 274, 12_500)
    {
        MaxSpeed = (215, 246), Torque = (1100, 1320), Stability = (76, 90), Brake = (2500, 3050), Weight = (1450, 1350),
        Liveries = [
            new(2_400, Color.Hex(0x1B2A3A), (Color.Hex(0xC9CDD2), Patterns.SideBand(0, 0.45f)), (Color.Hex(0xC98A3A), Patterns.SideBand(0.45f, 0.475f))),
            new(3_200, Color.Hex(0xE4E6E8), (Color.Hex(0x2A2E36), Patterns.Shards(0.9f)), (Color.Hex(0xD9FF00), Patterns.SideBand(0.28f, 0.31f))),
        ],
    };

    public static readonly CarBlueprint Blueprint = new("Aldane", new WheelSet(1.48f, -1.37f, 0.785f, 0.342f, 0.235f), Parts)
    {
        Paint = Color.Hex(0x5A636E), Rim = "Twine",
        Body = new Shell(
            new Ring(2.22f, -2.26f, 0.80f, new((2.2f, 0.18f), (0, 0.17f), (-2.2f, 0.23f))),
            new Ring(2.29f, -2.32f, new((1.5f, 0.885f), (0, 0.87f), (-1.4f, 0.89f)), new((2.2f, 0.22f), (0, 0.22f), (-2.2f, 0.28f))) { Soft = 0.5f },
            new Ring(2.34f, -2.38f, new((1.5f, 0.905f), (0, 0.885f), (-1.4f, 0.91f)), new((2.2f, 0.46f), (0, 0.44f), (-2.2f, 0.50f))) { Soft = 0.9f },
            new Ring(2.31f, -2.41f, new((1.5f, 0.905f), (0, 0.895f), (-1.4f, 0.915f)), new((2.2f, 0.69f), (1.2f, 0.755f), (0, 0.79f), (-1.4f, 0.835f), (-2.3f, 0.86f))) { Soft = 0.22f },
            new Ring(2.22f, -2.38f, new((1.5f, 0.83f), (0, 0.81f), (-1.4f, 0.83f)), new((2.2f, 0.755f), (1.3f, 0.87f), (0.5f, 0.915f), (-1.0f, 0.94f), (-2.3f, 0.96f))) { Soft = 0.6f },
            new Ring(2.12f, -2.35f, new((1.5f, 0.53f), (0.5f, 0.61f), (-1.8f, 0.58f)), new((2.2f, 0.775f), (1.3f, 0.915f), (0.6f, 0.975f), (-1.4f, 0.99f), (-2.3f, 0.985f))),
            new Ring(2.08f, -2.33f, 0, new((2.2f, 0.78f), (1.3f, 0.93f), (0.6f, 0.99f), (-1.4f, 1.0f), (-2.3f, 0.99f)))),
        Cabin = new Shell(
            new Ring(1.12f, -1.90f, new((0.8f, 0.73f), (0, 0.785f), (-1.2f, 0.75f), (-1.7f, 0.66f)), 0.95f) { NoseCorner = 0.4f, TailCorner = 0.36f, NoseSquare = 0.82f },
            new Ring(0.78f, -1.62f, new((0.5f, 0.69f), (-0.3f, 0.735f), (-1.3f, 0.68f)), new((0.7f, 1.16f), (0, 1.18f), (-1.6f, 1.16f))) { NoseCorner = 0.38f, TailCorner = 0.36f, NoseSquare = 0.82f },
            new Ring(0.32f, -1.16f, new((0.1f, 0.57f), (-0.4f, 0.60f), (-1.1f, 0.56f)), new((0.3f, 1.335f), (-0.4f, 1.385f), (-1.1f, 1.34f))) { NoseCorner = 0.32f, TailCorner = 0.34f, NoseSquare = 0.86f, Soft = 0.5f },
            new Ring(0.16f, -1.0f, new((0.0f, 0.36f), (-1.0f, 0.35f)), new((0.3f, 1.375f), (-0.4f, 1.425f), (-1.1f, 1.375f))) { NoseCorner = 0.3f, TailCorner = 0.3f },
            new Ring(0.08f, -0.92f, 0, new((0.3f, 1.385f), (-0.4f, 1.435f), (-1.1f, 1.385f))) { NoseCorner = 0.3f, TailCorner = 0.3f }) { Rows = (6, 10, 6) },
    };

    private static CarBuilder Parts(CarBuilder car) => car
        .Frames(CarSlot.Metal)
        .Pane(Outline.Front(0.0f, (-0.1f, 0.98f), (0.9f, 0.98f), (0.9f, 1.325f), (-0.1f, 1.36f)), to: 0.78f)
        .Pane(Outline.Side((1.1f, 1.0f), (1.0f, 1.4f), (-0.38f, 1.335f), (-0.38f, 1.0f)), from: 0.93f)
        .Pane(Outline.Side((-0.44f, 1.0f), (-0.44f, 1.335f), (-0.95f, 1.30f), (-1.30f, 1.10f), (-1.28f, 1.01f)))
        .Pane(Outline.Rear(-0.9f, (-0.1f, 1.045f), (0.9f, 1.045f), (0.9f, 1.32f), (-0.1f, 1.34f)), from: 2.24f)
        .Lamp(Outline.Front(1.5f, (0.50f, 0.645f), (0.88f, 0.68f), (0.88f, 0.765f), (0.52f, 0.735f)), 0.06f,
            Light.Round(CarSlot.HeadLamp, 0.60f, 0.695f, 0.034f), Light.Round(CarSlot.HeadLamp, 0.71f, 0.705f, 0.034f),
            Light.Strip(CarSlot.HeadLamp, Outline.Front(1.5f, (0.50f, 0.645f), (0.88f, 0.68f), (0.88f, 0.692f), (0.50f, 0.657f))))
        .Lamp(Outline.Rear(-2.0f, (0.42f, 0.765f), (0.92f, 0.765f), (0.92f, 0.885f), (0.48f, 0.885f)), 0.03f,
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-2.0f, (0.46f, 0.845f), (0.92f, 0.845f), (0.92f, 0.87f), (0.48f, 0.87f))),
            Light.Strip(CarSlot.TurnRight, Outline.Rear(-2.0f, (0.70f, 0.785f), (0.90f, 0.785f), (0.90f, 0.81f), (0.70f, 0.81f))))
        .Intake(Outline.Front(1.9f, (-0.1f, 0.50f), (0.36f, 0.50f), (0.42f, 0.72f), (-0.1f, 0.72f)), bars: 4, bar: new Patch(CarSlot.Metal))
        .Intake(Outline.Front(1.6f, (-0.1f, 0.27f), (0.62f, 0.27f), (0.70f, 0.38f), (-0.1f, 0.38f)), bars: 1)
        .SideGap((0.98f, 0.94f), (0.98f, 0.44f), (0.92f, 0.25f), (-0.40f, 0.25f), (-0.41f, 0.97f))
        .SideGap((-0.42f, 0.27f), (-0.90f, 0.27f), (-1.02f, 0.55f), (-1.22f, 0.80f), (-1.28f, 0.98f))
        .TopGap((0.72f, 1.1f), (0.70f, 1.50f), (0.56f, 1.98f), (0.0f, 2.08f))
        .RearGap((0.74f, 0.97f), (0.70f, 0.62f), (0.0f, 0.60f))
        .Badge(0.775f).Badge(0.90f, rear: true)
        .Wipers(1.04f, 0.62f)
        .Mirror(0.80f, 0.93f)
        .Handle(-0.22f, 0.84f).Handle(-1.0f, 0.87f)
        .Plates(0.44f, 0.72f)
        .Blade(-0.95f, 1.0f, 0.02f)
        .Diffuser(0.50f, 0.33f, 0, 0.06f)
        .Exhaust(0.62f, 0.33f, 0.042f)
        .Cockpit(-0.1f, 0.46f, rear: -0.98f);
}
