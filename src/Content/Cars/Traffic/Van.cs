/*
 * Describes two delivery vans that share one body: a parcel van and a bakery van. Blueprint holds
 * the wheels, the driver and the two lofted surfaces, and Bakery copies it with another name,
 * driver and firm. Parts then lays windows, lamps, gaps, lettering and fittings over those
 * surfaces, taking from the Firm only what differs. Positions are absolute metres with z forward
 * and y up, so moving a surface means moving the parts that lie on it as well.
 */
using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;

namespace Slipline.Content.Cars;

/// <summary>A delivery van: a short bonnet before a tall box.</summary>
public static class Van
{
    /// <summary>Whose van it is: the lettering, its ground, and the stripes around the body.</summary>
    private sealed record Firm(string Name, string Trade, string Slogan, string Plate, Color Ground, Color Letters, Color Stripe);

    /// <summary>
    /// The paint is not part of a firm: TrafficList pairs each van with several body colours.
    /// Lettering stays readable on all of them because it is printed on the firm's own Ground, not
    /// on the paint. The last three colours are Ground, Letters and Stripe, in that order; swapping
    /// them compiles without complaint.
    /// </summary>
    private static readonly Firm
        Parcels = new("PRONTO", "PARCELS", "parcels before lunch", "PR 3318", Color.Hex(0xD8D2C2), Color.Hex(0x18243C), Color.Hex(0xD8541C)),
        Baker = new("HEARTH", "BAKERY", "bread before sunrise", "HB 0415", Color.Hex(0x5A1E22), Color.Hex(0xF0D8A0), Color.Hex(0xD89A30));

    /// <summary>
    /// Rings run from the bottom up, each with its front and rear end, its half width and its
    /// height; a list of pairs varies a value along z. The last ring of a surface has no width,
    /// which closes the top. The cabin starts inside the body: at z = 0.8 the body reaches 1.23 m
    /// while the cabin's lowest ring lies at 1.2 m, and raising that ring past the body would open
    /// a gap. The cabin's front end retreats from 1.98 to 0.86 as it rises, which slopes the
    /// windscreen.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Van", new WheelSet(1.72f, -1.55f, 0.885f, 0.35f, 0.22f), static car => Parts(car, Parcels))
    {
        Flare = 0.02f, HasCladding = true, Driver = new(Color.Hex(0xB08468), Color.Hex(0x3C2414), Color.Hex(0xB0562C)) { Cap = Color.Hex(0xC05824) },
        Body = new LoftedSurface(
            new Ring(2.46f, -2.58f, 0.88f, new((2.4f, 0.27f), (-2.5f, 0.30f))) { TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.54f, -2.62f, new((1.8f, 0.97f), (-2.4f, 0.97f)), new((2.4f, 0.31f), (-2.5f, 0.34f))) { Soft = 0.5f, TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.58f, -2.64f, new((1.8f, 0.99f), (-2.4f, 0.985f)), 0.58f) { Soft = 0.8f, TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.52f, -2.64f, new((1.8f, 0.985f), (-2.4f, 0.98f)), new((2.4f, 0.86f), (1.7f, 0.98f), (0.8f, 1.04f), (-2.5f, 1.04f)))
                { Soft = 0.35f, TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.40f, -2.62f, new((1.8f, 0.90f), (-2.4f, 0.93f)), new((2.4f, 0.95f), (1.8f, 1.14f), (0.8f, 1.20f), (-2.5f, 1.20f)))
                { Soft = 0.6f, TailCorner = 0.2f, TailSquare = 0.9f },
            new Ring(2.30f, -2.60f, new((1.8f, 0.56f), (-2.4f, 0.6f)), new((2.4f, 0.98f), (1.8f, 1.20f), (0.8f, 1.22f), (-2.5f, 1.21f))) { TailCorner = 0.2f },
            new Ring(2.26f, -2.59f, 0, new((2.4f, 0.99f), (1.8f, 1.21f), (0.8f, 1.23f), (-2.5f, 1.22f))) { TailCorner = 0.2f }) { Rows = (6, 16, 4) },
        Cabin = new LoftedSurface(
            new Ring(1.98f, -2.60f, new((1.5f, 0.90f), (-2.3f, 0.94f)), 1.2f) { NoseCorner = 0.36f, TailCorner = 0.16f, NoseSquare = 0.86f, TailSquare = 0.9f },
            new Ring(1.60f, -2.60f, new((1.2f, 0.88f), (-2.3f, 0.93f)), 1.62f) { NoseCorner = 0.34f, TailCorner = 0.16f, NoseSquare = 0.86f, TailSquare = 0.9f },
            new Ring(1.18f, -2.57f, new((0.8f, 0.82f), (-2.3f, 0.87f)), new((1.2f, 2.12f), (0.6f, 2.2f), (-2.5f, 2.2f)))
                { NoseCorner = 0.34f, TailCorner = 0.16f, NoseSquare = 0.86f, TailSquare = 0.9f, Soft = 0.4f },
            new Ring(0.94f, -2.50f, new((0.6f, 0.52f), (-2.3f, 0.56f)), new((1.2f, 2.2f), (0.5f, 2.28f), (-2.5f, 2.27f))) { TailCorner = 0.16f },
            new Ring(0.86f, -2.48f, 0, new((1.2f, 2.22f), (0.5f, 2.3f), (-2.5f, 2.29f))) { TailCorner = 0.16f }) { Rows = (6, 9, 4) },
    };

    /// <summary>
    /// Must stand below Blueprint: static fields are initialised in the order of the text, and the
    /// copy would otherwise start from an unset value. Parts has to be replaced along with the
    /// name, since the copied delegate would still letter the van for Parcels. The name also forms
    /// the asset key, here "traffic/bakery", so it must differ from the other vehicles' names.
    /// </summary>
    public static readonly CarBlueprint Bakery = Blueprint with
    {
        Name = "Bakery", Parts = static car => Parts(car, Baker),
        Driver = new(Color.Hex(0x8A5C44), Color.Hex(0x14100E), Color.Hex(0xE4E0D4)) { Cap = Color.Hex(0xE4E0D4) },
    };

    /// <summary>The distance from the edge of the panel on the side.</summary>
    private static float PanelEdge(Vector2 at) => -Shapes.Box(-1.0f, 1.60f, 2.60f, 0.60f)(at);

    /// <summary>
    /// Outline boxes take two corners, Shapes boxes a centre and a size. The sign's outline, -2.30
    /// to 0.30 by 1.30 to 1.90, is thus the box in PanelEdge: centre (-1.0, 1.60), size 2.60 by
    /// 0.60. Change both together, or the border leaves the panel. Shapes are negative inside and
    /// PanelEdge flips that: 0.01 m in from the edge, 0.01 - 0.014 is below zero and prints rubber,
    /// while at 0.02 m only the shade remains. The rear pane stops short of the middle, at 0.06, so
    /// WindowArtwork prints parcels there instead of rear seats.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car, Firm firm) => car
        .Pane(Front(0.9f, (-0.1f, 1.26f), (1.0f, 1.24f), (1.0f, 1.92f), (-0.1f, 1.95f)), to: 0.8f)
        .Pane(Side((1.85f, 1.22f), (1.7f, 1.94f), (0.62f, 1.90f), (0.58f, 1.32f)), from: 0.95f)
        .Pane(Rear(-2.4f, Box(0.06f, 1.42f, 0.70f, 1.94f)).Rounded(0.05f))
        .Band(Patch.Plastic(), Below(0.54f))
        .Lamp(Front(2.0f, (0.58f, 0.74f), (0.96f, 0.78f), (0.96f, 0.99f), (0.64f, 0.90f)),
            Lens(0.70f, 0.815f, 0.038f), Lens(0.79f, 0.835f, 0.034f), Streak(0.018f, 0.63f, 0.775f, 0.66f, 0.88f, 0.93f, 0.965f))
        .Inset(CarSlot.TurnRight, Front(2.0f, Box(0.85f, 0.80f, 0.95f, 0.925f)))
        .Intake(Front(2.0f, (-0.1f, 0.60f), (0.46f, 0.60f), (0.56f, 0.85f), (-0.1f, 0.85f)), Slats(0.05f, bright: true), 0.03f,
            new Patch(CarSlot.Trim, Color.Hex(0xB0B4BA)))
        .Intake(Front(2.0f, Box(-0.1f, 0.32f, 0.62f, 0.385f)), Honeycomb(), 0.02f)
        .Press(Top((-0.1f, 1.6f), (0.5f, 1.6f), (0.34f, 2.36f), (-0.1f, 2.36f)), -0.014f, 0.12f)
        .Lamp(Rear(-2.4f, Box(0.80f, 0.66f, 1.0f, 1.12f)), Streak(0.03f, 0.83f, 0.87f, 0.83f, 1.08f, 0.97f, 1.08f), Streak(0.02f, 0.88f, 0.87f, 0.88f, 1.03f, 0.97f, 1.03f))
        .Inset(CarSlot.TurnRight, Rear(-2.4f, Box(0.815f, 0.68f, 0.99f, 0.83f)))
        .SideGap((1.26f, 1.12f), (1.22f, 0.55f)).SideGap((0.48f, 0.55f), (0.48f, 2.0f), (-0.92f, 2.0f), (-0.92f, 0.55f))
        .RearGap((0.002f, 1.17f), (0.002f, 0.72f)).RearGap((0.76f, 0.55f), (0.77f, 2.06f), (0.0f, 2.09f)).RearHinges(0.79f, 0.62f, 1.30f, 1.88f)
        .Sticker(Rear(-2.4f, Box(-0.1f, 0.78f, 0.72f, 1.1f)),
            new Ink(firm.Ground, Shapes.Box(0, 0.965f, 1.42f, 0.19f, 0.02f)), new Ink(firm.Stripe, Shapes.Box(0, 0.855f, 1.42f, 0.03f, 0.01f)),
            new Ink(firm.Letters, Lettering.Racy(firm.Name, -0.37f, 0.965f, 0.12f).And(Lettering.Racy(firm.Trade, 0.37f, 0.965f, 0.12f))))
        .Sticker(Side(Box(-2.46f, 0.78f, 2.0f, 0.94f)), new Ink(firm.Stripe, Shapes.Box(-0.23f, 0.835f, 4.46f, 0.09f)), new Ink(firm.Ground, Shapes.Box(-0.23f, 0.905f, 4.46f, 0.02f)))
        .Moulding(1.18f, -1.0f, 0.70f, 0.06f).FuelFlap(-2.28f, 1.04f).Repeater(1.42f, 0.86f)
        // The rail of the sliding door.
        .Block(Patch.Rubber(), new(0, 1.24f, -1.7f), new(1.91f, 0.035f, 1.5f), onlyNear: true)
        .Sign(Side(Box(-2.30f, 1.30f, 0.30f, 1.90f)), 0.955f, firm.Ground,
            [
                new(firm.Stripe, Shapes.Area(0, -2.30f, 1.30f, 0.30f, 1.30f, 0.30f, 1.36f, -2.30f, 1.46f)),
                new(firm.Letters, Lettering.Racy(firm.Name, -0.92f, 1.735f, 0.23f)), new(firm.Letters, Lettering.Plain(firm.Slogan, -0.95f, 1.51f, 0.09f)),
                new(firm.Stripe, Shapes.Line(0.035f, -2.22f, 1.74f, -1.95f, 1.74f).And(Shapes.Line(0.035f, -2.22f, 1.66f, -2.02f, 1.66f))),
                // A rubber edge with rivets in it, and the shade under it.
                new(Color.Black.WithAlpha(0.35f), static at => PanelEdge(at) - 0.03f, 0.04f),
                new(Color.Hex(0x16181C), static at => PanelEdge(at) - 0.014f),
                RoadDust.Print(1.30f, 1.46f),
            ])
        .Block(Patch.Plastic(), new(0, 0.42f, -2.66f), new(1.7f, 0.1f, 0.14f), onlyNear: true)
        .RoofRack(0.66f, 0.40f, -2.30f, 2.39f, bars: 5).Block(Patch.Rubber(), new(0, 1.66f, -2.60f), new(0.02f, 0.84f, 0.02f), onlyNear: true)
        .HighBrakeLamp(2.1f, -2.595f)
        .Mirror(1.40f, 1.12f, slot: CarSlot.Accent, height: 0.24f).Handle(0.64f, 0.98f, CarSlot.Accent).Handle(0.32f, 0.98f, CarSlot.Accent).Wipers()
        .Badge(0.72f).Plates(firm.Plate, 0.45f, 0.66f);
}
