namespace Slipline.Game.Developer;

/// <summary>Shows the log in a window over the game.</summary>
public interface IDebugConsole
{
    bool IsShown { get; }
    void Show();
    void Hide();
}

public sealed class DummyDebugConsole : IDebugConsole
{
    public bool IsShown => false;

    public void Show() { }

    public void Hide() { }
}

/// <summary>Loads early, so that it also contains the log of loading.</summary>
public sealed class DebugConsole(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator) : IDebugConsole, IFirstPassLoader
{
    public const string DebugConsoleAddress = "DebugConsole";

    private LogPopup? _popup;

    public int LoadPriority => -300;
    public bool IsShown => _popup is { Window.ActiveSelf: true };

    public async Task LoadAsync()
    {
        // The asset is never released: the console is needed as long as the game runs.
        var (_, template) = await assetProvider.LoadRequiredAssetAsync<Template<LogPopup>>(DebugConsoleAddress);
        _popup = instantiator.InstantiateWithDependencies(template);
    }

    public void Show() => _popup?.Window.SetActive(true);

    public void Hide() => _popup?.Window.SetActive(false);
}
