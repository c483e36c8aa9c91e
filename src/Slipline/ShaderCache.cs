using System.ComponentModel;
using System.Diagnostics;
using Slipline.Content;
using Slipline.Content.Maps;
using Slipline.Engine;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Drawing;

namespace Slipline;

/// <summary>
/// Compiles the shaders of all maps, and of the way home, while a new player is still in the garage. A software driver needs some 60 ms
/// for each, and a race dozens of them. So a second process compiles them, and the driver keeps them on disk, where the game finds
/// them. Without it, all works the same, but the first race loads longer.
/// </summary>
internal sealed class ShaderCache : IDisposable
{
    /// <summary>The program's argument for the second process. The quality follows.</summary>
    public const string Command = "--compile-shaders";

    /// <summary>
    /// The size of the second process's window. The driver also compiles for the sizes of what it reads, though only for whether they
    /// are powers of two. Neither these nor their thirds, quarters and so on are.
    /// </summary>
    private const int Width = 200;

    /// <inheritdoc cref="Width"/>
    private const int Height = 168;

    /// <summary>A shell's line that runs a program when the processor is idle. Where that is not to be had, the lowest priority must do.</summary>
    private const string Yield = "chrt --idle --pid 0 $$ 2>/dev/null; exec nice -n 19 \"$0\" \"$@\"";

    /// <summary>Lists what has been compiled: the quality, the driver, and the version of the shaders.</summary>
    private const string RecordFile = "shaders.txt";

    private readonly DrawingWorld _drawing;
    private readonly FrameTasks _tasks;
    private readonly string _record;
    private readonly string _version;
    private Process? _compiler;

    private ShaderCache(GameHost host, GameWindow window, SaveFolder data)
    {
        (_drawing, _tasks) = (host.Drawing, host.Tasks);
        _record = data.PathOf(RecordFile);
        _version = $"{window.Driver}, {typeof(GameWindow).Module.ModuleVersionId}";
    }

    /// <summary>The second process would take frames from a race.</summary>
    private bool IsRacing => _drawing is { IsCovered: false, Atmosphere.IsStudio: false };

    /// <returns>Null where the driver keeps no shaders, or compiles them fast.</returns>
    public static ShaderCache? Start(GameHost host, GameWindow window, SaveFolder data)
    {
        if (!OperatingSystem.IsLinux() || window.HasGraphicsCard || Environment.GetEnvironmentVariable("MESA_SHADER_CACHE_DISABLE") != null)
            return null;
        var cache = new ShaderCache(host, window, data);
        cache.CompileAsync().Forget();
        return cache;
    }

    /// <summary>Does the work of the second process.</summary>
    /// <returns>Its exit code.</returns>
    public static int Compile(string quality)
    {
        new Thread(EndWithTheGame) { IsBackground = true }.Start();
        FatalError.IsSilent = true;
        try
        {
            CompileAll(Enum.Parse<Quality>(quality));
            return 0;
        }
        catch (Exception e)
        {
            Log.Error(e.Message);
            return 1;
        }
    }

    public void Dispose() => _compiler?.Kill();

    private async Task CompileAsync()
    {
        try
        {
            var known = File.Exists(_record) ? File.ReadAllLines(_record) : [];
            var done = Enum.GetValues<Quality>().Where(quality => known.Contains(NameOf(quality))).ToHashSet();
            while (true)
            {
                await _tasks.Until(() => _drawing.Renderers.Count > 0 && !IsRacing && !done.Contains(_drawing.Quality));
                var quality = _drawing.Quality;
                using var compiler = _compiler = StartCompiler(quality);
                await _tasks.Until(() => compiler.HasExited || IsRacing || _drawing.Quality != quality);
                _compiler = null;
                if (!compiler.HasExited)
                {
                    // The driver keeps what is done, and the next process is soon past it.
                    compiler.Kill();
                    continue;
                }
                done.Add(quality);
                if (compiler.ExitCode == 0)
                    File.AppendAllLines(_record, [NameOf(quality)]);
                else
                    Log.Detail($"The shader compiler has ended with code {compiler.ExitCode}.");
            }
        }
        catch (Exception e) when (e is Win32Exception or IOException or UnauthorizedAccessException)
        {
            Log.Detail($"Shaders are compiled behind the loading curtain only: {e.Message}");
        }
    }

    /// <summary>Starts the second process on one processor, where it runs only while nothing else does, as far as the system allows.</summary>
    private static Process StartCompiler(Quality quality)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Slipline");
        var start = new ProcessStartInfo("sh", ["-c", Yield, program, Command, $"{quality}"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment["DOTNET_PROCESSOR_COUNT"] = "1";
        start.Environment["LP_NUM_THREADS"] = "0";
        return Process.Start(start)!;
    }

    private static void CompileAll(Quality quality)
    {
        var host = new GameHost();
        host.Clock.TargetFrameRate = 0;
        host.Drawing.Quality = quality;
        host.Drawing.IsCovered = true;
        using var window = new GameWindow(host, Width, Height, "Slipline's shaders", hidden: true);
        // The first race comes first, and then the way home.
        var places = OpenMap.Hashes.Select(map => new Func<Scene>(() => SceneSamples.ShowRace(host, map))).ToList();
        places.Insert(1, () => SceneSamples.ShowGarage(host));
        foreach (var show in places)
        {
            var scene = show();
            foreach (var material in host.Drawing.Renderers.SelectMany(static renderer => renderer.Materials))
                ShrinkTextures(material);
            do window.Frame();
            while (host.Drawing.IsPreparing);
            host.Scenes.Unload(scene);
        }
    }

    /// <summary>The game never writes to this process, so its input ends when the game does, even if that was killed.</summary>
    private static void EndWithTheGame()
    {
        Console.OpenStandardInput().ReadByte();
        Process.GetCurrentProcess().Kill();
    }

    private string NameOf(Quality quality) => $"{quality}: {_version}";

    /// <summary>The driver compiles for the kind of a texture, whatever it shows.</summary>
    private static void ShrinkTextures(Material material)
    {
        material.LaterMaps = [];
        if (material.BaseMap is not { } map)
            return;
        var (width, height) = (int.IsPow2(map.Width) ? 2 : 3, int.IsPow2(map.Height) ? 2 : 3);
        material.BaseMap = new Texture(map.Name, width, height, new byte[width * height * 4]) { Repeats = map.Repeats };
    }
}
