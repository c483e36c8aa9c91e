using System.ComponentModel;
using System.Diagnostics;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <param name="StorePage">Where the newest version is to be had; may be empty.</param>
public readonly record struct UpdateRequiredScreenUIEntity(string StorePage);

/// <summary>The game is too old to go on, and there is no way around it.</summary>
public sealed class UpdateRequiredScreen : FullScreenUIBase, IFullScreenShowableWithParam<UpdateRequiredScreenUIEntity>, IFullScreenHideable
{
    private Uri? _page;

    public required Button OpenStoreButton { get; init; }
    public required Button QuitButton { get; init; }

    public override void Initialize()
    {
        OpenStoreButton.Clicked += OpenStore;
        QuitButton.Clicked += Host.Quit;
    }

    public void OnShown(UpdateRequiredScreenUIEntity param)
    {
        // The address comes from outside: only a page may be opened.
        var isPage =
            Uri.TryCreate(param.StorePage, UriKind.Absolute, out _page)
            && (_page.Scheme == Uri.UriSchemeHttps || _page.Scheme == Uri.UriSchemeHttp);
        OpenStoreButton.SceneObject.SetActive(isPage);
    }

    public void OnHidden() { }

    protected override UIAnimation CreateShowAnimation() => new DummyUIAnimation();

    protected override UIAnimation CreateHideAnimation() => new DummyUIAnimation();

    private void OpenStore()
    {
        try
        {
            Process.Start(new ProcessStartInfo(_page!.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception)
        {
            Log.Error($"No browser could be opened. The newest version is at {_page}.");
        }
    }
}
