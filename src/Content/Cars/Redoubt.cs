using Slipline.Content.Cars.Liveries;
using Slipline.Content.Cars.Models;
using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>A muscle car: half of it is bonnet, the rest is shoulders.</summary>
public static class Redoubt
{
    public static PlayerCar Car => new(5, Blueprint, CarTierLevel.Level3, 371, 24_500)
    {
        MaxSpeed = (265, 300), Torque = (1600, 1900), Stability = (62, 80), Brake = (2600, 3200), Weight = (1600, 1480),
        Liveries = [
            new(4_400, Color.Hex(0xD9480F), (Color.Hex(0x111216), Patterns.Stripe(0.09f, 0.36f)), (Color.Hex(0x111216), Patterns.SideBand(0.30f, 0.36f))),
            new(5_200, Color.Hex(0x14161A), (Color.Hex(0xC8102E), Patterns.Stripe(0.14f, 0.19f)), (Color.Hex(0xC8102E), Patterns.Slashes(-0.55f, 4, 0.12f))),
        ],
    };

    public static readonly CarBlueprint Blueprint = new("Redoubt", new WheelSet(1.46f, -1.32f, 0.81f, 0.352f, 0.26f) { RearWidth = 0.31f, RearHalfTrack = 0.815f }, Parts)
    {
        Paint = Color.Hex(0xD9480F), Rim = "Anvil",
        Flare = 0.018f,
        Body = new Shell(
            new Ring(2.22f, -2.22f, 0.83f, new((2.2f, 0.20f), (0, 0.19f), (-2.2f, 0.25f))),
            new Ring(2.32f, -2.30f, new((1.5f, 0.925f), (0, 0.89f), (-1.3f, 0.945f)), new((2.2f, 0.24f), (0, 0.24f), (-2.2f, 0.30f))) { Soft = 0.5f, NoseSquare = 0.86f, TailSquare = 0.88f },
            new Ring(2.36f, -2.36f, new((1.5f, 0.94f), (0, 0.90f), (-1.3f, 0.965f)), new((2.2f, 0.48f), (0, 0.46f), (-2.2f, 0.52f))) { Soft = 0.8f, NoseSquare = 0.88f, TailSquare = 0.9f },
            new Ring(2.42f, -2.40f, new((1.5f, 0.945f), (0.2f, 0.905f), (-0.4f, 0.91f), (-1.3f, 0.98f)), new((2.3f, 0.745f), (1.2f, 0.75f), (0, 0.76f), (-0.6f, 0.80f), (-1.2f, 0.87f), (-2.3f, 0.86f))) { Soft = 0.18f, NoseSquare = 0.9f, TailSquare = 0.92f },
            new Ring(2.38f, -2.37f, new((1.5f, 0.875f), (0.2f, 0.82f), (-1.3f, 0.88f)), new((2.3f, 0.86f), (1.2f, 0.905f), (0.2f, 0.925f), (-0.6f, 0.95f), (-1.2f, 0.985f), (-2.3f, 0.97f))) { Soft = 0.35f, NoseSquare = 0.9f, TailSquare = 0.92f },
            new Ring(2.30f, -2.33f, new((1.5f, 0.52f), (0.4f, 0.58f), (-1.6f, 0.56f)), new((2.3f, 0.895f), (1.2f, 0.955f), (0.4f, 0.985f), (-1.2f, 1.01f), (-2.3f, 0.985f))) { Soft = 0.8f, NoseSquare = 0.88f },
            new Ring(2.28f, -2.31f, 0, new((2.3f, 0.90f), (1.2f, 0.97f), (0.4f, 1.0f), (-1.2f, 1.015f), (-2.3f, 0.99f)))),
        Cabin = new Shell(
            new Ring(0.80f, -1.72f, new((0.5f, 0.735f), (-0.2f, 0.78f), (-0.9f, 0.75f), (-1.5f, 0.60f)), 0.95f) { NoseCorner = 0.36f, TailCorner = 0.3f, NoseSquare = 0.84f },
            new Ring(0.50f, -1.44f, new((0.2f, 0.69f), (-0.4f, 0.73f), (-1.1f, 0.66f)), new((0.5f, 1.15f), (0, 1.165f), (-1.4f, 1.15f))) { NoseCorner = 0.34f, TailCorner = 0.3f, NoseSquare = 0.84f },
            new Ring(0.08f, -1.06f, new((-0.1f, 0.575f), (-0.5f, 0.60f), (-1.0f, 0.56f)), new((0.1f, 1.31f), (-0.45f, 1.345f), (-1.0f, 1.30f))) { NoseCorner = 0.3f, TailCorner = 0.3f, NoseSquare = 0.88f, Soft = 0.45f },
            new Ring(-0.06f, -0.94f, new((-0.2f, 0.36f), (-0.9f, 0.35f)), new((0.1f, 1.34f), (-0.45f, 1.38f), (-1.0f, 1.335f))) { NoseCorner = 0.25f, TailCorner = 0.25f },
            new Ring(-0.12f, -0.88f, 0, new((0.1f, 1.35f), (-0.45f, 1.39f), (-1.0f, 1.345f))) { NoseCorner = 0.25f, TailCorner = 0.25f }) { Rows = (7, 12, 6) },
    };

    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Outline.Front(-0.2f, (-0.1f, 0.99f), (0.9f, 0.99f), (0.9f, 1.295f), (-0.1f, 1.325f)), to: 0.78f)
        .Pane(Outline.Side((0.8f, 1.005f), (0.7f, 1.4f), (-0.62f, 1.30f), (-0.62f, 1.005f)), from: 0.93f)
        .Pane(Outline.Side((-0.69f, 1.01f), (-0.69f, 1.26f), (-0.86f, 1.22f), (-1.02f, 1.03f)))
        .Pane(Outline.Rear(-0.9f, (-0.1f, 1.05f), (0.9f, 1.05f), (0.9f, 1.28f), (-0.1f, 1.30f)), from: 2.3f)
        .Lamp(Outline.Front(1.9f, (0.56f, 0.565f), (0.86f, 0.565f), (0.88f, 0.735f), (0.56f, 0.735f)), 0.07f,
            Light.Round(CarSlot.HeadLamp, 0.645f, 0.65f, 0.062f), Light.Round(CarSlot.HeadLamp, 0.785f, 0.65f, 0.05f))
        .Intake(Outline.Front(1.9f, (-0.1f, 0.565f), (0.545f, 0.565f), (0.545f, 0.735f), (-0.1f, 0.735f)), depth: 0.09f, bars: 4)
        .Intake(Outline.Front(1.9f, (-0.1f, 0.28f), (0.70f, 0.28f), (0.62f, 0.43f), (-0.1f, 0.43f)), bars: 1)
        .Lamp(Outline.Rear(-2.0f, (0.22f, 0.70f), (0.88f, 0.70f), (0.88f, 0.835f), (0.22f, 0.835f)), 0.04f,
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-2.0f, (0.25f, 0.72f), (0.42f, 0.72f), (0.42f, 0.815f), (0.25f, 0.815f))),
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-2.0f, (0.46f, 0.72f), (0.63f, 0.72f), (0.63f, 0.815f), (0.46f, 0.815f))),
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-2.0f, (0.67f, 0.72f), (0.84f, 0.72f), (0.84f, 0.815f), (0.67f, 0.815f))))
        .Vent(Outline.Top((0.18f, 1.12f), (0.36f, 1.10f), (0.34f, 1.46f), (0.20f, 1.48f)), depth: 0.03f)
        .Diffuser(0.56f, 0.34f, 0, 0.08f)
        .Blade(1.7f, 2.5f, 0.06f)
        .Blade(-0.9f, 1.0f, 0.025f)
        .Wing(-2.16f, 1.0f, 0.80f, 0.2f, slot: CarSlot.Paint)
        .SideGap((0.80f, 0.92f), (0.80f, 0.42f), (0.72f, 0.27f), (-0.66f, 0.27f), (-0.74f, 0.60f), (-0.66f, 0.97f))
        .TopGap((0.72f, 0.78f), (0.72f, 1.60f), (0.70f, 2.24f), (0.0f, 2.28f))
        .Badge(0.80f).Badge(0.77f, rear: true)
        .Wipers(0.72f, 0.62f)
        .Mirror(0.52f, 0.93f)
        .Handle(-0.50f, 0.83f)
        .Plates(0.50f, 0.56f)
        .Exhaust(0.66f, 0.33f, 0.05f)
        .Cockpit(-0.38f, 0.42f, rear: -1.05f);
}
