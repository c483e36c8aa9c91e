namespace Slipline.Game.Foundation;

public interface IFrameRateMeter
{
    /// <summary>Frames a second since the start.</summary>
    float AverageFps { get; }

    /// <summary>Frames a second just now.</summary>
    float CurrentFps { get; }
}

/// <summary>The frame rate on the screen, for whoever builds the game.</summary>
public interface IFrameRateDisplayService
{
    bool IsFpsShown { get; }
    void ShowFPS();
    void HideFPS();
}

/// <summary>What players get.</summary>
public sealed class DummyFrameRateMeter : IFrameRateMeter, IFrameRateDisplayService
{
    public float AverageFps => 30;
    public float CurrentFps => 30;
    public bool IsFpsShown => false;

    public void ShowFPS() { }

    public void HideFPS() { }
}
