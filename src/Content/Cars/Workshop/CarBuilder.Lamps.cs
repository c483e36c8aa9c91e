using Slipline.Content.Painting;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

// Lamps of the player's cars lie deep in a dark housing, those of traffic flush in the body. What is behind their glass is printed.
public sealed partial class CarBuilder
{
    private const float LampSeal = 0.012f;
    private const float LampFrame = 0.014f;
    private const float LampDepth = 0.022f;

    private Patch? _lastLamp;

    /// <summary>Where each lamp shines from, on both sides.</summary>
    public List<(CarSlot Slot, Vector3 Place)> LampPlaces { get; } = [];

    /// <summary>A head lamp or a tail lamp, as the shape's view says.</summary>
    public CarBuilder Lamp(Outline shape, params Ink[][] lights)
    {
        var (slot, ground) = shape.IsRear ? (CarSlot.BrakeLamp, Color.Hex(0x383838)) : (CarSlot.HeadLamp, Color.Hex(0x1C1E24));
        _lastLamp = Printed(
            slot,
            shape,
            ground,
            [.. lights.SelectMany(static inks => inks), new(Color.Black, at => -shape.Beyond(at) - LampSeal)]
        );
        var isHoused = Near && PrintedDriver == null;
        var housing = Patch.Rubber();
        if (isHoused)
            _body.Cut(_skin, housing, shape.At(_detail).Edges(LampFrame));
        _body.Cut(isHoused ? [housing] : _skin, _lastLamp, shape.At(_detail).Edges());
        if (isHoused)
        {
            _body.Thin(Fineness, Shine);
            _body.Sink(static glass => -glass.Normal * LampDepth, housing, _lastLamp);
        }
        NotePlace(slot, shape);
        return this;
    }

    /// <summary>A turn or a reversing light within the lamp before it.</summary>
    public CarBuilder Inset(CarSlot slot, Outline shape)
    {
        if (Near)
            _body.Cut([_lastLamp!], Fluted(slot, shape), shape.Edges());
        NotePlace(slot, shape);
        return this;
    }

    /// <summary>The brake light in the middle, under the roof's edge or on the boot.</summary>
    public CarBuilder HighBrakeLamp(float y, float z, float halfWidth = 0.16f)
    {
        if (Near)
            _body.Block(
                Fluted(CarSlot.BrakeLamp, Outline.Rear(0, Outline.Box(-0.1f, y - 0.01f, halfWidth, y + 0.01f))),
                new(halfWidth / 2, y, z + 0.02f),
                new(halfWidth, 0.018f, 0.04f)
            );
        return this;
    }

    /// <summary>Plain lamps in a box, for what has no rounded tail.</summary>
    public CarBuilder TailLamp(float x, float y, float z)
    {
        if (Near)
            _body.Block(Patch.Rubber(), new(x + 0.04f, y, z + 0.035f), new(0.44f, 0.17f, 0.06f));
        foreach (
            var (slot, from, to) in ((CarSlot, float, float)[])
                [(CarSlot.BrakeLamp, x - 0.16f, x + 0.09f), (CarSlot.TurnRight, x + 0.11f, x + 0.24f)]
        )
        {
            var middle = new Vector3((from + to) / 2, y, z);
            _body.Board(
                Fluted(slot, Outline.Rear(0, Outline.Box(from, y - 0.065f, to, y + 0.065f))),
                middle,
                new((to - from) / 2, 0.065f),
                -Vector3.UnitZ
            );
            NotePlace(slot, middle);
        }
        return this;
    }

    private Patch Fluted(CarSlot slot, Outline shape) =>
        Printed(slot, shape, Color.Hex(0xC8C8C8), LampArtwork.Bulb(shape.Middle.X, shape.Middle.Y, 0.04f));

    private void NotePlace(CarSlot slot, Outline shape)
    {
        // A lamp across the whole tail shines from its ends.
        var at = shape.CrossesMiddle ? shape.Middle with { X = shape.Span.High.X * 0.75f } : shape.Middle;
        if ((shape.IsRear ? _bodyForm.FromRear(at.X, at.Y) : _bodyForm.FromFront(at.X, at.Y)) is { } glass)
            NotePlace(slot, glass.Position);
        else if (Near)
            throw new InvalidOperationException($"No surface behind the lamp at {at}.");
    }

    private void NotePlace(CarSlot slot, Vector3 glass)
    {
        var place = glass + new Vector3(0, 0, MathF.Sign(glass.Z) * 0.1f);
        LampPlaces.AddRange([(slot, place), (slot == CarSlot.TurnRight ? CarSlot.TurnLeft : slot, place with { X = -place.X })]);
    }
}
