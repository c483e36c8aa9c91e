namespace Slipline.Game.Ui;

/// <summary>The show or hide animation of a screen or of a part of it.</summary>
public interface UIAnimation
{
    /// <summary>Plays from the start. The task ends with the animation, and without an error when it is killed.</summary>
    Task PlayAsync();

    /// <summary>Stops at the current position.</summary>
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
