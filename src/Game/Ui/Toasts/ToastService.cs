namespace Slipline.Game.Ui;

/// <summary>Shows a one-line message above all screens, without taking focus or input.</summary>
public interface IToastService
{
    /// <summary>
    /// Queues a message. The first is shown once the game has loaded. A message that is shown or queued is not repeated.
    /// </summary>
    /// <param name="detail">Replaces {0} in the text.</param>
    void Show(string textKey, string detail = "");
}

public sealed class ToastService(IFullScreenUIService ui, ILocalizationProvider texts, FrameTasks tasks) : IToastService, IFirstPassLoader
{
    private const float SecondsShown = 7;

    /// <summary>The first message is the one being shown.</summary>
    private readonly Queue<(string Key, string Detail)> _messages = new();
    private bool _isLoaded;

    public int LoadPriority => 0;

    public Task LoadAsync() => Task.CompletedTask;

    public void CleanupAfterLoad()
    {
        _isLoaded = true;
        ShowAllAsync().Forget();
    }

    public void Show(string textKey, string detail = "")
    {
        if (_messages.Contains((textKey, detail)))
            return;
        _messages.Enqueue((textKey, detail));
        if (_isLoaded && _messages.Count == 1)
            ShowAllAsync().Forget();
    }

    private async Task ShowAllAsync()
    {
        for (; _messages.TryPeek(out var message); _messages.Dequeue())
        {
            var text = texts.GetLocalizationOrDefault(TextLocalizer.GameTable, message.Key, message.Key);
            await ui.ShowAsync<ToastScreen, string>(string.Format(text, message.Detail));
            await tasks.RealSeconds(SecondsShown);
            await ui.HideAsync<ToastScreen>();
        }
    }
}
