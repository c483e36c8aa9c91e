using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

public sealed class QualityService(ISaveLoad saveLoad, DrawingWorld drawing) : IQualityService, IFirstPassLoader
{
    private const string QualityKey = "gm.qual";

    // Runs well on every machine; the player can raise it.
    private const GameGraphicsQuality DefaultQuality = GameGraphicsQuality.Medium;

    public event Action<GameGraphicsQuality>? onQualityChanged;

    public int LoadPriority => -1001;

    public Task LoadAsync()
    {
        Apply(GetSelectedQuality());
        return Task.CompletedTask;
    }

    public GameGraphicsQuality GetSelectedQuality() =>
        (GameGraphicsQuality)
            Math.Clamp(saveLoad.GetInt(QualityKey, (int)DefaultQuality), (int)GameGraphicsQuality.Low, (int)GameGraphicsQuality.High);

    public void SelectQuality(GameGraphicsQuality quality)
    {
        saveLoad.SetInt(QualityKey, (int)quality);
        Apply(quality);
        onQualityChanged?.Invoke(quality);
    }

    private void Apply(GameGraphicsQuality quality) => drawing.Quality = (Quality)quality;
}
