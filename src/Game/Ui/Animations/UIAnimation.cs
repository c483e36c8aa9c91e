namespace Slipline.Game.Ui;

/// <summary>How a screen, or a part of one, comes or goes.</summary>
public interface UIAnimation
{
    /// <summary>Plays from the start and ends at the end, or quietly when it is killed.</summary>
    Task PlayAsync();

    /// <summary>Stops where it is.</summary>
    void KillAnimation();

    /// <summary>Jumps to the end.</summary>
    void InstantPlay();
}

public sealed class DummyUIAnimation : UIAnimation
{
    public Task PlayAsync() => Task.CompletedTask;

    public void KillAnimation() { }

    public void InstantPlay() { }
}
