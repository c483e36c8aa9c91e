/*
 * Finds the null services by reflection and calls their public methods with neutral arguments.
 * Property accessors are methods too and are called as well. A member that throws fails the test
 * through Invoke.
 */
using System.Reflection;
using Slipline.Game.App;
using Slipline.Game.World;

namespace Slipline.Game.Tests.Architecture;

/// <summary>Null services replace real ones, so every member must return a usable value.</summary>
public class StandInTests
{
    public static TheoryData<Type> StandIns =>
        [
            .. typeof(GameComposition)
                .Assembly.GetTypes()
                .Where(static type =>
                    type.Name.StartsWith("Dummy", StringComparison.Ordinal)
                    && type.GetConstructor(Type.EmptyTypes) != null
                    && !Refuses(type)
                ),
        ];

    [Theory]
    [MemberData(nameof(StandIns))]
    public void Every_member_of_a_null_service_returns_a_usable_value(Type type)
    {
        var standIn = Activator.CreateInstance(type);
        foreach (var method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            // A method with open type parameters cannot be invoked.
            if (method.ContainsGenericParameters)
                continue;
            var arguments = method.GetParameters().Select(static parameter => Neutral(parameter.ParameterType)).ToArray();
            // A returned task must already be completed, as nobody would finish it later and a
            // caller would wait forever. Null from a method that declares a Task ends in the other
            // branch and fails there.
            if (method.Invoke(standIn, arguments) is Task task)
                Assert.True(task.IsCompletedSuccessfully, method.Name);
            else
                Assert.False(method.ReturnType.IsAssignableTo(typeof(Task)), $"{method.Name} gives no task to wait for.");
        }
    }

    /// <summary>A map without a road has no spline object, and throws.</summary>
    private static bool Refuses(Type type) => type == typeof(DummyRaceMapSpline);

    /// <summary>
    /// Callbacks get an empty action, so that a null service may call them. Other reference types
    /// get null, which the members have to accept.
    /// </summary>
    private static object? Neutral(Type type) =>
        type == typeof(Action) ? static () => { }
        : type.IsValueType ? Activator.CreateInstance(type)
        : null;
}
