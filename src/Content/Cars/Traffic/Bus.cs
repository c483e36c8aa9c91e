/*
 * Builds the blueprint of a bus from two lofted surfaces and a chain of fittings. The local Ring
 * helper turns offsets into rings around Nose, Back and Half, and Parts then adds windows, posts,
 * lamps, seams and signs to the builder it is given. Livery and Poster supply painted layers as
 * functions that are negative where the colour goes, and a later layer covers an earlier one.
 */
using Slipline.Content.Painting;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;

namespace Slipline.Content.Cars;

/// <summary>The coast's service bus.</summary>
public static class Bus
{
    /// <summary>
    /// These drive the rings and the end signs only. Windows, posts, lamps and seams in Parts use
    /// fixed positions, so a longer bus needs those moved by hand.
    /// </summary>
    private const float Nose = 5.2f, Back = -4.9f, Half = 1.24f;
    /// <summary>
    /// Kept above Blueprint because static initialisers run in textual order, and Livery, reached
    /// through Parts, reads both colours.
    /// </summary>
    private static readonly Color Pale = Color.Hex(0xE4E6E2), Sun = Color.Hex(0xF0B030);

    /// <summary>
    /// The cabin begins at height 1.25, just under the body's closing ring at 1.27, so no gap opens
    /// at the waist.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Bus", new WheelSet(3.1f, -2.7f, 1.07f, 0.48f, 0.30f), Parts)
    {
        Flare = 0.02f, HasCladding = true, CabinLight = Color.Hex(0xE4ECFF) * 0.24f, Driver = new(Color.Hex(0x6A4634), Color.Hex(0x100C0A), Color.Hex(0x9CA8B8)),
        Body = new LoftedSurface(
            Ring(-0.06f, 0.98f, 0.32f, 1),
            Ring(0, 1, 0.38f, 0.4f),
            Ring(0.03f, 1.005f, 0.80f, 0.6f),
            Ring(0.01f, 1, 1.20f, 0.12f),
            Ring(-0.04f, 0.975f, 1.26f, 0.5f),
            Ring(-0.1f, 0, 1.27f, 1)) { Rows = (5, 14, 4) },
        Cabin = new LoftedSurface(
            Ring(-0.03f, 0.985f, 1.25f, 1),
            Ring(-0.08f, 0.98f, 2.0f, 1),
            Ring(-0.24f, 0.93f, 2.92f, 0.35f),
            Ring(-0.6f, 0.6f, 3.03f, 1),
            Ring(-0.8f, 0, 3.05f, 1)) { Rows = (5, 10, 4) },
    };

    /// <summary>
    /// The tail moves by 0.3 of the nose offset, the other way, so the back leans less than the
    /// front. For nose -0.8 the ring runs from z 4.4 to -4.66; for 0.03 it runs from 5.23 to
    /// -4.909.
    /// </summary>
    private static Ring Ring(float nose, float width, float height, float soft) =>
        new(Nose + nose, Back - nose * 0.3f, width * Half, height) { NoseCorner = 0.42f, TailCorner = 0.3f, NoseSquare = 0.9f, TailSquare = 0.92f, Soft = soft };

    private static CarBuilder Parts(CarBuilder car)
    {
        // Shared by the front and rear displays; its height 2.68 is the middle of their boxes,
        // 2.57 to 2.79.
        Ink[] line = [new(Color.Hex(0xFFB030), Lettering.Plain("12  LIGHTHOUSE", 0, 2.68f, 0.13f))];
        // The side glass is one pane along the whole flank; the posts below divide it into
        // windows.
        car.Pane(Front(4.4f, Box(-0.1f, 1.32f, 1.3f, 2.55f)), to: 0.86f).Pane(Side(Box(-4.45f, 1.42f, 4.72f, 2.55f)), from: 0.99f, to: 2.02f);
        // Gives posts at z 3.9, 2.5, 1.1, -0.3, -1.7 and -3.1. Those at 3.9, 1.1 and -0.3 continue
        // the door seams further down, so shift both together. The result of Post is dropped, so
        // the loop relies on Post changing car itself.
        for (var z = 3.9f; z > -4; z -= 1.4f) car.Post(z, 0.05f, lean: 0, Patch.Rubber());
        // The front display stands at z 5.06, 0.01 ahead of its rubber housing, which spans 4.75
        // to 5.05. In Livery, MathF.Max keeps the slanted stripes, 0.4 wide in every 0.7, to the
        // rear of about -2.2. The yellow line there repeats the pale wave's formula 0.04 higher,
        // so edit both waves alike.
        return car
            .Pane(Rear(-4.5f, Box(-0.1f, 1.70f, 0.98f, 2.5f)).Rounded(0.08f))
            .Roof(new Patch(CarSlot.Trim, Color.Hex(0xC8C8C4)), static c => 2.58f - c.Position.Y)
            .Band(Patch.Plastic(), Below(0.62f))
            .Lamp(Front(4.7f, (0.62f, 0.70f), (1.18f, 0.70f), (1.18f, 0.96f), (0.74f, 0.92f)),
                Lens(0.76f, 0.79f, 0.05f), Lens(0.89f, 0.79f, 0.05f), Streak(0.022f, 0.74f, 0.875f, 1.16f, 0.92f))
            .Inset(CarSlot.TurnRight, Front(4.7f, Box(0.99f, 0.73f, 1.16f, 0.85f)))
            .Vent(Front(4.7f, Box(-0.1f, 0.69f, 0.44f, 0.85f)), Slats(0.04f, bright: true), 0.02f).Wipers()
            .Sticker(Front(4.7f, Box(-0.1f, 0.93f, 0.5f, 1.13f)), new Ink(Color.Hex(0xE6E9EE), Lettering.Racy("COASTLINE", 0, 1.03f, 0.11f)))
            .Sticker(Side(Box(-4.5f, 0.63f, 4.6f, 1.19f)), Livery())
            .Lamp(Rear(-4.5f, Box(0.90f, 0.68f, 1.16f, 1.19f)), Streak(0.03f, 0.94f, 0.92f, 0.94f, 1.15f, 1.12f, 1.15f), Streak(0.02f, 1.0f, 0.92f, 1.0f, 1.09f, 1.12f, 1.09f))
            .Inset(CarSlot.TurnRight, Rear(-4.5f, Box(0.92f, 0.70f, 1.14f, 0.87f)))
            .Vent(Rear(-4.7f, Box(-0.1f, 0.72f, 0.72f, 1.12f)), Slats(0.06f), 0.02f)
            .SideGap((4.72f, 1.2f), (4.72f, 0.62f)).SideGap((3.9f, 1.2f), (3.9f, 0.62f)).SideGap((1.1f, 1.2f), (1.1f, 0.62f)).SideGap((-0.3f, 1.2f), (-0.3f, 0.62f))
            // Flaps over the luggage, the batteries and the engine.
            .SideGap((-1.7f, 0.62f), (-1.7f, 1.16f), (2.4f, 1.16f), (2.4f, 0.62f)).SideGap((-3.4f, 0.62f), (-3.4f, 1.16f), (-4.5f, 1.16f), (-4.5f, 0.62f))
            .RearGap((0.84f, 0.64f), (0.84f, 1.19f), (0, 1.19f))
            .Block(new Patch(CarSlot.Trim, Color.Hex(0xB4B6B4)), new(0, 3.1f, -1.2f), new(1.5f, 0.16f, 2.4f), onlyNear: true)
            .Block(Patch.Rubber(), new(0, 2.68f, Nose - 0.3f), new(1.7f, 0.26f, 0.3f), onlyNear: true)
            .Sign(Front(0, Box(-0.1f, 2.57f, 0.82f, 2.79f)), Nose - 0.14f, Color.Hex(0x0C0D0F), line, CarSlot.Display)
            .Sign(Rear(0, Box(-0.1f, 2.57f, 0.82f, 2.79f)), Back + 0.02f, Color.Hex(0x0C0D0F), line, CarSlot.Display)
            .Sign(Rear(0, Box(-0.1f, 1.30f, 0.84f, 1.63f)), Back - 0.012f, Color.Hex(0xF0C030), Poster())
            .Mirror(4.75f, 1.2f, reach: 0.14f, slot: CarSlot.Accent, height: 0.4f)
            .Plates("CL 12", 0.5f, 0.5f);
    }

    /// <summary>Waves along the flank, with the line's name between the wheels.</summary>
    private static Ink[] Livery() =>
    [
        new(Sun, static at => MathF.Max(at.X + 2.2f + (at.Y - 0.9f) * 0.8f, MathF.Abs(MathF.IEEERemainder(at.X + at.Y * 0.8f, 0.7f)) - 0.2f)),
        new(Pale, static at => at.Y - 0.80f - 0.06f * MathF.Sin(at.X * 1.5f) - 0.03f * at.X),
        new(Sun, static at => MathF.Abs(at.Y - 0.84f - 0.06f * MathF.Sin(at.X * 1.5f) - 0.03f * at.X) - 0.018f),
        new(Pale, Lettering.Racy("COASTLINE", 0.1f, 1.04f, 0.24f)), RoadDust.Print(0.6f, 0.95f),
    ];

    /// <summary>An advertisement under the rear window.</summary>
    private static Ink[] Poster() =>
    [
        new(Color.Hex(0x1C5A48), static at => at.Y - 1.36f - 0.02f * MathF.Sin(at.X * 9)),
        new(Color.Hex(0x1C5A48), Lettering.Racy("SUNWARD", 0, 1.50f, 0.16f)),
    ];
}
