/*
 * Puts a connection check in front of the click: an unusable button does nothing, and a usable one
 * either clicks or has the service open the pop-up. SetDependencies has to be called before the
 * first submit.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Works only with a connection; without one it opens the no-connection pop-up.</summary>
public sealed class NoInternetButton : Button
{
    private IInternetConnectionService _internetConnectionService = null!;

    public void SetDependencies(IInternetConnectionService internetConnectionService) =>
        _internetConnectionService = internetConnectionService;

    public override void Submit()
    {
        if (!IsUsable)
            return;
        if (_internetConnectionService.HasInternet)
            Click();
        else
            _internetConnectionService.ShowNoInternetConnectionPopUp();
    }
}
