/*
 * Builds the blueprint of a lorry whose lofted surfaces form the cab alone; the frame, cargo box
 * and everything behind it are blocks and signs added in Parts. Flank and Doors return the painted
 * layers for the box's side and rear, both using Slice for the fruit, and Flank also using Rivets.
 * A layer's function is negative where its colour goes, and later layers cover earlier ones.
 * Positions on the signs are those of the vehicle, so the artwork depends on the size of the box.
 */
using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;

namespace Slipline.Content.Cars;

/// <summary>A short lorry with a lemonade maker's cargo box.</summary>
public static class Lorry
{
    /// <summary>
    /// Set before Blueprint, as static initialisers run in order. Steel is scaled where it is used:
    /// 0.6 darkens the frame, 2.2 lightens the guard rails.
    /// </summary>
    private static readonly Color Canvas = Color.Hex(0xC8C6BE), Steel = Color.Hex(0x3A3D42), Rail = Color.Hex(0xE0E2E4), Lemon = Color.Hex(0xE8B820), Leaf = Color.Hex(0x1C5A48), Amber = Color.Hex(0xFF9A1C);

    /// <summary>
    /// The rear axle at z -2.2 lies far behind the cab, which ends at about 1.7, so there is no
    /// bodywork for rear arches. The cab's roof reaches 3.13 at its back, a little below the top of
    /// the cargo box at 3.27.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Lorry", new WheelSet(2.55f, -2.2f, 0.98f, 0.47f, 0.30f), Parts)
    {
        HasRearArches = false, Flare = 0.02f, Driver = new(Color.Hex(0x94684E), Color.Hex(0x1C1410), Color.Hex(0x3C6C54)) { HasSunglasses = true },
        Body = new LoftedSurface(
            new Ring(3.44f, 1.72f, 1.06f, 0.42f) { TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.50f, 1.70f, 1.14f, 0.47f) { Soft = 0.4f, TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.52f, 1.70f, 1.15f, 0.95f) { Soft = 0.5f, TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.48f, 1.70f, 1.15f, 1.42f) { Soft = 0.3f, TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.40f, 1.72f, 1.10f, 1.50f) { Soft = 0.5f, TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.2f, 1.74f, 0, 1.51f) { TailCorner = 0.1f, NoseCorner = 0.3f }) { Rows = (5, 12, 2) },
        Cabin = new LoftedSurface(
            new Ring(3.40f, 1.74f, 1.08f, 1.48f) { NoseCorner = 0.36f, TailCorner = 0.1f, NoseSquare = 0.9f },
            new Ring(3.32f, 1.74f, 1.07f, 1.90f) { NoseCorner = 0.36f, TailCorner = 0.1f, NoseSquare = 0.9f },
            new Ring(3.14f, 1.76f, 1.01f, 2.42f) { NoseCorner = 0.36f, TailCorner = 0.1f, NoseSquare = 0.9f, Soft = 0.4f },
            // The roof rises to the box, as a wind deflector.
            new Ring(2.94f, 1.76f, 0.90f, new((2.9f, 2.50f), (2.4f, 2.76f), (1.8f, 2.98f))) { NoseCorner = 0.3f, TailCorner = 0.1f, Soft = 0.6f },
            new Ring(2.84f, 1.76f, 0.62f, new((2.8f, 2.56f), (2.4f, 2.84f), (1.8f, 3.10f))) { NoseCorner = 0.3f, TailCorner = 0.1f, Soft = 0.8f },
            new Ring(2.8f, 1.76f, 0, new((2.8f, 2.58f), (2.4f, 2.87f), (1.8f, 3.13f))) { NoseCorner = 0.3f, TailCorner = 0.1f }) { Rows = (5, 6, 2) },
    };

    /// <summary>
    /// Blocks take a centre and a full size: the box spans x 1.20 either way and z 1.66 to -3.70.
    /// Signs stand just clear of what they cover, the flank at 1.206, the doors at -3.706 and the
    /// rear markers at -3.712, in front of the doors. If the box changes, move them all. The frame
    /// and box are the blocks without onlyNear, so they remain from afar. The rear plate has its
    /// own call because the cab's body ends at 1.7.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(2.9f, (-0.1f, 1.55f), (1.2f, 1.55f), (1.2f, 2.30f), (-0.1f, 2.33f)), to: 0.78f)
        .Pane(Side((3.3f, 1.56f), (3.2f, 2.4f), (2.24f, 2.26f), (2.24f, 1.56f)), from: 0.95f)
        .Band(Patch.Plastic(), Below(0.88f))
        .Intake(Front(3.0f, (-0.1f, 0.94f), (0.70f, 0.94f), (0.84f, 1.36f), (-0.1f, 1.36f)), Slats(0.07f, bright: true), 0.03f)
        .Lamp(Front(2.9f, Box(0.62f, 0.62f, 1.12f, 0.84f)), Lens(0.72f, 0.71f, 0.05f), Lens(0.85f, 0.71f, 0.05f), Streak(0.022f, 0.66f, 0.80f, 1.08f, 0.80f))
        .Inset(CarSlot.TurnRight, Front(2.9f, Box(0.95f, 0.65f, 1.10f, 0.76f)))
        .SideGap((3.12f, 1.44f), (3.12f, 1.08f), (2.12f, 1.08f), (2.12f, 1.44f)).Handle(2.30f, 1.30f, CarSlot.Accent)
        .Mirror(3.12f, 1.44f, reach: 0.14f, slot: CarSlot.Accent, height: 0.4f).Wipers()
        .Badge(1.16f).Plates("LM 7040", 0.62f, 0).Plate("LM 7040", new(0, 0.84f, -3.71f))
        .Block(Patch.Rubber(), new(0, 2.39f, 3.16f), new(1.56f, 0.07f, 0.22f), onlyNear: true, bevel: 0.03f)
        // Frame, box, tank, guard rails, bumper and lamps.
        .Block(new Patch(CarSlot.Trim, Steel * 0.6f), new(0, 0.78f, -1.0f), new(1.6f, 0.4f, 5.36f))
        .Block(new Patch(CarSlot.Trim, Rail), new(0, 2.13f, -1.02f), new(2.40f, 2.28f, 5.36f), bevel: 0.06f)
        .Block(Patch.Paint(), new(0, 1.02f, -1.02f), new(2.46f, 0.13f, 5.42f), onlyNear: true, bevel: 0.02f)
        .Block(new Patch(CarSlot.Metal), new(0, 0.66f, 0.86f), new(2.16f, 0.5f, 0.9f), onlyNear: true, bevel: 0.1f)
        .Block(new Patch(CarSlot.Trim, Steel * 2.2f), new(0, 0.84f, -0.6f), new(2.26f, 0.1f, 1.8f), onlyNear: true)
        .Block(new Patch(CarSlot.Trim, Steel * 2.2f), new(0, 0.58f, -0.6f), new(2.26f, 0.1f, 1.8f), onlyNear: true)
        .Block(Patch.Rubber(), new(0, 0.62f, -2.8f), new(2.26f, 0.72f, 0.03f), onlyNear: true)
        .Block(new Patch(CarSlot.Trim, Steel * 1.7f), new(0, 0.56f, -3.66f), new(2.2f, 0.13f, 0.1f), onlyNear: true, bevel: 0.03f)
        .Sign(Side(Box(-3.60f, 1.10f, 1.56f, 3.19f)), 1.206f, Canvas, Flank(), pixelsAMetre: 195)
        .Sign(Rear(0, Box(-0.1f, 1.10f, 1.12f, 3.19f)), -3.706f, Canvas, Doors(), pixelsAMetre: 195)
        .TailLamp(0.88f, 0.84f, -3.72f)
        // Marker lamps, which show its outline by night.
        .Sign(Rear(0, Box(0.94f, 3.10f, 1.12f, 3.16f)), -3.712f, Color.Hex(0xFF3418), [], CarSlot.Display)
        .Sign(Front(0, Box(0.94f, 3.12f, 1.12f, 3.18f)), 1.67f, Amber, [], CarSlot.Display)
        .Sign(Side(Box(-3.46f, 0.995f, -3.30f, 1.045f)), 1.236f, Amber, [], CarSlot.Display)
        .Sign(Side(Box(-1.08f, 0.995f, -0.92f, 1.045f)), 1.236f, Amber, [], CarSlot.Display)
        .Sign(Side(Box(1.30f, 0.995f, 1.46f, 1.045f)), 1.236f, Amber, [], CarSlot.Display);

    /// <summary>
    /// 2.145 is the middle of the flank sign, 1.10 to 3.19, and Rivets uses it too. The rails cover
    /// what lies more than 0.97 from it, above 3.115 and below 1.175. Ribs repeat every 0.86, each
    /// a dark line with a light one 0.03 beside it. Road dust comes last to lie over all the rest.
    /// </summary>
    private static Ink[] Flank() =>
    [
        new(Leaf, static at => at.Y - 1.5f - 0.12f * MathF.Sin(at.X * 1.8f)), .. Slice(-2.6f, 2.25f, 0.66f),
        new(Leaf, Lettering.Racy("SUNWARD", -0.15f, 2.5f, 0.58f).And(Lettering.Plain("lemonade from the coast", -0.2f, 1.95f, 0.18f))),
        // The ribs of the wall.
        new(Color.Black.WithAlpha(0.14f), static at => MathF.Abs(MathF.IEEERemainder(at.X, 0.86f)) - 0.012f, 0.02f),
        new(Color.White.WithAlpha(0.3f), static at => MathF.Abs(MathF.IEEERemainder(at.X - 0.03f, 0.86f)) - 0.01f, 0.02f),
        // Rails along both edges, rivets on them and on the ribs, and what the wheels throw up.
        new(Rail * 0.82f, static at => 0.97f - MathF.Abs(at.Y - 2.145f)), new(Color.Black.WithAlpha(0.4f), static at => MathF.Abs(MathF.Abs(at.Y - 2.145f) - 0.965f) - 0.005f, 0.01f),
        new(Steel.WithAlpha(0.8f), Rivets), RoadDust.Print(1.05f, 1.75f),
    ];

    /// <summary>
    /// Returns the distance to the edge of the nearest rivet, negative inside one.
    /// </summary>
    private static float Rivets(Vector2 at)
    {
        // An eighth of the 0.86 between ribs, so the spacing along the rails repeats exactly from
        // rib to rib.
        const float Apart = 0.1075f;
        // IEEERemainder gives the signed offset to the nearest multiple, so the row also holds for
        // negative positions. MathF.Abs folds the two rails into one, with rivets at heights 3.15
        // and 1.14.
        var along = new Vector2(MathF.IEEERemainder(at.X, Apart), MathF.Abs(at.Y - 2.145f) - 1.005f).Length();
        // The columns stand 0.035 to one side of the ribs, clear of their dark lines.
        var up = new Vector2(MathF.IEEERemainder(at.X + 0.035f, 0.86f), MathF.IEEERemainder(at.Y, Apart)).Length();
        // The smaller distance joins both sets, and 0.009 is the rivet's radius. At (0, 3.15)
        // along is about 0, giving -0.009 and a rivet; at (0.05, 3.15) the result is about 0.041
        // and blank.
        return MathF.Min(along, up) - 0.009f;
    }

    /// <summary>
    /// MathF.Abs(at.X) lets one formula serve both doors. The dark frame adds up the overshoot past
    /// x 1.07 and y 3.13 and starts at a total of 0.03, which cuts the corners: (1.09, 3.15) gives
    /// 0.03 - 0.02 - 0.02 = -0.01 and is painted, though neither overshoot alone would do it. The
    /// red warning stripes, 0.12 wide in every 0.24, follow the dust and so stay bright.
    /// </summary>
    private static Ink[] Doors() =>
    [
        new(Leaf, static at => at.Y - 1.6f), .. Slice(0, 2.62f, 0.4f), new(Leaf, Lettering.Racy("SUNWARD", 0, 1.92f, 0.28f)),
        new(Steel, Shapes.Box(0, 2.1f, 0.02f, 3).And(at => 0.03f - MathF.Max(0, MathF.Abs(at.X) - 1.07f) - MathF.Max(0, at.Y - 3.13f))),
        new(Steel * 2.2f, Shapes.Box(-0.78f, 2.1f, 0.03f, 3)
            .And(Shapes.Box(0.78f, 2.1f, 0.03f, 3), Shapes.Box(-0.66f, 1.42f, 0.26f, 0.035f), Shapes.Box(0.66f, 1.42f, 0.26f, 0.035f))),
        // Hinges, and the guides of the locking bars.
        new(Steel, static at => MathF.Max(MathF.Abs(MathF.Abs(at.X) - 1.02f) - 0.07f, MathF.Abs(MathF.IEEERemainder(at.Y - 1.4f, 0.5f)) - 0.022f)),
        new(Steel * 1.4f, static at => MathF.Max(MathF.Abs(MathF.Abs(at.X) - 0.78f) - 0.04f, MathF.Abs(MathF.IEEERemainder(at.Y - 1.32f, 0.85f)) - 0.035f)),
        RoadDust.Print(1.1f, 1.9f),
        new(Color.Hex(0xD02818), static at => MathF.Max(at.Y - 1.24f, MathF.Abs(MathF.IEEERemainder(at.X + at.Y, 0.24f)) - 0.06f)),
    ];

    /// <summary>
    /// The disc goes first, or it would hide the pale rind and the nine spokes. Those are drawn at
    /// unit size around the origin, then scaled, then moved; the other order would scale the centre
    /// too, taking x -2.6 to -1.716 at radius 0.66.
    /// </summary>
    private static Ink[] Slice(float x, float y, float radius) =>
        [new(Lemon, Shapes.Circle(x, y, radius)),
            new(Color.Hex(0xF4EED0), Shapes.Ring(0, 0, 0.85f, 0.08f).And(Shapes.Line(0.06f, 0, 0, 0, 0.85f).Around(9)).Scaled(radius).Moved(x, y))];
}
