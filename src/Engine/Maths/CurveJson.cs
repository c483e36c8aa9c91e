using System.Text.Json;
using System.Text.Json.Serialization;

namespace Slipline.Engine.Maths;

/// <summary>
/// A curve in a data file is a list of keys: <c>[time, value]</c> (level there), <c>[time, value, in, out]</c> with both
/// tangents, or with weights <c>[time, value, in, out, inWeight, outWeight, sides]</c>. A curve that repeats is an object:
/// <c>{"keys": […], "before": "Loop", "after": "PingPong"}</c>. An infinite tangent, a step, is written <c>"Infinity"</c>.
/// </summary>
public sealed class CurveJson : JsonConverter<Curve>
{
    public override Curve Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.StartArray)
            return new Curve(ReadKeys(ref reader));
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException("A curve is a list of [time, value] points.");
        CurveKey[] keys = [];
        CurveWrap before = default,
            after = default;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var name = reader.GetString()!;
            reader.Read();
            switch (name.ToLowerInvariant())
            {
                case "keys":
                    keys = ReadKeys(ref reader);
                    break;
                case "before":
                    before = ReadWrap(ref reader);
                    break;
                case "after":
                    after = ReadWrap(ref reader);
                    break;
                default:
                    throw new JsonException($"A curve has \"keys\", \"before\" and \"after\", but no \"{name}\".");
            }
        }
        return new Curve(keys) { Before = before, After = after };
    }

    public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options)
    {
        var repeats = value.Before != default || value.After != default;
        if (repeats)
        {
            writer.WriteStartObject();
            writer.WriteString("before", value.Before.ToString());
            writer.WriteString("after", value.After.ToString());
            writer.WritePropertyName("keys");
        }
        writer.WriteStartArray();
        foreach (var key in value.Keys)
            WriteKey(writer, key);
        writer.WriteEndArray();
        if (repeats)
            writer.WriteEndObject();
    }

    private static CurveKey[] ReadKeys(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw new JsonException("The keys of a curve are a list.");
        var keys = new List<CurveKey>();
        Span<float> numbers = stackalloc float[7];
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            if (reader.TokenType != JsonTokenType.StartArray)
                throw new JsonException("A key of a curve is a list: [time, value].");
            var count = 0;
            numbers.Clear();
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                if (count == numbers.Length)
                    throw new JsonException("A key of a curve has at most 7 numbers.");
                numbers[count++] = ReadNumber(ref reader);
            }
            if (count is not (2 or 4 or 7))
                throw new JsonException($"A key of a curve has 2, 4 or 7 numbers, not {count}.");
            if (keys.Count > 0 && keys[^1].Time > numbers[0])
                throw new JsonException("The keys of a curve stand in the order of their times.");
            keys.Add(new CurveKey(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5], (WeightedSides)(int)numbers[6]));
        }
        return [.. keys];
    }

    private static float ReadNumber(ref Utf8JsonReader reader) =>
        reader.TokenType switch
        {
            JsonTokenType.Number => reader.GetSingle(),
            JsonTokenType.String when reader.GetString() == "Infinity" => float.PositiveInfinity,
            _ => throw new JsonException("A key of a curve holds numbers only."),
        };

    private static CurveWrap ReadWrap(ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.String && Enum.TryParse<CurveWrap>(reader.GetString(), ignoreCase: true, out var wrap)
            ? wrap
            : throw new JsonException($"A curve goes on by one of {string.Join(", ", Enum.GetNames<CurveWrap>())}.");

    private static void WriteKey(Utf8JsonWriter writer, CurveKey key)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue(key.Time);
        writer.WriteNumberValue(key.Value);
        if (key != new CurveKey(key.Time, key.Value))
        {
            WriteTangent(writer, key.InTangent);
            WriteTangent(writer, key.OutTangent);
        }
        if (key.Weighted != WeightedSides.None)
        {
            writer.WriteNumberValue(key.InWeight);
            writer.WriteNumberValue(key.OutWeight);
            writer.WriteNumberValue((int)key.Weighted);
        }
        writer.WriteEndArray();
    }

    private static void WriteTangent(Utf8JsonWriter writer, float slope)
    {
        if (float.IsInfinity(slope))
            writer.WriteStringValue("Infinity");
        else
            writer.WriteNumberValue(slope);
    }
}
