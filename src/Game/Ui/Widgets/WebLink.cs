/*
 * Opens a web page when its button is clicked, and hides the button's object whenever SetAddress
 * gets no page for the address.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Makes a button open a page in the browser. Hidden without an address.</summary>
public sealed class WebLink : UiComponent
{
    private IToastService? _toasts;
    private WebPage? _page;

    public required Button Button { get; init; }

    public void SetDependencies(IToastService? toasts = null) => _toasts = toasts;

    public void SetAddress(string address)
    {
        _page = WebPage.At(address);
        Button.SceneObject.SetActive(_page != null);
    }

    protected override void OnWake() => Button.Clicked += Open;

    private void Open()
    {
        // Without a page the comparison is null == false, which is false, so the toast is for
        // failed openings only.
        if (_page?.TryOpen() == false)
            _toasts?.Show("Toast.NoBrowser");
    }
}
