using System.Net.NetworkInformation;

namespace Slipline.Game.Ui;

public interface IInternetConnectionProvider
{
    bool HasInternet { get; }
}

/// <summary>Asks the operating system whether a network is available. Contacts no server.</summary>
public sealed class InternetConnectionProvider : IInternetConnectionProvider
{
    public bool HasInternet => NetworkInterface.GetIsNetworkAvailable();
}

/// <summary>Gives a fixed answer, since the game needs no network. Developers can test being offline.</summary>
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

    /// <summary>
    /// Ends at once with a connection. Otherwise shows the pop-up and ends when the player has closed it, which needs a
    /// connection.
    /// </summary>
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
