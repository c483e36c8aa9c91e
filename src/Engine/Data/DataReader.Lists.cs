/*
 * Reads JSON arrays and objects into collections whose item types are known only at run time.
 * ListItem and DictionaryItem take the item type from the declared type, or give null if it is no
 * supported collection. ReadList and ReadDictionary build the collection and hand each item to
 * ReadValue with a longer place, such as "cars[2]".
 */
using System.Collections;
using System.Text.Json;

namespace Slipline.Engine.Data;

internal sealed partial class DataReader
{
    private static Type? ListItem(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        if (!type.IsGenericType)
            return null;
        var kind = type.GetGenericTypeDefinition();
        // Both kinds can be filled from the same List that ReadList creates.
        return kind == typeof(List<>) || kind == typeof(IReadOnlyList<>) ? type.GetGenericArguments()[0] : null;
    }

    private static Type? DictionaryItem(Type type)
    {
        if (!type.IsGenericType)
            return null;
        var kind = type.GetGenericTypeDefinition();
        // Keys must be strings, because names in a JSON object are text.
        return (kind == typeof(Dictionary<,>) || kind == typeof(IReadOnlyDictionary<,>)) && type.GetGenericArguments()[0] == typeof(string)
            ? type.GetGenericArguments()[1]
            : null;
    }

    private object? ReadList(ref Utf8JsonReader json, Type type, Type item, string place)
    {
        if (json.TokenType != JsonTokenType.StartArray)
            return Wrong(ref json, place, "a list […] was expected");
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;
        // The index counts items in the file, not in the list: if item 1 is left out, the next is
        // still reported as [2].
        for (var i = 0; json.Read() && json.TokenType != JsonTokenType.EndArray; i++)
        {
            // An item that cannot be read is already reported, and only left out here.
            if (ReadValue(ref json, item, $"{place}[{i}]") is { } value)
                list.Add(value);
        }
        if (!type.IsArray)
            return list;
        // An array needs its length at creation, which is known only after the last item.
        var array = Array.CreateInstance(item, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    private object? ReadDictionary(ref Utf8JsonReader json, Type type, Type item, string place)
    {
        if (json.TokenType != JsonTokenType.StartObject)
            return Wrong(ref json, place, "names with values {…} were expected");
        var entries = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(typeof(string), item))!;
        while (json.Read() && json.TokenType != JsonTokenType.EndObject)
        {
            // The position is taken before the reader moves on to the value, so a repeated name is
            // reported where it stands.
            var (name, at) = (json.GetString()!, json.TokenStartIndex);
            json.Read();
            if (entries.Contains(name))
                Note(at, place, $"\"{name}\" stands here twice");
            // A repeated name is still read, and its value replaces the earlier one.
            if (ReadValue(ref json, item, Join(place, name)) is { } value)
                entries[name] = value;
        }
        return entries;
    }

    private static string Join(string place, string name) => place == "" ? name : $"{place}.{name}";
}
