/*
 * Describes one player car as data: its figures and liveries in Car, its shape and paint in
 * Blueprint, and its fittings in Parts. Blueprint is built once and holds Parts as a delegate,
 * while a read of Car makes a new PlayerCar around that same Blueprint. Parts takes a CarBuilder,
 * adds glass, lamps, seams and trim in one chain and returns the result, reading Inside for the
 * cockpit. Lengths share one frame: z runs forward to the nose, y up, and x outward from the
 * middle.
 */
using Slipline.Content.Painting;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>A lowered little pickup with round lamps and a spare wheel in its bed: the campaign's first prize.</summary>
public static class Sprig
{
    /// <summary>
    /// Weight is the one pair that falls, from 1060 to 980; the others rise. The second livery sets
    /// Currency to gems, so its 15 counts gems, while the first leaves Currency at its default. In
    /// the first livery the Sweep ranges stop 0.015 short of each other (0.44 to 0.455, 0.53 to
    /// 0.545), which keeps the stripes apart. The dots of the second repeat its base colour
    /// 0x1C1840, so change the two together.
    /// </summary>
    public static PlayerCar Car => new(7, Blueprint, CarTierLevel.Level1, 215, 5_000)
    {
        IsPrize = true,
        MaxSpeed = (184, 212), Torque = (720, 880), Stability = (66, 82), Brake = (2450, 2950), Weight = (1060, 980),
        Liveries = [
            new(900, Color.Hex(0xE8DFC8), (Color.Hex(0x5A2C14), Sweep(0.2f, 0.44f, -0.5f)), (Color.Hex(0xD85A14), Sweep(0.455f, 0.53f, -0.5f)),
                (Color.Hex(0xF0B020), Sweep(0.545f, 0.60f, -0.5f)), (Color.Hex(0x5A2C14), Writing("33", 0.35f, 0.72f, 0.17f))),
            new(15, Color.Hex(0x1C1840), (Color.Hex(0xE83C8C), Behind(0.2f, 1.2f)), (Color.Hex(0xF8D838), Slashes(0.62f, 3, 0.1f, 1.2f)),
                (Color.Hex(0x1C1840), Dots(-0.6f, -2.6f)))
                { Currency = CurrencyType.gems },
        ],
    };

    /// <summary>
    /// The axles stand at z 1.30 and -1.26. RearRadius and RearWidth override the general wheel
    /// size (0.345 against 0.335, 0.285 against 0.24), so a change to the general figures leaves
    /// the rear wheels as they are.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Sprig", new WheelSet(1.30f, -1.26f, 0.775f, 0.335f, 0.24f) { RearRadius = 0.345f, RearWidth = 0.285f }, Parts)
    {
        // Rings are listed from the bottom up, and profile points inside them from nose to tail as
        // (z, value). Both surfaces end in a ring of half width 0, which closes them along the
        // middle. The lowest body ring climbs from 0.19 at z -1.2 to 0.49 at -2.0, lifting the
        // underside behind the rear axle. The cabin starts at height 0.95, below the body's 1.0 at
        // z 0.5, so the two overlap; it ends at z -0.66 to leave room for the bed.
        Paint = Color.Hex(0x14A08C), Rims = ["Button", "Trident"], Flare = 0.05f, HasCladding = true,
        Body = new LoftedSurface(
            new Ring(1.88f, -1.80f, 0.77f, new((1.9f, 0.18f), (0, 0.18f), (-1.2f, 0.19f), (-1.6f, 0.31f), (-2.0f, 0.49f))) { NoseSquare = 0.85f, TailSquare = 0.92f, TailCorner = 0.25f },
            new Ring(1.99f, -1.91f, 0.835f, new((1.9f, 0.22f), (0, 0.225f), (-1.2f, 0.235f), (-1.6f, 0.36f), (-2.0f, 0.545f)))
                { Soft = 0.4f, NoseSquare = 0.85f, TailSquare = 0.92f, TailCorner = 0.25f },
            new Ring(2.01f, -2.005f, 0.84f, new((1.9f, 0.47f), (0, 0.46f), (-1.3f, 0.47f), (-2.0f, 0.58f)))
                { Soft = 0.3f, NoseSquare = 0.86f, TailSquare = 0.92f, TailCorner = 0.25f },
            new Ring(1.96f, -1.955f, 0.845f, new((1.9f, 0.53f), (0, 0.54f), (-2.0f, 0.59f)))
                { Soft = 0.4f, NoseSquare = 0.88f, TailSquare = 0.94f, TailCorner = 0.25f },
            new Ring(1.97f, -1.98f, 0.85f, new((1.9f, 0.825f), (0.6f, 0.855f), (-2.0f, 0.88f)))
                { Soft = 0.2f, NoseSquare = 0.88f, TailSquare = 0.94f, TailCorner = 0.25f },
            new Ring(1.91f, -1.96f, 0.805f, new((1.9f, 0.885f), (1.2f, 0.935f), (0.5f, 0.96f), (-2.0f, 0.985f)))
                { Soft = 0.4f, NoseSquare = 0.88f, TailSquare = 0.94f, TailCorner = 0.25f },
            new Ring(1.80f, -1.89f, 0.60f, new((1.9f, 0.90f), (1.2f, 0.965f), (0.5f, 0.99f), (-2.0f, 0.99f)))
                { NoseSquare = 0.88f, TailSquare = 0.94f, TailCorner = 0.25f },
            new Ring(1.76f, -1.87f, 0, new((1.9f, 0.905f), (1.2f, 0.975f), (0.5f, 1.0f), (-2.0f, 0.99f))) { TailCorner = 0.25f }) { Rows = (6, 19, 4) },
        Cabin = new LoftedSurface(
            new Ring(1.06f, -0.66f, new((0.8f, 0.735f), (0.2f, 0.77f), (-0.6f, 0.77f)), 0.95f)
                { NoseCorner = 0.3f, TailCorner = 0.16f, NoseSquare = 0.8f, TailSquare = 0.88f },
            new Ring(0.80f, -0.61f, 0.715f, 1.2f) { NoseCorner = 0.28f, TailCorner = 0.16f, NoseSquare = 0.82f, TailSquare = 0.88f },
            new Ring(0.50f, -0.55f, 0.635f, new((0.5f, 1.42f), (0, 1.44f), (-0.5f, 1.43f)))
                { NoseCorner = 0.22f, TailCorner = 0.16f, NoseSquare = 0.86f, TailSquare = 0.88f, Soft = 0.44f },
            new Ring(0.34f, -0.45f, 0.40f, new((0.5f, 1.45f), (0, 1.475f), (-0.5f, 1.46f))) { NoseCorner = 0.2f, TailCorner = 0.16f },
            new Ring(0.26f, -0.40f, 0, new((0.5f, 1.46f), (0, 1.485f), (-0.5f, 1.47f))) { NoseCorner = 0.2f, TailCorner = 0.16f }) { Rows = (6, 6, 4) },
    };

    /// <summary>
    /// DialSpeed 240 stays above 212, the larger MaxSpeed figure in Car; raise it if the car is
    /// made faster than the dial can show.
    /// </summary>
    private static Interior Inside => new(Color.Hex(0xB89868, CabinGrain.Cloth), Color.Hex(0x60F0D0), DialSpeed: 240)
        { Form = DashboardForm.Block, Dashboard = Color.Hex(0x605C54), WheelRim = Color.Hex(0x5C5850), CentreStack = CentreStack.Gauges,
            HasPaleDials = true, Wheel = WheelForm.Classic };

    /// <summary>
    /// The windscreen outline reaches x 0.9, past the cabin's half width of 0.77, so its side edge
    /// comes from the limit 0.78; the side glass begins at 0.93 and the strip between is the
    /// pillar. The bed is the upward-facing Intake from z -1.86 to -0.74, whose first ink returns
    /// -1 everywhere and so fills it before the slats. The spare wheel at z -1.36 with radius 0.31
    /// needs no more than -1.67 to -1.05, inside that opening. The reversing lamp lies within the
    /// tail lamp's box, so move both together.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(0.2f, (-0.1f, 1.01f), (0.9f, 0.985f), (0.9f, 1.375f), (-0.1f, 1.39f)), to: 0.78f)
        .Pane(Side((1.1f, 1.0f), (1.0f, 1.385f), (-0.30f, 1.375f), (-0.38f, 1.01f)), from: 0.93f)
        .Pane(Rear(-0.45f, (-0.1f, 1.09f), (0.54f, 1.09f), (0.48f, 1.35f), (-0.1f, 1.35f)).Rounded(0.04f))
        .Roof(Patch.Accent(), static c => 1.395f - c.Position.Y)
        .Intake(Top(Box(-0.1f, -1.86f, 0.69f, -0.74f)), [new(Color.Hex(0x54575C), static _ => -1), .. Slats(0.09f)], 0.25f)
        .Band(Patch.Plastic(), Below(0.25f))
        .Lamp(Front(1.7f, Box(0.50f, 0.585f, 0.77f, 0.805f)).Rounded(0.06f), Halo(0.635f, 0.695f, 0.078f), Lens(0.635f, 0.695f, 0.058f))
        .Intake(Front(1.7f, Box(-0.1f, 0.595f, 0.47f, 0.795f)).Rounded(0.03f), Slats(0.05f, bright: true), 0.025f)
        .Intake(Front(1.7f, (-0.1f, 0.27f), (0.46f, 0.27f), (0.54f, 0.43f), (-0.1f, 0.43f)), Honeycomb())
        .Blade(1.6f, 2.1f, 0.06f).Blade(-0.8f, 0.86f, 0.07f)
        .Band(Patch.Plastic(), Rear(-1.7f, Box(-0.1f, 0.1f, 0.7f, 0.44f))).Overlay(Patch.Metal(), Rear(-1.7f, Box(-0.1f, 0.44f, 0.60f, 0.592f)))
        .Lamp(Rear(-1.81f, Box(0.655f, 0.64f, 0.83f, 0.90f)).Rounded(0.025f), Halo(0.735f, 0.83f, 0.036f, 0.02f), Halo(0.735f, 0.73f, 0.036f, 0.02f))
        .Inset(CarSlot.ReverseLamp, Rear(-1.81f, Box(0.685f, 0.655f, 0.785f, 0.69f)))
        .Reflector(0.30f, 0.42f, 0.51f).Exhaust(0.50f, 0.475f, 0.045f)
        .SideGap((0.82f, 0.92f), (0.84f, 0.50f), (0.76f, 0.28f), (-0.36f, 0.28f), (-0.42f, 0.6f), (-0.42f, 0.94f))
        .SideGap((-0.70f, 0.27f), (-0.70f, 0.6f), (-0.70f, 0.95f))
        .RearGap((0.62f, 0.96f), (0.62f, 0.605f), (0.0f, 0.605f))
        .Sticker(Rear(-1.81f, Box(-0.1f, 0.62f, 0.58f, 0.88f)),
            [.. Recess(0.75f, 1.06f, 0.21f, shade: 0.12f), new(Color.Hex(0xF0EEE6), Lettering.Racy("S P R I G", 0, 0.75f, 0.125f))])
        .SportsBar(0.66f, -0.76f, 0.96f, 1.36f, -1.42f).SpareWheel(new(0, 0.74f, -1.36f), 0.31f)
        .Wing(-1.86f, 0.99f, 0.68f, 0.14f).HighBrakeLamp(1.40f, -0.59f)
        .Moulding(0.70f, -0.66f, 0.46f).Badge(0.85f).Plates("SP 215", 0.49f, 0.50f)
        .Wipers().Mirror(0.70f, 0.93f, slot: CarSlot.Accent, height: 0.125f).Handle(-0.26f, 0.80f, CarSlot.Metal)
        .Cockpit(-0.02f, 0.53f, Inside);
}
