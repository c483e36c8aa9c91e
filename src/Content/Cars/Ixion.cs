/*
 * Describes one car for sale as data: its price and performance, its liveries, and the blueprint
 * from which its mesh is made. Each read of Car makes a new card, but the cards share one
 * Blueprint. That holds the lofted body and cabin, and a reference to Parts, which adds windows,
 * lamps, vents and the cockpit once it is called with a builder. Lengths are metres: z grows
 * towards the nose, y up from the ground, x out from the middle. Liveries use the same
 * coordinates, so reshaping the body changes what they cover.
 */
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>A mid-engined, wedge-shaped sports car with large air intakes.</summary>
public static class Ixion
{
    /// <summary>
    /// Later layers cover earlier ones. In the first livery, at a height of 0.5 m, orange starts
    /// behind z = 0.3 and black behind z = -0.5; at 1 m the slant of -1.1 puts both edges 0.55 m
    /// further back. In the second, both Shards have size 0.6 and thus the same polygons: those
    /// that roll up to 0.28 turn turquoise, those up to 0.6 stay blue. BakedLivery names its files
    /// by position in this list, so the order matters.
    /// </summary>
    public static PlayerCar Car => new(6, Blueprint, CarTierLevel.Level4, 528, 24_000)
    {
        MaxSpeed = (330, 366), Torque = (1650, 1950), Stability = (82, 96), Brake = (3000, 3600), Weight = (1250, 1150),
        Liveries = [
            new(3_000, Color.Hex(0xDCE0E2), (Color.Hex(0xE04414), Behind(0.3f, -1.1f)), (Color.Hex(0x101114), Behind(-0.5f, -1.1f)),
                (Color.Hex(0xE04414), Slashes(-0.62f, 4, 0.1f, -1.1f)),
                (Color.Hex(0xE04414), Stripe(0, 0.07f)), (Color.Hex(0x101114), Writing("1", 0.62f, 0.48f, 0.26f))),
            new(40, Color.Hex(0x0D1B2E), (Color.Hex(0x0C6C88), Shards(0.6f, 0.6f)), (Color.Hex(0x16D8B8), Shards(0.6f, 0.28f)),
                (Color.Hex(0x0D1B2E), Fade(-0.2f, 1.8f)))
                { Currency = CurrencyType.gems },
        ],
    };

    /// <summary>
    /// The name goes into the baked paths, such as cars/ixion.mesh, and is the key under which
    /// BakedCar.Make keeps the shape, so it must be unique. StanceRig adds Gap to a wheel's radius
    /// to find where the arch starts: 0.36 + 0.02 = 0.38 m at the rear.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Ixion", new WheelSet(1.42f, -1.24f, 0.85f, 0.345f, 0.26f)
        { RearRadius = 0.36f, RearWidth = 0.33f, Gap = 0.02f }, Parts)
    {
        // The body's rings are listed from the bottom up: at z = 0 their heights run 0.115, 0.17,
        // 0.30, 0.50, 0.68, 0.78, 0.82, 0.84, and the last has no width, which closes the top. The
        // livery's number needs flanks at least 0.7 m from the middle, since Patterns paints no
        // lettering nearer than that.
        Paint = Color.Hex(0x6CAC00), Rims = ["Blade", "Quint"], Flare = 0.015f,
        Body = new LoftedSurface(
            new Ring(2.18f, -1.88f, 0.89f, new((2.2f, 0.115f), (0, 0.115f), (-0.9f, 0.14f), (-1.45f, 0.22f), (-1.88f, 0.35f))),
            new Ring(2.25f, -1.96f, new((1.5f, 0.965f), (0.1f, 0.94f), (-1.2f, 0.99f)), new((2.2f, 0.15f), (0, 0.17f), (-0.9f, 0.20f), (-1.45f, 0.27f), (-1.9f, 0.39f)))
                { Soft = 0.4f, NoseCorner = 0.56f, TailSquare = 0.86f },
            new Ring(2.24f, -2.13f, new((1.5f, 0.97f), (0.5f, 0.87f), (0, 0.85f), (-0.5f, 0.92f), (-1.2f, 1.0f)),
                new((2.2f, 0.29f), (0, 0.30f), (-1.88f, 0.56f))) { Soft = 0.35f, NoseCorner = 0.56f, TailSquare = 0.86f },
            new Ring(2.30f, -1.98f, new((1.5f, 0.975f), (0.5f, 0.89f), (0, 0.87f), (-0.5f, 0.93f), (-1.2f, 1.005f)),
                new((2.3f, 0.39f), (1.45f, 0.54f), (0, 0.50f), (-1.88f, 0.625f))) { Soft = 0.4f, NoseCorner = 0.6f, NoseSquare = 0.66f, TailSquare = 0.86f },
            new Ring(2.16f, -2.01f, new((1.5f, 0.97f), (0.5f, 0.91f), (0, 0.915f), (-0.5f, 0.96f), (-1.2f, 1.0f)),
                new((2.2f, 0.46f), (1.45f, 0.735f), (0.6f, 0.68f), (0, 0.68f), (-0.6f, 0.75f), (-1.2f, 0.81f), (-1.98f, 0.825f)))
                { Soft = 0.2f, NoseCorner = 0.54f, TailSquare = 0.86f },
            new Ring(2.04f, -2.12f, new((1.5f, 0.83f), (0.5f, 0.79f), (-0.4f, 0.81f), (-1.2f, 0.85f)),
                new((2.1f, 0.52f), (1.45f, 0.79f), (0.7f, 0.77f), (0, 0.78f), (-0.6f, 0.85f), (-1.2f, 0.90f), (-1.98f, 0.925f))) { Soft = 0.3f, TailSquare = 0.86f },
            new Ring(1.94f, -1.93f, new((1.5f, 0.50f), (0.6f, 0.56f), (-1.4f, 0.48f)),
                new((2.0f, 0.53f), (1.5f, 0.675f), (0.9f, 0.76f), (0, 0.82f), (-0.6f, 0.88f), (-1.2f, 0.90f), (-1.98f, 0.90f))),
            new Ring(1.90f, -1.9f, 0, new((2.0f, 0.535f), (1.5f, 0.675f), (0.9f, 0.77f), (0, 0.84f), (-0.6f, 0.89f), (-1.2f, 0.90f), (-1.98f, 0.90f))))
                { Rows = (7, 20, 5) },
        Cabin = new LoftedSurface(
            new Ring(1.24f, -1.84f, new((0.7f, 0.68f), (0.1f, 0.735f), (-0.6f, 0.67f), (-1.5f, 0.44f)), 0.8f)
                { NoseCorner = 0.5f, TailCorner = 0.26f, NoseSquare = 0.72f },
            new Ring(0.86f, -1.40f, new((0.4f, 0.63f), (0, 0.66f), (-0.7f, 0.57f), (-1.2f, 0.44f)),
                new((0.8f, 0.95f), (0, 0.97f), (-0.8f, 1.0f), (-1.4f, 0.99f))) { NoseCorner = 0.46f, TailCorner = 0.26f, NoseSquare = 0.76f },
            new Ring(0.38f, -0.86f, new((0.1f, 0.51f), (-0.2f, 0.52f), (-0.9f, 0.41f)), new((0.4f, 1.10f), (-0.1f, 1.14f), (-0.9f, 1.085f)))
                { NoseCorner = 0.32f, TailCorner = 0.24f, NoseSquare = 0.82f, Soft = 0.6f },
            new Ring(0.22f, -0.74f, new((0.0f, 0.30f), (-0.8f, 0.25f)), new((0.4f, 1.13f), (-0.1f, 1.17f), (-0.9f, 1.115f)))
                { NoseCorner = 0.26f, TailCorner = 0.24f },
            new Ring(0.14f, -0.68f, 0, new((0.4f, 1.14f), (-0.1f, 1.18f), (-0.9f, 1.125f))) { NoseCorner = 0.26f, TailCorner = 0.24f }) { Rows = (6, 8, 5) },
    };

    /// <summary>
    /// Parts reads this for the cockpit at the end of its chain. DialSpeed lies above both MaxSpeed
    /// figures, 330 and 366, so keep it ahead of them if the car gets faster.
    /// </summary>
    private static Interior Inside => new(Color.Hex(0xA0A4AE), Color.Hex(0xB0FF40), DialSpeed: 400)
        { Form = DashboardForm.Blade, Panel = Color.Hex(0x60646C, CabinGrain.Carbon), Dashboard = Color.Hex(0x44464C), WheelRim = Color.Hex(0x44464E),
            Binnacle = Binnacle.Screen, CentreStack = CentreStack.Switches, Vents = Vents.Slits, Wheel = WheelForm.Sport };

    /// <summary>
    /// Front and Rear outlines list x and y after a z, Side lists z and y, Top x and z. The roof's
    /// expression crosses zero at z = -0.62 for a height of 1.1 m, and at -0.65 for 1.0 m. The
    /// reverse lamp lies within the rear lamp's outline, so move them together. At least one brake
    /// lamp must remain, since CarLamps.Build looks that slot up directly.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(0.0f, (-0.1f, 0.755f), (0.9f, 0.80f), (0.9f, 1.085f), (-0.1f, 1.12f)), to: 0.82f)
        .Pane(Side((1.1f, 0.80f), (0.9f, 1.14f), (-0.10f, 1.09f), (-0.50f, 1.04f), (-0.66f, 0.94f), (-0.2f, 0.845f)), from: 0.95f)
        .Pane(Rear(-0.3f, (-0.1f, 0.95f), (0.36f, 0.95f), (0.33f, 1.106f), (-0.1f, 1.125f)), from: 2.1f)
        .Roof(Patch.Accent(), static c => -0.62f - c.Position.Z + (1.1f - c.Position.Y) * -0.3f)
        .Lamp(Front(1.6f, (0.50f, 0.455f), (0.86f, 0.52f), (0.90f, 0.67f), (0.62f, 0.555f)),
            Lens(0.72f, 0.55f, 0.022f), Lens(0.79f, 0.575f, 0.024f), Streak(0.012f, 0.55f, 0.478f, 0.84f, 0.532f, 0.87f, 0.635f))
        .Vent(Front(1.75f, (0.42f, 0.17f), (0.88f, 0.18f), (0.88f, 0.43f), (0.34f, 0.35f)).Rounded(0.03f), Honeycomb(), 0.08f)
        .Vent(Front(1.9f, (-0.1f, 0.17f), (0.35f, 0.17f), (0.28f, 0.32f), (-0.1f, 0.32f)), Slats(), 0.08f)
        .Vent(Side((-0.30f, 0.30f), (-0.66f, 0.28f), (-0.80f, 0.70f), (-0.44f, 0.63f)).Rounded(0.03f), Honeycomb(), 0.08f)
        .Vent(Top((0.12f, 1.46f), (0.42f, 1.40f), (0.36f, 1.68f), (0.12f, 1.76f)), Slats(0.07f), 0.03f)
        .Vent(Top((0.58f, -1.06f), (0.76f, -1.06f), (0.76f, -1.66f), (0.50f, -1.66f)), Slats(0.07f), 0.03f)
        .Blade(1.8f, 2.4f, 0.10f).Blade(-0.82f, 1.02f, 0.08f)
        .Band(Patch.Plastic(), Rear(-1.55f, Box(-0.1f, 0.1f, 0.7f, 0.50f)))
        .Lamp(Rear(-1.73f, (0.40f, 0.715f), (0.95f, 0.70f), (0.97f, 0.81f), (0.30f, 0.81f)), Streak(0.018f, 0.36f, 0.785f, 0.93f, 0.785f),
            Streak(0.016f, 0.66f, 0.78f, 0.72f, 0.738f, 0.92f, 0.732f))
        .Inset(CarSlot.ReverseLamp, Rear(-1.73f, Box(0.44f, 0.732f, 0.60f, 0.755f)))
        .Vent(Rear(-1.78f, (-0.1f, 0.65f), (0.88f, 0.65f), (0.92f, 0.68f), (0.27f, 0.815f), (-0.1f, 0.815f)), Honeycomb(), 0.03f)
        .Vent(Rear(-1.7f, (0.72f, 0.38f), (0.88f, 0.42f), (0.88f, 0.52f), (0.67f, 0.52f)), Slats(), 0.04f)
        .Diffuser(0.585f, 0.51f, 3, 0.40f, foot: 0.345f).Exhaust(0.08f, 0.43f, 0.062f, 0.04f)
        .Wing(-1.76f, 1.08f, 0.88f, 0.30f, feet: 0.22f)
        .SideGap((0.90f, 0.73f), (0.94f, 0.40f), (0.82f, 0.21f), (-0.18f, 0.21f), (-0.28f, 0.44f), (-0.34f, 0.78f))
        .TopGap((0.42f, -0.95f), (0.46f, -1.68f), (0.0f, -1.70f))
        .Badge(0.46f).Name("Ixion", 0.86f).Plates("IX 528", 0, 0.725f)
        .Mirror(0.68f, 0.745f, reach: 0.12f, slot: CarSlot.Accent, height: 0.09f)
        .Cockpit(0.05f, 0.28f, Inside);
}
