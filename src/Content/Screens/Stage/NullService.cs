using System.Reflection;
using Slipline.Engine.Injection;
using Slipline.Game.Foundation;

namespace Slipline.Content.Screens;

/// <summary>Stands in for a service that a single screen or a test does not care about: does nothing and returns defaults.</summary>
public class NullService : DispatchProxy
{
    private static readonly Type[] Lists = [typeof(IFirstPassLoader), typeof(IUpdatable)];

    public static T Of<T>()
        where T : class => Create<T, NullService>();

    public static void Bind<T>(Bindings bindings)
        where T : class => bindings.Instance(Of<T>());

    /// <summary>Binds a stand-in for every interface of the game. Later bindings take its place.</summary>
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
