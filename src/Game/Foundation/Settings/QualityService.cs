/*
 * Keeps the player's graphics quality in the save and sets it on the drawing world, at load and at
 * each selection. Only a selection raises the event.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

public sealed class QualityService(ISaveLoad saveLoad, DrawingWorld drawing) : IQualityService, IFirstPassLoader
{
    private const string QualityKey = "gm.qual";

    public event Action<GameGraphicsQuality>? onQualityChanged;

    public int LoadPriority => -1001;

    public Task LoadAsync()
    {
        Apply(GetSelectedQuality());
        return Task.CompletedTask;
    }

    /// <summary>The player's choice. Until there is one, the level that the window has chosen for the machine.</summary>
    public GameGraphicsQuality GetSelectedQuality() =>
        (GameGraphicsQuality)
            Math.Clamp(saveLoad.GetInt(QualityKey, (int)drawing.Quality), (int)GameGraphicsQuality.Low, (int)GameGraphicsQuality.High);

    public void SelectQuality(GameGraphicsQuality quality)
    {
        // Saving and applying come first, so that handlers which ask for the quality get the new
        // one.
        saveLoad.SetInt(QualityKey, (int)quality);
        Apply(quality);
        onQualityChanged?.Invoke(quality);
    }

    /// <summary>
    /// The cast goes by number, so both enums must number their levels alike.
    /// </summary>
    private void Apply(GameGraphicsQuality quality) => drawing.Quality = (Quality)quality;
}
