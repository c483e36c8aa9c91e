/*
 * Defines the Redoubt: figures and liveries in Car, the lofted body and cabin in Blueprint, the
 * cockpit's look in Inside and the fittings in Parts. Blueprint is made once and shared by every
 * Car that is read, while Parts is only stored in it and runs when a CarBuilder is given to it. An
 * accent stripe crosses bonnet, roof and tail as separate parts, whose widths have to be kept in
 * step by hand.
 */
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>A muscle car with a long bonnet and wide rear wings.</summary>
public static class Redoubt
{
    /// <summary>
    /// The figures come in pairs, of which only Weight goes down, from 1600 to 1480. In the gems
    /// livery the flames are layers that start at -0.55, -0.15 and 0.4, red, orange and then
    /// yellow. Later layers lie over earlier ones, so their order is part of the picture, just as
    /// the "63" has to follow the stripe and slashes.
    /// </summary>
    public static PlayerCar Car => new(5, Blueprint, CarTierLevel.Level3, 371, 21_000)
    {
        MaxSpeed = (265, 300), Torque = (1600, 1900), Stability = (62, 80), Brake = (2600, 3200), Weight = (1600, 1480),
        Liveries = [
            new(2_400, Color.Hex(0xD8D4C8), (Color.Hex(0x111216), Stripe(0.05f, 0.36f)), (Color.Hex(0xB01818), Slashes(-1.62f, 3, 0.14f, 0.1f)),
                (Color.Hex(0x111216), Writing("63", 0.1f, 0.57f, 0.22f))),
            new(30, Color.Hex(0x14161A), (Color.Hex(0xC81C10), Flames(-0.55f)), (Color.Hex(0xF07010), Flames(-0.15f)), (Color.Hex(0xF8C020), Flames(0.4f)))
                { Currency = CurrencyType.gems },
        ],
    };

    /// <summary>
    /// RearHalfTrack and RearWidth replace the front values at the back: the wheels stand 0.005
    /// further out on each side and are 0.06 wider. RaceLivery.DoorOf has no entry for this name,
    /// so opponents' numbers use its default place, z 0.15 and y 0.56.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Redoubt", new WheelSet(1.46f, -1.32f, 0.825f, 0.358f, 0.26f)
        { RearWidth = 0.32f, RearHalfTrack = 0.83f }, Parts)
    {
        // Rings are listed from the floor upwards, each with nose z, tail z, half width and
        // height. The wide rear wings come from the width points: the fifth body ring grows from
        // 0.90 at z = 0.2 to 0.975 at z = -1.3, so widen the neighbouring rings too when changing
        // it. The sixth ring climbs from 0.98 to 1.03 behind z = -1.74, which forms the raised lip
        // of the tail. The underside also rises, from 0.17 to 0.46, to make room for the diffuser.
        Paint = Color.Hex(0xD85008), Rims = ["Anvil", "Talon"],
        Body = new LoftedSurface(
            new Ring(2.16f, -1.94f, 0.83f, new((2.2f, 0.17f), (0, 0.17f), (-0.9f, 0.18f), (-1.5f, 0.26f), (-2.04f, 0.46f))),
            new Ring(2.27f, -2.04f, new((1.5f, 0.915f), (0, 0.89f), (-1.3f, 0.94f)), new((2.2f, 0.21f), (0, 0.22f), (-0.9f, 0.23f), (-1.5f, 0.31f), (-2.04f, 0.50f)))
                { Soft = 0.4f, NoseSquare = 0.84f, TailSquare = 0.88f },
            new Ring(2.33f, -2.18f, new((1.5f, 0.925f), (0, 0.865f), (-1.3f, 0.955f)), new((2.2f, 0.50f), (0, 0.36f), (-2.04f, 0.605f)))
                { Soft = 0.3f, NoseSquare = 0.84f, TailSquare = 0.9f },
            new Ring(2.285f, -2.055f, new((1.5f, 0.925f), (0, 0.895f), (-1.3f, 0.965f)), new((2.2f, 0.58f), (0, 0.57f), (-2.04f, 0.64f)))
                { Soft = 0.4f, NoseSquare = 0.86f, TailSquare = 0.9f },
            new Ring(2.36f, -2.09f, new((1.5f, 0.925f), (0.2f, 0.90f), (-0.4f, 0.91f), (-1.3f, 0.975f)),
                new((2.3f, 0.775f), (1.3f, 0.81f), (0, 0.79f), (-0.6f, 0.82f), (-1.2f, 0.89f), (-2.14f, 0.89f)))
                { Soft = 0.18f, NoseSquare = 0.88f, TailSquare = 0.92f },
            new Ring(2.27f, -2.17f, new((1.5f, 0.855f), (0.2f, 0.83f), (-1.3f, 0.86f)),
                new((2.3f, 0.835f), (1.3f, 0.905f), (0.2f, 0.915f), (-0.6f, 0.94f), (-1.2f, 0.985f), (-1.74f, 0.98f), (-2.14f, 1.03f)))
                { Soft = 0.35f, NoseSquare = 0.88f, TailSquare = 0.92f },
            new Ring(2.18f, -2.06f, new((1.5f, 0.52f), (0.4f, 0.58f), (-1.6f, 0.56f)),
                new((2.3f, 0.85f), (1.2f, 0.935f), (0.4f, 0.96f), (-1.2f, 1.005f), (-1.74f, 0.985f), (-2.06f, 1.01f))) { Soft = 0.8f, NoseSquare = 0.88f },
            new Ring(2.14f, -1.9f, 0, new((2.3f, 0.855f), (1.2f, 0.945f), (0.4f, 0.975f), (-1.2f, 1.015f), (-1.9f, 0.985f)))) { Rows = (6, 20, 5) },
        Cabin = new LoftedSurface(
            new Ring(0.72f, -2.02f, new((0.4f, 0.745f), (-0.2f, 0.785f), (-0.9f, 0.765f), (-1.7f, 0.64f)), 0.95f)
                { NoseCorner = 0.32f, TailCorner = 0.24f, NoseSquare = 0.8f },
            new Ring(0.42f, -1.52f, new((0.2f, 0.70f), (-0.4f, 0.725f), (-1.2f, 0.65f)), new((0.5f, 1.14f), (0, 1.155f), (-1.4f, 1.16f)))
                { NoseCorner = 0.3f, TailCorner = 0.24f, NoseSquare = 0.82f },
            new Ring(0.06f, -1.02f, new((-0.1f, 0.585f), (-0.5f, 0.605f), (-1.0f, 0.57f)), new((0.1f, 1.30f), (-0.45f, 1.33f), (-1.0f, 1.285f)))
                { NoseCorner = 0.24f, TailCorner = 0.2f, NoseSquare = 0.86f, Soft = 0.45f },
            new Ring(-0.08f, -0.90f, 0.355f, new((0.1f, 1.33f), (-0.45f, 1.365f), (-1.0f, 1.32f))) { NoseCorner = 0.22f, TailCorner = 0.2f },
            new Ring(-0.14f, -0.84f, 0, new((0.1f, 1.34f), (-0.45f, 1.375f), (-1.0f, 1.33f))) { NoseCorner = 0.22f, TailCorner = 0.2f }) { Rows = (6, 8, 5) },
    };

    /// <summary>
    /// The dial ends at 320, above the upper MaxSpeed of 300; keep it so when the car gets faster.
    /// </summary>
    private static Interior Inside => new(Color.Hex(0x4C4A50), Color.Hex(0xFF5A30), DialSpeed: 320)
        { Dashboard = Color.Hex(0x4C4A50), WheelRim = Color.Hex(0x3E3C42), Binnacle = Binnacle.Plate, CentreStack = CentreStack.Gauges,
            Wheel = WheelForm.Sport };

    /// <summary>
    /// The stripe is 0.34 to each side on the roof and tail, and tapers from 0.423 to 0.33 along
    /// the bonnet. The tail's piece needs all three conditions to be negative: x under 0.34, z
    /// behind -1.9 and y above 0.885, where the accent panel below it ends. The lamp lies within
    /// that panel and the reverse lamp within the lamp. Its four chevrons are 0.118 apart, starting
    /// at x 0.375, 0.493, 0.611 and 0.729, so the last tip is at 0.789, short of the lamp's edge at
    /// 0.86. The exhausts' centres are 0.12 apart, more than twice their radius of 0.048.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(-0.2f, (-0.1f, 0.995f), (0.9f, 0.96f), (0.9f, 1.275f), (-0.1f, 1.305f)), to: 0.78f)
        .Pane(Side((0.8f, 0.96f), (0.7f, 1.31f), (-0.72f, 1.255f), (-1.14f, 1.10f), (-0.92f, 1.0f)), from: 0.95f).Post(-0.68f, 0.018f, 0.3f)
        .Pane(Rear(-0.5f, (-0.1f, 1.065f), (0.9f, 1.065f), (0.9f, 1.31f), (-0.1f, 1.315f)), from: 2.38f)
        .Roof(Patch.Accent(), static c => c.Position.X - 0.34f)
        .Press(Top((-0.1f, 0.92f), (0.28f, 0.92f), (0.25f, 1.66f), (-0.1f, 1.66f)), -0.016f, 0.09f)
        .Band(Patch.Accent(), Top((-0.1f, 0.62f), (0.423f, 0.62f), (0.33f, 2.2f), (-0.1f, 2.2f)))
        .Vent(Top((0.04f, 1.48f), (0.225f, 1.48f), (0.22f, 1.62f), (0.04f, 1.62f)), Slats(0.05f), 0.025f)
        .Lamp(Front(1.95f, (0.58f, 0.585f), (0.87f, 0.60f), (0.88f, 0.745f), (0.50f, 0.745f)),
            Lens(0.655f, 0.655f, 0.036f), Lens(0.75f, 0.658f, 0.036f), Streak(0.016f, 0.56f, 0.716f, 0.835f, 0.716f, 0.83f, 0.63f))
        .Intake(Front(1.9f, (-0.1f, 0.585f), (0.58f, 0.585f), (0.50f, 0.745f), (-0.1f, 0.745f)), Honeycomb(0.04f), 0.04f)
        .Vent(Front(1.9f, (-0.1f, 0.24f), (0.56f, 0.24f), (0.46f, 0.44f), (-0.1f, 0.44f)), Honeycomb())
        .Vent(Front(1.9f, (0.64f, 0.26f), (0.84f, 0.26f), (0.84f, 0.43f), (0.56f, 0.43f)), Slats())
        .Blade(1.85f, 2.5f, 0.09f).Blade(-0.9f, 1.04f, 0.06f)
        .Band(Patch.Plastic(), Rear(-1.6f, Box(-0.1f, 0.1f, 0.7f, 0.61f)))
        .Band(Patch.Accent(), [static c => c.Position.X - 0.34f, static c => c.Position.Z + 1.9f, static c => 0.885f - c.Position.Y])
        .Band(Patch.Accent(), Rear(-1.89f, Box(-0.1f, 0.69f, 0.88f, 0.885f)).Rounded(0.03f))
        .Lamp(Rear(-1.89f, Box(0.32f, 0.715f, 0.86f, 0.862f)),
            [.. Enumerable.Range(0, 4).SelectMany(static i =>
                Streak(0.024f, 0.375f + i * 0.118f, 0.832f, 0.435f + i * 0.118f, 0.79f, 0.375f + i * 0.118f, 0.747f))])
        .Inset(CarSlot.ReverseLamp, Rear(-1.89f, Box(0.33f, 0.77f, 0.375f, 0.81f)))
        .Diffuser(0.585f, 0.60f, 2, 0.24f, foot: 0.49f).Exhaust(0.34f, 0.545f, 0.048f).Exhaust(0.46f, 0.545f, 0.048f)
        .HighBrakeLamp(0.985f, -2.165f)
        .SideGap((0.72f, 0.89f), (0.84f, 0.48f), (0.76f, 0.26f), (-0.58f, 0.26f), (-0.72f, 0.60f), (-0.66f, 0.92f))
        .TopGap((0.76f, 0.62f), (0.74f, 1.60f), (0.70f, 2.14f), (0.34f, 2.2f))
        .RearGap((0.88f, 0.665f), (0.0f, 0.665f))
        .Badge(0.67f).Name("Redoubt", 0.79f, isBright: true).Plates("RD 371", 0, 0.575f)
        .Wipers().Mirror(0.38f, 0.90f, slot: CarSlot.Accent).Handle(-0.48f, 0.75f, CarSlot.Metal)
        .Cockpit(-0.38f, 0.48f, Inside);
}
