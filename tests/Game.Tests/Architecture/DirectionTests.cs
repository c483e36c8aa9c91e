using NetArchTest.Rules;
using Slipline.Game.Modes;

namespace Slipline.Game.Tests.Architecture;

/// <summary>Checks which folders of Game may use each other. Folders are found by their namespaces, so that new ones are covered.</summary>
public class DirectionTests
{
    private const string Root = "Slipline.Game.";
    private const string AnyMode = "*";

    /// <summary>
    /// Users that may name a concrete mode or event: a folder ("App") or one type ("Menu.MenuScreen"), and what it may
    /// name.
    /// </summary>
    private static readonly (string User, string Mode)[] Exceptions =
    [
        // The composition.
        ("App", AnyMode),
        // The static data holds the tuning of every mode.
        ("Config", AnyMode),
        // All entity components are declared in one place, and the entity classes are generated from them.
        ("Ecs", AnyMode),
        // A test drive is a free ride in a borrowed car.
        ("Modes.TestDrive", "Modes.FreeRide"),
        // A campaign race has the traffic of a battle.
        ("Modes.Campaign.EliminationRaceGameInitializeSystem", "Modes.Battle"),
        // Races of the campaign open the weekly events.
        ("Events.WeeklyEventStarter", "Modes.Campaign"),
    ];

    private static readonly Type[] GameTypes = typeof(IGameMode).Assembly.GetTypes();

    private static readonly string[] Folders =
    [
        .. GameTypes
            .Select(static type => type.Namespace ?? "")
            .Where(static name => name.StartsWith(Root))
            .Select(static name => name[Root.Length..])
            .Distinct(),
    ];

    private static readonly Types AllTypes = Types.InAssembly(typeof(IGameMode).Assembly);

    [Theory]
    [InlineData("Foundation")]
    [InlineData("Ui")]
    public void The_base_folders_use_no_feature(string folder) =>
        AssertNone(Uses(folder, [.. Folders.Where(other => !IsWithin(other, folder) && other != "Foundation")]));

    [Theory]
    [InlineData("Vehicle", "Ai")]
    [InlineData("World", "Ai")]
    [InlineData("Garage", "Menu")]
    public void A_folder_does_not_use_the_one_that_is_built_on_it(string folder, string above) => AssertNone(Uses(folder, above));

    [Fact]
    public void Only_the_composition_names_a_concrete_mode_or_event()
    {
        var modes = Folders.Where(IsConcreteMode).ToList();
        Assert.Contains("Modes.FreeRide", modes);
        AssertNone(modes.SelectMany(static mode => Uses("", mode).Where(use => !MayName(use.User, mode))));
    }

    /// <summary>The rule above only covers modes that have their own namespace.</summary>
    [Fact]
    public void Every_mode_has_a_namespace_of_its_own() =>
        Assert.All(
            GameTypes.Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(IGameMode))),
            static mode => Assert.True(IsConcreteMode(mode.Namespace![Root.Length..]), mode.FullName)
        );

    private static bool IsConcreteMode(string folder) => folder.Split('.') is ["Modes" or "Events", _];

    private static bool MayName(string user, string mode) =>
        IsWithin(user, mode)
        || Exceptions.Any(allowed => IsWithin(user, allowed.User) && (allowed.Mode == AnyMode || allowed.Mode == mode));

    /// <summary>Also matches nested types ("Outer+Inner") and generic ones ("Name`1").</summary>
    private static bool IsWithin(string type, string scope) =>
        type.StartsWith(scope) && (type.Length == scope.Length || type[scope.Length] is '.' or '+' or '/' or '`');

    private static IEnumerable<(string User, string Explanation)> Uses(string folder, params string[] others) =>
        AllTypes
            .That()
            .ResideInNamespace((Root + folder).TrimEnd('.'))
            .ShouldNot()
            .HaveDependencyOnAny([.. others.Select(static other => Root + other)])
            .GetResult()
            .FailingTypes.Select(static type => (type.FullName[Root.Length..], type.Explanation));

    private static void AssertNone(IEnumerable<(string User, string Explanation)> uses)
    {
        var lines = uses.Select(static use => $"{use.User}: {use.Explanation}").ToList();
        Assert.True(lines.Count == 0, string.Join('\n', lines));
    }
}
