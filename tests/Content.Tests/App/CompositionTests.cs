using Slipline.Engine.Injection;
using Slipline.Game.App;
using Slipline.Game.Modes;

namespace Slipline.Content.Tests.App;

/// <summary>
/// Constructs every type that the game may request later. Types are found by reflection, so that a new mode is covered
/// automatically.
/// </summary>
public sealed class CompositionTests : IDisposable
{
    private static readonly Type[] BuiltOnDemand =
    [
        typeof(IGSMStateBase),
        typeof(IGameModeInitializeSystem),
        typeof(IGameModeAnalytics),
        typeof(RaceUpdateFeature),
        typeof(RaceFixedUpdateFeature),
    ];

    private readonly TemporaryFolder _folder = new();
    private readonly PlayedGame _game;

    public CompositionTests() => _game = new PlayedGame(_folder.Path);

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void Every_binding_state_and_race_feature_can_be_built_and_every_mode_is_bound()
    {
        var containers = WithSubContainers(_game.Get<Container>()).ToList();
        var problems = new List<string?>();

        // Resolving a list also constructs bindings that a later one replaces.
        foreach (var container in containers)
        foreach (var contract in container.Contracts)
            problems.Add(FailureOf(contract, () => container.Resolve(typeof(IEnumerable<>).MakeGenericType(contract))));

        // The types of a mode with a sub-container are constructed there.
        foreach (var type in BuiltOnDemand.SelectMany(ClassesOf))
        {
            var failures = containers.ConvertAll(container => FailureOf(type, () => container.Construct(type)));
            if (!failures.Contains(null))
                problems.Add(failures[0]);
        }

        var modes = _game.Get<IReadOnlyList<IGameMode>>();
        var unbound = ClassesOf(typeof(IGameMode)).Except(modes.Select(static mode => mode.GetType()));
        problems.AddRange(unbound.Select(static mode => $"{mode.Name} is not bound."));

        Assert.True(problems.TrueForAll(static problem => problem == null), string.Join('\n', problems.OfType<string>()));
        Assert.Distinct(modes.Select(static mode => mode.GameModeHash));
    }

    private static IEnumerable<Container> WithSubContainers(Container container) =>
        container.SubContainers.SelectMany(WithSubContainers).Prepend(container);

    private static IEnumerable<Type> ClassesOf(Type contract)
    {
        var classes = contract
            .Assembly.GetTypes()
            .Where(type => type is { IsAbstract: false, IsGenericType: false } && type.IsAssignableTo(contract));
        Assert.NotEmpty(classes);
        return classes;
    }

    private static string? FailureOf(Type type, Func<object> build) =>
        Record.Exception(build) is { } failure ? $"{type.Name}: {failure.GetBaseException().Message}" : null;
}
