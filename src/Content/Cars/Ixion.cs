using Slipline.Content.Cars.Liveries;
using Slipline.Content.Cars.Models;
using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>A mid-engined racer for the road: a wedge with a canopy, and air going in everywhere.</summary>
public static class Ixion
{
    public static PlayerCar Car => new(6, Blueprint, CarTierLevel.Level4, 528, 68_000)
    {
        MaxSpeed = (330, 366), Torque = (1650, 1950), Stability = (82, 96), Brake = (3000, 3600), Weight = (1250, 1150),
        Liveries = [
            new(9_000, Color.Hex(0xF2F4F5), (Color.Hex(0x101114), Patterns.Behind(0.2f, 1.1f)), (Color.Hex(0xE8471B), Patterns.Behind(0.2f, 1.1f)), (Color.Hex(0x101114), Patterns.Behind(0.05f, 1.1f))),
            new(12_000, Color.Hex(0x0D1B2A), (Color.Hex(0x16E0BD), Patterns.Shards(0.7f)), (Color.Hex(0x0D1B2A), Patterns.Fade(-0.4f, 1.6f))),
        ],
    };

    public static readonly CarBlueprint Blueprint = new("Ixion", new WheelSet(1.42f, -1.24f, 0.845f, 0.345f, 0.26f) { RearRadius = 0.36f, RearWidth = 0.33f, RearHalfTrack = 0.835f }, Parts)
    {
        Paint = Color.Hex(0x7DB400), Rim = "Blade",
        Flare = 0.015f,
        Body = new Shell(
            new Ring(2.24f, -2.04f, 0.88f, new((2.2f, 0.12f), (0, 0.12f), (-1.4f, 0.14f), (-2.0f, 0.24f))),
            new Ring(2.30f, -2.10f, new((1.5f, 0.97f), (0.1f, 0.93f), (-1.2f, 0.99f)), new((2.2f, 0.16f), (0, 0.17f), (-1.4f, 0.20f), (-2.0f, 0.30f))) { Soft = 0.45f },
            new Ring(2.27f, -2.15f, new((1.5f, 0.98f), (0.5f, 0.90f), (0, 0.90f), (-0.5f, 0.95f), (-1.2f, 1.0f)), new((2.2f, 0.30f), (0, 0.36f), (-2.0f, 0.46f))) { Soft = 0.8f },
            new Ring(2.12f, -2.18f, new((1.5f, 0.975f), (0.5f, 0.87f), (0, 0.885f), (-0.5f, 0.96f), (-1.2f, 1.005f)), new((2.1f, 0.44f), (1.45f, 0.70f), (0.6f, 0.62f), (0, 0.64f), (-0.6f, 0.73f), (-1.2f, 0.80f), (-2.1f, 0.80f))) { Soft = 0.2f },
            new Ring(2.0f, -2.16f, new((1.5f, 0.86f), (0.5f, 0.76f), (-0.4f, 0.82f), (-1.2f, 0.86f)), new((2.0f, 0.47f), (1.45f, 0.785f), (0.9f, 0.73f), (0, 0.75f), (-0.6f, 0.85f), (-1.2f, 0.90f), (-2.1f, 0.86f))) { Soft = 0.5f },
            new Ring(1.92f, -2.14f, new((1.5f, 0.50f), (0.6f, 0.56f), (-1.4f, 0.48f)), new((2.0f, 0.475f), (1.5f, 0.625f), (0.9f, 0.71f), (0, 0.82f), (-0.6f, 0.89f), (-1.2f, 0.90f), (-2.1f, 0.85f))),
            new Ring(1.88f, -2.13f, 0, new((2.0f, 0.475f), (1.5f, 0.61f), (0.9f, 0.715f), (0, 0.84f), (-0.6f, 0.90f), (-1.2f, 0.90f), (-2.1f, 0.845f)))),
        Cabin = new Shell(
            new Ring(1.26f, -1.72f, new((0.8f, 0.66f), (0.1f, 0.735f), (-0.6f, 0.66f), (-1.4f, 0.42f)), 0.8f) { NoseCorner = 0.5f, TailCorner = 0.3f, NoseSquare = 0.76f },
            new Ring(0.88f, -1.40f, new((0.5f, 0.62f), (0, 0.67f), (-0.7f, 0.56f), (-1.2f, 0.42f)), new((0.8f, 0.93f), (0, 0.95f), (-0.8f, 0.98f), (-1.4f, 0.97f))) { NoseCorner = 0.46f, TailCorner = 0.3f, NoseSquare = 0.78f },
            new Ring(0.40f, -0.98f, new((0.1f, 0.49f), (-0.2f, 0.50f), (-0.9f, 0.38f)), new((0.4f, 1.085f), (-0.1f, 1.13f), (-0.9f, 1.05f))) { NoseCorner = 0.34f, TailCorner = 0.3f, NoseSquare = 0.82f, Soft = 0.6f },
            new Ring(0.24f, -0.86f, new((0.0f, 0.29f), (-0.8f, 0.24f)), new((0.4f, 1.115f), (-0.1f, 1.155f), (-0.9f, 1.085f))) { NoseCorner = 0.3f, TailCorner = 0.3f },
            new Ring(0.16f, -0.80f, 0, new((0.4f, 1.125f), (-0.1f, 1.165f), (-0.9f, 1.095f))) { NoseCorner = 0.3f, TailCorner = 0.3f }) { Rows = (7, 11, 6) },
    };

    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Outline.Front(0.0f, (-0.1f, 0.74f), (0.9f, 0.74f), (0.9f, 1.085f), (-0.1f, 1.11f)), to: 0.8f)
        .Pane(Outline.Side((1.1f, 0.81f), (0.9f, 1.2f), (-0.10f, 1.09f), (-0.46f, 1.03f), (-0.58f, 0.93f), (-0.2f, 0.85f)), from: 0.93f)
        .Pane(Outline.Rear(-0.7f, (-0.1f, 0.96f), (0.30f, 0.96f), (0.26f, 1.05f), (-0.1f, 1.06f)), from: 2.3f)
        .Lamp(Outline.Front(1.3f, (0.52f, 0.47f), (0.90f, 0.54f), (0.88f, 0.60f), (0.58f, 0.545f)), 0.05f,
            Light.Round(CarSlot.HeadLamp, 0.68f, 0.53f, 0.022f), Light.Round(CarSlot.HeadLamp, 0.76f, 0.548f, 0.022f),
            Light.Strip(CarSlot.HeadLamp, Outline.Front(1.3f, (0.52f, 0.47f), (0.90f, 0.54f), (0.90f, 0.553f), (0.52f, 0.483f))))
        .Lamp(Outline.Rear(-1.7f, (0.38f, 0.70f), (1.0f, 0.72f), (1.0f, 0.785f), (0.34f, 0.765f)), 0.04f,
            Light.Strip(CarSlot.BrakeLamp, Outline.Rear(-1.7f, (0.38f, 0.735f), (1.0f, 0.75f), (1.0f, 0.772f), (0.36f, 0.757f))))
        .Intake(Outline.Rear(-1.9f, (-0.1f, 0.46f), (0.74f, 0.46f), (0.82f, 0.66f), (-0.1f, 0.66f)), depth: 0.07f, bars: 4)
        .Intake(Outline.Front(1.7f, (0.30f, 0.17f), (0.90f, 0.19f), (0.88f, 0.36f), (0.44f, 0.33f)), depth: 0.1f, bars: 1)
        .Vent(Outline.Side((-0.32f, 0.40f), (-0.66f, 0.36f), (-0.78f, 0.66f), (-0.46f, 0.60f)), depth: 0.12f)
        .Vent(Outline.Top((0.16f, 1.40f), (0.44f, 1.36f), (0.42f, 1.62f), (0.2f, 1.68f)), depth: 0.05f)
        .Diffuser(0.70f, 0.42f, 4, 0.2f)
        .Blade(1.6f, 2.4f, 0.07f)
        .Blade(-0.78f, 1.0f, 0.05f)
        .Wing(-1.92f, 1.10f, 0.86f, 0.28f, feet: 0.24f)
        .SideGap((0.94f, 0.66f), (0.90f, 0.36f), (0.80f, 0.20f), (-0.20f, 0.20f), (-0.32f, 0.40f), (-0.34f, 0.78f))
        .TopGap((0.74f, 1.0f), (0.62f, 1.62f), (0.3f, 1.82f), (0.0f, 1.84f))
        .Badge(0.42f)
        .Mirror(0.72f, 0.68f, reach: 0.2f)
        .Plates(0, 0.36f)
        .Exhaust(0.14f, 0.56f, 0.05f)
        .Cockpit(0.05f, 0.24f);
}
