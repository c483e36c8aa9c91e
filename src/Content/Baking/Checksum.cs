using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Slipline.Content.Baking;

/// <summary>Eight bytes at the end of a generated file that show whether the rest is whole.</summary>
public static class Checksum
{
    private const int Length = sizeof(ulong);

    public static void Write(Stream to, ReadOnlySpan<byte> content)
    {
        Span<byte> seal = stackalloc byte[Length];
        BinaryPrimitives.WriteUInt64LittleEndian(seal, SumOf(content));
        to.Write(content);
        to.Write(seal);
    }

    /// <summary>The length of the content, or -1 if the file is damaged.</summary>
    public static int Check(ReadOnlySpan<byte> file) =>
        file.Length >= Length && BinaryPrimitives.ReadUInt64LittleEndian(file[^Length..]) == SumOf(file[..^Length])
            ? file.Length - Length
            : -1;

    private static ulong SumOf(ReadOnlySpan<byte> content)
    {
        const ulong prime = 0x100000001B3;
        var sum = 0xCBF29CE484222325 ^ (ulong)content.Length;
        var words = MemoryMarshal.Cast<byte, ulong>(content);
        foreach (var word in words)
            sum = (sum ^ word ^ sum >> 29) * prime;
        foreach (var rest in content[(words.Length * sizeof(ulong))..])
            sum = (sum ^ rest) * prime;
        return sum;
    }
}
