/*
 * Builds an object from a JSON object or array, with the DataShape of its type as the plan.
 * ReadValue calls ReadObject or ReadArguments with the reader on the opening token, and member
 * values come back through ReadMember, which calls ReadValue for nested data and then runs the
 * member's checks. Mistakes are noted in the shared _problems and reading goes on, so that one run
 * can report several. An object is made only if that list has not grown since its reading began,
 * which includes mistakes deep inside it.
 */
using System.Text.Json;

namespace Slipline.Engine.Data;

// Reads objects by member name, and by the order of their constructor's arguments.
internal sealed partial class DataReader
{
    private object? ReadObject(ref Utf8JsonReader json, DataShape shape, string place)
    {
        var start = json.TokenStartIndex;
        var values = new object?[shape.Members.Length];
        var isSet = new bool[shape.Members.Length];
        var before = _problems.Count;
        while (json.Read() && json.TokenType != JsonTokenType.EndObject)
        {
            var (name, at) = (json.GetString()!, json.TokenStartIndex);
            json.Read();
            var index = shape.IndexOf(name);
            if (index < 0)
            {
                Note(at, place, $"\"{name}\" is unknown here; known are {string.Join(", ", shape.Members.Select(static m => m.Name))}");
                // On an opening bracket this moves to the matching closing one; on a single value
                // it stays. Without it, the loop would take the names inside the unknown value for
                // members of this object.
                json.Skip();
                continue;
            }
            if (isSet[index])
                Note(at, place, $"\"{name}\" stands here twice");
            var member = shape.Members[index];
            // Null for an optional member counts as absent, so its default stays. For a required
            // member it is read like any other value.
            if (json.TokenType == JsonTokenType.Null && !member.IsRequired)
                continue;
            isSet[index] = true;
            values[index] = ReadMember(ref json, member, Join(place, name));
        }
        for (var i = 0; i < values.Length; i++)
        {
            if (!isSet[i] && shape.Members[i].IsRequired)
                Note(start, place, $"\"{shape.Members[i].Name}\" is missing");
        }
        // If a member is missing, the object may not be constructible.
        return _problems.Count > before ? null : Check(shape.Make(values, isSet), start, place);
    }

    private object? ReadArguments(ref Utf8JsonReader json, DataShape shape, string place)
    {
        var start = json.TokenStartIndex;
        var before = _problems.Count;
        // The whole array is one argument here: [1, 2, 3] becomes a single array of three items,
        // not three arguments.
        if (shape.ListArgument is { } list)
        {
            var items = ReadValue(ref json, list, place);
            return _problems.Count > before ? null : Check(shape.MakeFromArguments([items]), start, place);
        }
        // CountItems gets a copy of the reader, so json still stands on the opening bracket
        // afterwards.
        if (shape.ArgumentsFor(CountItems(json)) is not { } members)
            return Wrong(ref json, place, $"a {shape.Type.Name} was expected");
        var values = new object?[members.Length];
        for (var i = 0; json.Read() && json.TokenType != JsonTokenType.EndArray; i++)
            values[i] = ReadMember(ref json, members[i], $"{place}[{i}]");
        return _problems.Count > before ? null : Check(shape.MakeFromArguments(values), start, place);
    }

    private object? ReadMember(ref Utf8JsonReader json, DataMember member, string place)
    {
        var start = json.TokenStartIndex;
        var value = ReadValue(ref json, member.Type, place);
        foreach (var check in member.Checks)
        {
            // The checks of a list apply to each item. A text is enumerable too, but is checked as
            // a whole.
            if (value is System.Collections.IEnumerable items and not string)
            {
                foreach (var item in items)
                    Complain(check, item, start, place);
            }
            else
                Complain(check, value, start, place);
        }
        return value;
    }

    private void Complain(CheckAttribute check, object? value, long at, string place)
    {
        if (value != null && check.Complaint(value, this) is { } complaint)
            Note(at, place, complaint);
    }

    /// <summary>
    /// The object is returned even with mistakes, but their notes keep the enclosing object from
    /// being made.
    /// </summary>
    private object Check(object data, long at, string place)
    {
        if (data is ICheckedData rules)
        {
            foreach (var mistake in rules.FindMistakes())
                Note(at, place, mistake);
        }
        return data;
    }

    /// <summary>
    /// Nested values count once, because Skip jumps over their content: [[1, 2], 3] gives 2.
    /// </summary>
    private static int CountItems(Utf8JsonReader json)
    {
        var count = 0;
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
        {
            count++;
            json.Skip();
        }
        return count;
    }
}
