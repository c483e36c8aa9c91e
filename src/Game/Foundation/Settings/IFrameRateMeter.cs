namespace Slipline.Game.Foundation;

public interface IFrameRateMeter
{
    /// <summary>Frames per second since the start.</summary>
    float AverageFps { get; }

    /// <summary>Frames per second at the moment.</summary>
    float CurrentFps { get; }
}

/// <summary>Shows the frame rate on the screen, for developers.</summary>
public interface IFrameRateDisplayService
{
    bool IsFpsShown { get; }
    void ShowFPS();
    void HideFPS();
}

/// <summary>Stands in while the developer panel is switched off.</summary>
public sealed class DummyFrameRateMeter : IFrameRateMeter, IFrameRateDisplayService
{
    public float AverageFps => 30;
    public float CurrentFps => 30;
    public bool IsFpsShown => false;

    public void ShowFPS() { }

    public void HideFPS() { }
}
