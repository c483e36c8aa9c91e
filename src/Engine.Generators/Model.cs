using Microsoft.CodeAnalysis;

namespace Slipline.Engine.Generators;

/// <summary>One component class as one context carries it.</summary>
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
    /// <summary>The stem of all accessors.</summary>
    public string Name =>
        Class.EndsWith("Component", StringComparison.Ordinal) ? Class.Substring(0, Class.Length - "Component".Length) : Class;

    public string Field => "_" + char.ToLowerInvariant(Name[0]) + Name.Substring(1);
    public bool IsFlag => ValueType == null;

    /// <summary>What the accessors say when pointed at.</summary>
    public string Summary => Note == "" ? "" : $"/// <summary>{new System.Xml.Linq.XText(Note)}</summary>";
}

/// <summary>Where a declaration stands, for messages of the compiler.</summary>
internal sealed record SourceLocation(
    string File,
    Microsoft.CodeAnalysis.Text.TextSpan Span,
    Microsoft.CodeAnalysis.Text.LinePositionSpan Lines
)
{
    public static SourceLocation Of(SyntaxNode node) => new(node.SyntaxTree.FilePath, node.Span, node.GetLocation().GetLineSpan().Span);

    public Location ToLocation() => Location.Create(File, Span, Lines);
}

/// <summary>The slots of one declared component class, comparable so that unchanged ones cost nothing.</summary>
internal sealed class SlotList(IEnumerable<Slot> slots) : List<Slot>(slots), IEquatable<SlotList>
{
    public bool Equals(SlotList? other) => other != null && this.SequenceEqual(other);

    public override bool Equals(object? other) => Equals(other as SlotList);

    public override int GetHashCode() => this.Aggregate(17, (hash, slot) => hash * 31 + slot.GetHashCode());
}
