namespace Slipline.Game.App;

/// <summary>The splash that is shown while the game loads. After <see cref="Cleanup"/> all calls do nothing.</summary>
public interface ILoadingSplash
{
    void Cleanup();

    /// <summary>Pauses or resumes the progress bar.</summary>
    void SetIsProgressUpdating(bool isUpdating);

    void SetProgressText(string text);

    /// <summary>How far the bar may advance by itself in this phase.</summary>
    void SetMaxProgress01(float progress);

    Task FinishProgressAnimationAsync();

    /// <summary>Shows the player why the game cannot start.</summary>
    void ShowFailure(Exception failure);
}
