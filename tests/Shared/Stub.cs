using System.Reflection;

namespace Slipline;

/// <summary>Implements a large interface of which a test needs few members. Calling any other member fails the test.</summary>
public class Stub : DispatchProxy
{
    private Func<string, object?[], object?> _answer = null!;

    public static T Of<T>(Func<string, object?[], object?> answer)
        where T : class
    {
        var stub = Create<T, Stub>();
        ((Stub)(object)stub)._answer = answer;
        return stub;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
        _answer(method!.Name, arguments ?? [])
        ?? throw new NotSupportedException($"This test has no answer for {method.DeclaringType!.Name}.{method.Name}.");
}
