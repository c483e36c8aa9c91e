using Slipline.Content.Cars.Workshop;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Traffic;

/// <summary>A short lorry: the cab over the front wheels, a box for furniture or flour behind it.</summary>
public static class Lorry
{
    private static readonly Color Canvas = Color.Hex(0xD9D6CC), Steel = Color.Hex(0x3A3D42);

    public static readonly CarBlueprint Blueprint = new("Lorry", new WheelSet(2.55f, -2.2f, 0.98f, 0.47f, 0.30f), Parts)
    {
        Rim = "Saucer", HasRearArches = false, Flare = 0.02f,
        Body = new Shell(
            new Ring(3.44f, 1.72f, 1.06f, 0.42f) { TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.50f, 1.70f, 1.14f, 0.47f) { Soft = 0.4f, TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.52f, 1.70f, 1.15f, 0.95f) { Soft = 0.5f, TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.48f, 1.70f, 1.15f, 1.42f) { Soft = 0.3f, TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.40f, 1.72f, 1.10f, 1.50f) { Soft = 0.5f, TailCorner = 0.1f, NoseCorner = 0.4f, NoseSquare = 0.9f },
            new Ring(3.2f, 1.74f, 0, 1.51f) { TailCorner = 0.1f, NoseCorner = 0.3f }) { Rows = (5, 12, 2) },
        Cabin = new Shell(
            new Ring(3.40f, 1.74f, 1.08f, 1.48f) { NoseCorner = 0.36f, TailCorner = 0.1f, NoseSquare = 0.9f },
            new Ring(3.32f, 1.74f, 1.07f, 1.90f) { NoseCorner = 0.36f, TailCorner = 0.1f, NoseSquare = 0.9f },
            new Ring(3.14f, 1.76f, 1.01f, 2.42f) { NoseCorner = 0.36f, TailCorner = 0.1f, NoseSquare = 0.9f, Soft = 0.4f },
            new Ring(2.9f, 1.8f, 0.6f, 2.52f) { NoseCorner = 0.3f, TailCorner = 0.1f },
            new Ring(2.8f, 1.82f, 0, 2.54f) { NoseCorner = 0.3f, TailCorner = 0.1f }) { Rows = (5, 6, 2) },
    };

    private static CarBuilder Parts(CarBuilder car) => car
        .Pane(Outline.Front(2.9f, (-0.1f, 1.55f), (1.2f, 1.55f), (1.2f, 2.30f), (-0.1f, 2.33f)), to: 0.78f)
        .Pane(Outline.Side((3.3f, 1.56f), (3.2f, 2.4f), (2.24f, 2.26f), (2.24f, 1.56f)), from: 0.95f)
        .Band(new Patch(CarSlot.Trim, Color.Hex(0x26282C)), Outline.Below(0.60f))
        .Intake(Outline.Front(3.0f, (-0.1f, 0.98f), (0.78f, 0.98f), (0.82f, 1.36f), (-0.1f, 1.36f)), depth: 0.05f, bars: 4)
        .Lamp(Outline.Front(2.9f, (0.66f, 0.66f), (1.12f, 0.66f), (1.12f, 0.84f), (0.66f, 0.84f)), 0.05f,
            Light.Round(CarSlot.HeadLamp, 0.80f, 0.75f, 0.065f), Light.Strip(CarSlot.TurnRight, Outline.Front(2.9f, (0.98f, 0.69f), (1.12f, 0.69f), (1.12f, 0.81f), (0.98f, 0.81f))))
        .SideGap((3.12f, 1.46f), (3.12f, 1.10f), (2.12f, 1.10f), (2.12f, 1.46f))
        .Mirror(3.16f, 1.42f, reach: 0.2f, slot: CarSlot.Accent)
        .Plates(0.54f, 0)
        // Frame, box, tail board and lamps.
        .Box(new Patch(CarSlot.Trim, Steel), new(0, 0.78f, -1.0f), new(0.9f, 0.22f, 5.4f))
        .Box(new Patch(CarSlot.Trim, Canvas), new(0, 2.10f, -1.02f), new(2.34f, 2.30f, 5.3f))
        .Box(new Patch(CarSlot.Paint), new(0, 1.03f, -1.02f), new(2.38f, 0.14f, 5.36f))
        .Box(new Patch(CarSlot.Paint), new(0, 3.21f, -1.02f), new(2.38f, 0.08f, 5.36f), onlyNear: true)
        .Box(new Patch(CarSlot.Trim, Steel), new(0, 0.62f, -3.60f), new(2.2f, 0.16f, 0.08f))
        .Box(new Patch(CarSlot.Trim, Color.Hex(0x17181B)), new(0, 2.08f, -3.675f), new(0.02f, 2.1f, 0.012f), onlyNear: true)
        .TailLamp(0.92f, 0.86f, -3.66f);
}
