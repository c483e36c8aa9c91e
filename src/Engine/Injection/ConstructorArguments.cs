/*
 * Autofac asks this parameter about the constructor parameters of the class it creates. The answer
 * is a caller's argument, a fresh resolve when the chain of requests has grown long, or nothing,
 * which leaves the parameter to Autofac. Assign decides the placement both for the check at
 * creation and for each later question, so the two agree.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Autofac;
using Autofac.Core;
using Autofac.Core.Resolving.Pipeline;

namespace Slipline.Engine.Injection;

/// <summary>Passes the caller's arguments to a constructor. Each goes to the first free parameter whose type fits.</summary>
internal sealed class ConstructorArguments : Parameter
{
    // Autofac reports a chain of more than 50 requests as a cycle. Before that, the rest is resolved as a new chain.
    private const int MaxChain = 40;

    private readonly object[] _values;

    public ConstructorArguments(Type type, object[] values)
    {
        // Must be set before the check below, because Assign reads it.
        _values = values;
        // A value without a place is left out by Assign, so a count below the number of values
        // means that this constructor cannot take them all.
        if (
            values.Length > 0
            && !type.GetConstructors().Any(constructor => Assign(constructor.GetParameters()).Count(static v => v != null) == values.Length)
        )
            throw new ArgumentException(
                $"No constructor of {type.Name} takes ({string.Join(", ", values.Select(static v => v.GetType().Name))})."
            );
    }

    public override bool CanSupplyValue(
        ParameterInfo parameter,
        IComponentContext context,
        [NotNullWhen(true)] out Func<object?>? valueProvider
    )
    {
        var value = _values.Length == 0 ? null : Assign(((MethodBase)parameter.Member).GetParameters())[parameter.Position];
        if (value != null)
            valueProvider = () => value;
        else if (
            context is ResolveRequestContext { Operation.RequestDepth: > MaxChain } request
            && context.IsRegistered(parameter.ParameterType)
        )
            valueProvider = () => request.ActivationScope.Resolve(parameter.ParameterType);
        else
            valueProvider = null;
        return valueProvider != null;
    }

    private object?[] Assign(ParameterInfo[] parameters)
    {
        var assigned = new object?[parameters.Length];
        foreach (var value in _values)
        {
            // Values are placed in the given order without backtracking. For parameters (object,
            // string), the values 5, "x" fit, but "x", 5 do not: "x" takes the object and 5 finds
            // no place.
            var place = Array.FindIndex(parameters, p => assigned[p.Position] == null && p.ParameterType.IsInstanceOfType(value));
            if (place >= 0)
                assigned[place] = value;
        }
        return assigned;
    }
}
