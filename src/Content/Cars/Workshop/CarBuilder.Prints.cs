using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

// Printed parts: emblems, names, number plates, company signs.
public sealed partial class CarBuilder
{
    private const float PlateWidth = 0.40f;
    private const float PlateHeight = 0.092f;
    private const float PlatePixelsAMetre = 560;
    private const float StickerLift = 0.004f;

    private Func<Vector2, Vector2>? _plates;

    /// <summary>Where the atlas holds the number plates. Known once all details have been added to it.</summary>
    public NumberPlates NumberPlates
    {
        get
        {
            var atlas = new Vector2(PrintSheet.Width, _prints.Height);
            return _plates == null
                ? default
                : new(
                    _plates(new(-PlateWidth / 2, PlateHeight / 2)) / atlas,
                    new Vector2(PlateWidth, PlateHeight) * PlatePixelsAMetre / atlas
                );
        }
    }

    /// <summary>Prints inks on the body within a shape. A shape that crosses the car's middle becomes one picture, not two mirrored ones.</summary>
    public CarBuilder Sticker(Outline shape, params Ink[] inks)
    {
        if (!Near)
            return this;
        var sticker = Printed(CarSlot.Sticker, shape, Color.Clear, inks, isReadable: shape.CrossesMiddle || shape.IsSide);
        var copy = _body.Copy();
        copy.Cut(_skin, sticker, shape.Edges());
        copy.Triangles.RemoveAll(triangle => triangle.Patch != sticker);
        copy.Thin(Fineness, 0.9f);
        _body.Append(copy, static corner => corner with { Position = corner.Position + corner.Normal * StickerLift });
        return this;
    }

    public CarBuilder Badge(float y) =>
        Sticker(Outline.Front(1, Outline.Box(-0.1f, y - 0.045f, 0.045f, y + 0.045f)), LampArtwork.Emblem(y));

    /// <summary>The model's name across the tail.</summary>
    public CarBuilder Name(string name, float y, bool isBright = false)
    {
        const float Height = 0.05f;
        return Sticker(
            Outline.Rear(-1, Outline.Box(-0.1f, y - Height * 0.7f, 0.36f, y + Height * 0.7f)),
            new Ink(
                Color.Hex(isBright ? 0xE6E9EEu : 0x15161Au),
                Lettering.Racy(string.Join("  ", name.ToUpperInvariant().ToCharArray()), 0, y, Height)
            )
        );
    }

    /// <summary>A red reflector low in the tail.</summary>
    public CarBuilder Reflector(float from, float to, float y) =>
        Sticker(
            Outline.Rear(-1, Outline.Box(from - 0.025f, y - 0.025f, to + 0.025f, y + 0.025f)),
            new(Color.Hex(0x120404), Shapes.Line(0.036f, from, y, to, y)),
            new(Color.Hex(0xC8141A), Shapes.Line(0.024f, from, y, to, y))
        );

    /// <summary>Number plates on nose and tail; a height of 0 leaves one out.</summary>
    public CarBuilder Plates(string number, float frontY, float rearY)
    {
        if (frontY > 0)
            Plate(number, new(0, frontY, Foremost(y => _bodyForm.FromFront(0.01f, y)?.Position.Z, frontY)));
        if (rearY > 0)
        {
            Recess(rearY);
            var tail = new UncutSurface(_body);
            Plate(number, new(0, rearY, -Foremost(y => -tail.FromRear(0.01f, y)?.Position.Z, rearY)));
        }
        return this;

        static float Foremost(Func<float, float?> surface, float y) =>
            new[] { y - PlateHeight / 2, y, y + PlateHeight / 2 }.Max(surface)
            ?? throw new InvalidOperationException($"Nothing at a height of {y} holds a plate.");
    }

    /// <summary>The hollow that the rear plate lies in, with a lamp at its top.</summary>
    private void Recess(float y)
    {
        const float Depth = 0.035f;
        const float Low = PlateWidth / 2 + 0.025f;
        const float High = PlateWidth / 2 + 0.055f;
        var (bottom, top) = (y - PlateHeight / 2 - 0.018f, y + PlateHeight / 2 + 0.03f);
        if (PrintedDriver == null)
            Vent(Outline.Rear(-1, (-0.1f, bottom), (Low, bottom), (High, top), (-0.1f, top)), LampArtwork.PlateLamp(top), Depth);
        else
            Sticker(
                Outline.Rear(-1, Outline.Box(-0.1f, bottom - 0.02f, High + 0.01f, top + 0.01f)),
                LampArtwork.Recess(y, PlateWidth + 0.12f, PlateHeight + 0.05f)
            );
    }

    public CarBuilder Plate(string number, Vector3 place)
    {
        if (!Near)
            return this;
        var (half, side) = (new Vector2(PlateWidth, PlateHeight) / 2, MathF.Sign(place.Z));
        var plates = _plates ??= PrintPlates(number);
        var face = new Patch(CarSlot.Print) { Map = corner => plates(new(-side * corner.Position.X, corner.Position.Y - place.Y)) };
        _body.Block(Patch.Rubber(), place + new Vector3(half.X / 2, 0, -side * 0.012f), new(half.X, PlateHeight, 0.04f));
        _body.Board(face, place + new Vector3(half.X / 2, 0, side * 0.014f), half with { X = half.X / 2 }, new(0, 0, side));
        return this;
    }

    /// <summary>Prints all plates of the model in rows. The origin is the middle of the first one.</summary>
    private Func<Vector2, Vector2> PrintPlates(string number)
    {
        var size = new Vector2(PlateWidth, PlateHeight);
        Ink[][] plates = [.. Enumerable.Range(0, NumberPlates.Count).Select(i => PlateInks(NumberPlates.Text(number, i)))];
        return _prints.Add(
            number,
            new Vector2(-0.5f, 0.5f - NumberPlates.Rows) * size,
            new Vector2(NumberPlates.Columns - 0.5f, 0.5f) * size,
            (at, pixel) =>
            {
                var column = Math.Clamp((int)MathF.Round(at.X / size.X), 0, NumberPlates.Columns - 1);
                var row = Math.Clamp((int)MathF.Round(-at.Y / size.Y), 0, NumberPlates.Rows - 1);
                var middle = new Vector2(column, -row) * size;
                return Ink.Lay(Color.Hex(0x101114), plates[row * NumberPlates.Columns + column], at - middle, pixel);
            },
            PlatePixelsAMetre
        );
    }

    private static Ink[] PlateInks(string number) =>
        [
            new(Color.Hex(0xD2D4D2), Shapes.Box(0, 0, PlateWidth - 0.014f, PlateHeight - 0.014f, 0.008f)),
            new(Color.Hex(0x1C7A86), Shapes.Box(0.022f - PlateWidth / 2, 0, 0.03f, PlateHeight - 0.014f, 0.004f)),
            new(Color.Hex(0x14161C), Lettering.Plain(number, 0.015f, 0, 0.052f)),
        ];

    /// <summary>A flat printed board, such as the side or the doors of a cargo box. Its text is readable on both sides of the car.</summary>
    /// <param name="place">Its x on a side, its z on nose or tail.</param>
    public CarBuilder Sign(Outline shape, float place, Color ground, Ink[] inks, CarSlot slot = CarSlot.Print, float pixelsAMetre = 130)
    {
        var (low, high) = shape.Span;
        low.X = shape.CrossesMiddle ? 0 : low.X;
        var (middle, isSide) = ((low + high) / 2, !shape.IsFront && !shape.IsRear);
        _body.Board(
            Printed(slot, shape, ground, inks, isReadable: true, pixelsAMetre),
            isSide ? new(place, middle.Y, middle.X) : new(middle.X, middle.Y, place),
            (high - low) / 2,
            isSide ? Vector3.UnitX : new(0, 0, shape.IsFront ? 1 : -1)
        );
        return this;
    }

    private Patch Printed(CarSlot slot, Outline shape, Color ground, Ink[] inks, bool isReadable = false, float pixelsAMetre = 400)
    {
        var (low, high) = shape.Span;
        if (shape.CrossesMiddle)
            low.X = isReadable ? -high.X : 0;
        var map = _prints.Add(
            (slot, low, high),
            low,
            high,
            (at, pixel) =>
            {
                var color = Ink.Lay(ground, inks, at, pixel);
                // Lamp textures hold linear light, so the colour is squared.
                return slot >= CarSlot.HeadLamp ? new(color.R * color.R, color.G * color.G, color.B * color.B) : color;
            },
            pixelsAMetre
        );
        return new Patch(slot)
        {
            Map = corner =>
                map(isReadable ? shape.AsRead(corner.Position) : shape.View(corner.Position with { X = MathF.Abs(corner.Position.X) })),
        };
    }
}
