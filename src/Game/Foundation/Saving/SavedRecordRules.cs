using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Slipline.Game.Foundation;

/// <summary>
/// Validates saved records while they are read. A null in a member that allows none keeps the initial value, and nulls are removed from
/// lists. A record that still contains such a null, or fails <see cref="ISavedRecord.IsValid"/>, is rejected.
/// </summary>
internal static class SavedRecordRules
{
    public static void Apply(JsonTypeInfo record)
    {
        if (record.Kind != JsonTypeInfoKind.Object)
            return;
        var references = record.Properties.Where(static member => !member.PropertyType.IsValueType && IsRead(member)).ToArray();
        foreach (var member in references)
            SkipNulls(member);
        AllowUnmatchedArguments(record);
        record.OnDeserialized += read => Check(read, references);
    }

    private static bool IsRead(JsonPropertyInfo member) => member.Get != null && (member.Set != null || member.AssociatedParameter != null);

    private static void SkipNulls(JsonPropertyInfo member)
    {
        if (member.Set is not { } set)
            return;
        member.Set = (record, value) =>
        {
            if (value != null || member.IsSetNullable)
                set(record, value);
        };
    }

    /// <summary>The serializer requires a member for each constructor argument, so missing ones are added without a value.</summary>
    private static void AllowUnmatchedArguments(JsonTypeInfo record)
    {
        foreach (var argument in (record.ConstructorAttributeProvider as ConstructorInfo)?.GetParameters() ?? [])
        {
            if (record.Properties.Any(member => member.AssociatedParameter?.Position == argument.Position))
                continue;
            if (!record.Properties.Any(member => member.Name == argument.Name))
                record.Properties.Add(record.CreateJsonPropertyInfo(argument.ParameterType, argument.Name!));
        }
    }

    private static void Check(object record, JsonPropertyInfo[] references)
    {
        foreach (var member in references)
        {
            var value = member.Get!(record);
            if (value is IList { IsFixedSize: false } list)
                while (list.Contains(null))
                    list.Remove(null);
            var hasNull = value switch
            {
                null => !member.IsGetNullable,
                object?[] items => items.Contains(null),
                IDictionary entries => entries.Values.Cast<object?>().Contains(null),
                _ => false,
            };
            if (hasNull)
                throw new JsonException($"\"{member.Name}\" of {record.GetType().Name} lacks a value.");
        }
        if (record is ISavedRecord limited && !limited.IsValid())
            throw new JsonException($"A value of {record.GetType().Name} is out of range.");
    }
}
