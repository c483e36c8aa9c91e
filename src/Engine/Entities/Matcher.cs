/*
 * Describes a selection of entities as three lists of component indices: required, alternative and
 * excluded. Matchers are immutable, and the combining methods return new ones. The lists serve for
 * text and further combination, while the masks made from them serve for matching and equality. A
 * context uses matchers as dictionary keys, so equal selections share one group.
 */
namespace Slipline.Engine.Entities;

/// <summary>Selects entities by their components: all of some, any of others, and none of the rest.</summary>
public sealed class Matcher<TEntity> : IEquatable<Matcher<TEntity>>
    where TEntity : Entity
{
    /// <summary>
    /// Component names by index, used only for text and left out of equality.
    /// </summary>
    private readonly IReadOnlyList<string> _names;
    private readonly int[] _all;
    /// <summary>
    /// One list of alternatives. AnyOf 1 followed by WithAnyOf 2 means 1 or 2, so the second call
    /// widens the choice.
    /// </summary>
    private readonly int[] _any;
    private readonly int[] _none;

    private readonly ComponentMask _allMask;
    private readonly ComponentMask _anyMask;
    private readonly ComponentMask _noneMask;

    private Matcher(IReadOnlyList<string> names, int[] all, int[] any, int[] none)
    {
        _names = names;
        // Sorting and removing duplicates gives equal selections the same text, whatever the order
        // of the arguments.
        _all = Sorted(all);
        _any = Sorted(any);
        _none = Sorted(none);
        // Excluded components belong here too: when an entity gains one, the group must be
        // refreshed to expel it.
        Indices = Sorted([.. all, .. any, .. none]);
        (_allMask, _anyMask, _noneMask) = (new(all), new(any), new(none));
    }

    /// <summary>Every component that the match depends on.</summary>
    internal int[] Indices { get; }

    public static Matcher<TEntity> AllOf(IReadOnlyList<string> names, params int[] indices) => new(names, indices, [], []);

    public static Matcher<TEntity> AnyOf(IReadOnlyList<string> names, params int[] indices) => new(names, [], indices, []);

    /// <summary>
    /// Takes the names from the first matcher, so at least one is required, and all of them must
    /// use the same component numbering.
    /// </summary>
    public static Matcher<TEntity> AllOf(params Matcher<TEntity>[] single) => new(single[0]._names, Merge(single), [], []);

    public static Matcher<TEntity> AnyOf(params Matcher<TEntity>[] single) => new(single[0]._names, [], Merge(single), []);

    /// <summary>Also requires all of these.</summary>
    public Matcher<TEntity> WithAllOf(params Matcher<TEntity>[] single) => new(_names, [.. _all, .. Merge(single)], _any, _none);

    /// <summary>Also requires at least one of these.</summary>
    public Matcher<TEntity> WithAnyOf(params Matcher<TEntity>[] single) => new(_names, _all, [.. _any, .. Merge(single)], _none);

    /// <summary>Also excludes these.</summary>
    public Matcher<TEntity> NoneOf(params Matcher<TEntity>[] single) => new(_names, _all, _any, [.. _none, .. Merge(single)]);

    public bool Matches(TEntity entity)
    {
        ref readonly var components = ref entity.Components;
        // With all of 1 and 2, any of 5 and 6, and none of 9, an entity with 1, 2 and 6 matches
        // until it gains 9. An empty list of alternatives must be skipped, as HasAny would be
        // false for it.
        return components.HasAll(_allMask) && (_any.Length == 0 || components.HasAny(_anyMask)) && !components.HasAny(_noneMask);
    }

    public bool Equals(Matcher<TEntity>? other) =>
        other != null && _allMask.Equals(other._allMask) && _anyMask.Equals(other._anyMask) && _noneMask.Equals(other._noneMask);

    public override bool Equals(object? other) => Equals(other as Matcher<TEntity>);

    /// <summary>
    /// Built from the same three masks as Equals, as dictionary keys require.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(_allMask, _anyMask, _noneMask);

    /// <summary>
    /// Empty rules are left out, giving for example "all of A, B and none of C".
    /// </summary>
    public override string ToString() =>
        string.Join(" and ", new[] { Text("all of", _all), Text("any of", _any), Text("none of", _none) }.Where(text => text != ""));

    private string Text(string rule, int[] indices) =>
        indices.Length == 0 ? "" : $"{rule} {string.Join(", ", indices.Select(index => _names[index]))}";

    /// <summary>
    /// Accepts a matcher only if it names one component and does not exclude it. For one component,
    /// all of and any of mean the same, so its index can move into either list. A larger matcher
    /// would lose its rule on the way.
    /// </summary>
    private static int[] Merge(Matcher<TEntity>[] single) =>
        [
            .. single.Select(matcher =>
                matcher.Indices.Length == 1 && matcher._none.Length == 0
                    ? matcher.Indices[0]
                    : throw new ArgumentException($"Only matchers of a single component can be combined, not \"{matcher}\".")
            ),
        ];

    private static int[] Sorted(int[] indices) => [.. indices.Distinct().Order()];
}
