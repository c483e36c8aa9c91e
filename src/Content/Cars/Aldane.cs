/*
 * Describes one car as data: its figures and liveries, the shape of its body and cabin, and the
 * parts laid over that shape. Car wraps the shared Blueprint, which holds the lofted surfaces and
 * takes Parts as a delegate, so the chain of parts runs only when a CarBuilder is handed to it.
 * Parts in turn reads Inside for the cockpit. CarList reads Car once into its list, from which the
 * shape is baked and the car registered. Lengths are in metres, with y up and z towards the nose.
 */
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>A fast four-door saloon with a long wheelbase and a straight waistline.</summary>
public static class Aldane
{
    /// <summary>
    /// Builds a new PlayerCar at each read, around the same Blueprint, so compare cars by the
    /// instances in CarList.All. Of the paired figures only Weight falls, from 1450 to 1350. The
    /// second livery costs gems, so its 20 does not compare with the 1_600 of the first.
    /// </summary>
    public static PlayerCar Car => new(3, Blueprint, CarTierLevel.Level2, 274, 16_000)
    {
        MaxSpeed = (215, 246), Torque = (1100, 1320), Stability = (76, 90), Brake = (2500, 3050), Weight = (1450, 1350),
        Liveries = [
            new(1_600, Color.Hex(0x14203A), (Color.Hex(0xB4B8C0), Belt(0.79f, 2, 0.022f)), (Color.Hex(0xC8963C), Belt(0.77f, 0.79f, 0.022f))),
            new(20, Color.Hex(0xD4D8DC), (Color.Hex(0x70767E), Shards(0.7f, 0.6f)), (Color.Hex(0x1C1F26), Shards(0.7f, 0.34f)),
                (Color.Hex(0xC4E800), Shards(0.7f, 0.09f)))
                { Currency = CurrencyType.gems },
        ],
    };

    /// <summary>
    /// The rear wheels replace the common size with their own: radius 0.358 for 0.348 and width
    /// 0.285 for 0.245.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Aldane", new WheelSet(1.48f, -1.37f, 0.80f, 0.348f, 0.245f)
        { RearRadius = 0.358f, RearWidth = 0.285f }, Parts)
    {
        // The rings of both surfaces run from the lowest to the top, and their curves from nose to
        // tail. The last ring has width 0, which closes the surface along the middle, so a new
        // ring belongs before it.
        Paint = Color.Hex(0x7C889A), Rims = ["Twine", "Turbine"], Flare = 0.036f,
        Body = new LoftedSurface(
            new Ring(2.18f, -2.05f, 0.81f, new((2.2f, 0.16f), (0, 0.16f), (-1.0f, 0.17f), (-1.6f, 0.285f), (-2.1f, 0.515f))),
            new Ring(2.27f, -2.14f, 0.885f, new((2.2f, 0.195f), (0, 0.21f), (-1.0f, 0.225f), (-1.6f, 0.34f), (-2.1f, 0.565f))) { Soft = 0.4f },
            new Ring(2.28f, -2.25f, new((1.5f, 0.89f), (0, 0.85f), (-1.4f, 0.895f)), new((2.2f, 0.38f), (0.4f, 0.34f), (-1.4f, 0.45f), (-2.2f, 0.645f)))
                { Soft = 0.35f },
            new Ring(2.31f, -2.14f, new((1.5f, 0.895f), (0, 0.885f), (-1.4f, 0.90f)), new((2.2f, 0.56f), (0, 0.57f), (-1.3f, 0.605f), (-2.2f, 0.685f))) { Soft = 0.4f },
            new Ring(2.28f, -2.155f, new((1.5f, 0.89f), (0, 0.89f), (-1.4f, 0.90f)),
                new((2.2f, 0.735f), (1.3f, 0.79f), (0, 0.81f), (-1.4f, 0.85f), (-2.2f, 0.93f))) { Soft = 0.2f },
            new Ring(2.18f, -2.22f, new((1.5f, 0.82f), (0, 0.82f), (-1.4f, 0.82f)),
                new((2.2f, 0.785f), (1.3f, 0.885f), (0.4f, 0.92f), (-1.0f, 0.955f), (-1.85f, 0.975f), (-2.2f, 1.012f))) { Soft = 0.4f },
            new Ring(2.06f, -2.11f, new((1.5f, 0.53f), (0.5f, 0.61f), (-1.8f, 0.58f)),
                new((2.2f, 0.80f), (1.3f, 0.915f), (0.6f, 0.965f), (-1.4f, 1.008f), (-1.87f, 0.99f), (-2.12f, 1.008f))),
            new Ring(2.0f, -1.93f, 0, new((2.2f, 0.805f), (1.3f, 0.93f), (0.6f, 0.98f), (-1.4f, 1.015f), (-1.93f, 0.99f)))) { Rows = (7, 20, 6) },
        Cabin = new LoftedSurface(
            new Ring(1.04f, -1.92f, new((0.7f, 0.74f), (0, 0.785f), (-1.2f, 0.755f), (-1.7f, 0.68f)), 0.95f)
                { NoseCorner = 0.38f, TailCorner = 0.34f, NoseSquare = 0.78f },
            new Ring(0.70f, -1.58f, new((0.4f, 0.69f), (-0.3f, 0.725f), (-1.3f, 0.665f)), new((0.7f, 1.16f), (0, 1.18f), (-1.6f, 1.18f)))
                { NoseCorner = 0.36f, TailCorner = 0.32f, NoseSquare = 0.8f },
            new Ring(0.28f, -1.12f, new((0.1f, 0.57f), (-0.4f, 0.60f), (-1.1f, 0.56f)), new((0.3f, 1.335f), (-0.4f, 1.385f), (-1.1f, 1.335f)))
                { NoseCorner = 0.28f, TailCorner = 0.26f, NoseSquare = 0.84f, Soft = 0.5f },
            new Ring(0.12f, -0.96f, 0.355f, new((0.3f, 1.375f), (-0.4f, 1.425f), (-1.1f, 1.37f))) { NoseCorner = 0.26f, TailCorner = 0.24f },
            new Ring(0.04f, -0.88f, 0, new((0.3f, 1.385f), (-0.4f, 1.435f), (-1.1f, 1.38f))) { NoseCorner = 0.26f, TailCorner = 0.24f }) { Rows = (6, 8, 5) },
    };

    /// <summary>
    /// Because Panel is set, the dashboard's panel is a cabin surface with its own colour instead
    /// of the car's paint; the alpha of Brushed selects the grain for metal and polished wood. The
    /// dial ends at 280, above the larger MaxSpeed of 246.
    /// </summary>
    private static Interior Inside => new(Color.Hex(0xC0A078), Color.Hex(0xFFD9A0), DialSpeed: 280)
        { Panel = Color.Hex(0x8C4C26, CabinGrain.Brushed), Dashboard = Color.Hex(0x584C44), WheelRim = Color.Hex(0xC8AC84) };

    /// <summary>
    /// Outlines describe one half of the car; those that start at x = -0.1 reach past the middle,
    /// which leaves no slit there. Both functions of the roof are negative on its top: at x 0.3 and
    /// y 1.38 they give -0.23 and -0.07. Their 1.31 is also the height of the upper outer corners
    /// of the front and rear glass. The second side gap starts on the lower edge of the first, at y
    /// 0.25, and parts the two doors, with a handle on each side of it; its upper end meets the
    /// post at -0.34. Move these together.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(-0.05f, (-0.1f, 0.99f), (0.9f, 0.955f), (0.9f, 1.31f), (-0.1f, 1.345f)), to: 0.78f)
        .Pane(Rear(-0.9f, (-0.1f, 1.055f), (0.9f, 1.055f), (0.9f, 1.31f), (-0.1f, 1.335f)), from: 2.4f)
        .Frames(CarSlot.Metal)
        .Pane(Side((1.1f, 0.955f), (1.0f, 1.36f), (-0.55f, 1.32f), (-0.98f, 1.26f), (-1.36f, 1.09f), (-1.26f, 1.015f)), from: 0.95f).Post(-0.34f, 0.045f)
        .Roof(Patch.Accent(), static c => 1.31f - c.Position.Y, static c => c.Position.X - 0.53f)
            .Post(-1.06f, 0.014f)
        .Lamp(Front(1.8f, (0.47f, 0.625f), (0.85f, 0.645f), (0.86f, 0.755f), (0.47f, 0.725f)).Rounded(0.02f),
            Lens(0.57f, 0.668f, 0.026f), Lens(0.68f, 0.674f, 0.026f), Streak(0.014f, 0.50f, 0.706f, 0.79f, 0.727f, 0.78f, 0.665f))
        .Intake(Front(1.9f, (-0.1f, 0.47f), (0.33f, 0.47f), (0.42f, 0.705f), (-0.1f, 0.705f)).Rounded(0.05f), Bars(), 0.02f, Patch.Metal())
        .Intake(Front(1.85f, (-0.1f, 0.235f), (0.80f, 0.235f), (0.78f, 0.40f), (-0.1f, 0.35f)).Rounded(0.03f), Honeycomb())
        .Band(Patch.Plastic(), Rear(-1.7f, Box(-0.1f, 0.1f, 0.7f, 0.62f)))
        .Band(Patch.Accent(), Rear(-1.83f, Box(-0.1f, 0.72f, 0.6f, 0.925f)))
        .Lamp(Rear(-1.83f, (0.40f, 0.77f), (0.91f, 0.765f), (0.91f, 0.895f), (0.32f, 0.885f)).Rounded(0.025f),
            Streak(0.018f, 0.37f, 0.86f, 0.89f, 0.868f), Streak(0.016f, 0.62f, 0.825f, 0.87f, 0.83f), Streak(0.016f, 0.66f, 0.792f, 0.85f, 0.795f))
        .Inset(CarSlot.ReverseLamp, Rear(-1.9f, Box(0.42f, 0.795f, 0.57f, 0.825f)))
        .Diffuser(0.585f, 0.60f, 2, 0.22f, foot: 0.50f).Exhaust(0.35f, 0.555f, 0.044f).Exhaust(0.46f, 0.555f, 0.044f)
        .SideGap((0.92f, 0.89f), (0.98f, 0.48f), (0.92f, 0.25f), (-0.80f, 0.25f), (-0.92f, 0.62f), (-1.2f, 0.84f), (-1.22f, 0.95f))
        .SideGap((-0.30f, 0.25f), (-0.30f, 0.6f), (-0.34f, 0.925f))
        .RearGap((0.58f, 0.75f), (0.55f, 0.70f), (0.0f, 0.70f)).TopGap((0.66f, -2.07f), (0.70f, -1.97f), (0.0f, -1.96f))
        .Moulding(0.76f, -0.74f, 0.34f, 0.04f, CarSlot.Metal).TopGap((0.76f, 0.80f), (0.73f, 1.50f), (0.56f, 2.02f), (0.0f, 2.12f))
        .Badge(0.765f).Name("Aldane", 0.90f, isBright: true).Plates("AL 274", 0.405f, 0.77f)
        .Wipers().Mirror(0.66f, 0.905f, slot: CarSlot.Accent).Handle(-0.14f, 0.76f, CarSlot.Metal).Handle(-0.92f, 0.79f, CarSlot.Metal)
        .Cockpit(-0.1f, 0.48f, Inside, rear: -0.98f);
}
