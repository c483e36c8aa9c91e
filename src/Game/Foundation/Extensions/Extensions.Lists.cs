/*
 * Adds operations to List for adding and removing at either end, adding on a condition, filtering
 * against another list and growing to a size. They change the given list in place. Work at the
 * front moves all the remaining elements, so the end is cheaper for long lists.
 */
namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    public static void AddFirst<T>(this List<T> list, T value) => list.Insert(0, value);

    public static void AddLast<T>(this List<T> list, T value) => list.Add(value);

    /// <summary>Adds without checking for duplicates, in spite of its name. <see cref="TryAdd"/> checks.</summary>
    public static void AddElementIfNotExist<T>(this List<T> list, T element) => list.Add(element);

    /// <summary>
    /// Searches the whole list with the type's default equality. False means that the list is
    /// unchanged.
    /// </summary>
    public static bool TryAdd<T>(this List<T> list, T element)
    {
        if (list.Contains(element))
            return false;
        list.Add(element);
        return true;
    }

    public static void AddWhen<T>(this List<T> list, T value, Func<bool> when)
    {
        if (when())
            list.Add(value);
    }

    /// <summary>
    /// Throws on an empty list, so check the count first.
    /// </summary>
    public static T PopFirst<T>(this List<T> list)
    {
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    /// <summary>
    /// Throws on an empty list, unlike RemoveLast.
    /// </summary>
    public static T PopLast<T>(this List<T> list)
    {
        var last = list[^1];
        list.RemoveAt(list.Count - 1);
        return last;
    }

    public static void RemoveFirst<T>(this List<T> list) => list.RemoveAt(0);

    /// <summary>Does nothing for an empty list.</summary>
    public static void RemoveLast<T>(this List<T> list)
    {
        if (list.Count > 0)
            list.RemoveAt(list.Count - 1);
    }

    /// <summary>Removes one equal element for each element of the sequence.</summary>
    public static void RemoveRange<T>(this List<T> list, IEnumerable<T> sequence)
    {
        foreach (var element in sequence)
            list.Remove(element);
    }

    /// <summary>
    /// Keeps order and duplicates. An empty elementsToSave clears the list.
    /// </summary>
    public static void SaveOnlyElements<T>(this List<T> source, List<T> elementsToSave) =>
        source.RemoveAll(element => !elementsToSave.Contains(element));

    /// <summary>
    /// Each added slot gets its own new T. A longer list isn't cut.
    /// </summary>
    public static void ResizeIfLessThan<T>(this List<T> list, int size)
        where T : new()
    {
        while (list.Count < size)
            list.Add(new T());
    }

    public static void ExtendToSizeIfLessThan<T>(this List<T> list, int size)
        where T : new() => list.ResizeIfLessThan(size);
}
