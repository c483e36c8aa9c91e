/*
 * Describes one car as data: what it costs and how it performs, the shape of its shell and the
 * parts that go on it. Car wraps the shared Blueprint with prices, stats and liveries. The
 * blueprint holds the wheels and the two lofted surfaces, and takes Parts as a function that adds
 * glass, lamps, vents, fins and the cockpit to a builder. Shell and parts share one set of
 * coordinates in metres, so a change to a ring can leave lamps, gaps or badges in the wrong place.
 */
using Slipline.Content.Painting;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>A long-tailed streamliner with high wings, a teardrop canopy and three fins: the campaign's last prize.</summary>
public static class Halcyon
{
    /// <summary>
    /// Makes a new PlayerCar at each read, round the same Blueprint. The pairs go from the weaker
    /// value to the better one, not from low to high: weight falls from 1260 to 1170 while the
    /// others rise. The second livery's 40 counts in gems, as it sets its own currency. In the
    /// first, the orange sweep ends at 0.36 and the cream one begins at 0.375 with the same slope,
    /// which leaves a thin line between them.
    /// </summary>
    public static PlayerCar Car => new(8, Blueprint, CarTierLevel.Level4, 600, 30_000)
    {
        IsPrize = true,
        MaxSpeed = (350, 384), Torque = (1750, 2050), Stability = (86, 98), Brake = (3200, 3800), Weight = (1260, 1170),
        Liveries = [
            new(3_400, Color.Hex(0x0878A8), (Color.Hex(0x0A2448), Fade(0.4f, -2.2f)), (Color.Hex(0xF07414), Sweep(0.1f, 0.36f, -1.0f)),
                (Color.Hex(0xF0EEE6), Sweep(0.375f, 0.40f, -1.0f)), (Color.Hex(0xF0EEE6), Writing("8", 0.3f, 0.55f, 0.2f))),
            new(40, Color.Hex(0x101114), (Color.Hex(0xD0A040), Dots(0.8f, -2.6f, 0.14f)), (Color.Hex(0xD0A040), Stripe(0.1f, 0.2f)),
                (Color.Hex(0xD0A040), Belt(0.2f, 0.23f)))
                { Currency = CurrencyType.gems },
        ],
    };

    /// <summary>
    /// Built once and shared. The axles are at z = 1.40 and -1.34, and the rings of the body rise
    /// and widen near these places, so wheels and rings have to move together. The rear wheels are
    /// larger and wider than the front ones.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Halcyon", new WheelSet(1.40f, -1.34f, 0.85f, 0.35f, 0.26f)
        { RearRadius = 0.36f, RearWidth = 0.32f, Gap = 0.02f }, Parts)
    {
        // The rings are stacked from the sill upwards, each with its front and rear end, then half
        // widths and heights as pairs of z and value. The fifth rises to 0.86 and 0.92 over the
        // wheels and dips to 0.77 between them. The last ring of each surface has the width 0 and
        // closes it along the middle. At z = -0.7 the cabin starts at 0.78, under the body's 0.82
        // to 0.85, so the shells overlap there.
        Paint = Color.Hex(0x4E1FA0), Rims = ["Vortex", "Corona"], Flare = 0.012f,
        Body = new LoftedSurface(
            new Ring(2.16f, -1.87f, new((1.5f, 0.89f), (-1.30f, 0.90f), (-1.83f, 0.78f)), new((2.2f, 0.115f), (0, 0.115f), (-1.0f, 0.14f), (-1.5f, 0.22f), (-1.95f, 0.33f))),
            new Ring(2.26f, -1.99f, new((1.4f, 0.965f), (0.1f, 0.875f), (-1.30f, 0.99f), (-1.83f, 0.87f)),
                new((2.2f, 0.15f), (0, 0.165f), (-1.0f, 0.19f), (-1.5f, 0.27f), (-1.98f, 0.37f))) { Soft = 0.4f, NoseCorner = 0.52f, TailSquare = 0.88f },
            new Ring(2.33f, -2.20f, new((1.4f, 0.985f), (0.55f, 0.92f), (0, 0.905f), (-1.30f, 1.01f), (-1.9f, 0.90f)),
                new((2.3f, 0.33f), (1.4f, 0.42f), (0, 0.40f), (-1.40f, 0.48f), (-2.05f, 0.57f))) { Soft = 0.4f, NoseCorner = 0.54f, TailSquare = 0.88f },
            new Ring(2.20f, -2.04f, new((1.4f, 0.98f), (0.55f, 0.90f), (0, 0.875f), (-1.30f, 1.0f), (-1.9f, 0.90f)),
                new((2.25f, 0.44f), (1.85f, 0.68f), (1.4f, 0.78f), (0.6f, 0.68f), (0, 0.66f), (-0.70f, 0.75f), (-1.35f, 0.82f), (-2.0f, 0.635f)))
                { Soft = 0.7f, NoseCorner = 0.44f, TailSquare = 0.88f },
            new Ring(2.06f, -2.22f, new((1.4f, 0.80f), (0.4f, 0.79f), (-0.40f, 0.79f), (-1.30f, 0.83f), (-1.9f, 0.78f)),
                new((2.1f, 0.50f), (1.8f, 0.745f), (1.4f, 0.86f), (0.6f, 0.78f), (0, 0.77f), (-0.70f, 0.85f), (-1.35f, 0.92f), (-2.12f, 0.84f)))
                { Soft = 0.44f, NoseCorner = 0.3f, TailSquare = 0.88f },
            new Ring(1.96f, -2.09f, new((1.5f, 0.52f), (0.6f, 0.56f), (-1.40f, 0.52f)),
                new((2.0f, 0.49f), (1.5f, 0.63f), (0.9f, 0.735f), (0, 0.80f), (-0.70f, 0.82f), (-1.40f, 0.81f), (-2.12f, 0.80f))) { NoseCorner = 0.25f },
            new Ring(1.92f, -2.06f, 0, new((2.0f, 0.50f), (1.5f, 0.655f), (0.9f, 0.76f), (0, 0.82f), (-0.70f, 0.84f), (-1.40f, 0.83f), (-2.12f, 0.80f)))
                { NoseCorner = 0.25f }) { Rows = (7, 20, 5) },
        Cabin = new LoftedSurface(
            new Ring(1.22f, -2.03f, new((0.6f, 0.67f), (0.05f, 0.72f), (-0.60f, 0.62f), (-1.30f, 0.38f), (-1.82f, 0.16f)), 0.78f)
                { NoseCorner = 0.62f, TailCorner = 0.3f, NoseSquare = 0.64f },
            new Ring(0.92f, -1.60f, new((0.4f, 0.63f), (0, 0.665f), (-0.60f, 0.55f), (-1.30f, 0.24f)),
                new((0.9f, 0.96f), (0, 1.0f), (-0.80f, 0.99f), (-1.60f, 0.95f))) { NoseCorner = 0.56f, TailCorner = 0.3f, NoseSquare = 0.68f },
            new Ring(0.48f, -1.00f, new((0.1f, 0.50f), (-0.20f, 0.50f), (-0.80f, 0.29f)), new((0.5f, 1.115f), (-0.05f, 1.165f), (-1.00f, 1.075f)))
                { NoseCorner = 0.4f, TailCorner = 0.24f, NoseSquare = 0.74f },
            new Ring(0.26f, -0.80f, new((0.0f, 0.28f), (-0.60f, 0.18f)), new((0.4f, 1.16f), (-0.05f, 1.20f), (-0.90f, 1.11f)))
                { NoseCorner = 0.26f, TailCorner = 0.2f },
            new Ring(0.18f, -0.74f, 0, new((0.4f, 1.17f), (-0.05f, 1.21f), (-0.90f, 1.12f))) { NoseCorner = 0.26f, TailCorner = 0.2f }) { Rows = (7, 9, 3) },
    };

    /// <summary>
    /// The dial goes to 400, above the 384 that MaxSpeed can reach in Car. Raise them together.
    /// </summary>
    private static Interior Inside => new(Color.Hex(0xC8682C), Color.Hex(0x40D8FF), DialSpeed: 400)
        { Form = DashboardForm.Blade, Dashboard = Color.Hex(0x384860), WheelRim = Color.Hex(0xD87434), Binnacle = Binnacle.WideScreen,
            CentreStack = CentreStack.None, Vents = Vents.Round, Wheel = WheelForm.Sport };

    /// <summary>
    /// Front and Rear outlines are given in x and y, Side in z and y, Top in x and z. Those that
    /// begin at x = -0.1 reach over the middle of the car. The roof's function is zero on a
    /// slanting line, at z = -0.3 for a height of 1.2 and at -0.68 for 1.0. Two Fin calls make
    /// three fins, since the one at 0.66 stands on both sides. Their tops at 1.07 and 1.06 go with
    /// the wing at 1.055.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(0.0f, (-0.1f, 0.745f), (0.9f, 0.79f), (0.9f, 1.11f), (-0.1f, 1.145f)), to: 0.86f)
        .Pane(Side((1.1f, 0.80f), (0.9f, 1.15f), (-0.15f, 1.10f), (-0.55f, 1.02f), (-0.78f, 0.91f), (-0.2f, 0.835f)), from: 0.96f)
        .Roof(Patch.Accent(), static c => -0.3f - c.Position.Z - (1.2f - c.Position.Y) * 1.9f)
        .EngineCover(Top((-0.1f, -0.78f), (0.27f, -0.78f), (0.17f, -1.84f), (-0.1f, -1.84f)))
        .Lamp(Front(1.62f, (0.63f, 0.44f), (0.84f, 0.46f), (0.89f, 0.72f), (0.69f, 0.72f)).Rounded(0.06f),
            Lens(0.745f, 0.52f, 0.04f), Lens(0.775f, 0.62f, 0.04f), Streak(0.012f, 0.82f, 0.49f, 0.862f, 0.68f))
        .Vent(Front(1.9f, (-0.1f, 0.18f), (0.40f, 0.18f), (0.48f, 0.32f), (-0.1f, 0.34f)).Rounded(0.06f), Honeycomb(), 0.08f, Patch.Metal())
        .Vent(Front(1.8f, (0.58f, 0.19f), (0.85f, 0.20f), (0.86f, 0.34f), (0.60f, 0.31f)).Rounded(0.03f), Slats(), 0.05f)
        .Vent(Side((0.90f, 0.26f), (0.92f, 0.62f), (0.70f, 0.58f), (0.50f, 0.26f)).Rounded(0.03f), Slats(0.06f), 0.05f)
        .Vent(Top((0.62f, 1.18f), (0.80f, 1.18f), (0.80f, 1.54f), (0.66f, 1.54f)), Slats(0.06f), 0.03f)
        .Vent(Top((0.40f, -1.46f), (0.70f, -1.46f), (0.66f, -1.95f), (0.24f, -1.95f)), Slats(0.07f), 0.03f)
        .Blade(1.8f, 2.4f, 0.09f).Blade(-0.9f, 1.0f, 0.08f)
        .Band(Patch.Plastic(), Rear(-1.7f, Box(-0.1f, 0.1f, 0.7f, 0.49f)))
        .Lamp(Rear(-1.88f, (-0.1f, 0.665f), (0.80f, 0.665f), (0.80f, 0.77f), (-0.1f, 0.775f)).Rounded(0.03f),
            Streak(0.016f, -0.1f, 0.72f, 0.56f, 0.72f), Halo(0.62f, 0.712f, 0.036f, 0.018f), Halo(0.74f, 0.712f, 0.036f, 0.018f))
        .Inset(CarSlot.ReverseLamp, Rear(-1.88f, Box(0.36f, 0.677f, 0.52f, 0.699f)))
        .Diffuser(0.585f, 0.47f, 2, 0.24f, foot: 0.33f, edge: Patch.Metal())
        .Exhaust(0.35f, 0.41f, 0.048f, 0.04f).Exhaust(0.47f, 0.41f, 0.048f, 0.04f)
        .Fin(0, -0.60f, -2.08f, 0.76f, 1.07f, Patch.Paint(), crest: 0.8f, overhang: 0.46f)
        .Fin(0.66f, -1.66f, -2.08f, 0.75f, 1.06f, Patch.Paint(), crest: 0.4f, overhang: 0.50f)
        .Sign(Side(Box(-2.06f, 0.95f, -1.22f, 1.06f)), 0.026f, Color.Clear, [new(Color.Hex(0xD8D4E4), Lettering.Racy("HALCYON", -1.64f, 1.005f, 0.08f))],
            CarSlot.Sticker, pixelsAMetre: 300)
        .Wing(-2.40f, 1.055f, 0.86f, 0.27f)
        .SideGap((0.44f, 0.72f), (0.40f, 0.40f), (0.32f, 0.21f), (-0.46f, 0.21f), (-0.62f, 0.46f), (-0.56f, 0.76f))
        .TopGap((0.76f, -1.10f), (0.78f, -1.70f), (0.72f, -1.87f), (0.0f, -1.89f))
        .Badge(0.43f).Plates("HA 600", 0, 0.565f)
        .Mirror(0.66f, 0.735f, reach: 0.12f, slot: CarSlot.Accent, height: 0.085f)
        .Cockpit(0.03f, 0.29f, Inside);
}
