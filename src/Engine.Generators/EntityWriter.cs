namespace Slipline.Engine.Generators;

/// <summary>Templates of the generated files.</summary>
internal static class EntityWriter
{
    private const string Head =
        "// Written by the build from the component classes.\n#nullable enable\nusing Slipline.Engine.Entities;\n\n";

    public static string Entity(IReadOnlyList<Slot> slots)
    {
        var (context, entity) = (slots[0].Context, $"{slots[0].Context}Entity");
        var abilities = slots
            .Where(static slot => slot.IsShared)
            .Select(slot => slot.IsFlag ? $", I{slot.Name}Entity" : $", I{slot.Name}Entity<{entity}>, I{slot.Name}Entity");
        return $$"""
            {{Head}}namespace {{slots[0].Namespace}};

            public sealed partial class {{entity}} : Entity{{string.Concat(abilities)}}
            {
            {{Lines(slots.Select(slot => slot.IsFlag ? Flag(slot) : Data(slot, entity)))}}
                protected override void Forget()
                {
            {{Lines(slots.Where(static slot => !slot.IsFlag).Select(static slot => $"        {slot.Field} = default!;"))}}
                }
            }
            """;
    }

    public static string Context(IReadOnlyList<Slot> slots)
    {
        var context = slots[0].Context;
        var entity = $"{context}Entity";
        var lookup = $"{context}ComponentsLookup";
        return $$"""
            {{Head}}namespace {{slots[0].Namespace}};

            public sealed class {{context}}Context() : Context<{{entity}}>("{{context}}", {{lookup}}.componentNames, {{lookup}}.componentTypes, static () => new {{entity}}());

            public static class {{lookup}}
            {
            {{Lines(slots.Select(slot => $"    public const int {slot.Name} = {slot.Index};"))}}

                public const int TotalComponents = {{slots.Count}};

                public static readonly string[] componentNames =
                [
            {{Lines(slots.Select(slot => $"        \"{slot.Name}\","))}}
                ];

                public static readonly System.Type[] componentTypes =
                [
            {{Lines(slots.Select(slot => $"        typeof({slot.ClassPath}),"))}}
                ];
            }

            public static class {{context}}Matcher
            {
                public static Matcher<{{entity}}> AllOf(params int[] indices) => Matcher<{{entity}}>.AllOf({{lookup}}.componentNames, indices);
                public static Matcher<{{entity}}> AllOf(params Matcher<{{entity}}>[] matchers) => Matcher<{{entity}}>.AllOf(matchers);
                public static Matcher<{{entity}}> AnyOf(params int[] indices) => Matcher<{{entity}}>.AnyOf({{lookup}}.componentNames, indices);
                public static Matcher<{{entity}}> AnyOf(params Matcher<{{entity}}>[] matchers) => Matcher<{{entity}}>.AnyOf(matchers);

            {{Lines(
                slots.Select(slot => $"    public static Matcher<{entity}> {slot.Name} => _matcher{slot.Name} ??= AllOf({slot.Index});")
            )}}

            {{Lines(slots.Select(slot => $"    private static Matcher<{entity}>? _matcher{slot.Name};"))}}
            }
            """;
    }

    public static string SharedInterfaces(IReadOnlyList<Slot> slots) =>
        $$"""
        {{Head}}namespace {{slots[0].Namespace}};

        // The interface that entities of several contexts share.

        {{Lines(slots.Select(slot => slot.IsFlag
            ? $"public interface I{slot.Name}Entity {{ bool is{slot.Name} {{ get; set; }} }}\n"
            : $$"""
              public interface I{{slot.Name}}Entity<out TEntity>
              {
                  {{slot.ValueType}} {{slot.Name}} { get; }
                  bool has{{slot.Name}} { get; }
                  TEntity Add{{slot.Name}}({{slot.ValueType}} newValue);
                  TEntity Replace{{slot.Name}}({{slot.ValueType}} newValue);
                  TEntity Remove{{slot.Name}}();
              }

              public interface I{{slot.Name}}Entity : I{{slot.Name}}Entity<Entity>;

              """))}}
        """;

    private static string Flag(Slot slot) =>
        $$"""
                {{slot.Summary}}
                public bool is{{slot.Name}} { get => Has({{slot.Index}}); set => SetFlag({{slot.Index}}, value); }

            """;

    private static string Data(Slot slot, string entity)
    {
        var (name, type, field, index) = (slot.Name, slot.ValueType, slot.Field, slot.Index);
        var shared = !slot.IsShared
            ? ""
            : $$"""
                    Entity I{{name}}Entity<Entity>.Add{{name}}({{type}} newValue) => Add{{name}}(newValue);
                    Entity I{{name}}Entity<Entity>.Replace{{name}}({{type}} newValue) => Replace{{name}}(newValue);
                    Entity I{{name}}Entity<Entity>.Remove{{name}}() => Remove{{name}}();

                """;
        return $$"""
                private {{type}} {{field}} = default!;
                {{slot.Summary}}
                public {{type}} {{name}} => Has({{index}}) ? {{field}} : Absent<{{type}}>({{index}});
                public bool has{{name}} => Has({{index}});

                public {{entity}} Add{{name}}({{type}} newValue)
                {
                    if (Has({{index}})) throw Present({{index}});
                    {{field}} = newValue;
                    Add({{index}});
                    return this;
                }

                public {{entity}} Replace{{name}}({{type}} newValue)
                {
                    if (!Has({{index}})) return Add{{name}}(newValue);
                    var old = {{field}};
                    {{field}} = newValue;
                    if (Change({{index}}, out var refusal)) return this;
                    {{field}} = old;
                    Change({{index}}, out _);
                    throw refusal!;
                }

                public {{entity}} Remove{{name}}()
                {
                    Remove({{index}});
                    {{field}} = default!;
                    return this;
                }

            {{shared}}
            """;
    }

    private static string Lines(IEnumerable<string> lines) => string.Join("\n", lines);
}
