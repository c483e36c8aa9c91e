namespace Slipline.Game.Ui;

/// <summary>Shows a one-line message above all screens, without taking focus or input.</summary>
public interface IToastService
{
    /// <summary>
    /// Queues a message. The first is shown once the game has loaded. A message that is shown or queued is not repeated.
    /// </summary>
    void Show(string textKey);
}

public sealed class ToastService(IFullScreenUIService ui, ILocalizationProvider texts, FrameTasks tasks) : IToastService, IFirstPassLoader
{
    private const float SecondsShown = 7;

    /// <summary>The first message is the one being shown.</summary>
    private readonly Queue<string> _keys = new();
    private bool _isLoaded;

    public int LoadPriority => 0;

    public Task LoadAsync() => Task.CompletedTask;

    public void CleanupAfterLoad()
    {
        _isLoaded = true;
        ShowAllAsync().Forget();
    }

    public void Show(string textKey)
    {
        if (_keys.Contains(textKey))
            return;
        _keys.Enqueue(textKey);
        if (_isLoaded && _keys.Count == 1)
            ShowAllAsync().Forget();
    }

    private async Task ShowAllAsync()
    {
        for (; _keys.TryPeek(out var key); _keys.Dequeue())
        {
            await ui.ShowAsync<ToastScreen, string>(texts.GetLocalizationOrDefault(TextLocalizer.GameTable, key, key));
            await tasks.RealSeconds(SecondsShown);
            await ui.HideAsync<ToastScreen>();
        }
    }
}
