using Slipline.Content.Painting;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.LampArtwork;
using static Slipline.Content.Cars.Outline;

namespace Slipline.Content.Cars;

/// <summary>The coast's service bus.</summary>
public static class Bus
{
    private const float Nose = 5.2f, Back = -4.9f, Half = 1.24f;

    public static readonly CarBlueprint Blueprint = new("Bus", new WheelSet(3.1f, -2.7f, 1.07f, 0.48f, 0.30f), Parts)
    {
        Flare = 0, Driver = new(Color.Hex(0x6A4634), Color.Hex(0x100C0A), Color.Hex(0x9CA8B8)),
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

    private static Ring Ring(float nose, float width, float height, float soft) =>
        new(Nose + nose, Back - nose * 0.3f, width * Half, height) { NoseCorner = 0.42f, TailCorner = 0.3f, NoseSquare = 0.9f, TailSquare = 0.92f, Soft = soft };

    private static CarBuilder Parts(CarBuilder car)
    {
        Ink[] line = [new(Color.Hex(0xFFB030), Lettering.Plain("12  LIGHTHOUSE", 0, 2.68f, 0.13f))];
        car.Pane(Front(4.4f, Box(-0.1f, 1.32f, 1.3f, 2.55f)), to: 0.86f).Pane(Side(Box(-4.45f, 1.42f, 4.72f, 2.55f)), from: 0.99f, to: 2.02f);
        for (var z = 3.9f; z > -4; z -= 1.4f) car.Post(z, 0.05f, lean: 0, Patch.Rubber());
        return car
            .Pane(Rear(-4.5f, Box(-0.1f, 1.70f, 0.98f, 2.5f)).Rounded(0.08f))
            .Roof(new Patch(CarSlot.Trim, Color.Hex(0xC8C8C4)), static c => 2.58f - c.Position.Y)
            .Band(Patch.Plastic(), Below(0.62f))
            .Lamp(Front(4.7f, Box(0.66f, 0.70f, 1.18f, 0.92f)), Bulb(0.82f, 0.81f, 0.075f))
            .Inset(CarSlot.TurnRight, Front(4.7f, Box(1.0f, 0.73f, 1.17f, 0.89f)))
            .Lamp(Rear(-4.5f, Box(0.90f, 0.68f, 1.16f, 1.19f)), Bulb(1.03f, 1.05f, 0.09f))
            .Inset(CarSlot.TurnRight, Rear(-4.5f, Box(0.92f, 0.70f, 1.14f, 0.87f)))
            .Vent(Rear(-4.7f, Box(-0.1f, 0.72f, 0.72f, 1.12f)), Slats(0.06f), 0.02f)
            .SideGap((4.72f, 1.2f), (4.72f, 0.62f)).SideGap((3.9f, 1.2f), (3.9f, 0.62f)).SideGap((1.1f, 1.2f), (1.1f, 0.62f)).SideGap((-0.3f, 1.2f), (-0.3f, 0.62f))
            .Block(new Patch(CarSlot.Trim, Color.Hex(0xB4B6B4)), new(0, 3.1f, -1.2f), new(1.5f, 0.16f, 2.4f), onlyNear: true)
            .Block(Patch.Rubber(), new(0, 2.68f, Nose - 0.3f), new(1.7f, 0.26f, 0.3f), onlyNear: true)
            .Sign(Front(0, Box(-0.1f, 2.57f, 0.82f, 2.79f)), Nose - 0.14f, Color.Hex(0x0C0D0F), line, CarSlot.Display)
            .Sign(Rear(0, Box(-0.1f, 2.57f, 0.82f, 2.79f)), Back + 0.02f, Color.Hex(0x0C0D0F), line, CarSlot.Display)
            .Mirror(4.75f, 1.2f, reach: 0.14f, slot: CarSlot.Accent, height: 0.4f)
            .Plates("CL 12", 0.5f, 0.5f);
    }
}
