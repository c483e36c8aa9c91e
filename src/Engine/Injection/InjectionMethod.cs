using System.Collections.Concurrent;
using System.Reflection;
using Autofac;

namespace Slipline.Engine.Injection;

/// <summary>One <c>SetDependencies</c> method of a class and its parameters.</summary>
internal sealed class InjectionMethod
{
    private const string Name = "SetDependencies";
    private const BindingFlags OwnMethods =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, InjectionMethod[]> Known = new();

    private readonly MethodInvoker _call;
    private readonly Type[] _parameters;

    private InjectionMethod(MethodInfo method)
    {
        _call = MethodInvoker.Create(method);
        _parameters = [.. method.GetParameters().Select(static p => p.ParameterType)];
    }

    /// <summary>The methods of a class and its base classes, the base classes first. An overridden method counts once.</summary>
    public static InjectionMethod[] Of(Type type) =>
        Known.GetOrAdd(
            type,
            static type =>
            {
                var found = new List<MethodInfo>();
                for (var level = type; level != null && level != typeof(object); level = level.BaseType)
                {
                    found.InsertRange(0, level.GetMethods(OwnMethods).Where(m => m.Name == Name && m.GetBaseDefinition() == m));
                }
                return [.. found.Select(static m => new InjectionMethod(m))];
            }
        );

    public void Call(object target, IComponentContext context)
    {
        var arguments = new object?[_parameters.Length];
        for (var i = 0; i < arguments.Length; i++)
        {
            try
            {
                arguments[i] = context.Resolve(_parameters[i]);
            }
            catch (Exception e)
            {
                throw new InvalidOperationException(
                    $"{target.GetType().Name} cannot be given its {_parameters[i].Name}: {e.GetBaseException().Message}",
                    e
                );
            }
        }
        _call.Invoke(target, arguments.AsSpan());
    }
}
