using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>Pauses start-up until there is a connection, if the game needs one.</summary>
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
