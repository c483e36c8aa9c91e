namespace Slipline;

/// <summary>A folder of its own for one test.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("slipline-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
