using Slipline.Content.Cars.Liveries;
using Slipline.Content.Cars.Models;
using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>A short, upright hatchback with big eyes: the first car that most players own.</summary>
public static class Pebble
{
    public static PlayerCar Car => new(1, Blueprint, CarTierLevel.Level1, 180, 3_000)
    {
        MaxSpeed = (170, 200), Torque = (610, 760), Stability = (70, 84), Brake = (2400, 2900), Weight = (980, 900),
        Liveries = [
            new(900, Color.Hex(0xF4F1E8), (Color.Hex(0xD8312A), Patterns.Stripe(0, 0.16f)), (Color.Hex(0xD8312A), Patterns.SideBand(0.24f, 0.36f))),
            new(1_400, Color.Hex(0x27B0A6), (Color.Hex(0xF6D24A), Patterns.Slashes(0.2f, 5))),
        ],
    };

    public static readonly CarBlueprint Blueprint = new("Pebble", new WheelSet(1.22f, -1.24f, 0.745f, 0.32f, 0.2f), Parts)
    {
        Paint = Color.Hex(0xF0A800), Rim = "Saucer",
        Body = new Shell(
            new Ring(1.86f, -1.80f, 0.74f, 0.19f),
            new Ring(1.92f, -1.85f, new((1.4f, 0.83f), (0, 0.81f), (-1.4f, 0.83f)), 0.24f) { Soft = 0.5f },
            new Ring(1.97f, -1.89f, new((1.4f, 0.86f), (0.5f, 0.835f), (-0.5f, 0.835f), (-1.4f, 0.87f)), 0.42f) { Soft = 0.9f },
            new Ring(1.95f, -1.90f, new((1.4f, 0.87f), (0.5f, 0.86f), (-0.5f, 0.865f), (-1.4f, 0.885f)), new((1.9f, 0.66f), (0, 0.73f), (-1.9f, 0.80f))) { Soft = 0.35f },
            new Ring(1.80f, -1.87f, new((1.4f, 0.79f), (0, 0.80f), (-1.4f, 0.80f)), new((1.9f, 0.74f), (1.2f, 0.87f), (0.5f, 0.93f), (-1.8f, 0.97f))) { Soft = 0.6f },
            new Ring(1.68f, -1.80f, new((1.4f, 0.52f), (0, 0.60f), (-1.4f, 0.60f)), new((1.9f, 0.78f), (1.2f, 0.93f), (0.5f, 1.0f), (-1.8f, 1.0f))),
            new Ring(1.62f, -1.75f, 0, new((1.9f, 0.78f), (1.2f, 0.945f), (0.5f, 1.02f), (-1.8f, 1.0f)))),
        Cabin = new Shell(
            new Ring(1.08f, -1.80f, new((0.9f, 0.72f), (0.3f, 0.78f), (-1.5f, 0.75f)), 0.95f) { NoseCorner = 0.3f, TailCorner = 0.3f, NoseSquare = 0.8f },
            new Ring(0.74f, -1.74f, new((0.6f, 0.68f), (0, 0.74f), (-1.5f, 0.70f)), new((0.6f, 1.17f), (0, 1.18f), (-1.7f, 1.2f))) { NoseCorner = 0.3f, TailCorner = 0.3f, NoseSquare = 0.8f },
            new Ring(0.28f, -1.58f, new((0.1f, 0.57f), (-0.5f, 0.61f), (-1.4f, 0.57f)), new((0.3f, 1.39f), (-0.5f, 1.43f), (-1.5f, 1.39f))) { NoseCorner = 0.26f, TailCorner = 0.25f, NoseSquare = 0.85f, Soft = 0.5f },
            new Ring(0.1f, -1.4f, new((0.0f, 0.34f), (-1.4f, 0.34f)), new((0.3f, 1.44f), (-0.5f, 1.48f), (-1.5f, 1.43f))),
            new Ring(0.0f, -1.35f, 0, new((0.3f, 1.45f), (-0.5f, 1.49f), (-1.5f, 1.44f)))) { Rows = (6, 10, 5) },
    };

    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Outline.Front(0.1f, (-0.1f, 1.0f), (0.9f, 1.0f), (0.9f, 1.355f), (-0.1f, 1.395f)), to: 0.74f)
        .Pane(Outline.Side((1.0f, 1.02f), (0.9f, 1.5f), (-0.42f, 1.375f), (-0.42f, 1.02f)), from: 0.92f)
        .Pane(Outline.Side((-0.50f, 1.02f), (-0.50f, 1.375f), (-1.22f, 1.345f), (-1.40f, 1.10f), (-1.30f, 1.03f)))
        .Pane(Outline.Rear(-1.3f, (-0.1f, 1.06f), (0.60f, 1.06f), (0.50f, 1.33f), (-0.1f, 1.36f)))
        .Band(new Patch(CarSlot.Accent), [static c => 1.385f - c.Position.Y], onCabin: true)
        .Lamp(Outline.Front(1.3f, (0.44f, 0.62f), (0.84f, 0.62f), (0.84f, 0.80f), (0.50f, 0.765f)), 0.05f,
            Light.Round(CarSlot.HeadLamp, 0.605f, 0.695f, 0.062f), Light.Strip(CarSlot.TurnRight, Outline.Front(1.3f, (0.73f, 0.65f), (0.84f, 0.65f), (0.84f, 0.77f), (0.73f, 0.76f))))
        .Lamp(Outline.Rear(-1.55f, (0.60f, 0.72f), (0.90f, 0.72f), (0.90f, 0.97f), (0.62f, 0.95f)), 0.03f,
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-1.6f, (0.64f, 0.86f), (0.88f, 0.86f), (0.88f, 0.935f), (0.64f, 0.92f))),
            Light.Strip(CarSlot.TurnRight, Outline.Rear(-1.6f, (0.64f, 0.75f), (0.88f, 0.75f), (0.88f, 0.81f), (0.64f, 0.81f))))
        .Intake(Outline.Front(1.6f, (-0.1f, 0.60f), (0.34f, 0.60f), (0.38f, 0.655f), (-0.1f, 0.655f)), depth: 0.03f)
        .Intake(Outline.Front(1.5f, (-0.1f, 0.28f), (0.50f, 0.28f), (0.44f, 0.46f), (-0.1f, 0.46f)), bars: 3)
        .FogLamp(0.67f, 0.38f)
        .Band(new Patch(CarSlot.Trim, Color.Hex(0x24262A)), Outline.Below(0.275f))
        .SideGap((0.80f, 0.92f), (0.78f, 0.40f), (0.70f, 0.29f), (-0.42f, 0.29f), (-0.46f, 0.95f))
        .TopGap((0.70f, 1.05f), (0.68f, 1.40f), (0.55f, 1.66f), (0.0f, 1.74f))
        .RearGap((0.70f, 0.95f), (0.56f, 0.62f), (0.0f, 0.60f))
        .Wing(-1.38f, 1.415f, 0.52f, 0.2f)
        .Badge(0.70f).Badge(0.90f, rear: true)
        .Wipers(0.98f, 0.62f)
        .Mirror(0.66f, 0.93f, slot: CarSlot.Accent)
        .Handle(-0.30f, 0.80f)
        .Plates(0.52f, 0.72f)
        .Exhaust(0.45f, 0.25f)
        .Cockpit(-0.1f, 0.50f, rear: -0.95f);
}
