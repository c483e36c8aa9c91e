namespace Slipline;

/// <summary>An empty folder that is deleted after the test.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("slipline-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
