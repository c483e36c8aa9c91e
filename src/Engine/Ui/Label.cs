using System.Text;

namespace Slipline.Engine.Ui;

public enum TextAlign
{
    Left,
    Center,
    Right,
}

public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}

/// <summary>
/// A text. It copies its input, so that one shared builder can fill many labels. Capitals are centred optically in their
/// line.
/// </summary>
public sealed class Label : Graphic, IPreferredSize
{
    private const float MinStep = 0.5f;

    private readonly TextBlock _block = new();
    private char[] _text = [];
    private int _length;
    private string? _string = "";
    private float _blockWidth = -1;

    /// <summary>May contain <c>&lt;color=#RRGGBB&gt;</c> tags.</summary>
    public string Text
    {
        get => _string ??= new string(_text, 0, _length);
        set
        {
            if (Take(value))
                _string = value;
        }
    }

    public required Font Font
    {
        get;
        set => Reflow(ref field, value);
    }

    /// <summary>Type size in canvas units. Capitals are about 0.7 of it high.</summary>
    public float Size
    {
        get;
        set => Reflow(ref field, value);
    } = 32;

    /// <summary>Smallest type size to which the text may shrink to fit; 0 keeps <see cref="Size"/>.</summary>
    public float MinSize
    {
        get;
        set => Reflow(ref field, value);
    }

    /// <summary>The type size to which the text had shrunk when it was last drawn.</summary>
    public float ShownSize { get; private set; }

    /// <summary>Distance between lines, as a factor of the type size.</summary>
    public float LineHeight
    {
        get;
        set => Reflow(ref field, value);
    } = 1.25f;

    /// <summary>Extra space between letters, as a factor of the type size.</summary>
    public float Spacing
    {
        get;
        set => Reflow(ref field, value);
    }

    public TextAlign Align
    {
        get;
        set => Redraw(ref field, value);
    }
    public VerticalAlign VerticalAlign
    {
        get;
        set => Redraw(ref field, value);
    } = VerticalAlign.Middle;

    /// <summary>Breaks lines at the width of the element.</summary>
    public bool Wraps
    {
        get;
        set => Reflow(ref field, value);
    }

    /// <summary>Shows colour tags as plain text, for text that the player has typed.</summary>
    public bool IsPlainText
    {
        get;
        set => Reflow(ref field, value);
    }

    public bool Capitals
    {
        get;
        set => Reflow(ref field, value);
    }
    public Shadow? Shadow
    {
        get;
        set => Redraw(ref field, value);
    }

    /// <summary>Copies the builder's text. Allocates nothing if the label has held a text of this length before.</summary>
    public void SetText(StringBuilder text)
    {
        var same = text.Length == _length;
        var at = 0;
        foreach (var chunk in text.GetChunks())
        {
            if (same && !chunk.Span.SequenceEqual(_text.AsSpan(at, chunk.Length)))
                same = false;
            at += chunk.Length;
        }
        if (same)
            return;
        Reserve(text.Length);
        text.CopyTo(0, _text, text.Length);
        _length = text.Length;
        _string = null;
        Reflow();
    }

    /// <summary>Width of the longest paragraph on one line.</summary>
    public float PreferredWidth
    {
        get
        {
            Flow(float.PositiveInfinity);
            return MathF.Ceiling(_block.Width * Size);
        }
    }

    public float PreferredHeight(float width)
    {
        Flow(Wraps ? width / Size : float.PositiveInfinity);
        return MathF.Ceiling(_block.Lines.Length * LineHeight * Size);
    }

    /// <summary>Bounds of the drawn letters, from the baseline to the height of capitals, in the element's space.</summary>
    public Rect LetterBounds
    {
        get
        {
            var rect = RectTransform.Rect;
            var size = FitInto(rect.Size);
            var step = LineHeight * size;
            var width = _block.Width * size;
            var top = TopOf(rect, _block.Lines.Length * step) - (step - Font.CapHeight * size) / 2;
            var height = (_block.Lines.Length - 1) * step + Font.CapHeight * size;
            return new Rect(StartOf(rect, width), top - height, width, height);
        }
    }

    public override void Draw(UiPen pen)
    {
        if (_length == 0 || Color.A <= 0)
            return;
        var rect = RectTransform.Rect;
        ShownSize = FitInto(rect.Size);
        if (Shadow is { } shadow)
            DrawLetters(
                pen,
                rect with
                {
                    Min = rect.Min + shadow.Offset,
                },
                shadow.Color with
                {
                    A = shadow.Color.A * Color.A,
                },
                shadow.Softness,
                plain: true
            );
        DrawLetters(pen, rect, Color, 0, plain: false);
    }

    /// <summary>Breaks the lines, and returns the largest type size that fits.</summary>
    private float FitInto(Vector2 room)
    {
        var size = Size;
        Flow(Wraps ? room.X / size : float.PositiveInfinity);
        if (MinSize <= 0)
            return size;
        while (
            size > MinSize
            && (_block.Width * size > room.X + 0.5f || (_block.Lines.Length - 1) * LineHeight * size + Font.CapHeight * size > room.Y)
        )
        {
            // A single line shrinks in one step. Several lines shrink step by step, since each step may join lines.
            size = Wraps ? size - MinStep : MathF.Min(size - MinStep, room.X / _block.Width);
            size = MathF.Max(size, MinSize);
            if (Wraps)
                Flow(room.X / size);
        }
        return size;
    }

    private void DrawLetters(UiPen pen, Rect rect, Color color, float softness, bool plain)
    {
        var size = ShownSize;
        var lines = _block.Lines;
        var step = LineHeight * size;
        var baseline = TopOf(rect, lines.Length * step) - (step + Font.CapHeight * size) / 2;
        var unitsPerTexel = size / Font.TexelsPerSize;
        foreach (var line in lines)
        {
            var x = StartOf(rect, line.Width * size);
            foreach (ref readonly var letter in _block.Letters.Slice(line.First, line.Count))
            {
                ref readonly var glyph = ref Font[letter.Character];
                var at = new Vector2(x + letter.X * size, baseline);
                var shown = plain || letter.Color is not { } own ? color : own with { A = own.A * color.A };
                pen.Glyph(
                    new Rect(at + glyph.Box.Min * size, glyph.Box.Size * size),
                    Font.Atlas,
                    glyph.Part,
                    unitsPerTexel,
                    shown,
                    shown,
                    softness
                );
            }
            baseline -= step;
        }
    }

    private float TopOf(Rect rect, float height) =>
        VerticalAlign switch
        {
            VerticalAlign.Top => rect.Max.Y,
            VerticalAlign.Bottom => rect.Min.Y + height,
            _ => rect.Center.Y + height / 2,
        };

    private float StartOf(Rect rect, float width) =>
        Align switch
        {
            TextAlign.Left => rect.Min.X,
            TextAlign.Center => rect.Center.X - width / 2,
            _ => rect.Max.X - width,
        };

    private bool Take(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(_text.AsSpan(0, _length)))
            return false;
        Reserve(text.Length);
        text.CopyTo(_text);
        _length = text.Length;
        Reflow();
        return true;
    }

    private void Reserve(int length)
    {
        if (_text.Length < length)
            _text = new char[Math.Max(16, length * 3 / 2)];
    }

    private void Reflow<T>(ref T property, T value)
    {
        if (Change(ref property, value))
            Reflow();
    }

    private void Reflow()
    {
        _blockWidth = -1;
        Relayout();
    }

    private void Flow(float width)
    {
        if (width == _blockWidth)
            return;
        _block.Set(_text.AsSpan(0, _length), Font, width, Spacing, Capitals, readsTags: !IsPlainText);
        _blockWidth = width;
    }
}
