using System.Text.Json;
using Slipline.Content.Baking;
using Slipline.Content.Build;

// Builds every baked asset whose inputs have changed: dotnet Slipline.Content.Build.dll <repository> <output folder>
// Results are cached by the hash of their inputs, under SLIPLINE_BAKE_CACHE or slipline-baked in the temporary folder.
// The cache keeps what was used last, about ten complete sets.
const long LargestCache = 4L << 30;

if (args.Length != 2)
{
    Console.Error.WriteLine("Usage: Slipline.Content.Build <repository> <output folder>");
    return 2;
}

var (repository, output) = (Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
var cache = Environment.GetEnvironmentVariable("SLIPLINE_BAKE_CACHE") ?? Path.Combine(Path.GetTempPath(), "slipline-baked");
Directory.CreateDirectory(cache);
var keys = new BakeKeys(repository, Packages());
var kept = new HashSet<string>();
var failed = 0;

var assets = BakedAssets
    .All.AsParallel()
    .Select(asset => (Asset: asset, Stored: Path.Combine(cache, keys.Of(asset) + Path.GetExtension(asset.Path))))
    .ToList();
var progress = FirstBuild.Begin(assets.Count(static asset => !File.Exists(asset.Stored)), assets.Count);
Parallel.ForEach(
    assets,
    item =>
    {
        var (asset, stored) = item;
        var target = Path.Combine(output, asset.Path);
        lock (kept)
            kept.Add(Path.GetFullPath(target));
        try
        {
            if (!File.Exists(stored))
            {
                var part = $"{stored}.{Guid.NewGuid():N}.part";
                using (var content = new MemoryStream())
                using (var file = File.Create(part))
                {
                    asset.Bake(content);
                    Checksum.Write(file, content.ToArray());
                }
                File.Move(part, stored, overwrite: true);
                Console.WriteLine($"baked {asset.Path}");
                progress?.Advance();
            }
            File.SetLastAccessTimeUtc(stored, TimeProvider.System.GetUtcNow().UtcDateTime);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            if (!SameFile(stored, target))
                Replace(target, stored);
        }
        catch (Exception e)
        {
            Interlocked.Increment(ref failed);
            Console.Error.WriteLine($"{asset.Path}: error: {e}");
        }
    }
);

if (Directory.Exists(output))
{
    foreach (var file in Directory.EnumerateFiles(output, "*", SearchOption.AllDirectories))
        if (!kept.Contains(file))
            File.Delete(file);
}
DeleteOldest(cache, LargestCache);
return failed == 0 ? 0 : 1;

// Only this program's own packages, such as "Concentus/2.2.2", so that a new test package does not rebuild the assets.
static string[] Packages()
{
    using var dependencies = JsonDocument.Parse(File.ReadAllText(Path.ChangeExtension(typeof(Program).Assembly.Location, "deps.json")));
    return
    [
        .. dependencies
            .RootElement.GetProperty("libraries")
            .EnumerateObject()
            .Where(static library => library.Value.GetProperty("type").ValueEquals("package"))
            .Select(static library => library.Name),
    ];
}

static void DeleteOldest(string folder, long largestSize)
{
    var size = 0L;
    foreach (var file in new DirectoryInfo(folder).EnumerateFiles().OrderByDescending(static file => file.LastAccessTimeUtc))
    {
        size += file.Length;
        if (size > largestSize)
            file.Delete();
    }
}

// By a new file, since the programs' output folders link to the old one.
static void Replace(string target, string source)
{
    var part = $"{target}.part";
    File.Copy(source, part, overwrite: true);
    File.Move(part, target, overwrite: true);
}

static bool SameFile(string a, string b)
{
    var (first, second) = (new FileInfo(a), new FileInfo(b));
    return second.Exists && first.Length == second.Length && first.LastWriteTimeUtc == second.LastWriteTimeUtc;
}
