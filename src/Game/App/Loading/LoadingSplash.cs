/*
 * Forwards each call to the splash view of the running game. The view is looked up anew every
 * time, so instances hold no state and EntryPoint can create its own when composing the container
 * fails.
 */
namespace Slipline.Game.App;

public sealed class LoadingSplash : ILoadingSplash
{
    private static LoadingSplashView? View => LoadingSplashView.Instance;

    public void Cleanup() => View?.SceneObject.Destroy();

    public void SetIsProgressUpdating(bool isUpdating) => View?.SetIsProgressUpdating(isUpdating);

    public void SetProgressText(string text) => View?.SetProgressText(text);

    public void SetMaxProgress01(float progress) => View?.SetMaxProgress01(progress);

    /// <summary>
    /// Without a view this gives a completed task, so LoadGSM can await it in either case.
    /// </summary>
    public Task FinishProgressAnimationAsync() => View?.FinishProgressAnimationAsync() ?? Task.CompletedTask;

    public void ShowFailure(Exception failure) => View?.ShowFailure(failure);
}
