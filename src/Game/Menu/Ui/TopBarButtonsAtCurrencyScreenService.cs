/*
 * Forwards the top bar's buttons to the currencies screen and remembers the back actions with
 * their owners, as several screens can ask for the back button at once. The action added last is
 * in effect, and the button goes once no entry is left.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed class TopBarButtonsAtCurrencyScreenService(IFullScreenUIService fullScreenUIService) : ITopBarButtonsService
{
    private readonly List<(Type Owner, Action Action)> _backButtons = new(2);

    public RectTransform BackButtonHighlightTransform => Bar.BackButtonHighlightTransform;

    private CurrenciesScreenWithTopBar Bar => fullScreenUIService.FindUI<CurrenciesScreenWithTopBar>()!;

    public void ShowSettingsButton(Action action) => Bar.ShowSettingsButton(action);

    public void ShowSettingsButton() => Bar.ShowSettingsButton();

    public void HideSettingsButton() => Bar.HideSettingsButton();

    public void ShowBackButton<TOwner>(Action action)
        where TOwner : FullScreenUIBase
    {
        _backButtons.Add((typeof(TOwner), action));
        Bar.ShowBackButton();
        Bar.SetBackButtonAction(action);
    }

    public void HideBackButton<TOwner>()
        where TOwner : FullScreenUIBase
    {
        // With entries A and then B, hiding A keeps B's action, while hiding B restores A's. An
        // owner without an entry leaves the list as it is.
        var index = _backButtons.FindIndex(static entry => entry.Owner == typeof(TOwner));
        if (index >= 0)
            _backButtons.RemoveAt(index);
        if (_backButtons.Count == 0)
            Bar.HideBackButton();
        else
            Bar.SetBackButtonAction(_backButtons[^1].Action);
    }
}
