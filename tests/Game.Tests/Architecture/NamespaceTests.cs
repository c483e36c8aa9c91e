/*
 * Reads the source files under src and checks that the declared namespace follows from the
 * folders. Game/Ui/X.cs must be in Slipline.Game.Ui, while Game/Modes/Battle/X.cs may be in
 * Slipline.Game.Modes or Slipline.Game.Modes.Battle. Files without a namespace line are passed
 * over, and mismatches are collected so that one run reports them together.
 */
using System.Runtime.CompilerServices;

namespace Slipline.Game.Tests.Architecture;

public class NamespaceTests
{
    private const string Keyword = "namespace ";

    /// <summary>Deeper folders that may have a namespace of their own, besides each mode and each event.</summary>
    private static readonly string[] KeptApart = ["Game.Ecs.Components", "Game.Ui.PlaceholderLists", "Game.Vehicle.RaycastCar"];

    [Fact]
    public void A_namespace_is_the_project_and_its_first_folder()
    {
        var sources = SourceFolder();
        var files = Directory.GetFiles(sources, "*.cs", SearchOption.AllDirectories);
        var wrong = new List<string>();
        foreach (var file in files)
        {
            var path = Path.GetRelativePath(sources, file);
            var folders = path.Split(Path.DirectorySeparatorChar)[..^1];
            if (folders is [_, "obj" or "bin", ..])
                continue;

            var declared = File.ReadLines(file).FirstOrDefault(static line => line.StartsWith(Keyword))?[Keyword.Length..].TrimEnd(';');
            // A file may define a type that an older framework lacks.
            if (declared != null && !declared.StartsWith("System.") && !Allowed(folders).Contains(declared))
                wrong.Add($"{path} is in {declared}, not in {string.Join(" or ", Allowed(folders))}.");
        }
        // Without this, a wrong source folder with no files in it would let the test pass.
        Assert.NotEmpty(files);
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    private static IEnumerable<string> Allowed(string[] folders)
    {
        yield return Namespace(folders.Take(2));
        if (folders is ["Game", "Modes" or "Events", _, ..] || KeptApart.Contains(string.Join('.', folders.Take(3))))
            yield return Namespace(folders.Take(3));
    }

    /// <summary>The program's own project adds nothing to its namespace.</summary>
    private static string Namespace(IEnumerable<string> folders) => string.Join('.', folders.Prepend("Slipline").Distinct());

    /// <summary>
    /// The first ".." removes the file name, the other three lead up from Architecture to the root
    /// of the repository.
    /// </summary>
    private static string SourceFolder([CallerFilePath] string thisFile = "") =>
        Path.GetFullPath(Path.Combine(thisFile, "../../../../src"));
}
