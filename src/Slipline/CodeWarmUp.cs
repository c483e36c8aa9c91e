using System.Reflection;
using System.Runtime.CompilerServices;
using Slipline.Content.Effects;
using Slipline.Engine;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline;

/// <summary>
/// Compiles the code of races on a background thread. Left to its first use, some hundred methods would be compiled in one frame of
/// the first loading, and as many in that of the first crash.
/// </summary>
internal static class CodeWarmUp
{
    /// <summary>Seconds. The start of the game needs the compiler first.</summary>
    private const float Delay = 3;

    private const BindingFlags AllDeclared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly string[] Namespaces =
    [
        "Jitter2",
        "Slipline.Engine.Physics",
        "Slipline.Engine.Drawing",
        "Slipline.Engine.Frames",
        "Slipline.Game",
        "Slipline.Content.Campaign",
        "Slipline.Content.Cars",
        "Slipline.Content.Damage",
        "Slipline.Content.Effects",
        "Slipline.Content.Maps",
        "Slipline.Content.Screens",
    ];

    public static async Task StartAsync(GameHost host)
    {
        await host.Tasks.RealSeconds(Delay);
        await host.Tasks.InBackground(Compile);
    }

    /// <summary>Takes two or three seconds.</summary>
    public static void Compile()
    {
        Assembly[] assemblies =
        [
            typeof(Jitter2.World).Assembly,
            typeof(RigidBody).Assembly,
            typeof(ICarController).Assembly,
            typeof(CarEffects).Assembly,
        ];
        var known = new HashSet<MethodBase>();
        foreach (var type in assemblies.SelectMany(static assembly => assembly.GetTypes()).Where(IsWanted))
        foreach (var method in type.GetMethods(AllDeclared).Concat<MethodBase>(type.GetConstructors(AllDeclared)))
            if (!method.ContainsGenericParameters)
                Compile(method, known);
    }

    /// <summary>Compiles a method and all the generic code that it leads to.</summary>
    private static void Compile(MethodBase method, HashSet<MethodBase> known)
    {
        var due = new Stack<MethodBase>([method]);
        while (due.TryPop(out var next))
        {
            if (next.GetMethodBody() == null || !known.Add(next))
                continue;
            // A virtual method is compiled only once it has an entry point.
            next.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(next.MethodHandle, TypesOf(next));
            foreach (var called in GenericCalls.Of(next))
                due.Push(called);
        }
    }

    private static RuntimeTypeHandle[]? TypesOf(MethodBase method)
    {
        var ofType = method.DeclaringType?.GetGenericArguments() ?? [];
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        return ofType.Length + ofMethod.Length == 0 ? null : [.. ofType.Concat(ofMethod).Select(static type => type.TypeHandle)];
    }

    private static bool IsWanted(Type type) => Namespaces.Any(name => type.Namespace?.StartsWith(name, StringComparison.Ordinal) == true);
}
