namespace Slipline.Content.Baking;

/// <summary>An asset that takes long to generate. The build writes it to a file beside the program.</summary>
public interface IBakedAsset
{
    /// <summary>The file's path under "baked/", with its extension: "cars/kestrel.mesh".</summary>
    string Path { get; }

    /// <summary>
    /// Files and folders, relative to the repository, that decide what comes out: the asset is made again when one of
    /// them or of <see cref="BakeKeys.CommonSources"/> changes. An entry that begins with "!" leaves out a part of a folder.
    /// </summary>
    IReadOnlyList<string> Sources { get; }

    void Bake(Stream to);
}
