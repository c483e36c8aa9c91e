using System.Runtime.InteropServices;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Ui;

public enum UiQuadKind
{
    Box = 0,
    Glyph = 1,
    Picture = 2,
    Plain = 3,
}

/// <summary>The shader features that a run of quads needs. Software drivers are slower with every feature.</summary>
public enum UiBrush
{
    /// <summary>Colour only, for the large interior of panels.</summary>
    Plain,

    /// <summary>Boxes, letters and icons.</summary>
    Shapes,

    /// <summary>Also sprites and radial fills.</summary>
    All,
}

/// <summary>One quad of the UI as the shader receives it, in pixels from the top left corner of the screen.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UiQuad
{
    public Vector2 Corner;
    public Vector2 Across;
    public Vector2 Down;

    /// <summary>The visible part of the texture or box: left, top, right, bottom in 0 to 1.</summary>
    public Vector4 Part;

    /// <summary>
    /// Box or sprite: width, height, corner radius, border (0 fills it). Glyph: channel, range of the distance field,
    /// weight.
    /// </summary>
    public Vector4 Shape;

    /// <summary>Kind, softness of the edge, visible sector of a radial fill (1 is all), and whether the gradient runs sideways.</summary>
    public Vector4 Style;

    public uint Color;
    public uint ColorBelow;
}

/// <summary>Quads that are drawn in one call, since they share a texture and a clipping rectangle (pixels from the top left).</summary>
public readonly record struct UiSpan(UiBrush Brush, Texture? Atlas, Texture? Picture, Rect Clip, int First, int Count);

/// <summary>Everything that a canvas shows, ready for the renderer.</summary>
public sealed class UiPicture
{
    private UiQuad[] _quads = new UiQuad[64];
    private int _count;
    private readonly List<UiSpan> _spans = [];

    public ReadOnlySpan<UiQuad> Quads => _quads.AsSpan(0, _count);
    public IReadOnlyList<UiSpan> Spans => _spans;

    /// <summary>Increases with every new list, so that the renderer uploads only changes.</summary>
    public int Version { get; private set; }

    /// <summary>The renderer's copy of this list.</summary>
    public object? GpuCopy { get; set; }

    internal void Clear()
    {
        _count = 0;
        _spans.Clear();
        Version++;
    }

    internal void Add(in UiQuad quad, Texture? atlas, Texture? picture, Rect clip)
    {
        if (_count == _quads.Length)
            Array.Resize(ref _quads, _count * 2);
        _quads[_count] = quad;
        var brush = (UiQuadKind)quad.Style.X switch
        {
            UiQuadKind.Plain => UiBrush.Plain,
            UiQuadKind.Picture => UiBrush.All,
            _ => quad.Style.Z < 1 ? UiBrush.All : UiBrush.Shapes,
        };
        var last = _spans.Count - 1;
        if (
            last >= 0
            && _spans[last] is var span
            && span.Brush == brush
            && span.Clip == clip
            && Fits(span.Atlas, atlas)
            && Fits(span.Picture, picture)
        )
            _spans[last] = new UiSpan(brush, span.Atlas ?? atlas, span.Picture ?? picture, clip, span.First, span.Count + 1);
        else
            _spans.Add(new UiSpan(brush, atlas, picture, clip, _count, 1));
        _count++;

        static bool Fits(Texture? has, Texture? wants) => has == null || wants == null || has == wants;
    }
}
