namespace Slipline.Game.Foundation;

public enum FrameRateType
{
    FPS30 = 0,
    FPS60 = 1,
}

/// <summary>The frame rate selected by the player.</summary>
public interface ITargetFrameRate
{
    FrameRateType GetFrameRate();

    /// <summary>Applies immediately.</summary>
    void SaveFrameRate(FrameRateType frameRate);
}

/// <summary>The game loads at the full frame rate and then applies the player's choice.</summary>
public sealed class PlatformTargetFrameRate(ISaveLoad saveLoad, FrameClock clock) : ITargetFrameRate, IFirstPassLoader
{
    private const string FrameRateSaveKey = "app.frm.rt";
    private const FrameRateType DefaultFrameRate = FrameRateType.FPS60;

    public int LoadPriority => -1002;

    public Task LoadAsync()
    {
        Apply(FrameRateType.FPS60);
        return Task.CompletedTask;
    }

    public FrameRateType GetFrameRate() => saveLoad.GetEnum(FrameRateSaveKey, DefaultFrameRate);

    public void SaveFrameRate(FrameRateType frameRate)
    {
        saveLoad.SetEnum(FrameRateSaveKey, frameRate);
        Apply(frameRate);
    }

    public void ApplySavedFrameRate() => Apply(GetFrameRate());

    private void Apply(FrameRateType frameRate) => clock.TargetFrameRate = frameRate == FrameRateType.FPS30 ? 30 : 60;
}

/// <summary>Applies the player's choice at the end of loading.</summary>
public sealed class ApplySavedFrameRateOnLoad(PlatformTargetFrameRate frameRate) : IFirstPassLoader
{
    public int LoadPriority => 50000;

    public Task LoadAsync()
    {
        frameRate.ApplySavedFrameRate();
        return Task.CompletedTask;
    }
}
