using Slipline.Engine;

namespace Slipline.Game.Foundation;

/// <summary>Saves whether the game runs in full screen, however the player has changed it.</summary>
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
