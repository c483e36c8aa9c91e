namespace Slipline.Game.Presentation;

/// <summary>Whether bright things glow.</summary>
public interface IBloomService
{
    event Action<bool>? bloomToggled;

    bool IsBloomSupportedInCurrentGraphicsQuality { get; }
    bool IsBloomActiveInCurrentGraphicsQuality { get; }
    bool IsBloomEnabled { get; }

    void SetBloomEnabled(bool isEnabled);
}
