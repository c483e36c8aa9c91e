namespace Slipline.Game.Presentation;

/// <summary>The player's setting for bloom, and whether the current quality supports it.</summary>
public interface IBloomService
{
    event Action<bool>? bloomToggled;

    bool IsBloomSupportedInCurrentGraphicsQuality { get; }
    bool IsBloomActiveInCurrentGraphicsQuality { get; }
    bool IsBloomEnabled { get; }

    void SetBloomEnabled(bool isEnabled);
}
