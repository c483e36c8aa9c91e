using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Slipline.TableImport;

/// <summary>Reflection on the records that a table fills. A list field is an array or a <see cref="List{T}"/>.</summary>
public static class RecordFieldHelpers
{
    /// <summary>All instance fields, in the order of their declaration.</summary>
    public static IEnumerable<FieldInfo> FieldsOf(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).OrderBy(static field => field.MetadataToken);

    /// <summary>A class without a parameterless constructor is created without running one.</summary>
    public static object? TryCreateIfClassOrStruct(Type type)
    {
        if (type.IsAbstract)
            return null;
        return type.IsValueType || type.GetConstructor([]) != null
            ? Activator.CreateInstance(type)
            : RuntimeHelpers.GetUninitializedObject(type);
    }

    /// <summary>The element type, or null if the field is no list.</summary>
    public static Type? GetListFieldType(FieldInfo field) =>
        field.FieldType switch
        {
            { IsSZArray: true } array => array.GetElementType(),
            { IsGenericType: true } list when list.GetGenericTypeDefinition() == typeof(List<>) => list.GenericTypeArguments[0],
            _ => null,
        };

    /// <summary>Appends an item. A missing list is created, and an array is replaced by a longer one.</summary>
    /// <returns>False if the field is no list.</returns>
    public static bool TryAddItemToListField(FieldInfo field, object record, object? item)
    {
        if (GetListFieldType(field) is not { } elementType)
            return false;

        var list = (IList?)field.GetValue(record);
        if (field.FieldType.IsArray)
        {
            var longer = Array.CreateInstance(elementType, (list?.Count ?? 0) + 1);
            list?.CopyTo(longer, 0);
            longer.SetValue(item, longer.Length - 1);
            list = longer;
        }
        else
        {
            list ??= (IList)Activator.CreateInstance(field.FieldType)!;
            list.Add(item);
        }
        field.SetValue(record, list);
        return true;
    }
}
