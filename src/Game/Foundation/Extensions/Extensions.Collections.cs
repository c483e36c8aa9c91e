/*
 * Extends lists, arrays and sequences with iteration, searching, index handling, copying and log
 * output. Copies are shallow, so reference elements remain shared with the source. The direction
 * of ForEachNonAlloc depends on the static type of the argument: a List or an array runs
 * backwards, a variable typed as IEnumerable forwards.
 */
using System.Text;

namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    /// <summary>Runs from the last element to the first, so that the action may remove its own element.</summary>
    public static void ForEachNonAlloc<T>(this IReadOnlyList<T> list, Action<T>? action)
    {
        // Removing element i moves only elements that have already been visited, so none is
        // skipped. A null list throws, unlike a null sequence.
        for (var i = list.Count - 1; i >= 0; i--)
            action?.Invoke(list[i]);
    }

    /// <inheritdoc cref="ForEachNonAlloc{T}(IReadOnlyList{T}, Action{T})"/>
    public static void ForEachNonAlloc<T>(this IReadOnlyList<T> list, Action<T, int>? action)
    {
        for (var i = list.Count - 1; i >= 0; i--)
            action?.Invoke(list[i], i);
    }

    /// <summary>Runs from the first element to the last. A null sequence is empty.</summary>
    public static void ForEachNonAlloc<T>(this IEnumerable<T>? sequence, Action<T>? action)
    {
        foreach (var element in sequence.OrEmpty())
            action?.Invoke(element);
    }

    /// <inheritdoc cref="ForEachNonAlloc{T}(IEnumerable{T}, Action{T})"/>
    public static void ForEachNonAlloc<T>(this IEnumerable<T>? sequence, Action<T, int>? action)
    {
        var index = 0;
        foreach (var element in sequence.OrEmpty())
            action?.Invoke(element, index++);
    }

    public static int FindIndexFromBeginning<T>(this IReadOnlyList<T> list, Predicate<T> predicate)
    {
        for (var i = 0; i < list.Count; i++)
            if (predicate(list[i]))
                return i;
        return -1;
    }

    /// <summary>
    /// The search runs backwards, but the result still counts from the start: looking for 2 in {1,
    /// 2, 2} gives 2.
    /// </summary>
    public static int FindIndexFromEnd<T>(this IReadOnlyList<T> list, Predicate<T> predicate)
    {
        for (var i = list.Count - 1; i >= 0; i--)
            if (predicate(list[i]))
                return i;
        return -1;
    }

    /// <summary>
    /// Repeats are not counted: {1} contains all of {1, 1}. An empty compare list gives true.
    /// </summary>
    public static bool ContainsAll<T>(this List<T> source, List<T> compare) => compare.TrueForAll(source.Contains);

    /// <summary>
    /// Returns the elements of compare that source lacks, in order and with repeats: source {1, 2}
    /// and compare {2, 3, 3} give {3, 3}.
    /// </summary>
    public static List<T> GetNotPresentElements<T>(this List<T> source, List<T> compare) =>
        compare.FindAll(element => !source.Contains(element));

    public static bool IsNullOrEmpty<T>(this IEnumerable<T>? sequence) => sequence == null || !sequence.Any();

    public static T LastFast<T>(this IReadOnlyList<T> list) => list[list.Count - 1];

    public static T BeforeLastFast<T>(this IReadOnlyList<T> list) => list[list.Count - 2];

    /// <summary>
    /// Only indexes past the end fall back to the first element; a negative index or an empty array
    /// throws.
    /// </summary>
    public static T ElementAtOrFirst<T>(this T[] array, int index) => array[index < array.Length ? index : 0];

    /// <summary>
    /// For three elements, -4 gives the first and 7 the last. An empty list throws.
    /// </summary>
    public static T GetElementWithClampedIndex<T>(this IReadOnlyList<T> list, int index) =>
        list[index < 0 ? 0 : Math.Min(index, list.Count - 1)];

    public static T GetElementWithCircledIndex<T>(this IReadOnlyList<T> list, int index) => list[list.CalculateCircleIndex(index)];

    public static int CalculateCircleIndex<T>(this IReadOnlyList<T> list, int index) => CalculateCircleIndex(index, list.Count);

    public static T GetElementWithOutOfRangeFallback<T>(this T[] array, int index, int fallbackIndex) =>
        array[index >= 0 && index < array.Length ? index : fallbackIndex];

    public static List<T> Duplicate<T>(this List<T> list) => [.. list];

    /// <summary>
    /// The inner lists are copied too, so changing a row of the result leaves the source as it is.
    /// </summary>
    public static void CreateMatrixTo<T>(this List<List<T>> source, out List<List<T>> result) => result = source.ConvertAll(Duplicate);

    public static T[] NewResize<T>(this T[] array, int size)
    {
        // Growing from 2 to 4 leaves the last two elements at their default; shrinking from 4 to 2
        // drops the last two.
        var resized = new T[size];
        Array.Copy(array, resized, Math.Min(array.Length, size));
        return resized;
    }

    /// <summary>
    /// An array that is long enough is returned itself, not copied, so writes to the result reach
    /// the caller's array.
    /// </summary>
    public static T[] NewResizeIfArrayLessThan<T>(this T[] array, int size) => array.Length >= size ? array : array.NewResize(size);

    /// <summary>The distinct elements without the given one.</summary>
    public static IEnumerable<T> Except<T>(this IEnumerable<T> sequence, T element) => Enumerable.Except(sequence, [element]);

    public static IEnumerable<T> NoNulls<T>(this IEnumerable<T?> sequence)
        where T : class => sequence.OfType<T>();

    public static IEnumerable<T> OrEmpty<T>(this IEnumerable<T>? sequence) => sequence ?? [];

    /// <summary>Writes a list to the log, for debugging.</summary>
    public static void Print<T>(this List<T> list)
    {
        var text = new StringBuilder();
        foreach (var element in list)
            text.Append('[').Append(element).Append("] ");
        Log.Info(text.ToString());
    }

    /// <summary>Writes a square table to the log, row by row.</summary>
    public static void Print<T>(this T[,] table)
    {
        // The side comes from the element count: 9 elements give 3 rows of 3. The table must have
        // as many rows as columns.
        var size = (int)Math.Sqrt(table.Length);
        for (var row = 0; row < size; row++)
        {
            var text = new StringBuilder();
            for (var column = 0; column < size; column++)
                text.Append(table[row, column]).Append(' ');
            Log.Info(text.ToString());
        }
    }
}
