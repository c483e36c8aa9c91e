using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Slipline.Engine.Generators;

/// <summary>
/// Writes entity classes, contexts, matchers and lookups from component classes that are marked with contexts, such as
/// <c>[Game(147)] public sealed class Speed : Data&lt;float&gt;; // m/s</c>.
/// </summary>
[Generator]
public sealed class EntityGenerator : IIncrementalGenerator
{
    private const string Entities = "Slipline.Engine.Entities";

    private static readonly SymbolDisplayFormat TypeFormat = SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(
        SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier
    );

    private static readonly DiagnosticDescriptor TakenIndex = new(
        "SLIP001",
        "Component index taken",
        "Index {0} of the context {1} belongs to both {2} and {3}",
        "Entities",
        DiagnosticSeverity.Error,
        true
    );

    private static readonly DiagnosticDescriptor MissingIndex = new(
        "SLIP002",
        "Component index missing",
        "The context {0} has no component with index {1}",
        "Entities",
        DiagnosticSeverity.Error,
        true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var slots = context
            .SyntaxProvider.CreateSyntaxProvider(
                static (node, _) => node is ClassDeclarationSyntax { AttributeLists.Count: > 0, BaseList: not null },
                ReadSlots
            )
            .Where(static found => found.Count > 0)
            .Collect();
        context.RegisterSourceOutput(slots, static (output, found) => Write(output, found));
    }

    private static SlotList ReadSlots(GeneratorSyntaxContext context, CancellationToken cancel)
    {
        var declaration = (ClassDeclarationSyntax)context.Node;
        if (context.SemanticModel.GetDeclaredSymbol(declaration, cancel) is not INamedTypeSymbol type)
            return new([]);

        var marks = type.GetAttributes()
            .Where(static mark =>
                mark.AttributeClass?.BaseType is { Name: "ContextAttribute" } parent
                && parent.ContainingNamespace.ToDisplayString() == Entities
            )
            .ToArray();
        if (marks.Length == 0)
            return new([]);

        var valueType = type.BaseType is { Name: "Data", TypeArguments.Length: 1 } data
            ? data.TypeArguments[0].ToDisplayString(TypeFormat)
            : null;
        var note = declaration.GetTrailingTrivia().ToString().Trim().TrimStart('/').Trim();
        return new(
            marks.Select(mark => new Slot(
                Context: mark.AttributeClass!.Name.Replace("Attribute", ""),
                Namespace: mark.AttributeClass.ContainingNamespace.ToDisplayString(),
                Index: mark.ConstructorArguments.FirstOrDefault().Value as int? ?? -1,
                Class: type.Name,
                ClassPath: type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat),
                valueType,
                note,
                IsShared: marks.Length > 1,
                SourceLocation.Of(declaration)
            ))
        );
    }

    private static void Write(SourceProductionContext output, ImmutableArray<SlotList> found)
    {
        var slots = found.SelectMany(static list => list).ToArray();
        foreach (var context in slots.GroupBy(static slot => slot.Context))
        {
            var ordered = context.OrderBy(static slot => slot.Index).ToArray();
            if (!IndicesAreSound(output, ordered))
                continue;
            output.AddSource($"{context.Key}Entity.g.cs", EntityWriter.Entity(ordered));
            output.AddSource($"{context.Key}Context.g.cs", EntityWriter.Context(ordered));
        }
        var shared = slots
            .Where(static slot => slot.IsShared)
            .GroupBy(static slot => slot.ClassPath)
            .Select(static same => same.First())
            .ToArray();
        if (shared.Length > 0)
            output.AddSource("SharedEntities.g.cs", EntityWriter.SharedInterfaces(shared));
    }

    private static bool IndicesAreSound(SourceProductionContext output, Slot[] ordered)
    {
        for (var i = 0; i < ordered.Length; i++)
        {
            var slot = ordered[i];
            if (slot.Index == i)
                continue;
            output.ReportDiagnostic(
                i > 0 && slot.Index == ordered[i - 1].Index
                    ? Diagnostic.Create(TakenIndex, slot.Where.ToLocation(), slot.Index, slot.Context, ordered[i - 1].Class, slot.Class)
                    : Diagnostic.Create(MissingIndex, slot.Where.ToLocation(), slot.Context, i)
            );
            return false;
        }
        return true;
    }
}
