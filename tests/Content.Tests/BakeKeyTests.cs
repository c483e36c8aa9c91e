/*
 * Builds a tiny repository in a temporary folder and checks that an asset's key changes with its
 * inputs and with the package version, and stays the same otherwise. Each call of Key makes a new
 * BakeKeys, so the files are looked at afresh.
 */
using Slipline.Content.Baking;

namespace Slipline.Content.Tests;

public sealed class BakeKeyTests : IDisposable
{
    private readonly TemporaryFolder _repository = new();

    public BakeKeyTests()
    {
        // An entry that doesn't end in ".cs" is a folder and gets one file, so each common source
        // exists before the first key is taken.
        foreach (var source in BakeKeys.CommonSources)
            Write(source.EndsWith(".cs") ? source : source + "/Noise.cs", "old");
        Write("maps/Coast.cs", "old");
    }

    public void Dispose() => _repository.Dispose();

    [Theory]
    [InlineData("maps/Coast.cs", true)]
    [InlineData("maps/props/New.cs", true)]
    [InlineData("src/Engine/Maths/Noise.cs", true)]
    [InlineData("src/Engine/Drawing/Texture.cs", true)]
    [InlineData("maps/cards/coast.jpg", false)]
    [InlineData("src/Engine/Drawing/Trail.cs", false)]
    public void An_asset_is_rebuilt_only_when_one_of_its_inputs_changes(string file, bool isBakedAgain)
    {
        var before = Key();
        // Replaces a file or adds a missing one. A new file counts as well, unless it lies in the
        // excluded folder.
        Write(file, "new");
        Assert.Equal(isBakedAgain, Key() != before);
    }

    [Fact]
    public void A_new_package_version_rebuilds_the_assets() => Assert.NotEqual(Key(), Key("Codec/2.0"));

    private string Key(string package = "Codec/1.0") => new BakeKeys(_repository.Path, [package]).Of(new Map());

    private void Write(string file, string text)
    {
        var path = Path.Combine(_repository.Path, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private sealed class Map : IBakedAsset
    {
        public string Path => "maps/coast.map";
        /// <summary>
        /// The "!" takes the cards out of "maps" again, so a changed card leaves the key alone.
        /// </summary>
        public IReadOnlyList<string> Sources => ["maps", "!maps/cards"];

        /// <summary>
        /// A key must be found without baking the asset.
        /// </summary>
        public void Bake(Stream to) => throw new NotSupportedException();
    }
}
