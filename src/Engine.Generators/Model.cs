using Microsoft.CodeAnalysis;

namespace Slipline.Engine.Generators;

/// <summary>A component class in one context.</summary>
internal sealed record Slot(
    string Context,
    string Namespace,
    int Index,
    string Class,
    string ClassPath,
    string? ValueType,
    string Note,
    bool IsShared,
    SourceLocation Where
)
{
    /// <summary>The name from which all accessors are derived.</summary>
    public string Name =>
        Class.EndsWith("Component", StringComparison.Ordinal) ? Class.Substring(0, Class.Length - "Component".Length) : Class;

    public string Field => "_" + char.ToLowerInvariant(Name[0]) + Name.Substring(1);
    public bool IsFlag => ValueType == null;

    /// <summary>The documentation comment of the accessors.</summary>
    public string Summary => Note == "" ? "" : $"/// <summary>{new System.Xml.Linq.XText(Note)}</summary>";
}

/// <summary>Position of a declaration, for compiler messages.</summary>
internal sealed record SourceLocation(
    string File,
    Microsoft.CodeAnalysis.Text.TextSpan Span,
    Microsoft.CodeAnalysis.Text.LinePositionSpan Lines
)
{
    public static SourceLocation Of(SyntaxNode node) => new(node.SyntaxTree.FilePath, node.Span, node.GetLocation().GetLineSpan().Span);

    public Location ToLocation() => Location.Create(File, Span, Lines);
}

/// <summary>The slots of one component class. Lists are compared by value, so that unchanged classes are not generated again.</summary>
internal sealed class SlotList(IEnumerable<Slot> slots) : List<Slot>(slots), IEquatable<SlotList>
{
    public bool Equals(SlotList? other) => other != null && this.SequenceEqual(other);

    public override bool Equals(object? other) => Equals(other as SlotList);

    public override int GetHashCode() => this.Aggregate(17, (hash, slot) => hash * 31 + slot.GetHashCode());
}
