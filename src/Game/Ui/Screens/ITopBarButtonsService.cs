using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>
/// The buttons of the top bar, shared by all screens. A screen shows the back button under its own class when it is shown,
/// and hides it when it is hidden. The button runs the action that was added last.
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
