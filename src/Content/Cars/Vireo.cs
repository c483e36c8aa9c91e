using Slipline.Content.Cars.Liveries;
using Slipline.Content.Cars.Models;
using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>A slim coupé with a long bonnet and a roof that falls to the tail in one line.</summary>
public static class Vireo
{
    public static PlayerCar Car => new(2, Blueprint, CarTierLevel.Level2, 262, 9_800)
    {
        MaxSpeed = (195, 228), Torque = (800, 980), Stability = (68, 84), Brake = (2500, 3000), Weight = (1180, 1090),
        Liveries = [
            new(2_200, Color.Hex(0xE9ECEF), (Color.Hex(0x1E4FA3), Patterns.Stripe(0.10f, 0.30f)), (Color.Hex(0xD8312A), Patterns.Stripe(0, 0.05f)), (Color.Hex(0x1E4FA3), Patterns.SideBand(0.30f, 0.42f, 0.05f))),
            new(3_000, Color.Hex(0x15171C), (Color.Hex(0x20C4D8), Patterns.Behind(-0.4f, 0.9f)), (Color.Hex(0x15171C), Patterns.Behind(-0.75f, 0.9f))),
        ],
    };

    public static readonly CarBlueprint Blueprint = new("Vireo", new WheelSet(1.34f, -1.28f, 0.79f, 0.338f, 0.235f) { RearWidth = 0.255f }, Parts)
    {
        Paint = Color.Hex(0x0F5FA8), Rim = "Fork",
        Body = new Shell(
            new Ring(2.10f, -2.06f, 0.80f, new((2.1f, 0.17f), (1.2f, 0.16f), (-1.2f, 0.17f), (-2.0f, 0.24f))),
            new Ring(2.17f, -2.12f, new((1.4f, 0.89f), (0.1f, 0.86f), (-1.3f, 0.905f)), new((2.1f, 0.21f), (-1.2f, 0.22f), (-2.0f, 0.29f))) { Soft = 0.5f },
            new Ring(2.22f, -2.17f, new((1.4f, 0.905f), (0.2f, 0.865f), (-0.4f, 0.87f), (-1.35f, 0.92f)), new((2.1f, 0.42f), (0, 0.42f), (-2.1f, 0.48f))) { Soft = 0.9f },
            new Ring(2.16f, -2.20f, new((1.4f, 0.905f), (0.3f, 0.88f), (-0.4f, 0.89f), (-1.35f, 0.93f)), new((2.1f, 0.60f), (1.2f, 0.67f), (0, 0.71f), (-1.2f, 0.76f), (-2.1f, 0.80f))) { Soft = 0.22f },
            new Ring(2.02f, -2.17f, new((1.4f, 0.83f), (0.2f, 0.80f), (-1.35f, 0.83f)), new((2.0f, 0.66f), (1.2f, 0.785f), (0.4f, 0.83f), (-0.8f, 0.87f), (-2.0f, 0.88f))) { Soft = 0.6f },
            new Ring(1.90f, -2.15f, new((1.4f, 0.52f), (0.4f, 0.60f), (-1.6f, 0.56f)), new((2.0f, 0.68f), (1.2f, 0.825f), (0.5f, 0.895f), (-1.0f, 0.92f), (-2.0f, 0.915f))),
            new Ring(1.84f, -2.13f, 0, new((2.0f, 0.685f), (1.2f, 0.84f), (0.5f, 0.915f), (-1.0f, 0.93f), (-2.0f, 0.92f)))),
        Cabin = new Shell(
            new Ring(0.94f, -1.93f, new((0.6f, 0.72f), (-0.2f, 0.78f), (-1.0f, 0.72f), (-1.6f, 0.58f)), 0.86f) { NoseCorner = 0.42f, TailCorner = 0.4f, NoseSquare = 0.8f },
            new Ring(0.62f, -1.62f, new((0.4f, 0.68f), (-0.3f, 0.73f), (-1.1f, 0.64f)), new((0.6f, 1.06f), (0, 1.08f), (-1.6f, 1.06f))) { NoseCorner = 0.4f, TailCorner = 0.42f, NoseSquare = 0.8f },
            new Ring(0.20f, -1.18f, new((0.0f, 0.55f), (-0.4f, 0.57f), (-1.0f, 0.50f)), new((0.2f, 1.235f), (-0.35f, 1.275f), (-1.1f, 1.21f))) { NoseCorner = 0.32f, TailCorner = 0.4f, NoseSquare = 0.85f, Soft = 0.55f },
            new Ring(0.04f, -1.0f, new((0.0f, 0.34f), (-1.0f, 0.32f)), new((0.2f, 1.27f), (-0.35f, 1.305f), (-1.1f, 1.25f))) { NoseCorner = 0.3f, TailCorner = 0.3f },
            new Ring(-0.04f, -0.92f, 0, new((0.2f, 1.28f), (-0.35f, 1.315f), (-1.1f, 1.26f))) { NoseCorner = 0.3f, TailCorner = 0.3f }) { Rows = (7, 13, 7) },
    };

    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Outline.Front(-0.1f, (-0.1f, 0.90f), (0.9f, 0.90f), (0.9f, 1.225f), (-0.1f, 1.255f)), to: 0.78f)
        .Pane(Outline.Side((1.0f, 0.93f), (0.9f, 1.3f), (-0.30f, 1.235f), (-0.98f, 1.14f), (-1.28f, 0.97f), (-0.3f, 0.93f)), from: 0.93f)
        .Pane(Outline.Rear(-0.9f, (-0.1f, 0.98f), (0.9f, 0.98f), (0.9f, 1.22f), (-0.1f, 1.22f)), from: 2.3f)
        .Lamp(Outline.Front(1.3f, (0.42f, 0.575f), (0.86f, 0.63f), (0.84f, 0.70f), (0.44f, 0.635f)), 0.06f,
            Light.Round(CarSlot.HeadLamp, 0.54f, 0.615f, 0.028f), Light.Round(CarSlot.HeadLamp, 0.64f, 0.63f, 0.028f),
            Light.Strip(CarSlot.HeadLamp, Outline.Front(1.3f, (0.42f, 0.575f), (0.86f, 0.63f), (0.86f, 0.642f), (0.42f, 0.587f))))
        .Lamp(Outline.Rear(-1.6f, (-0.1f, 0.755f), (0.86f, 0.755f), (0.84f, 0.835f), (-0.1f, 0.835f)), 0.03f,
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-1.6f, (-0.1f, 0.78f), (0.9f, 0.78f), (0.9f, 0.805f), (-0.1f, 0.805f))))
        .Intake(Outline.Front(1.5f, (-0.1f, 0.25f), (0.50f, 0.25f), (0.58f, 0.42f), (-0.1f, 0.42f)), bars: 3)
        .Intake(Outline.Front(1.4f, (0.66f, 0.27f), (0.86f, 0.29f), (0.86f, 0.44f), (0.72f, 0.40f)))
        .Diffuser(0.52f, 0.40f, 3)
        .Blade(1.5f, 2.3f, 0.05f)
        .Blade(-0.85f, 0.9f, 0.03f)
        .SideGap((0.86f, 0.86f), (0.86f, 0.40f), (0.78f, 0.25f), (-0.38f, 0.25f), (-0.50f, 0.50f), (-0.46f, 0.88f))
        .TopGap((0.70f, 0.95f), (0.66f, 1.40f), (0.50f, 1.80f), (0.0f, 1.88f))
        .RearGap((0.72f, 0.87f), (0.60f, 0.60f), (0.0f, 0.58f))
        .Badge(0.62f).Badge(0.69f, rear: true)
        .Wipers(0.86f, 0.62f)
        .Mirror(0.62f, 0.86f)
        .Handle(-0.30f, 0.75f)
        .Plates(0.47f, 0.50f)
        .Exhaust(0.62f, 0.32f, 0.045f)
        .Cockpit(-0.25f, 0.36f, rear: -0.95f);
}
