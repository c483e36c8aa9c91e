namespace Slipline.TableImport;

/// <summary>Marks a field as a list. It ends at the table's edge, at a cell accepted by a predicate, or at a maximum size.</summary>
public interface IListAttribute
{
    /// <summary>The name of a static <c>bool (string cell)</c> method in the record that holds the list.</summary>
    string IsEndOfListMethodName { get; }

    /// <summary>-1 for no limit.</summary>
    int MaxListSize { get; }

    bool HasEndOfListMethodName => IsEndOfListMethodName.Length > 0;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class VerticalListAttribute : Attribute, IListAttribute
{
    public VerticalListAttribute(string isEndOfListMethodName) => IsEndOfListMethodName = isEndOfListMethodName;

    public VerticalListAttribute(int maxListSize) => MaxListSize = maxListSize;

    public string IsEndOfListMethodName { get; } = "";
    public int MaxListSize { get; } = -1;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class HorizontalListAttribute : Attribute, IListAttribute
{
    public HorizontalListAttribute(string isEndOfListMethodName) => IsEndOfListMethodName = isEndOfListMethodName;

    public HorizontalListAttribute(int maxListSize) => MaxListSize = maxListSize;

    public string IsEndOfListMethodName { get; } = "";
    public int MaxListSize { get; } = -1;
}
