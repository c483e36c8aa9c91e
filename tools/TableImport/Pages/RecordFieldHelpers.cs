using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Slipline.TableImport;

/// <summary>Reflection helpers for the records that a table fills. A list field is an array or a <see cref="List{T}"/>.</summary>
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

    public static bool IsListField(FieldInfo field, [NotNullWhen(true)] out Type? elementType)
    {
        elementType = GetListFieldType(field);
        return elementType != null;
    }

    public static bool ListFieldHasElements(object record, FieldInfo field) => GetListCount(field, record) > 0;

    /// <summary>0 for a missing list.</summary>
    public static int GetListCount(FieldInfo field, object record) =>
        field.GetValue(record) switch
        {
            null => 0,
            IList list => list.Count,
            _ => throw new InvalidOperationException($"Field {field.Name} in {record.GetType().Name} is not IList."),
        };

    /// <returns>False if the list has no such index.</returns>
    public static bool TryUpdateItemInListField(FieldInfo field, object record, int index, object? item)
    {
        if (field.GetValue(record) is not IList list || index < 0 || index >= list.Count)
            return false;

        list[index] = item;
        return true;
    }

    /// <summary>Appends an item made by its parameterless constructor.</summary>
    /// <returns>False if the field is no list.</returns>
    public static bool TryAddNewItemToListField(FieldInfo field, object record, out object? item)
    {
        item = null;
        if (!IsListField(field, out var type))
            return false;
        if (!type.IsValueType && (type.IsAbstract || type.GetConstructor([]) == null))
            throw new InvalidOperationException($"Type {type} has no parameterless constructor.");

        item = Activator.CreateInstance(type);
        return TryAddItemToListField(field, record, item);
    }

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
