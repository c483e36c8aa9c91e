namespace Slipline.Game.App;

/// <summary>The picture that is shown until the game has begun. Once it is gone, nothing here does anything.</summary>
public interface ILoadingSplash
{
    void Cleanup();

    /// <summary>Holds the bar still or lets it go on.</summary>
    void SetIsProgressUpdating(bool isUpdating);

    void SetProgressText(string text);

    /// <summary>How far the bar may go by itself for now.</summary>
    void SetMaxProgress01(float progress);

    Task FinishProgressAnimationAsync();

    /// <summary>Tells the player why the game cannot start.</summary>
    void ShowFailure(Exception failure);
}
