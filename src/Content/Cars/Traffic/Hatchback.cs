/*
 * Builds the blueprint of a small traffic car in one static field and one method. Blueprint lofts
 * the lower body and the cabin from stacked rings and holds Parts as a delegate. Parts receives a
 * CarBuilder, cuts windows and seams into those surfaces, adds lamps and trim, and returns the
 * builder. Its outlines use the same coordinates as the rings, so a change of shape has to be
 * followed there by hand.
 */
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;

namespace Slipline.Content.Cars;

/// <summary>A small car with three doors and a black roof.</summary>
public static class Hatchback
{
    /// <summary>
    /// Rings go from the sill upward, and both surfaces end with half width 0 to close on the
    /// middle line. Width points sit at z 1.2 and -1.2, beside the axles at 1.22 and -1.20. Between
    /// them the fourth ring draws in to 0.785 while the fifth keeps 0.852, which leaves a ledge
    /// above the doors. The cabin starts at height 0.99, under the body's 1.02 at z 0.5, so they
    /// overlap. Its tail goes from -1.83 to only -1.34 at the roof, for a steep tailgate.
    /// </summary>
    public static readonly CarBlueprint Blueprint = new("Hatchback", new WheelSet(1.22f, -1.20f, 0.745f, 0.32f, 0.20f), Parts)
    {
        Flare = 0.03f, HasCladding = true,
        Driver = new(Color.Hex(0x8C5C44), Color.Hex(0x14100E), Color.Hex(0xC89838)) { HasSunglasses = true, HasLongHair = true },
        Body = new LoftedSurface(
            new Ring(1.86f, -1.82f, 0.76f, new((1.9f, 0.19f), (0, 0.19f), (-1.8f, 0.24f))),
            new Ring(1.94f, -1.89f, new((1.2f, 0.835f), (0, 0.825f), (-1.2f, 0.835f)), new((1.9f, 0.23f), (0, 0.24f), (-1.8f, 0.29f))) { Soft = 0.4f },
            new Ring(1.965f, -1.96f, new((1.2f, 0.84f), (0, 0.805f), (-1.2f, 0.85f), (-1.8f, 0.84f)), new((1.9f, 0.42f), (0.4f, 0.37f), (-1.2f, 0.46f), (-1.9f, 0.52f)))
                { Soft = 0.6f },
            new Ring(1.985f, -1.93f, new((1.2f, 0.845f), (0, 0.785f), (-1.2f, 0.86f)), new((1.9f, 0.60f), (0, 0.59f), (-1.9f, 0.66f))) { Soft = 0.4f },
            new Ring(1.94f, -1.93f, new((1.2f, 0.85f), (0, 0.852f), (-1.2f, 0.885f)), new((1.9f, 0.75f), (1.1f, 0.80f), (0, 0.79f), (-1.2f, 0.84f), (-1.9f, 0.90f))) { Soft = 0.15f },
            new Ring(1.82f, -1.91f, new((1.2f, 0.76f), (0, 0.765f), (-1.2f, 0.78f)), new((1.9f, 0.82f), (1.1f, 0.92f), (0.4f, 0.96f), (-1.0f, 1.0f), (-1.9f, 1.02f))) { Soft = 0.4f },
            new Ring(1.66f, -1.82f, new((1.2f, 0.50f), (0.4f, 0.58f), (-1.5f, 0.56f)), new((1.9f, 0.84f), (1.1f, 0.96f), (0.5f, 1.01f), (-1.2f, 1.04f), (-1.84f, 1.03f))),
            new Ring(1.58f, -1.72f, 0, new((1.9f, 0.85f), (1.1f, 0.975f), (0.5f, 1.02f), (-1.2f, 1.045f), (-1.74f, 1.03f)))) { Rows = (5, 14, 4) },
        Cabin = new LoftedSurface(
            new Ring(1.02f, -1.83f, new((0.6f, 0.69f), (0, 0.735f), (-1.6f, 0.71f)), 0.99f) { NoseCorner = 0.38f, TailCorner = 0.26f, NoseSquare = 0.82f },
            new Ring(0.72f, -1.73f, new((0.5f, 0.655f), (-0.3f, 0.69f), (-1.5f, 0.665f)), new((0.7f, 1.20f), (0, 1.22f), (-1.7f, 1.21f)))
                { NoseCorner = 0.36f, TailCorner = 0.26f, NoseSquare = 0.82f },
            new Ring(0.28f, -1.55f, new((0.1f, 0.56f), (-0.4f, 0.595f), (-1.4f, 0.56f)), new((0.3f, 1.42f), (-0.4f, 1.47f), (-1.5f, 1.43f)))
                { NoseCorner = 0.3f, TailCorner = 0.22f, NoseSquare = 0.86f, Soft = 0.5f },
            new Ring(0.12f, -1.40f, new((0.0f, 0.36f), (-1.3f, 0.35f)), new((0.3f, 1.46f), (-0.4f, 1.515f), (-1.4f, 1.475f))) { NoseCorner = 0.28f, TailCorner = 0.2f },
            new Ring(0.04f, -1.34f, 0, new((0.3f, 1.47f), (-0.4f, 1.525f), (-1.4f, 1.485f))) { NoseCorner = 0.28f, TailCorner = 0.2f }) { Rows = (5, 6, 4) },
    };

    /// <summary>
    /// The windscreen is cut off by its limit 0.78, not by the outline, whose x 0.9 lies beyond the
    /// cabin's 0.735; the side glass starts at 0.93 and leaves a pillar. The sill band reads
    /// car.Near when it is evaluated: at height 0.30 it gives -0.04 and paints, but from afar it
    /// gives 1 and paints nothing. The high brake lamp at z -1.60 sits by the rear end of the roof
    /// spoiler, -1.62, so shift them together. Each turn signal box likewise lies inside its lamp's
    /// outline.
    /// </summary>
    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Front(0.0f, (-0.1f, 1.04f), (0.9f, 1.01f), (0.9f, 1.41f), (-0.1f, 1.44f)), to: 0.78f)
        .Pane(Side((1.04f, 1.01f), (0.94f, 1.43f), (-1.22f, 1.38f), (-1.42f, 1.20f), (-1.26f, 1.07f)), from: 0.93f, to: 2.16f).Post(-0.46f, patch: Patch.Rubber())
        .Pane(Rear(-1.3f, (-0.1f, 1.10f), (0.60f, 1.10f), (0.52f, 1.40f), (-0.1f, 1.42f)))
        .Roof(Patch.Accent(), static c => 1.415f - c.Position.Y)
        .Band(Patch.Plastic(), [c => car.Near ? c.Position.Y - 0.34f : 1])
        .Band(Patch.Plastic(), Rear(-1.6f, (-0.1f, 0.1f), (0.88f, 0.1f), (0.74f, 0.46f), (-0.1f, 0.46f)))
        .Lamp(Front(1.3f, (0.46f, 0.66f), (0.82f, 0.69f), (0.83f, 0.83f), (0.50f, 0.79f)), Halo(0.60f, 0.73f, 0.044f), Lens(0.60f, 0.73f, 0.026f), Streak(0.016f, 0.70f, 0.80f, 0.81f, 0.812f))
        .Inset(CarSlot.TurnRight, Front(1.3f, Box(0.70f, 0.705f, 0.81f, 0.775f)))
        .Intake(Front(1.5f, (-0.1f, 0.685f), (0.40f, 0.685f), (0.42f, 0.735f), (-0.1f, 0.735f)), Slats(0.03f), 0.02f)
        .Intake(Front(1.4f, (-0.1f, 0.28f), (0.60f, 0.28f), (0.48f, 0.42f), (-0.1f, 0.42f)), Honeycomb(), 0.03f)
        .Lamp(Rear(-1.6f, (0.62f, 0.74f), (0.9f, 0.74f), (0.9f, 0.98f), (0.60f, 0.98f)), Halo(0.71f, 0.90f, 0.045f, 0.02f), Streak(0.018f, 0.66f, 0.81f, 0.84f, 0.81f))
        .Inset(CarSlot.TurnRight, Rear(-1.6f, Box(0.64f, 0.752f, 0.87f, 0.79f)))
        .RearGap((0.58f, 0.99f), (0.56f, 0.60f), (0.0f, 0.60f)).HighBrakeLamp(1.425f, -1.60f, 0.14f)
        .SideGap((0.86f, 0.93f), (0.92f, 0.50f), (0.86f, 0.29f), (-0.54f, 0.29f), (-0.62f, 0.62f), (-0.50f, 1.05f))
        .TopGap((0.68f, 0.95f), (0.64f, 1.40f), (0.48f, 1.70f), (0.0f, 1.78f))
        .Crease((0.84f, 0.796f), (0, 0.792f), (-0.9f, 0.82f)).Mirror(0.64f, 0.95f, slot: CarSlot.Accent).Handle(-0.36f, 0.86f, CarSlot.Metal).Repeater(0.98f, 0.74f).FuelFlap(-1.42f, 0.88f)
        .RoofSpoiler(-1.30f, -1.62f, 0.46f, -0.015f).Wipers().RearWiper((0.01f, 1.11f), (0.34f, 1.15f)).Name("Pippin", 0.93f, isBright: true)
        .Reflector(0.42f, 0.56f, 0.51f).Exhaust(0.44f, 0.34f, 0.034f, 0.015f)
        .Badge(0.80f).Plates("PN 2083", 0.50f, 0.72f);
}
