/*
 * Builds three traffic cars that share wheels, lower body and front end. Doors adds what they have
 * in common, from the windscreen to the number plates; Boot then adds the rear of the Saloon and
 * Taxi, while the Estate chains its own. Taxi is a copy of Saloon with a new name, paint, driver
 * and Parts. Fields are initialised from top to bottom, so Saloon has to stay above Taxi.
 */
using Slipline.Content.Painting;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;

namespace Slipline.Content.Cars;

/// <summary>Ordinary traffic cars: one body as a saloon, an estate and a taxi.</summary>
public static class FamilyCars
{
    /// <summary>Roof, checks and lettering of the taxi, which is white: a yellow one would look like the player's first car.</summary>
    private static readonly Color CabBlue = Color.Hex(0x0E4E66);

    /// <summary>
    /// Doors runs first and Boot continues on the builder it returns. The antenna at z -0.80 stands
    /// just ahead of the roof's rear end at -0.84; the Estate's longer roof puts it at -1.50
    /// instead.
    /// </summary>
    public static readonly CarBlueprint Saloon = new("Saloon", Wheels, car => Boot(Doors(car, "KT 4071")).Antenna(-0.80f))
    {
        // The nose ends of the rings retreat from 1.08 to 0.04 and the tail ends from -1.78 to
        // -0.84 as they rise, which gives the slopes of both windows. The Estate repeats the nose
        // values.
        Body = Body, Flare = 0.02f, HasCladding = true,
        Driver = new(Color.Hex(0xA87C62), Color.Hex(0x5A3418), Color.Hex(0x3C7088)) { HasLongHair = true },
        Cabin = new LoftedSurface(
            new Ring(1.08f, -1.78f, new((0.7f, 0.72f), (0, 0.765f), (-1.1f, 0.74f), (-1.6f, 0.66f)), 0.95f)
                { NoseCorner = 0.38f, TailCorner = 0.34f, NoseSquare = 0.82f },
            new Ring(0.74f, -1.50f, new((0.5f, 0.68f), (-0.3f, 0.715f), (-1.2f, 0.67f)), new((0.7f, 1.16f), (0, 1.18f), (-1.5f, 1.16f)))
                { NoseCorner = 0.36f, TailCorner = 0.34f, NoseSquare = 0.82f },
            new Ring(0.28f, -1.06f, new((0.1f, 0.57f), (-0.4f, 0.60f), (-1.0f, 0.56f)), new((0.3f, 1.355f), (-0.4f, 1.405f), (-1.0f, 1.36f)))
                { NoseCorner = 0.3f, TailCorner = 0.32f, NoseSquare = 0.86f, Soft = 0.5f },
            new Ring(0.12f, -0.90f, new((0.0f, 0.36f), (-0.9f, 0.35f)), new((0.3f, 1.395f), (-0.4f, 1.45f), (-1.0f, 1.395f)))
                { NoseCorner = 0.28f, TailCorner = 0.28f },
            new Ring(0.04f, -0.84f, 0, new((0.3f, 1.405f), (-0.4f, 1.46f), (-1.0f, 1.405f))) { NoseCorner = 0.28f, TailCorner = 0.28f }) { Rows = (5, 6, 4) },
    };

    /// <summary>
    /// Boot is left out because its lid, short side glass and low lamps do not fit this tail. The
    /// side glass runs back to z -1.86 instead of -1.24, so a second post at -1.18 divides it. The
    /// turn signal box lies inside the lamp outline and has to move with it.
    /// </summary>
    public static readonly CarBlueprint Estate = new("Estate", Wheels, car => Doors(car, "MW 926")
        .Pane(Side((1.1f, 0.96f), (1.0f, 1.36f), (-1.66f, 1.32f), (-1.86f, 1.10f), (-1.74f, 1.0f)), from: 0.93f, to: 2.2f).Post(-0.38f, patch: Patch.Rubber()).Post(-1.18f, patch: Patch.Rubber())
        .Pane(Rear(-1.6f, (-0.1f, 1.04f), (0.62f, 1.04f), (0.54f, 1.34f), (-0.1f, 1.36f)))
        .RoofRack(0.50f, 0.0f, -1.62f, 1.455f, bars: 2)
        .Lamp(Rear(-1.9f, (0.62f, 0.72f), (0.9f, 0.72f), (0.9f, 0.96f), (0.55f, 0.95f)),
            Streak(0.02f, 0.60f, 0.925f, 0.84f, 0.93f, 0.84f, 0.80f), Streak(0.016f, 0.65f, 0.885f, 0.78f, 0.888f))
        .Inset(CarSlot.TurnRight, Rear(-1.9f, Box(0.64f, 0.74f, 0.88f, 0.785f)))
        .Band(Patch.Metal(), Rear(-2.0f, Box(-0.1f, 0.81f, 0.46f, 0.835f)))
        .RearGap((0.60f, 0.96f), (0.58f, 0.62f), (0.0f, 0.62f)).Name("Marlow", 0.875f, isBright: true).Antenna(-1.50f).RearWiper((0.01f, 1.05f), (0.36f, 1.09f))
        .RoofSpoiler(-1.62f, -1.93f, 0.46f, 0.0f, CarSlot.Paint))
    {
        // The nose values and nose corners match the Saloon's cabin ring by ring, since Doors
        // draws one windscreen for both. Change them in both cabins; only the tails differ,
        // reaching -2.14 here.
        Body = Body, Flare = 0.02f, HasCladding = true,
        Driver = new(Color.Hex(0xB08468), Color.Hex(0x2A1C14), Color.Hex(0x9C8C64)) { HasSunglasses = true },
        Cabin = new LoftedSurface(
            new Ring(1.08f, -2.14f, new((0.7f, 0.72f), (0, 0.765f), (-1.9f, 0.73f)), 0.95f) { NoseCorner = 0.38f, TailCorner = 0.24f, NoseSquare = 0.82f },
            new Ring(0.74f, -2.06f, new((0.5f, 0.68f), (-0.3f, 0.715f), (-1.8f, 0.69f)), new((0.7f, 1.16f), (0, 1.18f), (-2.0f, 1.17f)))
                { NoseCorner = 0.36f, TailCorner = 0.24f, NoseSquare = 0.82f },
            new Ring(0.28f, -1.90f, new((0.1f, 0.57f), (-0.4f, 0.60f), (-1.7f, 0.57f)), new((0.3f, 1.355f), (-0.4f, 1.405f), (-1.8f, 1.37f)))
                { NoseCorner = 0.3f, TailCorner = 0.22f, NoseSquare = 0.86f, Soft = 0.5f },
            new Ring(0.12f, -1.72f, new((0.0f, 0.36f), (-1.6f, 0.35f)), new((0.3f, 1.395f), (-0.4f, 1.45f), (-1.8f, 1.41f)))
                { NoseCorner = 0.28f, TailCorner = 0.2f },
            new Ring(0.04f, -1.66f, 0, new((0.3f, 1.405f), (-0.4f, 1.46f), (-1.8f, 1.42f))) { NoseCorner = 0.28f, TailCorner = 0.2f }) { Rows = (5, 7, 4) },
    };

    /// <summary>
    /// The copy keeps Saloon's Body, Cabin and wheels, but replacing Parts also drops its plate and
    /// antenna. The checks come from the sign of two multiplied sines: at 63 a square is pi / 63,
    /// about 0.05, so the band of 0.05 either side of 0.66 holds two rows. Dividing by 63 brings
    /// the product to the scale of a length. At (0.025, 0.635) it gives about -0.016 and is blue;
    /// at (0.025, 0.685) about 0.016 and stays blank.
    /// </summary>
    public static readonly CarBlueprint Taxi = Saloon with
    {
        Name = "Taxi", Paint = Color.Hex(0xE8E6DE),
        Driver = new(Color.Hex(0x7C523C), Color.Hex(0x14100E), Color.Hex(0xB0B4B8)) { Cap = Color.Hex(0x3C4450) },
        Parts = car => Boot(Doors(car, "TX 55"))
            .Roof(new Patch(CarSlot.Trim, CabBlue), static c => 1.36f - c.Position.Y)
            .Sticker(Side(Box(-0.85f, 0.60f, 0.9f, 0.72f)),
                new Ink(CabBlue, static at => MathF.Max(MathF.Abs(at.Y - 0.66f) - 0.05f, MathF.Sin(at.X * 63) * MathF.Sin((at.Y - 0.66f) * 63) / 63)))
            .Sticker(Side(Box(-0.85f, 0.42f, 0.9f, 0.57f)), new Ink(CabBlue, Lettering.Racy("HARBOUR CABS", 0, 0.495f, 0.095f)))
            .Block(Patch.Plastic(), new(0, 1.525f, -0.35f), new(0.44f, 0.15f, 0.12f))
            .Sign(Front(0, TaxiSign), -0.285f, Color.Hex(0xFFE9A0), [new(Color.Black, Lettering.Plain("TAXI", 0, 1.53f, 0.085f))], CarSlot.Display, 300)
            .Sign(Rear(0, TaxiSign), -0.415f, Color.Hex(0xFFE9A0), [new(Color.Black, Lettering.Plain("TAXI", 0, 1.53f, 0.085f))], CarSlot.Display, 300),
    };

    /// <summary>
    /// Fits the roof box in Parts, which spans x 0.22 either way and y 1.45 to 1.60. The lettering
    /// at 1.53 is the middle of this outline, and the faces at z -0.285 and -0.415 stand 0.005
    /// clear of the box.
    /// </summary>
    private static (float, float)[] TaxiSign => Box(-0.1f, 1.465f, 0.21f, 1.595f);
    /// <summary>
    /// A property, as is Body: a static field down here would still be unset when the initialisers
    /// of Saloon and Estate read it.
    /// </summary>
    private static WheelSet Wheels => new(1.40f, -1.30f, 0.775f, 0.335f, 0.21f);

    /// <summary>
    /// Half widths are given at z 1.4, 0 and about -1.3, in line with the axles, so moving the
    /// wheels means moving these points too. The fourth ring narrows from 0.88 at the front axle to
    /// 0.81 at the doors, while the ring above it stays at 0.886 there; that hollow under a ledge
    /// forms the shoulder line. The last ring has half width 0 and closes the bonnet and boot.
    /// </summary>
    private static LoftedSurface Body => new(
        new Ring(2.10f, -2.14f, 0.79f, new((2.1f, 0.18f), (0, 0.18f), (-2.1f, 0.25f))),
        new Ring(2.18f, -2.22f, new((1.4f, 0.87f), (0, 0.86f), (-1.3f, 0.87f)), new((2.1f, 0.22f), (0, 0.23f), (-2.1f, 0.30f))) { Soft = 0.4f },
        new Ring(2.20f, -2.31f, new((1.4f, 0.875f), (0, 0.835f), (-1.3f, 0.875f), (-2.1f, 0.86f)), new((2.1f, 0.41f), (0.4f, 0.36f), (-1.3f, 0.46f), (-2.2f, 0.55f)))
            { Soft = 0.6f },
        new Ring(2.235f, -2.265f, new((1.4f, 0.88f), (0, 0.81f), (-1.3f, 0.885f)), new((2.1f, 0.57f), (0, 0.58f), (-2.2f, 0.64f))) { Soft = 0.4f },
        new Ring(2.19f, -2.265f, new((1.4f, 0.885f), (0, 0.886f), (-1.3f, 0.91f)),
            new((2.1f, 0.70f), (1.3f, 0.765f), (0, 0.75f), (-1.3f, 0.80f), (-2.2f, 0.87f))) { Soft = 0.1f },
        new Ring(2.08f, -2.275f, new((1.4f, 0.80f), (0, 0.80f), (-1.3f, 0.805f)),
            new((2.1f, 0.755f), (1.3f, 0.87f), (0.4f, 0.915f), (-1.0f, 0.95f), (-1.8f, 0.965f), (-2.2f, 1.005f))) { Soft = 0.4f },
        new Ring(1.92f, -2.15f, new((1.4f, 0.51f), (0.4f, 0.60f), (-1.7f, 0.57f)),
            new((2.1f, 0.775f), (1.3f, 0.905f), (0.5f, 0.96f), (-1.3f, 1.0f), (-1.8f, 0.985f), (-2.15f, 1.0f))),
        new Ring(1.84f, -1.85f, 0, new((2.1f, 0.78f), (1.3f, 0.92f), (0.5f, 0.975f), (-1.3f, 1.005f), (-1.85f, 0.985f)))) { Rows = (5, 16, 4) };

    /// <summary>
    /// The post at z -0.38 meets the top of the seam between the doors, drawn in Doors. The boot
    /// lid's outline is in two pieces: TopGap runs across the deck to the tail at x 0.60, and
    /// RearGap goes on down from x 0.56.
    /// </summary>
    private static CarBuilder Boot(CarBuilder car) => car
        .Pane(Rear(-0.9f, (-0.1f, 1.05f), (0.9f, 1.05f), (0.9f, 1.33f), (-0.1f, 1.35f)), from: 2.36f).Frames(CarSlot.Metal)
        .Pane(Side((1.1f, 0.96f), (1.0f, 1.36f), (-0.80f, 1.32f), (-1.24f, 1.10f), (-1.18f, 1.015f)).Rounded(0.05f), from: 0.93f).Post(-0.38f, patch: Patch.Rubber())
        .Lamp(Rear(-1.9f, (0.42f, 0.765f), (0.9f, 0.75f), (0.9f, 0.895f), (0.36f, 0.885f)),
            Streak(0.02f, 0.40f, 0.862f, 0.90f, 0.868f), Streak(0.016f, 0.50f, 0.825f, 0.64f, 0.828f))
        .Inset(CarSlot.TurnRight, Rear(-1.9f, Box(0.66f, 0.768f, 0.89f, 0.808f)))
        .Band(Patch.Rubber(), Rear(-2.0f, Box(-0.1f, 0.838f, 0.42f, 0.88f)))
        .RearGap((0.56f, 0.76f), (0.53f, 0.64f), (0.0f, 0.64f)).HighBrakeLamp(1.348f, -0.985f, 0.12f)
        .TopGap((0.0f, -1.80f), (0.64f, -1.74f), (0.60f, -2.24f))
        .Name("Marlow", 0.925f, isBright: true);

    /// <summary>
    /// Holds only what fits all three cars, so a change here shows on each of them; number goes to
    /// the plates. The sill band is painted below 0.33, and behind z -1.6 its edge climbs by 0.22 a
    /// unit: at z -2.1 it stands at 0.33 + 0.5 * 0.22 = 0.44. When car.Near is false the function
    /// returns 1, which lies outside, so nothing is painted. One seam encloses both doors, a second
    /// at about z -0.36 parts them, and each has its handle near its rear edge.
    /// </summary>
    private static CarBuilder Doors(CarBuilder car, string number) => car
        .Pane(Front(0.0f, (-0.1f, 0.99f), (0.9f, 0.96f), (0.9f, 1.345f), (-0.1f, 1.38f)), to: 0.78f)
        // The paint is dark there anyway, which is enough from afar.
        .Band(Patch.Plastic(), [c => car.Near ? c.Position.Y - 0.33f - MathF.Max(0, -1.6f - c.Position.Z) * 0.22f : 1])
        .Band(Patch.Plastic(), Rear(-1.85f, (-0.1f, 0.1f), (0.88f, 0.1f), (0.74f, 0.45f), (-0.1f, 0.45f)))
        .Lamp(Front(1.6f, (0.44f, 0.625f), (0.85f, 0.645f), (0.86f, 0.76f), (0.46f, 0.715f)),
            Lens(0.54f, 0.665f, 0.027f), Lens(0.64f, 0.672f, 0.027f), Streak(0.016f, 0.47f, 0.70f, 0.84f, 0.742f))
        .Inset(CarSlot.TurnRight, Front(1.6f, Box(0.72f, 0.655f, 0.84f, 0.715f)))
        .Intake(Front(1.7f, (-0.1f, 0.575f), (0.36f, 0.575f), (0.42f, 0.70f), (-0.1f, 0.70f)), Slats(0.03f, bright: true), 0.02f, new Patch(CarSlot.Trim, Color.Hex(0xB0B4BA)))
        .Intake(Front(1.5f, (-0.1f, 0.26f), (0.72f, 0.26f), (0.60f, 0.42f), (-0.1f, 0.42f)), Honeycomb(), 0.03f)
        .SideGap((0.94f, 0.89f), (0.98f, 0.50f), (0.92f, 0.28f), (-0.78f, 0.28f), (-0.90f, 0.62f), (-1.10f, 0.82f), (-1.16f, 1.03f))
        .SideGap((-0.34f, 0.28f), (-0.34f, 0.6f), (-0.38f, 0.97f)).RoofChannel((0.46f, 0.10f), (0.475f, -0.92f))
        .Crease((0.93f, 0.757f), (0, 0.752f), (-1.04f, 0.787f)).Repeater(1.02f, 0.70f).FuelFlap(-1.62f, 0.84f)
        .TopGap((0.75f, 0.92f), (0.72f, 1.45f), (0.54f, 1.90f), (0.0f, 2.0f))
        .Mirror(0.70f, 0.91f).Handle(-0.18f, 0.80f, CarSlot.Metal).Handle(-0.92f, 0.82f, CarSlot.Metal)
        .Moulding(0.80f, -0.74f, 0.33f, 0.035f, CarSlot.Metal).Wipers()
        .Reflector(0.44f, 0.58f, 0.50f).Exhaust(0.46f, 0.34f, 0.036f, 0.015f)
        .Badge(0.64f).Plates(number, 0.47f, 0.70f);
}
