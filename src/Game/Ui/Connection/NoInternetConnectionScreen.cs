/*
 * A pop-up for a missing connection. The factory loads its template and creates it hidden,
 * InternetConnectionService shows it and may await WaitForHide, and the close button hides it once
 * a network is available.
 */
namespace Slipline.Game.Ui;

/// <summary>Blocks the game until the player closes it, which works only with a connection.</summary>
public sealed class NoInternetConnectionScreen : Component
{
    private IInternetConnectionProvider _internetConnectionProvider = null!;

    public required ExtendedButton ClosePopUpButton { get; init; }

    public bool IsShown => SceneObject.ActiveSelf;
    public bool IsHidden => !IsShown;

    public void SetDependencies(IInternetConnectionProvider internetConnectionProvider) =>
        _internetConnectionProvider = internetConnectionProvider;

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>
    /// Watches the active flag, so a call of Hide from code ends the wait just as the button does.
    /// </summary>
    public Task WaitForHide() => FrameTasks.Current.Until(() => IsHidden);

    protected override void OnWake() => ClosePopUpButton.Clicked += TryClosePopUp;

    private void TryClosePopUp()
    {
        // Asked anew at each click. A network that comes back does not close the pop-up by itself;
        // the player still has to click.
        if (_internetConnectionProvider.HasInternet)
            Hide();
        else
            ClosePopUpButton.Shake();
    }
}

public interface INoInternetConnectionScreenFactory
{
    Task<NoInternetConnectionScreen> CreateNoInternetConnectionScreenAsync();
    void Cleanup();
}

public sealed class NoInternetConnectionScreenFactory(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator)
    : INoInternetConnectionScreenFactory
{
    private const string TemplateKey = "no_internet_screen";

    /// <summary>
    /// Kept after loading so that Cleanup can release the template's asset.
    /// </summary>
    private IAssetHolder<Template<NoInternetConnectionScreen>>? _asset;

    public async Task<NoInternetConnectionScreen> CreateNoInternetConnectionScreenAsync()
    {
        (_asset, var template) = await assetProvider.LoadRequiredAssetAsync<Template<NoInternetConnectionScreen>>(TemplateKey);
        var screen = instantiator.InstantiateWithDependencies(template);
        screen.Hide();
        return screen;
    }

    public void Cleanup()
    {
        _asset?.ReleaseAsset();
        // Makes a second Cleanup do nothing instead of releasing the asset twice.
        _asset = null;
    }
}
