using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>
/// The buttons of the top bar, shared by all screens below it. A screen shows the way back under its own class when it comes,
/// and hides it when it goes; the one that came last decides where the button leads.
/// </summary>
public interface ITopBarButtonsService
{
    RectTransform BackButtonHighlightTransform { get; }

    void ShowSettingsButton(Action action);

    /// <summary>Shows the button and keeps its click handler.</summary>
    void ShowSettingsButton();
    void HideSettingsButton();
    void ShowBackButton<TOwner>(Action action)
        where TOwner : FullScreenUIBase;
    void HideBackButton<TOwner>()
        where TOwner : FullScreenUIBase;
}
