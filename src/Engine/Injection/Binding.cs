/*
 * Holds the description of one registration until AddTo turns it into an Autofac registration. The
 * object comes from an existing instance, from a sub-container or from the constructor of the
 * class, and Finish then sets contracts, sharing and ownership alike for all three. Changes to the
 * contracts or the source must come before AddTo, which reads them.
 */
using Autofac;
using Autofac.Builder;

namespace Slipline.Engine.Injection;

/// <summary>A class and the types under which it can be injected: by default all its interfaces.</summary>
public sealed class Binding
{
    private readonly Type _type;
    private readonly object[] _arguments;
    private Type[] _contracts;
    private Container? _source;
    private bool _isBeingMade;

    internal Binding(Type type, object[] arguments)
    {
        (_type, _arguments) = (type, arguments);
        _contracts = [.. type.GetInterfaces().Where(static i => i != typeof(IDisposable) && i != typeof(IAsyncDisposable))];
    }

    internal IReadOnlyList<Type> Contracts => _contracts;
    internal bool IsSingle { get; init; }
    internal object? Existing { get; init; }

    /// <summary>Also binds the class itself.</summary>
    public Binding AndItself() => Under([.. _contracts, _type]);

    /// <summary>Binds only the class itself.</summary>
    public Binding Itself() => Under(_type);

    /// <summary>Binds only this type.</summary>
    public Binding As<T>() => Under(typeof(T));

    /// <summary>Binds only these types.</summary>
    public Binding As<T1, T2>() => Under(typeof(T1), typeof(T2));

    /// <summary>Resolves this class from a sub-container.</summary>
    public Binding From(Container subContainer)
    {
        _source = subContainer;
        return this;
    }

    internal void AddTo(ContainerBuilder builder)
    {
        // Checked here and not in the constructor, because a call such as Itself can still supply
        // a contract after construction.
        if (_contracts.Length == 0)
            throw new InvalidOperationException($"{_type.Name} implements no interface: bind it with {nameof(Itself)}().");
        if (Existing != null)
            Finish(builder.RegisterInstance(Existing));
        else if (_source != null)
            Finish(builder.Register(_ => FromSource()));
        else
            Finish(builder.RegisterType(_type).WithParameter(new ConstructorArguments(_type, _arguments)));
    }

    private void Finish<T, TActivator, TStyle>(IRegistrationBuilder<T, TActivator, TStyle> registration)
    {
        registration.As(_contracts);
        if (IsSingle)
            registration.SingleInstance();
        // The scope disposes only shared objects that it constructed itself. Existing instances
        // and those of a sub-container have another owner, and objects made per request are left
        // to whoever asked for them.
        if (!IsSingle || Existing != null || _source != null)
            registration.ExternallyOwned();
    }

    private object FromSource()
    {
        // The containers do not see cycles that run through each other.
        if (_isBeingMade)
            throw new InvalidOperationException(
                $"{_type.Name} needs itself, through {string.Join(", ", _contracts.Select(static c => c.Name))}."
            );
        _isBeingMade = true;
        try
        {
            // Asks for the class, not for a contract, since a contract could lead back from the
            // inner scope to this same registration.
            return _source!.Resolve(_type);
        }
        finally
        {
            // Reset after a failure too, or the next request would be mistaken for a cycle.
            _isBeingMade = false;
        }
    }

    /// <summary>
    /// Replaces the earlier contracts, so the order of calls matters: As and then AndItself binds
    /// both types, the reverse only the one given to As.
    /// </summary>
    private Binding Under(params Type[] contracts)
    {
        if (Array.Find(contracts, contract => !contract.IsAssignableFrom(_type)) is { } wrong)
            throw new ArgumentException($"{_type.Name} is no {wrong.Name}.");
        _contracts = contracts;
        return this;
    }
}
