using System.Runtime.InteropServices;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Ui;

/// <summary>One character. All lengths are factors of the type size.</summary>
/// <param name="Box">Bounds of the shape, relative to the pen's position on the baseline.</param>
/// <param name="Part">Its part of the atlas: left, top, right, bottom in 0 to 1.</param>
public readonly record struct Glyph(float Advance, Rect Box, Vector4 Part);

/// <summary>One style of a typeface: its glyphs, their kerning, and their shapes in an atlas.</summary>
public sealed class Font
{
    private const char Unknown = '?';

    private readonly char[] _characters;
    private readonly Glyph[] _glyphs;
    private readonly Dictionary<uint, float> _kerning;
    private readonly ushort[] _index;

    /// <param name="capHeight">Height of capitals as a factor of the type size.</param>
    /// <param name="texelsPerSize">Texels of the atlas per type size.</param>
    /// <param name="kerning">Extra space between two characters. The key is the first character shifted left by 16 bits, plus the second.</param>
    public Font(
        string name,
        GlyphAtlas atlas,
        float capHeight,
        float texelsPerSize,
        char[] characters,
        Glyph[] glyphs,
        Dictionary<uint, float> kerning
    )
    {
        Name = name;
        Atlas = atlas;
        CapHeight = capHeight;
        TexelsPerSize = texelsPerSize;
        (_characters, _glyphs, _kerning) = (characters, glyphs, kerning);
        _index = new ushort[characters.Max() + 1];
        var unknown = (ushort)Math.Max(0, Array.IndexOf(characters, Unknown));
        Array.Fill(_index, unknown);
        for (var i = 0; i < characters.Length; i++)
            _index[characters[i]] = (ushort)i;
    }

    public string Name { get; }
    public GlyphAtlas Atlas { get; }
    public float CapHeight { get; }
    public float TexelsPerSize { get; }

    public bool Has(char character) => character < _index.Length && _characters[_index[character]] == character;

    /// <summary>The glyph of a character, or a question mark if the font lacks it.</summary>
    public ref readonly Glyph this[char character] => ref _glyphs[_index[character < _index.Length ? character : Unknown]];

    public float Kerning(char first, char second) => _kerning.GetValueOrDefault((uint)first << 16 | second);

    public void Write(BinaryWriter to)
    {
        to.Write(Name);
        to.Write(Atlas.Channel);
        to.Write(Atlas.Range);
        to.Write(CapHeight);
        to.Write(TexelsPerSize);
        to.Write(_characters.Length);
        to.Write(MemoryMarshal.AsBytes<char>(_characters));
        to.Write(MemoryMarshal.AsBytes<Glyph>(_glyphs));
        to.Write(_kerning.Count);
        foreach (var (pair, offset) in _kerning)
        {
            to.Write(pair);
            to.Write(offset);
        }
    }

    public static Font Read(BinaryReader from, Texture texture)
    {
        var name = from.ReadString();
        var atlas = new GlyphAtlas(texture, from.ReadInt32(), from.ReadSingle());
        var (capHeight, texelsPerSize) = (from.ReadSingle(), from.ReadSingle());
        var characters = new char[from.ReadInt32()];
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(characters.AsSpan()));
        var glyphs = new Glyph[characters.Length];
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(glyphs.AsSpan()));
        var pairs = from.ReadInt32();
        var kerning = new Dictionary<uint, float>(pairs);
        for (var i = 0; i < pairs; i++)
            kerning.Add(from.ReadUInt32(), from.ReadSingle());
        return new Font(name, atlas, capHeight, texelsPerSize, characters, glyphs, kerning);
    }
}
