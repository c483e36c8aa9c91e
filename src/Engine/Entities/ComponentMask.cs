/*
 * Stores a set of component indices as 256 bits in four 64-bit words, with 0 to 63 in the first
 * word and 192 to 255 in the last. An entity keeps one mask of the components it has, and a
 * matcher compares its own masks with that one through HasAll and HasAny, a few bit operations per
 * test.
 */
using System.Runtime.CompilerServices;

namespace Slipline.Engine.Entities;

/// <summary>A set of up to 256 component indices.</summary>
internal struct ComponentMask : IEquatable<ComponentMask>
{
    public const int Size = 256;

    private ulong _a;
    private ulong _b;
    private ulong _c;
    private ulong _d;

    public ComponentMask(IEnumerable<int> indices)
    {
        foreach (var index in indices)
            Set(index, true);
    }

    public readonly bool IsEmpty => (_a | _b | _c | _d) == 0;

    /// <summary>
    /// The lowest index in the set. Later words are read only when the earlier ones are zero. An
    /// empty mask gives 256, because the zero count of an empty word is 64.
    /// </summary>
    public readonly int First =>
        _a != 0 ? BitOperations.TrailingZeroCount(_a)
        : _b != 0 ? 64 + BitOperations.TrailingZeroCount(_b)
        : _c != 0 ? 128 + BitOperations.TrailingZeroCount(_c)
        : 192 + BitOperations.TrailingZeroCount(_d);

    /// <summary>With a constant index, the compiler reduces this to one test.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly bool Has(int index) =>
        (
            (
                index < 128
                    ? index < 64
                        ? _a
                        : _b
                    : index < 192
                        ? _c
                        : _d
            )
            & 1UL << index
        ) != 0;

    public void Set(int index, bool value)
    {
        // Picks the word by range. The shift below uses only the low six bits of the index, so 70
        // becomes bit 6 of the second word. The index must be from 0 to 255.
        ref var part = ref index < 128 ? ref index < 64 ? ref _a : ref _b : ref index < 192 ? ref _c : ref _d;
        if (value)
            part |= 1UL << index;
        else
            part &= ~(1UL << index);
    }

    /// <summary>
    /// Keeps the wanted bits that are missing here. An empty wanted mask therefore gives true.
    /// </summary>
    public readonly bool HasAll(in ComponentMask wanted) => (wanted._a & ~_a | wanted._b & ~_b | wanted._c & ~_c | wanted._d & ~_d) == 0;

    /// <summary>
    /// An empty wanted mask gives false, which is why Matcher tests for an empty list before it
    /// calls this.
    /// </summary>
    public readonly bool HasAny(in ComponentMask wanted) => (wanted._a & _a | wanted._b & _b | wanted._c & _c | wanted._d & _d) != 0;

    public readonly bool Equals(ComponentMask other) => (_a, _b, _c, _d) == (other._a, other._b, other._c, other._d);

    public override readonly bool Equals(object? other) => other is ComponentMask mask && Equals(mask);

    public override readonly int GetHashCode() => HashCode.Combine(_a, _b, _c, _d);
}
