using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

/// <summary>
/// The buttons of the top bar, shared by all screens below it. A screen shows the way back under its own class when it comes,
/// and hides it when it goes; the one that came last decides where the button leads.
/// </summary>
public interface ITopBarButtonsService
{
    RectTransform BackButtonHighlightTransform { get; }

    void ShowSettingsButton(Action action);

    /// <summary>With the action that it had.</summary>
    void ShowSettingsButton();
    void HideSettingsButton();
    void ShowBackButton<TOwner>(Action action)
        where TOwner : FullScreenUIBase;
    void HideBackButton<TOwner>()
        where TOwner : FullScreenUIBase;
}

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
        var index = _backButtons.FindIndex(static entry => entry.Owner == typeof(TOwner));
        if (index >= 0)
            _backButtons.RemoveAt(index);
        if (_backButtons.Count == 0)
            Bar.HideBackButton();
        else
            Bar.SetBackButtonAction(_backButtons[^1].Action);
    }
}
