using Slipline.Content.Painting;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

// Openings and areas cut into the surface: panes, air intakes, pressings, bands of another material.
public sealed partial class CarBuilder
{
    private const float RubberWidth = 0.02f;

    private readonly List<Func<PatchedSurface.Corner, float>[]> _panes = [];
    private readonly HashSet<Patch> _roofs = [];
    private bool _isOpen;
    private Func<Patch> _seal = Patch.Rubber;

    /// <summary>The driver of a traffic car, whose people and seats are printed on the windows, as it has no interior.</summary>
    public Occupant? PrintedDriver { get; init; }

    /// <summary>
    /// A pane in a dark seal. It can be held to a stretch around the cabin (0 is the middle of the windscreen, 3 that of the
    /// rear window), so that the pillars between panes follow the cabin's corners.
    /// </summary>
    public CarBuilder Pane(Outline shape, float from = -1, float to = 4)
    {
        var (seal, glass) = (
            _seal(),
            PrintedDriver is { } driver
                ? Printed(
                    CarSlot.Glass,
                    shape,
                    WindowArtwork.Ground,
                    WindowArtwork.For(shape, driver),
                    isReadable: shape.CrossesMiddle,
                    shape.IsRear ? WindowArtwork.RearPixelsAMetre : WindowArtwork.PixelsAMetre
                )
                : new Patch(CarSlot.Glass)
        );
        shape = shape.At(_detail);
        if (Near)
            _cabin.Cut([_cabinPaint], seal, Edges(RubberWidth));
        _cabin.Cut([Near ? seal : _cabinPaint], glass, Edges(0));
        _panes.Add(Edges(RubberWidth / 2));
        return this;

        Func<PatchedSurface.Corner, float>[] Edges(float margin) =>
            [.. shape.Edges(margin), c => from - margin * 1.4f - c.Along, c => c.Along - to - margin * 1.4f];
    }

    /// <summary>Sets the material of the seals of the panes that follow.</summary>
    public CarBuilder Frames(CarSlot slot)
    {
        _seal = () => new Patch(slot);
        return this;
    }

    /// <summary>Removes the roof and leaves the windscreen in its frame.</summary>
    public CarBuilder OpenTop(float height, float pillar)
    {
        const int HeaderPieces = 5;
        const float Radius = 0.022f;
        _isOpen = true;
        _cabin.Cut([_cabinPaint], Patch.Rubber(), c => c.Position.Y - height, c => c.Along - pillar);
        _cabin.Remove(_cabinPaint);
        if (!Near)
            return this;
        var foot = _cabinShell.PointAt(pillar, 0);
        Vector3[] frame =
        [
            foot - new Vector3(0, 0.06f, -0.04f),
            .. ((float[])[0.35f, 0.7f, 0.93f]).Select(share => _cabinShell.PointAt(pillar, float.Lerp(foot.Y, height, share))),
            .. Enumerable.Range(1, HeaderPieces).Select(i => _cabinShell.PointAt(pillar * (1 - (float)i / HeaderPieces), height)),
        ];
        Bar(_cabin, frame, Radius);
        return this;
    }

    /// <summary>A post across the side panes, leaning back by so much for each metre of height.</summary>
    public CarBuilder Post(float z, float halfWidth = 0.04f, float lean = 0.15f, Patch? patch = null)
    {
        var post = patch ?? Patch.Accent();
        float Ahead(PatchedSurface.Corner corner) => corner.Position.Z + (corner.Position.Y - 1) * lean - z;
        Func<PatchedSurface.Corner, float>[] edges = [c => Ahead(c) - halfWidth, c => -Ahead(c) - halfWidth];
        if (Near)
            _cabin.Cut(
                [.. _cabin.Triangles.Select(static t => t.Patch).Where(static patch => patch.Slot == CarSlot.Glass).Distinct()],
                post,
                edges
            );
        return this;
    }

    /// <summary>Another material on the paint of the cabin: a black roof, black pillars.</summary>
    public CarBuilder Roof(Patch patch, params Func<PatchedSurface.Corner, float>[] edges)
    {
        _cabin.Cut([_cabinPaint], patch, edges);
        _roofs.Add(patch);
        return this;
    }

    /// <summary>A slatted cover over an engine behind the seats, in a dark frame.</summary>
    public CarBuilder EngineCover(Outline shape)
    {
        const float Frame = 0.022f;
        const float Pitch = 0.1f;
        if (!Near)
            return this;
        var frame = Patch.Rubber();
        _cabin.Cut([_cabinPaint], frame, shape.Edges(Frame));
        _cabin.Cut([frame], Printed(CarSlot.Print, shape, Color.Hex(0x08090A), LampArtwork.Louvres(Pitch)), shape.Edges());
        return this;
    }

    /// <summary>Another material on a part of the body: cladding, a black panel between the lamps.</summary>
    public CarBuilder Band(Patch patch, Func<PatchedSurface.Corner, float>[] edges)
    {
        _body.Cut(_skin, patch, edges);
        _skin.Add(patch);
        return this;
    }

    /// <inheritdoc cref="Band(Patch, Func{PatchedSurface.Corner, float}[])"/>
    public CarBuilder Band(Patch patch, Outline shape) => Near || !shape.IsTop ? Band(patch, shape.At(_detail).Edges()) : this;

    /// <summary>A band that is left out of the far mesh.</summary>
    public CarBuilder Overlay(Patch patch, Outline shape) => Near ? Band(patch, shape) : this;

    /// <summary>Presses a shape into the body, or out of it with a negative depth, with a soft edge of the given width.</summary>
    public CarBuilder Press(Outline shape, float depth, float shoulder = 0.04f)
    {
        if (!Near)
            return this;
        foreach (var margin in (float[])[shoulder, shoulder / 2, 0])
            _body.Cut([_bodyPaint], _bodyPaint, shape.Edges(margin));
        _body.Mould(shape.Inward, place => shape.Faces(place) ? depth * Smoothing.Ramp(shape.Beyond(shape.View(place)), shoulder, 0) : 0);
        _bodyForm = new UncutSurface(_body);
        _body.Thin(Fineness, Shine);
        return this;
    }

    /// <summary>An air intake: a dark hollow with a grille at its back, perhaps in a frame.</summary>
    public CarBuilder Intake(Outline shape, Ink[] grille, float depth = 0.05f, Patch? frame = null)
    {
        if (Near && frame != null)
            Band(frame, shape.Edges(0.018f));
        var hollow = Printed(CarSlot.Print, shape, Color.Hex(0x060708), grille, pixelsAMetre: 300);
        _body.Cut(_skin, hollow, shape.At(_detail).Edges());
        if (!Near)
            return this;
        _body.Thin(Fineness, Shine);
        _body.Sink(_ => shape.Inward * depth, Patch.Rubber(), hollow);
        return this;
    }

    /// <summary>An intake that is left out of the far mesh.</summary>
    public CarBuilder Vent(Outline shape, Ink[] grille, float depth = 0.04f, Patch? frame = null) =>
        Near ? Intake(shape, grille, depth, frame) : this;
}
