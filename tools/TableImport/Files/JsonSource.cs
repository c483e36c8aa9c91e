/*
 * Edits JSON as text, so that whatever lies outside the replaced value survives byte for byte.
 * Each edit encodes the text as UTF-8, lets a reader find a member of the root object, measures
 * the byte range of its value and splices the new JSON into that range. An edit leaves its own
 * instance unchanged, so the caller has to go on with the returned one.
 */
using System.Text;
using System.Text.Json;
using Slipline.Engine.Data;

namespace Slipline.TableImport;

/// <summary>The text of a hand-written JSON object. An edit replaces one value and keeps the comments and layout of the rest.</summary>
public sealed record JsonSource(string Text)
{
    public JsonSource SetMember(string member, object value)
    {
        // The reader reports positions in bytes, which differ from string indexes as soon as the
        // text holds a non-ASCII character.
        var text = Encoding.UTF8.GetBytes(Text);
        var json = FindMember(text, member);
        return Replace(text, SkipValue(ref json), JsonLayout.Write(value, depth: 1));
    }

    /// <summary>Replaces an element of a list, or adds one directly after the last.</summary>
    public JsonSource SetElement(string member, int index, object value)
    {
        var text = Encoding.UTF8.GetBytes(Text);
        var elements = FindElements(text, member);
        var element = JsonLayout.Write(value, depth: 2);
        if (index < elements.Count)
            return Replace(text, elements[index], element);
        // The empty range at the end of the last element makes this an insertion. With two
        // elements, index 2 lands here and index 3 is refused.
        if (index == elements.Count && elements is [.., var last])
            return Replace(text, last.End..last.End, $",\n    {element}");
        throw new UserFacingException($"There are {elements.Count} variants, so the next one is {elements.Count}, not {index}.");
    }

    /// <summary>Removes all elements of a list but the first.</summary>
    public JsonSource KeepFirstElement(string member)
    {
        var text = Encoding.UTF8.GetBytes(Text);
        // The pattern needs at least two elements, so a shorter list returns this instance. The
        // cut also takes the commas and comments between the first and the last element.
        return FindElements(text, member) is [var first, .., var last] ? Replace(text, first.End..last.End, "") : this;
    }

    private static List<Range> FindElements(byte[] text, string member)
    {
        var json = FindMember(text, member);
        var elements = new List<Range>();
        // SkipValue stops on the last token of an element, so the end of a nested array is already
        // consumed and an EndArray seen here closes the list itself.
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
            elements.Add(SkipValue(ref json));
        return elements;
    }

    /// <summary>Returns a reader positioned at the member's value.</summary>
    private static Utf8JsonReader FindMember(byte[] text, string member)
    {
        try
        {
            var json = new Utf8JsonReader(JsonText.Checked(text), JsonText.Leniency);
            while (json.Read())
            {
                // Depth 1 limits the match to the root object's own members; a nested member of
                // the same name is passed over. The second Read moves from the name to its value.
                if (json is { TokenType: JsonTokenType.PropertyName, CurrentDepth: 1 } && json.ValueTextEquals(member) && json.Read())
                    return json;
            }
        }
        catch (JsonException e)
        {
            throw new UserFacingException($"The data file is no JSON: {e.Message}");
        }
        throw new UserFacingException($"The data file has no \"{member}\".");
    }

    /// <summary>
    /// In {"a": 15} the value gives 6..8. Skip moves an object or array to its closing bracket and
    /// leaves a plain value where it is.
    /// </summary>
    private static Range SkipValue(ref Utf8JsonReader json)
    {
        var start = (int)json.TokenStartIndex;
        json.Skip();
        return start..(int)json.BytesConsumed;
    }

    /// <summary>
    /// Ranges begin and end at token borders, so no multi-byte character is split when the two
    /// halves are decoded separately.
    /// </summary>
    private static JsonSource Replace(byte[] text, Range range, string replacement) =>
        new(Encoding.UTF8.GetString(text[..range.Start]) + replacement + Encoding.UTF8.GetString(text[range.End..]));
}
