namespace Slipline.Game.Ui;

/// <summary>Tells the player one line, above every screen, without taking the focus or any input.</summary>
public interface IToastService
{
    /// <summary>Lines come one after another, and not before the game has loaded. One that is showing or waiting is not repeated.</summary>
    void Show(string textKey);
}

public sealed class ToastService(IFullScreenUIService ui, ILocalizationProvider texts, FrameTasks tasks) : IToastService, IFirstPassLoader
{
    private const float SecondsShown = 7;

    /// <summary>The first one is on the screen.</summary>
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
