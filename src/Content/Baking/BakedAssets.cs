using System.IO.MemoryMappedFiles;

namespace Slipline.Content.Baking;

/// <summary>The list of baked assets, and the access to their files.</summary>
public static class BakedAssets
{
    /// <summary>All assets that the build bakes. Each folder lists its own.</summary>
    public static IEnumerable<IBakedAsset> All =>
        [
            new Fonts.TypeAtlas(),
            new Icons.AppIcon(),
            .. Sounds.GameSounds.All,
            .. Music.GameMusic.All,
            .. Maps.MapList.Baked,
            .. Cars.CarList.Baked,
            .. Cars.WheelCatalogues.Baked,
            .. Cars.TrafficList.Baked,
            .. Cars.OpponentLooks.Baked,
            .. Garage.Showroom.Baked,
            .. Campaign.RaceArches.Baked,
        ];

    /// <exception cref="UserFacingException">The file is missing or damaged.</exception>
    public static Stream Open(string path)
    {
        var file = FileOf(path);
        if (!File.Exists(file))
            throw new UserFacingException($"The game's file {file} is missing. Unpack or build the game again.");
        return MapContent(file)
            ?? throw new UserFacingException($"The game's file {file} is damaged. Delete it, and unpack or build the game again.");
    }

    /// <summary>Skips a block of an opened file, to be read when it is needed.</summary>
    public static Func<byte[]> ReadLater(string path, Stream opened, int length)
    {
        var start = opened.Position;
        opened.Position += length;
        return () =>
        {
            using var file = File.OpenRead(FileOf(path));
            file.Position = start;
            var block = new byte[length];
            file.ReadExactly(block);
            return block;
        };
    }

    private static string FileOf(string path) => Path.Combine(AppContext.BaseDirectory, "baked", path);

    /// <summary>Maps the file into memory: read into an array, a map of the world would leave 40 MB of garbage.</summary>
    /// <returns>Null for a damaged file.</returns>
    private static unsafe UnmanagedMemoryStream? MapContent(string path)
    {
        var length = new FileInfo(path).Length;
        if (length == 0)
            return null;

        using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, mapName: null, capacity: 0, MemoryMappedFileAccess.Read);
        using var whole = file.CreateViewAccessor(0, length, MemoryMappedFileAccess.Read);
        byte* bytes = null;
        whole.SafeMemoryMappedViewHandle.AcquirePointer(ref bytes);
        var contentLength = Checksum.Check(new ReadOnlySpan<byte>(bytes, (int)length));
        whole.SafeMemoryMappedViewHandle.ReleasePointer();
        return contentLength < 0 ? null : file.CreateViewStream(0, contentLength, MemoryMappedFileAccess.Read);
    }
}
