/*
 * Finds by reflection how a type can be made from data, and makes it. The private constructor
 * picks the usable constructors and lists Members: first the parameters of _main in their order,
 * then the public settable properties and fields that no parameter covers. ReadObject fills arrays
 * parallel to Members and passes them to Make. ReadArguments instead chooses a constructor by the
 * number of items, through ArgumentsFor and MakeFromArguments.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Slipline.Engine.Data;

/// <summary>A member of an object that a data file can set.</summary>
internal sealed record DataMember(string Name, Type Type, bool IsRequired, CheckAttribute[] Checks, MemberInfo? Member);

/// <summary>How objects of a type are constructed from data: by a constructor, by settable members, or by both.</summary>
internal sealed class DataShape
{
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    /// <summary>
    /// Reflection is slow, so a shape is kept for each type. Threads may build the same one at
    /// once, but GetOrAdd hands out just one of them.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, DataShape> Known = new();

    private readonly ConstructorInfo[] _constructors;
    private readonly ConstructorInfo? _main;
    private readonly int _parameterCount;

    private DataShape(Type type)
    {
        Type = type;
        // Vectors are plain numbers in data, whichever other constructors they have.
        var isVector = type.Namespace == typeof(Vector3).Namespace;
        // By-ref-like parameters such as spans cannot be boxed, so reflection cannot pass them.
        // For vectors just the constructors with nothing but floats remain.
        _constructors =
        [
            .. type.GetConstructors()
                .Where(c =>
                    !Array.Exists(c.GetParameters(), p => p.ParameterType.IsByRefLike || isVector && p.ParameterType != typeof(float))
                ),
        ];
        // A parameterless constructor wins, otherwise the one with the most parameters: 2 and 4
        // give the keys -2 and -4, and the 4 is taken. It is null if none is usable, as for a
        // struct that declares no constructor.
        _main = _constructors.MinBy(static c => c.GetParameters().Length == 0 ? int.MinValue : -c.GetParameters().Length);
        var parameters = _main == null ? [] : MembersOf(_main);
        _parameterCount = parameters.Length;
        Members =
        [
            .. parameters,
            .. type.GetProperties(Public)
                .Where(p => p.SetMethod is { IsPublic: true } && IsNew(p))
                .Select(static p => Describe(p, p.PropertyType)),
            .. type.GetFields(Public).Where(f => !f.IsInitOnly && IsNew(f)).Select(static f => Describe(f, f.FieldType)),
        ];

        // A positional record has a property for each parameter, and a vector has a field X for
        // its parameter x. Listing both would give one name two entries.
        bool IsNew(MemberInfo member) => !Array.Exists(parameters, p => p.Name.Equals(member.Name, StringComparison.OrdinalIgnoreCase));
    }

    public Type Type { get; }
    public DataMember[] Members { get; }

    /// <summary>The type of the list that the object is made from, if it is made from just one.</summary>
    public Type? ListArgument =>
        _constructors is [var only] && only.GetParameters() is [{ ParameterType.IsArray: true } list] ? list.ParameterType : null;

    public static DataShape Of(Type type) => Known.GetOrAdd(type, static t => new DataShape(t));

    /// <summary>
    /// Gives -1 for an unknown name, which ReadObject reports.
    /// </summary>
    public int IndexOf(string name) => Array.FindIndex(Members, member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The constructor that takes this number of arguments, as members.</summary>
    public DataMember[]? ArgumentsFor(int count) => Constructor(count) is { } constructor ? MembersOf(constructor) : null;

    public object MakeFromArguments(object?[] values)
    {
        var constructor = Constructor(values.Length)!;
        return constructor.Invoke([.. values, .. constructor.GetParameters().Skip(values.Length).Select(static p => p.DefaultValue)]);
    }

    /// <summary>
    /// Expects that each required member is set; ReadObject makes sure of it, as reflection does
    /// not enforce it.
    /// </summary>
    public object Make(object?[] values, bool[] isSet)
    {
        var made =
            _main == null ? Activator.CreateInstance(Type)! : _main.Invoke([.. Enumerable.Range(0, _parameterCount).Select(Argument)]);
        // Unset members are left alone, so the values from their initializers stay. The object is
        // held boxed, so that SetValue also works on a struct.
        for (var i = _parameterCount; i < Members.Length; i++)
        {
            if (!isSet[i])
                continue;
            if (Members[i].Member is PropertyInfo property)
                property.SetValue(made, values[i]);
            else
                ((FieldInfo)Members[i].Member!).SetValue(made, values[i]);
        }
        return made;

        object? Argument(int i) => isSet[i] ? values[i] : _main.GetParameters()[i].DefaultValue;
    }

    /// <summary>
    /// An exact count wins. Otherwise the first parameter without a value must have a default: one
    /// item fits (a, b = 2), because parameter 1 has one. Later parameters then have defaults too,
    /// since C# puts optional ones last.
    /// </summary>
    private ConstructorInfo? Constructor(int count) =>
        Array.Find(_constructors, c => c.GetParameters().Length == count)
        ?? Array.Find(_constructors, c => c.GetParameters().Length > count && c.GetParameters()[count].HasDefaultValue);

    /// <summary>
    /// A parameter is required if it has no default. Its Member is null, because Make passes it by
    /// position and does not set it afterwards.
    /// </summary>
    private static DataMember[] MembersOf(ConstructorInfo constructor) =>
        [
            .. constructor
                .GetParameters()
                .Select(static p => new DataMember(
                    p.Name!,
                    p.ParameterType,
                    !p.HasDefaultValue,
                    [.. p.GetCustomAttributes<CheckAttribute>()],
                    null
                )),
        ];

    /// <summary>
    /// The C# keyword "required" leaves this attribute on the member; members without it may be
    /// missing in the data.
    /// </summary>
    private static DataMember Describe(MemberInfo member, Type type) =>
        new(
            member.Name,
            type,
            member.IsDefined(typeof(RequiredMemberAttribute)),
            [.. member.GetCustomAttributes<CheckAttribute>()],
            member
        );
}
