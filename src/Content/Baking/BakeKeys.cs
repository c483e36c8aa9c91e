using System.Security.Cryptography;
using System.Text;

namespace Slipline.Content.Baking;

/// <summary>Computes the name under which a baked asset is cached: a hash of everything that decides its content.</summary>
/// <param name="repository">The folder that the sources are relative to.</param>
/// <param name="packages">The names and versions of the packages that the baking code runs with.</param>
public sealed class BakeKeys(string repository, IEnumerable<string> packages)
{
    /// <summary>Inputs of every asset. A change to one of them bakes everything again.</summary>
    public static readonly IReadOnlyList<string> CommonSources =
    [
        "src/Engine/Maths",
        "src/Engine/Drawing/Mesh.cs",
        "src/Engine/Drawing/MeshBuilder.cs",
        "src/Engine/Drawing/Texture.cs",
        "src/Content/Baking/Checksum.cs",
        "src/Content.Build/Program.cs",
    ];

    private readonly string _packages = string.Join(' ', packages.Order(StringComparer.Ordinal));

    public string Of(IBakedAsset asset)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes($"{asset.Path} {_packages}"));
        foreach (var file in InputsOf(asset))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file));
            hash.AppendData(File.ReadAllBytes(Path.Combine(repository, file)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private IEnumerable<string> InputsOf(IBakedAsset asset)
    {
        var sources = CommonSources.Concat(asset.Sources).ToLookup(static source => source.StartsWith('!'));
        var excluded = sources[true].SelectMany(source => FilesOf(source[1..]));
        return sources[false].SelectMany(FilesOf).Except(excluded).Order(StringComparer.Ordinal);
    }

    private IEnumerable<string> FilesOf(string source)
    {
        var path = Path.Combine(repository, source);
        if (!Directory.Exists(path))
            return [source];
        return Directory
            .EnumerateFiles(path, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(repository, file).Replace('\\', '/'));
    }
}
