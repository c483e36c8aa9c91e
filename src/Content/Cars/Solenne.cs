/*
 * Defines the Solenne, an open car made from the same kinds of data as a closed one. Blueprint
 * lofts a body and a whole cabin, and Parts, which runs when a CarBuilder is passed to it, puts in
 * the windscreen and opens the top above it. Car wraps the shared Blueprint with figures and
 * liveries, and Inside is read by the last call of Parts. Nothing in Parts uses the accent patch,
 * which agrees with HasAccentPaint being false in Car.
 */
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>A small, round, open two-seater.</summary>
public static class Solenne
{
    /// <summary>
    /// If a part in the accent colour is added to Parts, HasAccentPaint has to change with it. The
    /// first livery's disc has the same middle and radius as RaceLivery.DoorOf gives this car, and
    /// comes before the "4" because later layers cover earlier ones. Its stripes leave body colour
    /// showing from 0.13 to 0.16. In the second, the two fades share the stretch from z 0.3 to 0.6,
    /// where one colour passes into the other.
    /// </summary>
    public static PlayerCar Car => new(4, Blueprint, CarTierLevel.Level3, 352, 19_000)
    {
        MaxSpeed = (235, 268), Torque = (950, 1150), Stability = (74, 88), Brake = (2600, 3150), Weight = (1050, 970),
        HasAccentPaint = false,
        Liveries = [
            new(2_200, Color.Hex(0x0F4432), (Color.Hex(0xE4DCC4), Stripe(0, 0.13f)), (Color.Hex(0xE4DCC4), Stripe(0.16f, 0.18f)),
                (Color.Hex(0xE4DCC4), Roundel(0.05f, 0.52f, 0.19f)),
                (Color.Hex(0x16181E), Writing("4", 0.05f, 0.52f, 0.22f))),
            new(30, Color.Hex(0x2A1658), (Color.Hex(0xC02868), Fade(-1.2f, 0.6f)), (Color.Hex(0xF88A20), Fade(0.3f, 1.9f)),
                (Color.Hex(0xF4E4C4), Sweep(0.3f, 0.325f, -0.2f)))
                { Currency = CurrencyType.gems },
        ],
    };

    /// <summary>
    /// The axles at 1.22 and -1.16 give a wheelbase of 2.38. The name is also a key:
    /// RaceLivery.DoorOf matches "Solenne" to find room for an opponent's disc.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Solenne", new WheelSet(1.22f, -1.16f, 0.78f, 0.325f, 0.225f) { RearWidth = 0.275f }, Parts)
    {
        // The cabin is lofted with a roof up to 1.27 although the car is open, since OpenTop in
        // Parts works on the finished shape. Its upper rings use single numbers for width and
        // height, so they are level and straight, while the body's rings use (z, value) points. In
        // the body's sixth ring the height dips to 0.79 at z = 0 between 0.815 and 0.885, which
        // makes the low waist beside the seats. A width of 0 in the last ring closes each surface.
        Paint = Color.Hex(0xA80E18), Rims = ["Lattice", "Clover"], Flare = 0.025f,
        Body = new LoftedSurface(
            new Ring(1.88f, -1.68f, 0.78f, new((1.9f, 0.15f), (0, 0.15f), (-0.9f, 0.165f), (-1.4f, 0.26f), (-1.74f, 0.40f))),
            new Ring(1.97f, -1.78f, new((1.3f, 0.865f), (0, 0.835f), (-1.2f, 0.875f)), new((1.9f, 0.185f), (0, 0.20f), (-0.9f, 0.215f), (-1.4f, 0.31f), (-1.75f, 0.44f)))
                { Soft = 0.4f, NoseCorner = 0.58f },
            new Ring(2.0f, -1.90f, new((1.3f, 0.875f), (0, 0.81f), (-1.2f, 0.895f)), new((1.9f, 0.32f), (0, 0.33f), (-1.82f, 0.50f)))
                { Soft = 0.5f, NoseCorner = 0.58f },
            new Ring(2.04f, -1.785f, new((1.3f, 0.88f), (0, 0.845f), (-1.2f, 0.905f)), new((1.9f, 0.48f), (0, 0.52f), (-1.82f, 0.575f)))
                { Soft = 0.5f, NoseCorner = 0.58f },
            new Ring(1.95f, -1.80f, new((1.3f, 0.875f), (0, 0.84f), (-1.2f, 0.905f)),
                new((1.9f, 0.60f), (1.2f, 0.73f), (0, 0.69f), (-1.1f, 0.79f), (-1.82f, 0.80f))) { Soft = 0.6f, NoseCorner = 0.55f },
            new Ring(1.82f, -1.86f, new((1.3f, 0.76f), (0, 0.775f), (-1.2f, 0.77f)),
                new((1.9f, 0.64f), (1.2f, 0.815f), (0, 0.79f), (-1.1f, 0.885f), (-1.55f, 0.868f), (-1.82f, 0.905f))) { Soft = 0.45f },
            new Ring(1.72f, -1.7f, new((1.3f, 0.47f), (0.3f, 0.58f), (-1.4f, 0.50f)),
                new((1.8f, 0.665f), (1.2f, 0.785f), (0.3f, 0.85f), (-1.1f, 0.888f), (-1.45f, 0.866f), (-1.7f, 0.882f))),
            new Ring(1.66f, -1.54f, 0, new((1.8f, 0.652f), (1.2f, 0.81f), (0.3f, 0.87f), (-1.1f, 0.895f), (-1.54f, 0.858f)))) { Rows = (8, 19, 7) },
        Cabin = new LoftedSurface(
            new Ring(0.72f, -0.86f, new((0.4f, 0.69f), (-0.2f, 0.72f), (-0.8f, 0.69f)), 0.84f)
                { NoseCorner = 0.4f, TailCorner = 0.2f, NoseSquare = 0.76f, TailSquare = 0.85f },
            new Ring(0.46f, -0.8f, 0.655f, 1.03f) { NoseCorner = 0.36f, TailCorner = 0.2f, NoseSquare = 0.78f },
            new Ring(0.10f, -0.76f, 0.57f, 1.245f) { NoseCorner = 0.28f, TailCorner = 0.2f, NoseSquare = 0.82f, Soft = 0.4f },
            new Ring(0.0f, -0.7f, 0.36f, 1.265f) { NoseCorner = 0.26f, TailCorner = 0.2f },
            new Ring(-0.04f, -0.66f, 0, 1.27f) { NoseCorner = 0.26f, TailCorner = 0.2f }) { Rows = (8, 6, 4) },
    };

    /// <summary>
    /// DialSpeed leaves 12 above the upper MaxSpeed of 268.
    /// </summary>
    private static Interior Inside => new(Color.Hex(0xB07848), Color.Hex(0xFFB070), DialSpeed: 280)
        { Form = DashboardForm.Sheet, Dashboard = Color.Hex(0x544840), WheelRim = Color.Hex(0xA85C28, CabinGrain.Brushed), Binnacle = Binnacle.Tubes,
            CentreStack = CentreStack.Gauges, Vents = Vents.Round, HasPaleDials = true, Wheel = WheelForm.Wooden };

    /// <summary>
    /// The opening at 1.205 lies just above the glass, which ends at 1.185 in the middle, so a thin
    /// frame remains; move the two together. The reverse lamp is centred on the inner halo at
    /// (0.485, 0.697) and has to follow it. The exhaust stands 0.065 from the middle with a radius
    /// of 0.048, so it clears its mirrored twin; any closer than the radius and they would merge.
    /// The trim band ends at z -1.18, before the boot lid's gap at -1.23. The high brake lamp sits
    /// at -1.855, right at the tail of the body's sixth ring.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(-0.2f, (-0.1f, 0.88f), (0.9f, 0.84f), (0.9f, 1.18f), (-0.1f, 1.185f)), to: 0.8f)
        .OpenTop(1.205f, pillar: 0.835f)
        .Lamp(Front(1.4f, (0.50f, 0.545f), (0.76f, 0.56f), (0.80f, 0.725f), (0.56f, 0.68f)).Rounded(0.08f), Halo(0.65f, 0.618f, 0.046f, 0.012f),
            Lens(0.65f, 0.618f, 0.033f))
        .Intake(Front(1.6f, (-0.1f, 0.25f), (0.36f, 0.25f), (0.48f, 0.46f), (-0.1f, 0.48f)).Rounded(0.09f), Slats(bright: true), 0.04f, Patch.Metal())
        .Vent(Front(1.55f, (0.54f, 0.25f), (0.76f, 0.26f), (0.77f, 0.38f), (0.60f, 0.36f)).Rounded(0.03f), Honeycomb(0.035f))
        .Press(Top((0.29f, -1.0f), (0.43f, -1.0f), (0.38f, -1.46f), (0.33f, -1.46f)), -0.045f, 0.15f)
        .Band(new Patch(CarSlot.Trim, Color.Hex(0x9C6238)), Top((-0.1f, -0.88f), (0.54f, -0.88f), (0.50f, -1.18f), (-0.1f, -1.18f)))
        .Blade(1.55f, 2.1f, 0.05f).Blade(-0.78f, 0.84f, 0.05f)
        .Band(Patch.Plastic(), Rear(-1.4f, Box(-0.1f, 0.1f, 0.7f, 0.515f)))
        .Lamp(Rear(-1.47f, (0.40f, 0.625f), (0.80f, 0.625f), (0.82f, 0.77f), (0.40f, 0.77f)).Rounded(0.07f),
            Halo(0.485f, 0.697f, 0.044f, 0.02f), Halo(0.63f, 0.697f, 0.044f, 0.02f), Streak(0.02f, 0.72f, 0.697f, 0.79f, 0.697f))
        .Inset(CarSlot.ReverseLamp, Rear(-1.42f, Box(0.467f, 0.679f, 0.503f, 0.715f)))
        .Diffuser(0.585f, 0.505f, 2, 0.36f, foot: 0.42f).Exhaust(0.065f, 0.465f, 0.048f)
        .SideGap((0.62f, 0.78f), (0.72f, 0.46f), (0.62f, 0.24f), (-0.42f, 0.24f), (-0.58f, 0.55f), (-0.52f, 0.81f))
        .TopGap((0.62f, 0.60f), (0.56f, 1.26f), (0.40f, 1.76f), (0.0f, 1.85f))
        .TopGap((0.56f, -1.72f), (0.58f, -1.25f), (0.0f, -1.23f)).RearGap((0.36f, 0.80f), (0.35f, 0.595f), (0.0f, 0.595f))
        .Badge(0.575f).Name("Solenne", 0.785f, isBright: true).Plates("SO 352", 0, 0.675f)
        .Moulding(0.80f, -0.74f, 0.30f, 0.03f, CarSlot.Metal)
        .Wipers().Mirror(0.30f, 0.775f, slot: CarSlot.Metal, height: 0.095f).Handle(-0.36f, 0.68f, CarSlot.Metal)
        .HighBrakeLamp(0.868f, -1.855f, 0.12f)
        .Hoop(0.36f, -0.80f, 0.80f, 0.28f)
        .Cockpit(-0.28f, 0.35f, Inside);
}
