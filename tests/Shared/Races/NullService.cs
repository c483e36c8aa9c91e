using System.Reflection;
using Slipline.Engine.Injection;
using Slipline.Game.Foundation;

namespace Slipline;

/// <summary>Stands in for every service that a test does not care about: does nothing and answers with nothing.</summary>
public class NullService : DispatchProxy
{
    private static readonly Type[] Lists = [typeof(IFirstPassLoader), typeof(IUpdatable)];

    /// <summary>Whatever is bound after this takes the place of the stand-in.</summary>
    public static void BindAll(Bindings bindings)
    {
        var bind = typeof(Bindings).GetMethod(nameof(Bindings.Instance))!;
        foreach (var service in typeof(IFirstPassLoader).Assembly.GetTypes())
        {
            if (!service.IsInterface || service.IsGenericTypeDefinition || !service.IsVisible || Lists.Contains(service))
                continue;
            bind.MakeGenericMethod(service).Invoke(bindings, [Create(service, typeof(NullService))]);
        }
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var answer = method!.ReturnType;
        if (answer == typeof(Task))
            return Task.CompletedTask;
        if (answer == typeof(string))
            return "";
        return answer.IsValueType && answer != typeof(void) ? Activator.CreateInstance(answer) : null;
    }
}
