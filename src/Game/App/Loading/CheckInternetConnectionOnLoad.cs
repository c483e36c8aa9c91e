using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>Holds the start until there is a connection, where one is asked for.</summary>
public sealed class CheckInternetConnectionOnLoad(IInternetConnectionService internetConnectionService, ILoadingSplash loadingSplash)
    : IFirstPassLoader
{
    public int LoadPriority => -990;

    public async Task LoadAsync()
    {
        loadingSplash.SetIsProgressUpdating(false);
        await internetConnectionService.WaitForInternetConnectionWithPopUpAsync();
        loadingSplash.SetIsProgressUpdating(true);
    }
}
