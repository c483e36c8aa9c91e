/*
 * Describes one car as data: what it is in the game's economy, the shape of its shell, and the
 * parts laid onto that shell. Car wraps the shared Blueprint with its figures and liveries, and is
 * built anew at each read. Blueprint holds the wheels, two lofted surfaces and a reference to
 * Parts, which gets a CarBuilder and hands back the result of one chain of calls. The numbers of
 * all three depend on each other, since the outlines in Parts are placed by the same heights and
 * lengths as the rings of the surfaces.
 */
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>A slim coupé with a long bonnet and a roof that falls to the tail in one line.</summary>
public static class Vireo
{
    /// <summary>
    /// The pairs run from one state to another and not from low to high: Weight falls from 1180 to
    /// 1090 while the other figures rise. The second livery sets Currency to gems, so its 20 is not
    /// on the scale of the first one's 1,500. In the first, the blue stripe ends at 0.28 and the
    /// red begins at 0.30, which leaves a thin line of the base colour between them.
    /// </summary>
    public static PlayerCar Car => new(2, Blueprint, CarTierLevel.Level2, 262, 14_000)
    {
        MaxSpeed = (195, 228), Torque = (800, 980), Stability = (68, 84), Brake = (2500, 3000), Weight = (1180, 1090),
        Liveries = [
            new(1_500, Color.Hex(0xD8DCE0), (Color.Hex(0x163C90), Stripe(0.06f, 0.28f)), (Color.Hex(0xC8201C), Stripe(0.30f, 0.33f)),
                (Color.Hex(0x163C90), Belt(0, 0.33f, 0.02f)),
                (Color.Hex(0x163C90), Writing("26", 0.15f, 0.56f, 0.24f))),
            new(20, Color.Hex(0x15171C), (Color.Hex(0x10B4CC), Behind(-1.3f, -0.9f)), (Color.Hex(0x10B4CC), Dots(0.9f, -1.0f, 0.09f)))
                { Currency = CurrencyType.gems },
        ],
    };

    /// <summary>
    /// The wheels at 1.34 and -1.28 sit close to the ring points near 1.4 and -1.35, where the body
    /// swells: one ring is 0.88 wide at 1.4 but 0.82 at 0.2. Whoever moves an axle has to move
    /// those points as well.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Vireo", new WheelSet(1.34f, -1.28f, 0.795f, 0.338f, 0.235f) { RearWidth = 0.285f }, Parts)
    {
        // Rings are listed from the bottom up, and the points in a ring from nose to tail. The
        // last ring of each surface has a width of 0, which closes it along the centre line. The
        // cabin's lowest ring stays at 0.86, while the body's upper rings reach 0.93 and 0.94 at
        // -1.0, so there the cabin rises out of the body with no gap.
        Paint = Color.Hex(0x1458B0), Rims = ["Fork", "Comb"],
        Body = new LoftedSurface(
            new Ring(2.06f, -1.88f, 0.80f, new((2.1f, 0.145f), (1.2f, 0.15f), (0, 0.145f), (-1.1f, 0.165f), (-1.6f, 0.28f), (-1.95f, 0.445f))),
            new Ring(2.15f, -1.97f, new((1.4f, 0.875f), (0.1f, 0.865f), (-1.3f, 0.885f)), new((2.1f, 0.18f), (0, 0.18f), (-1.1f, 0.215f), (-1.6f, 0.33f), (-1.97f, 0.485f))) { Soft = 0.4f },
            new Ring(2.15f, -2.08f, new((1.4f, 0.88f), (0.2f, 0.82f), (-0.4f, 0.835f), (-1.35f, 0.895f)),
                new((2.1f, 0.34f), (0.5f, 0.31f), (-1, 0.43f), (-2.0f, 0.56f))) { Soft = 0.35f },
            new Ring(2.20f, -1.95f, new((1.4f, 0.885f), (0, 0.86f), (-1.35f, 0.905f)), new((2.1f, 0.52f), (0, 0.54f), (-2.0f, 0.605f))) { Soft = 0.4f },
            new Ring(2.13f, -1.995f, new((1.4f, 0.88f), (0.3f, 0.865f), (-0.4f, 0.87f), (-1.35f, 0.915f)),
                new((2.1f, 0.645f), (1.3f, 0.745f), (0, 0.73f), (-1.2f, 0.81f), (-2.0f, 0.85f))) { Soft = 0.25f },
            new Ring(1.98f, -2.02f, new((1.4f, 0.80f), (0.2f, 0.795f), (-1.35f, 0.80f)),
                new((2.0f, 0.70f), (1.3f, 0.825f), (0.3f, 0.845f), (-1.2f, 0.91f), (-2.0f, 0.945f))) { Soft = 0.4f },
            new Ring(1.86f, -1.88f, new((1.4f, 0.52f), (0.4f, 0.60f), (-1.6f, 0.56f)),
                new((2.0f, 0.70f), (1.2f, 0.835f), (0.5f, 0.885f), (-1.0f, 0.93f), (-1.9f, 0.925f))),
            new Ring(1.80f, -1.84f, 0, new((2.0f, 0.698f), (1.2f, 0.85f), (0.5f, 0.905f), (-1.0f, 0.94f), (-1.9f, 0.93f)))) { Rows = (7, 20, 6) },
        Cabin = new LoftedSurface(
            new Ring(0.88f, -1.90f, new((0.5f, 0.725f), (-0.2f, 0.765f), (-1.0f, 0.72f), (-1.6f, 0.60f)), 0.86f)
                { NoseCorner = 0.42f, TailCorner = 0.4f, NoseSquare = 0.76f },
            new Ring(0.55f, -1.52f, new((0.3f, 0.67f), (-0.3f, 0.70f), (-1.1f, 0.62f)), new((0.6f, 1.06f), (0, 1.08f), (-1.6f, 1.08f)))
                { NoseCorner = 0.4f, TailCorner = 0.4f, NoseSquare = 0.78f },
            new Ring(0.16f, -1.02f, new((0.0f, 0.55f), (-0.4f, 0.565f), (-1.0f, 0.50f)), new((0.2f, 1.225f), (-0.35f, 1.265f), (-1.1f, 1.205f)))
                { NoseCorner = 0.3f, TailCorner = 0.3f, NoseSquare = 0.83f, Soft = 0.55f },
            new Ring(0.0f, -0.86f, 0.33f, new((0.2f, 1.26f), (-0.35f, 1.30f), (-1.1f, 1.245f))) { NoseCorner = 0.25f, TailCorner = 0.25f },
            new Ring(-0.08f, -0.78f, 0, new((0.2f, 1.27f), (-0.35f, 1.31f), (-1.1f, 1.255f))) { NoseCorner = 0.25f, TailCorner = 0.25f }) { Rows = (6, 8, 6) },
    };

    /// <summary>
    /// The dial's 240 lies above the car's highest MaxSpeed of 228; raise it too if that figure
    /// ever passes it.
    /// </summary>
    private static Interior Inside => new(Color.Hex(0xA8A294), Color.Hex(0x50B8FF), DialSpeed: 240)
        { Panel = Color.Hex(0xA4AAB4, CabinGrain.Brushed), Binnacle = Binnacle.WideScreen, CentreStack = CentreStack.None, Vents = Vents.Slits,
            Dashboard = Color.Hex(0x404858), WheelRim = Color.Hex(0x9C988E) };

    /// <summary>
    /// Outlines that start at -0.1 reach just across the centre line, so no seam is left in the
    /// middle. The roof's two functions are both negative only above 1.2 and within 0.5 of the
    /// centre, as at the cabin's top of 1.30. The reverse lamp comes after the tail lamp and lies
    /// within its outline: its box spans 0.775 to 0.80, where the lamp spans about 0.757 to 0.86.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(-0.15f, (-0.1f, 0.915f), (0.9f, 0.88f), (0.9f, 1.20f), (-0.1f, 1.235f)), to: 0.78f)
        .Pane(Side((1.0f, 0.87f), (0.9f, 1.27f), (-0.40f, 1.205f), (-0.85f, 1.13f), (-1.16f, 1.0f), (-0.9f, 0.945f)), from: 0.95f).Post(-0.54f, 0.025f, 0.3f)
        .Pane(Rear(-0.5f, (-0.1f, 0.99f), (0.9f, 0.99f), (0.9f, 1.225f), (-0.1f, 1.235f)), from: 2.38f)
        .Roof(Patch.Accent(), static c => 1.2f - c.Position.Y, static c => c.Position.X - 0.5f)
        .Lamp(Front(1.6f, (0.42f, 0.565f), (0.83f, 0.60f), (0.84f, 0.705f), (0.50f, 0.65f)).Rounded(0.02f),
            Lens(0.60f, 0.622f, 0.024f), Lens(0.68f, 0.634f, 0.026f), Streak(0.014f, 0.47f, 0.588f, 0.76f, 0.612f, 0.80f, 0.68f))
        .Intake(Front(1.7f, (-0.1f, 0.22f), (0.42f, 0.22f), (0.54f, 0.34f), (0.40f, 0.49f), (-0.1f, 0.49f)).Rounded(0.03f), Honeycomb())
        .Vent(Front(1.7f, (0.58f, 0.23f), (0.80f, 0.24f), (0.80f, 0.48f), (0.64f, 0.36f)), Slats())
        .Blade(1.7f, 2.3f, 0.07f).Blade(-0.88f, 0.94f, 0.06f)
        .Band(Patch.Plastic(), Rear(-1.55f, Box(-0.1f, 0.1f, 0.7f, 0.575f)))
        .Lamp(Rear(-1.62f, (-0.1f, 0.78f), (0.60f, 0.745f), (0.92f, 0.765f), (0.92f, 0.86f), (-0.1f, 0.86f)),
            Streak(0.018f, -0.1f, 0.83f, 0.90f, 0.83f), Streak(0.016f, 0.56f, 0.825f, 0.61f, 0.785f, 0.84f, 0.79f))
        .Inset(CarSlot.ReverseLamp, Rear(-1.6f, Box(0.36f, 0.775f, 0.52f, 0.80f)))
        .Diffuser(0.585f, 0.55f, 2, 0.27f, foot: 0.45f).Exhaust(0.42f, 0.495f, 0.056f)
        .SideGap((0.78f, 0.82f), (0.86f, 0.48f), (0.78f, 0.25f), (-0.42f, 0.25f), (-0.60f, 0.58f), (-0.52f, 0.87f))
        .TopGap((0.74f, 0.75f), (0.70f, 1.45f), (0.48f, 1.92f), (0.0f, 2.02f))
        .TopGap((0.74f, -1.30f), (0.73f, -1.72f), (0.69f, -1.88f)).RearGap((0.62f, 0.745f), (0.56f, 0.62f), (0.0f, 0.62f))
        .Moulding(0.74f, -0.68f, 0.33f, 0.03f, CarSlot.Metal).Repeater(0.90f, 0.68f)
        .Badge(0.585f).Name("Vireo", 0.90f, isBright: true).Plates("VR 262", 0.42f, 0.69f)
        .Wipers().Mirror(0.48f, 0.835f).Handle(-0.34f, 0.70f)
        .Cockpit(-0.25f, 0.38f, Inside).StrutBar(0.56f, 0.97f, -0.78f, -1.5f);
}
