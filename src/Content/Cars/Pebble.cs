/*
 * Defines the Pebble as data: its figures and liveries, its lofted shape, its interior and the
 * parts laid over the shape. Car hands the shared Blueprint to the game, and Blueprint carries
 * Parts as a delegate, which runs only when a CarBuilder is passed to it and reads Inside at its
 * end. Shape and parts use the same metres, with x out from the middle, y up and z towards the
 * nose. Parts are placed by plain numbers, so a change to a ring does not move the lamps, gaps or
 * panes that lie on it.
 */
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>A short, upright hatchback with large head lamps: the player's first car.</summary>
public static class Pebble
{
    /// <summary>
    /// Each read makes a new PlayerCar around the same Blueprint, so don't compare two reads by
    /// reference. The pairs run upwards except Weight, which falls from 980 to 900. A livery's
    /// patterns are layers, later ones over earlier ones, which is why the writing comes last. The
    /// sweeps end at 0.32 and start again at 0.335, leaving a thin line of body colour between
    /// them. The second livery costs 15 in gems.
    /// </summary>
    public static PlayerCar Car => new(1, Blueprint, CarTierLevel.Level1, 180, 3_000)
    {
        MaxSpeed = (170, 200), Torque = (610, 760), Stability = (70, 84), Brake = (2400, 2900), Weight = (980, 900),
        Liveries = [
            new(700, Color.Hex(0xDCDAD2), (Color.Hex(0xC8201C), Sweep(0.2f, 0.32f, -0.1f)), (Color.Hex(0xF07818), Sweep(0.335f, 0.39f, -0.08f)),
                (Color.Hex(0xC8201C), Stripe(0, 0.16f)), (Color.Hex(0x16181E), Writing("07", 0.2f, 0.6f, 0.24f))),
            new(15, Color.Hex(0x12948C), (Color.Hex(0xF0DC9C), Dots(0.6f, -1.2f)), (Color.Hex(0xF0DC9C), Writing("GO!", 0.42f, 0.55f, 0.2f)))
                { Currency = CurrencyType.gems },
        ],
    };

    /// <summary>
    /// RaceLivery.DoorOf looks for the name "Pebble" to place an opponent's number; under another
    /// name the disc would fall back to the default place. The axles stand at z 1.22 and -1.24, a
    /// wheelbase of 2.46, and RearWidth makes the rear tyres 0.03 wider than the front ones.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Pebble", new WheelSet(1.22f, -1.24f, 0.768f, 0.32f, 0.225f) { RearWidth = 0.255f }, Parts)
    {
        // Rings run from the underside up. Each gives its nose and tail z, then half its width and
        // its height, either as one number or as (z, value) points along the car. At z = 0 the
        // body's half width goes 0.84, 0.805, 0.84, which draws the flanks in between sill and
        // shoulder. The last ring of each surface has width 0 and so closes it along the middle.
        // Keep the heights rising from ring to ring, or the surface folds over itself.
        Paint = Color.Hex(0xE49A00), Accent = Color.Hex(0xD2CCBC), Rims = ["Sprint", "Saucer"], Flare = 0.04f, HasCladding = true,
        Body = new LoftedSurface(
            new Ring(1.82f, -1.68f, 0.77f, new((1.8f, 0.16f), (0, 0.165f), (-1.1f, 0.18f), (-1.4f, 0.23f), (-1.7f, 0.37f))),
            new Ring(1.91f, -1.77f, 0.84f, new((1.8f, 0.19f), (0, 0.21f), (-1.1f, 0.23f), (-1.4f, 0.28f), (-1.72f, 0.41f))) { Soft = 0.4f, TailSquare = 0.84f },
            new Ring(1.915f, -1.87f, new((1.3f, 0.845f), (0, 0.805f), (-1.3f, 0.85f)), new((1.8f, 0.38f), (0, 0.36f), (-1.2f, 0.45f), (-1.76f, 0.57f)))
                { Soft = 0.35f, TailSquare = 0.84f },
            new Ring(1.93f, -1.745f, new((1.3f, 0.85f), (0, 0.84f), (-1.3f, 0.855f)), new((1.8f, 0.57f), (0, 0.58f), (-1.76f, 0.615f)))
                { Soft = 0.4f, TailSquare = 0.84f },
            new Ring(1.88f, -1.79f, new((1.3f, 0.845f), (0, 0.845f), (-1.3f, 0.865f)), new((1.8f, 0.765f), (0.6f, 0.80f), (-1.76f, 0.90f)))
                { Soft = 0.25f, TailSquare = 0.84f },
            new Ring(1.77f, -1.76f, new((1.3f, 0.775f), (0, 0.79f), (-1.3f, 0.79f)), new((1.8f, 0.815f), (1.2f, 0.895f), (0.5f, 0.925f), (-1.76f, 1.0f)))
                { Soft = 0.6f, TailSquare = 0.84f },
            new Ring(1.64f, -1.7f, new((1.4f, 0.52f), (0, 0.60f), (-1.4f, 0.60f)), new((1.8f, 0.83f), (1.2f, 0.935f), (0.5f, 0.98f), (-1.76f, 1.02f))),
            new Ring(1.58f, -1.66f, 0, new((1.8f, 0.83f), (1.2f, 0.95f), (0.5f, 1.0f), (-1.76f, 1.02f)))) { Rows = (7, 19, 6) },
        Cabin = new LoftedSurface(
            new Ring(1.04f, -1.77f, new((0.8f, 0.72f), (0.2f, 0.765f), (-1.5f, 0.745f)), 0.95f) { NoseCorner = 0.34f, TailCorner = 0.3f, NoseSquare = 0.76f },
            new Ring(0.72f, -1.64f, new((0.5f, 0.665f), (0, 0.705f), (-1.4f, 0.665f)), new((0.6f, 1.16f), (0, 1.17f), (-1.7f, 1.19f)))
                { NoseCorner = 0.32f, TailCorner = 0.3f, NoseSquare = 0.78f },
            new Ring(0.30f, -1.44f, new((0.1f, 0.565f), (-0.5f, 0.595f), (-1.3f, 0.55f)), new((0.3f, 1.345f), (-0.4f, 1.385f), (-1.4f, 1.335f)))
                { NoseCorner = 0.26f, TailCorner = 0.22f, NoseSquare = 0.83f, Soft = 0.5f },
            new Ring(0.1f, -1.3f, 0.34f, new((0.3f, 1.385f), (-0.4f, 1.425f), (-1.4f, 1.37f))) { NoseCorner = 0.25f, TailCorner = 0.2f },
            new Ring(0.0f, -1.25f, 0, new((0.3f, 1.395f), (-0.4f, 1.435f), (-1.4f, 1.38f))) { NoseCorner = 0.25f, TailCorner = 0.2f }) { Rows = (6, 8, 5) },
    };

    /// <summary>
    /// DialSpeed equals the upper MaxSpeed of Car, so raise both together or the needle runs out of
    /// dial.
    /// </summary>
    private static Interior Inside => new(Color.Hex(0x9A9CA4, CabinGrain.Cloth), Color.Hex(0xFFC030), DialSpeed: 200)
        { Form = DashboardForm.Sheet, Binnacle = Binnacle.Oval, CentreStack = CentreStack.Tablet, Vents = Vents.Round,
            Wheel = WheelForm.Classic, HasPaleDials = true, WheelRim = Color.Hex(0xD8D4C8) };

    /// <summary>
    /// Front and Rear outlines take (x, y) points after a z limit, Side takes (z, y) and Top (x,
    /// z). One half of the car is given; outlines that start at x = -0.1 cross the middle so that
    /// no seam shows there. Conditions such as 1.315 - y are negative inside their area, here above
    /// 1.315. The reverse lamp's box must stay within the tail lamp's outline. The small second
    /// SideGap starts halfway down an edge at 0.82 and ends at 0.80, overlapping itself by 0.02 to
    /// close the loop. The plate repeats the 180 from Car.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(0.0f, (-0.1f, 1.0f), (0.9f, 0.96f), (0.9f, 1.31f), (-0.1f, 1.345f)), to: 0.78f)
        .Pane(Side((1.0f, 0.965f), (0.9f, 1.36f), (-0.95f, 1.315f), (-1.14f, 1.14f), (-0.96f, 1.025f)), from: 0.93f).Post(-0.44f, patch: Patch.Rubber())
        .Pane(Rear(-1.3f, (-0.1f, 1.06f), (0.60f, 1.07f), (0.49f, 1.30f), (-0.1f, 1.315f)))
        .Roof(Patch.Accent(), static c => 1.315f - c.Position.Y).Roof(Patch.Rubber(), static c => c.Along - 1.1f)
        .Band(Patch.Plastic(), Below(0.235f))
        .Lamp(Front(1.45f, (0.42f, 0.625f), (0.80f, 0.615f), (0.83f, 0.785f), (0.50f, 0.765f)).Rounded(0.05f),
            Halo(0.615f, 0.695f, 0.054f), Lens(0.615f, 0.695f, 0.036f), Streak(0.014f, 0.47f, 0.66f, 0.53f, 0.66f), Streak(0.014f, 0.70f, 0.66f, 0.78f, 0.66f))
        .Intake(Front(1.6f, (-0.1f, 0.635f), (0.39f, 0.635f), (0.45f, 0.735f), (-0.1f, 0.725f)), Honeycomb(0.034f), 0.015f)
        .Intake(Front(1.5f, (-0.1f, 0.25f), (0.52f, 0.25f), (0.42f, 0.53f), (-0.1f, 0.53f)).Rounded(0.05f), Honeycomb())
        .Vent(Front(1.55f, (0.63f, 0.28f), (0.78f, 0.28f), (0.78f, 0.50f), (0.56f, 0.47f)).Rounded(0.03f), [.. Slats(), .. Lens(0.69f, 0.42f, 0.04f)], 0.025f)
        .Blade(1.6f, 2, 0.06f)
        .Band(Patch.Plastic(), Rear(-1.45f, Box(-0.1f, 0.1f, 0.7f, 0.52f)))
        .Band(Patch.Rubber(), Rear(-1.6f, Box(-0.1f, 0.82f, 0.5f, 0.92f)))
        .Lamp(Rear(-1.5f, (0.46f, 0.78f), (0.88f, 0.77f), (0.88f, 0.94f), (0.42f, 0.93f)).Rounded(0.03f),
            Streak(0.024f, 0.47f, 0.897f, 0.77f, 0.897f, 0.80f, 0.86f, 0.77f, 0.815f, 0.64f, 0.815f))
        .Inset(CarSlot.ReverseLamp, Rear(-1.5f, Box(0.50f, 0.805f, 0.60f, 0.84f)))
        .Diffuser(0.585f, 0.49f, 2, 0.26f, foot: 0.40f).Exhaust(0.40f, 0.445f, 0.05f).Reflector(0.37f, 0.49f, 0.565f)
        .SideGap((0.78f, 0.89f), (0.80f, 0.50f), (0.72f, 0.27f), (-0.40f, 0.27f), (-0.50f, 0.62f), (-0.44f, 0.94f))
        .TopGap((0.735f, 0.90f), (0.70f, 1.40f), (0.50f, 1.74f), (0.26f, 1.79f), (0.0f, 1.79f))
        .RearGap((0.56f, 0.77f), (0.53f, 0.63f), (0.0f, 0.63f))
        .SideGap((-1.08f, 0.82f), (-1.08f, 0.74f), (-1.22f, 0.74f), (-1.22f, 0.87f), (-1.08f, 0.87f), (-1.08f, 0.80f))
        .Moulding(0.66f, -0.66f, 0.42f).Repeater(0.93f, 0.74f)
        .RoofChannel((0.30f, -0.02f), (0.29f, -1.22f)).Fin(0, -0.94f, -1.10f, 1.385f, 1.475f, Patch.Rubber(), crest: 0.1f)
        .RoofSpoiler(-1.20f, -1.56f, 0.52f, 0.02f, CarSlot.Paint).HighBrakeLamp(1.382f, -1.565f)
        .Badge(0.68f).Name("Pebble", 0.87f, isBright: true).Plates("PB 180", 0.46f, 0.71f)
        .Wipers().Mirror(0.62f, 0.91f, slot: CarSlot.Accent).Handle(-0.30f, 0.77f, CarSlot.Metal)
        .Cockpit(-0.1f, 0.50f, Inside, rear: -0.95f);
}
