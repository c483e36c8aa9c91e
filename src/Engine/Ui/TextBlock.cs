using System.Globalization;

namespace Slipline.Engine.Ui;

/// <summary>
/// A text broken into lines. <c>&lt;color=#RRGGBB&gt;</c> (or #RRGGBBAA) colours the text until <c>&lt;/color&gt;</c>. Its
/// buffers are reused for the next text.
/// </summary>
public sealed class TextBlock
{
    private const string ColorTag = "<color=#";
    private const string ColorEnd = "</color>";
    private const int MaxNesting = 4;

    /// <summary>A line never begins with these, so no translator has to write no-break spaces before them.</summary>
    private const string BoundToWordBefore = "—–:;?!»";

    private Letter[] _letters = new Letter[16];
    private Line[] _lines = new Line[2];
    private int _letterCount;
    private int _lineCount;

    // The line that is being filled: its first letter, the place of the next one, and its width so far.
    private int _first;
    private float _x;
    private float _lineWidth;

    // The last place where that line may break, and the line's width if it does. Below 0: nowhere.
    private int _breakAt;
    private float _breakX;
    private float _breakWidth;

    /// <summary>A visible letter. X is the distance from the start of its line, in type sizes.</summary>
    public readonly record struct Letter(char Character, float X, Color? Color);

    public readonly record struct Line(int First, int Count, float Width);

    public ReadOnlySpan<Letter> Letters => _letters.AsSpan(0, _letterCount);
    public ReadOnlySpan<Line> Lines => _lines.AsSpan(0, _lineCount);

    /// <summary>Width of the longest line, in type sizes.</summary>
    public float Width { get; private set; }

    /// <param name="width">
    /// Maximum width of a line, in type sizes. Lines break at spaces and after hyphens in words; a single long word may exceed it.
    /// </param>
    /// <param name="spacing">Added after every letter, in type sizes.</param>
    public void Set(
        ReadOnlySpan<char> text,
        Font font,
        float width = float.PositiveInfinity,
        float spacing = 0,
        bool capitals = false,
        bool readsTags = true
    )
    {
        _letterCount = _lineCount = 0;
        Width = 0;
        Span<Color> colors = stackalloc Color[MaxNesting];
        var depth = 0;
        StartLine();
        var last = '\0';
        var isSharpSHalfSet = false;

        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c == '<' && readsTags && ReadTag(text[i..], colors, ref depth, out var length))
            {
                i += length - 1;
                continue;
            }
            if (c == '\r')
                continue;
            if (c == '\n')
            {
                AddLine(_lineWidth, _letterCount);
                StartLine();
                last = '\0';
                continue;
            }
            if (capitals && c == 'ß')
            {
                // The capital of this letter is "SS", so it is processed twice.
                c = 'S';
                isSharpSHalfSet = !isSharpSHalfSet;
                if (isSharpSHalfSet)
                    i--;
            }
            else if (capitals)
                c = char.ToUpperInvariant(c);
            if (last != '\0')
                _x += font.Kerning(last, c);
            last = c;
            var advance = font[c].Advance + spacing;
            if (c is ' ' or '\u00A0' or '\u202F')
            {
                _x += advance;
                if (c == ' ' && !IsBoundToWordBefore(text[(i + 1)..]))
                    AllowBreak();
                continue;
            }
            Add(new Letter(c, _x, depth > 0 ? colors[Math.Min(depth, MaxNesting) - 1] : null));
            _x += advance;
            _lineWidth = _x - spacing;
            if (_lineWidth > width + 1e-4f && _breakAt > _first)
                Break();
            if (c is '-' or '–' or '/' && i > 0 && char.IsLetterOrDigit(text[i - 1]))
                AllowBreak();
        }
        AddLine(_lineWidth, _letterCount);
    }

    private static bool IsBoundToWordBefore(ReadOnlySpan<char> rest) => rest.Length > 0 && BoundToWordBefore.Contains(rest[0]);

    private void StartLine()
    {
        _first = _letterCount;
        _x = _lineWidth = 0;
        _breakAt = -1;
    }

    private void AllowBreak()
    {
        _breakAt = _letterCount;
        _breakX = _x;
        _breakWidth = _lineWidth;
    }

    /// <summary>Moves the letters after the last allowed break to a new line.</summary>
    private void Break()
    {
        AddLine(_breakWidth, _breakAt);
        for (var i = _breakAt; i < _letterCount; i++)
            _letters[i] = _letters[i] with { X = _letters[i].X - _breakX };
        _first = _breakAt;
        _x -= _breakX;
        _lineWidth -= _breakX;
        _breakAt = -1;
    }

    private void AddLine(float width, int end)
    {
        if (_lineCount == _lines.Length)
            Array.Resize(ref _lines, _lineCount * 2);
        _lines[_lineCount++] = new Line(_first, end - _first, width);
        Width = MathF.Max(Width, width);
    }

    private void Add(Letter letter)
    {
        if (_letterCount == _letters.Length)
            Array.Resize(ref _letters, _letterCount * 2);
        _letters[_letterCount++] = letter;
    }

    private static bool ReadTag(ReadOnlySpan<char> text, Span<Color> colors, ref int depth, out int length)
    {
        length = ColorEnd.Length;
        if (text.StartsWith(ColorEnd))
        {
            depth = Math.Max(0, depth - 1);
            return true;
        }
        if (!text.StartsWith(ColorTag))
            return false;
        var digits = text[ColorTag.Length..];
        var close = digits.IndexOf('>');
        if (
            close is not (6 or 8)
            || !uint.TryParse(digits[..close], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)
        )
            return false;
        length = ColorTag.Length + close + 1;
        var color = close == 6 ? Color.Hex(value) : Color.Hex(value >> 8, (value & 255) / 255f);
        colors[Math.Min(depth, MaxNesting - 1)] = color;
        depth++;
        return true;
    }
}
