namespace Slipline.Game.Foundation;

public enum GameGraphicsQuality
{
    Low = 0,
    Medium = 1,
    High = 2,
}

/// <summary>The graphics quality selected by the player.</summary>
public interface IQualityService
{
    /// <summary>Raised after a new quality was saved and applied.</summary>
    event Action<GameGraphicsQuality>? onQualityChanged;

    GameGraphicsQuality GetSelectedQuality();
    void SelectQuality(GameGraphicsQuality quality);
}
