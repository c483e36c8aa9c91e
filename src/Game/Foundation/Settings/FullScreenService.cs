using Slipline.Engine;

namespace Slipline.Game.Foundation;

/// <summary>Remembers whether the player plays in a window or on the whole screen, however he changed it.</summary>
public sealed class FullScreenService(ISaveLoad saveLoad, Display display) : IFirstPassLoader
{
    private const string FullScreenKey = "app.fll.scr";

    public int LoadPriority => -1001;

    public Task LoadAsync()
    {
        display.IsFullScreen = saveLoad.GetBool(FullScreenKey, display.IsFullScreen);
        display.FullScreenChanged += isFull => saveLoad.SetBool(FullScreenKey, isFull);
        return Task.CompletedTask;
    }
}
