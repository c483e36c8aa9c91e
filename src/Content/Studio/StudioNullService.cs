using System.Reflection;
using Slipline.Engine.Injection;

namespace Slipline.Content.Studio;

/// <summary>Stands in for a service that a part asks for, but does not need in order to be looked at.</summary>
public class StudioNullService : DispatchProxy
{
    public static void Bind<T>(Bindings bind)
        where T : class => bind.Instance(Create<T, StudioNullService>());

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var type = method!.ReturnType;
        return type == typeof(Task) ? Task.CompletedTask
            : type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type)
            : null;
    }
}
