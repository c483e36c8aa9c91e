namespace Slipline.Game.World;

/// <summary>The dimensions for baking a road's distance field.</summary>
public sealed record SdfTextureBaker(IRaceMapSpline Spline)
{
    /// <summary>Metres of ground along the side of one cell.</summary>
    public float PixelWidth { get; init; } = 17.5f;
    public (int X, int Y) TextureSize { get; init; } = (512, 512);

    /// <summary>x and z of the field's middle.</summary>
    public Vector2 Center { get; init; }

    /// <summary>The largest offset from the road that is stored.</summary>
    public required float OffsetXSpread { get; init; }

    /// <summary>Cells farther from the road than this stay empty.</summary>
    public required float MaxOffsetXToCapturePixelData { get; init; }

    public Vector2 HalfExtent => new Vector2(TextureSize.X, TextureSize.Y) * (PixelWidth / 2);

    public async Task<SdfTexture> BakeAsync()
    {
        await Spline.InitializeAsync();
        return SdfUtils.BakeSdfTexture(Spline, TextureSize, Center, HalfExtent, OffsetXSpread, MaxOffsetXToCapturePixelData);
    }
}
