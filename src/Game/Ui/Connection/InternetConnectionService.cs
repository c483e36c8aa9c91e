using System.Net.NetworkInformation;

namespace Slipline.Game.Ui;

public interface IInternetConnectionProvider
{
    bool HasInternet { get; }
}

/// <summary>Asks the system, and no server.</summary>
public sealed class InternetConnectionProvider : IInternetConnectionProvider
{
    public bool HasInternet => NetworkInterface.GetIsNetworkAvailable();
}

/// <summary>A fixed answer: the game needs no network, and developers can play being offline.</summary>
public sealed class EditorConnectionProvider(EditorInternetConnectionConfig config) : IInternetConnectionProvider
{
    public bool HasInternet => config.HasInternetConnection;
}

public sealed class EditorInternetConnectionConfig
{
    public bool HasInternetConnection { get; set; } = true;
}

public interface IInternetConnectionService
{
    bool HasInternet { get; }
    void ShowNoInternetConnectionPopUp();

    /// <summary>Ends at once when connected, else when the player has closed the pop-up, which takes a connection.</summary>
    Task WaitForInternetConnectionWithPopUpAsync();
}

public sealed class InternetConnectionService(IInternetConnectionProvider provider, INoInternetConnectionScreenFactory factory)
    : IInternetConnectionService,
        IFirstPassLoader
{
    private NoInternetConnectionScreen _noInternetConnectionScreen = null!;

    public int LoadPriority => -995;
    public bool HasInternet => provider.HasInternet;

    public async Task LoadAsync() => _noInternetConnectionScreen = await factory.CreateNoInternetConnectionScreenAsync();

    public void ShowNoInternetConnectionPopUp() => _noInternetConnectionScreen.Show();

    public Task WaitForInternetConnectionWithPopUpAsync()
    {
        if (HasInternet)
            return Task.CompletedTask;
        _noInternetConnectionScreen.Show();
        return _noInternetConnectionScreen.WaitForHide();
    }
}
