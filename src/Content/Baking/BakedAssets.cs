namespace Slipline.Content.Baking;

/// <summary>What the build makes, and how the game opens it.</summary>
public static class BakedAssets
{
    /// <summary>Everything that the build has to make. Each room lists its own.</summary>
    public static IEnumerable<IBakedAsset> All =>
    [
        new Fonts.TypeAtlas(),
        .. Sounds.GameSounds.All,
        .. Maps.MapList.Baked,
        .. Cars.CarList.Baked,
    ];

    public static Stream Open(string path)
    {
        var file = System.IO.Path.Combine(AppContext.BaseDirectory, "baked", path);
        return File.Exists(file)
            ? File.OpenRead(file)
            : throw new FileNotFoundException($"The generated file \"{path}\" is missing beside the program. Build the project again: dotnet build.", file);
    }
}
