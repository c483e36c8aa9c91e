namespace Slipline.Content.Baking;

/// <summary>The list of baked assets, and the access to their files.</summary>
public static class BakedAssets
{
    /// <summary>All assets that the build bakes. Each folder lists its own.</summary>
    public static IEnumerable<IBakedAsset> All =>
        [
            new Fonts.TypeAtlas(),
            .. Sounds.GameSounds.All,
            .. Music.GameMusic.All,
            .. Maps.MapList.Baked,
            .. Cars.CarList.Baked,
            .. Cars.WheelCatalogues.Baked,
            .. Cars.TrafficList.Baked,
            .. Garage.Showroom.Baked,
            .. Campaign.RaceArches.Baked,
        ];

    /// <exception cref="UserFacingException">The file is missing or damaged.</exception>
    public static Stream Open(string path)
    {
        var file = System.IO.Path.Combine(AppContext.BaseDirectory, "baked", path);
        if (!File.Exists(file))
            throw new UserFacingException($"The game's file {file} is missing. Build the game again: dotnet build.");
        var bytes = File.ReadAllBytes(file);
        var length = Checksum.Check(bytes);
        return length >= 0
            ? new MemoryStream(bytes, 0, length, writable: false)
            : throw new UserFacingException($"The game's file {file} is damaged. Delete it and build the game again: dotnet build.");
    }
}
