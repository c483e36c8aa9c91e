using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Workshop;

/// <summary>A light inside a lamp: a shape of its own, or a round projector.</summary>
public readonly record struct Light(CarSlot Slot, Outline? Shape = null, Vector2 Centre = default, float Radius = 0)
{
    public static Light Strip(CarSlot slot, Outline shape) => new(slot, shape);
    public static Light Round(CarSlot slot, float x, float y, float radius) => new(slot, null, new(x, y), radius);
}

public sealed partial class CarBuilder
{
    private static readonly Color ClearLens = new(0.1f, 0.12f, 0.14f, 0.1f);
    private static readonly Color RedLens = new(0.35f, 0.0f, 0.01f, 0.35f);

    /// <summary>Where each lamp shines from, on both sides.</summary>
    public List<(CarSlot Slot, Vector3 Place)> LampPlaces { get; } = [];

    /// <summary>A lamp behind glass: a dark hollow with its lights inside.</summary>
    public CarBuilder Lamp(Outline shape, float depth, params Light[] lights)
    {
        if (!Near)
        {
            // From afar a lamp is its light.
            _body.Cut(_bodyPaint, new Patch(lights[0].Slot), shape.Edges());
            return this;
        }
        var hollow = shape.IsRear ? new Patch(CarSlot.Trim, Color.Hex(0x180405)) : new Patch(CarSlot.Trim, Color.Hex(0x1A1C20));
        _body.Cut(_bodyPaint, hollow, shape.Edges());
        var inside = new List<Patch> { hollow };
        _body.Cover(hollow, new Patch(CarSlot.Lens, shape.IsRear ? RedLens : ClearLens), static c => c.Normal * 0.001f);
        foreach (var light in lights)
        {
            if (light.Shape is not { } strip) continue;
            var patch = new Patch(light.Slot);
            _body.Cut(hollow, patch, strip.Edges());
            inside.Add(patch);
            NotePlace(light.Slot, strip.Middle, shape.IsRear);
        }
        _body.Thin(Fineness);
        _body.Sink(c => c.Normal * -depth, new Patch(CarSlot.Trim, Color.Hex(0x55585F)), [.. inside]);
        var outward = shape.IsRear ? -Vector3.UnitZ : Vector3.UnitZ;
        foreach (var light in lights)
        {
            if (light.Radius <= 0) continue;
            var place = shape.IsRear ? _bodyForm.FromRear(light.Centre.X, light.Centre.Y) : _bodyForm.FromFront(light.Centre.X, light.Centre.Y);
            if (place is not { } front) throw new InvalidOperationException($"No surface behind the light at {light.Centre}.");
            var back = front.Position - outward * depth * 1.3f;
            _body.Tube(new Patch(CarSlot.Metal), back, back + outward * depth, light.Radius, light.Radius * 1.12f);
            _body.Disc(new Patch(light.Slot), back + outward * depth * 0.85f, outward, light.Radius);
            NotePlace(light.Slot, light.Centre, shape.IsRear);
        }
        return this;
    }

    /// <summary>A small round lamp in a square hollow, low in the nose.</summary>
    public CarBuilder FogLamp(float x, float y)
    {
        const float Half = 0.07f;
        return Near
            ? Lamp(Outline.Front(1.3f, (x - Half, y - Half * 0.9f), (x + Half, y - Half * 0.9f), (x + Half, y + Half * 0.9f), (x - Half, y + Half * 0.9f)), 0.04f, Light.Round(CarSlot.Metal, x, y, 0.042f))
            : this;
    }

    /// <summary>A plain tail lamp in a box, for what has no rounded tail.</summary>
    public CarBuilder TailLamp(float x, float y, float z)
    {
        LampPlaces.AddRange([(CarSlot.BrakeLamp, new(x, y, z - 0.03f)), (CarSlot.BrakeLamp, new(-x, y, z - 0.03f)), (CarSlot.TurnRight, new(x + 0.13f, y, z - 0.03f)), (CarSlot.TurnLeft, new(-x - 0.13f, y, z - 0.03f))]);
        if (Near) _body.Block(new Patch(CarSlot.Trim, Color.Hex(0x17181B)), new(x + 0.04f, y, z + 0.02f), new(0.42f, 0.16f, 0.06f));
        _body.Block(new Patch(CarSlot.BrakeLamp), new(x - 0.04f, y, z), new(0.2f, 0.11f, 0.04f));
        _body.Block(new Patch(CarSlot.TurnRight), new(x + 0.14f, y, z), new(0.13f, 0.11f, 0.04f));
        return this;
    }

    private void NotePlace(CarSlot slot, Vector2 at, bool rear)
    {
        if (slot < CarSlot.HeadLamp) return;
        if ((rear ? _bodyForm.FromRear(at.X, at.Y) : _bodyForm.FromFront(at.X, at.Y)) is not { } front) return;
        var place = front.Position + new Vector3(0, 0, rear ? -0.02f : 0.02f);
        LampPlaces.Add((slot, place));
        if (at.X > 0.05f) LampPlaces.Add((slot == CarSlot.TurnRight ? CarSlot.TurnLeft : slot, place with { X = -place.X }));
    }
}
