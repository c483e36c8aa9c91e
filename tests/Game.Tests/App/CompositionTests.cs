using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Slipline.Engine.Saving;
using Slipline.Game.App;
using Slipline.Game.App.States;
using Slipline.Game.Economy;

namespace Slipline.Game.Tests.App;

public sealed partial class CompositionTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("slipline");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void All_that_the_game_starts_with_can_be_built()
    {
        using var data = new SaveFolder(_folder.FullName);
        using var container = GameComposition.Compose(TestGame.Create(), data);
        Assert.NotNull(container.Resolve<IGame>());
        Assert.Same(container.Resolve<MoneyController>(), container.Resolve<ICurrencyAggregator>().FindCurrencyController(CurrencyType.money));
        var loaders = container.Resolve<IReadOnlyList<IFirstPassLoader>>();
        Assert.Equal(["MoneyController", "GemsController", "PerformancePointsController", "XPController"], loaders.Where(static l => l.LoadPriority == -400).Select(static l => l.GetType().Name));
    }

    /// <summary>The installers keep a line for every service to come: once it is written, it has to be bound.</summary>
    [Fact]
    public void Whatever_is_written_is_bound()
    {
        var written = typeof(GameComposition).Assembly.GetTypes().Select(static t => t.Name).ToHashSet();
        var waiting = Directory.GetFiles(InstallersFolder(), "*.cs").SelectMany(File.ReadLines).Select(static line => WaitingBinding().Match(line)).Where(static m => m.Success).Select(static m => m.Groups[1].Value).ToList();
        TestContext.Current.SendDiagnosticMessage($"{waiting.Count} services are still to come: {string.Join(", ", waiting)}");
        Assert.DoesNotContain(waiting, written.Contains);
    }

    private static string InstallersFolder([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../../src/Game/App/Installers");

    [GeneratedRegex(@"^\s*// bind\.\w+<(\w+)>")]
    private static partial Regex WaitingBinding();
}
