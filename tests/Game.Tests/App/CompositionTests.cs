/*
 * Compares the commented-out bindings in the installers' source text with the type names in the
 * compiled game assembly. A name found in both is a service that exists but whose line is still
 * disabled, and fails the test. CallerFilePath supplies the path from compile time, so the source
 * tree must still be there when the test runs.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Slipline.Game.App;

namespace Slipline.Game.Tests.App;

public partial class CompositionTests
{
    /// <summary>The installers keep a line for every service to come: once it is written, it has to be bound.</summary>
    [Fact]
    public void Whatever_is_written_is_bound()
    {
        var written = typeof(GameComposition).Assembly.GetTypes().Select(static t => t.Name).ToHashSet();
        var waiting = Directory.GetFiles(InstallersFolder(), "*.cs").SelectMany(File.ReadLines)
            .Select(static line => WaitingBinding().Match(line)).Where(static m => m.Success).Select(static m => m.Groups[1].Value).ToList();
        TestContext.Current.TestOutputHelper!.WriteLine($"{waiting.Count} services are still to come: {string.Join(", ", waiting)}");
        Assert.DoesNotContain(waiting, written.Contains);
    }

    private static string InstallersFolder([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../../src/Game/App/Installers");

    /// <summary>
    /// Captures Foo from both "// bind.Single&lt;Foo&gt;();" and "// Foo.BindDependencies(...)".
    /// </summary>
    [GeneratedRegex(@"^\s*// (?:bind\.\w+<)?(\w+)(?:>|\.BindDependencies)")]
    private static partial Regex WaitingBinding();
}
