/*
 * Changes tabs in two ways: Update reads the switching keys each frame, and OpenFocusedTab reacts
 * when the focus has stepped onto a tab. Both end in Submit on the tab's button, so a switch takes
 * the same path as a press.
 */
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>
/// Switches a screen's tabs by Q and E, Tab or the bumpers, wherever the focus is. Arrow keys open the tab that they reach.
/// </summary>
public sealed class TabKeys : UiComponent, IUpdate
{
    public required SegmentButtonsBlock Tabs { get; init; }

    public void Update()
    {
        var input = Host.Input;
        var isShifted = input.IsDown(Key.LeftShift) || input.IsDown(Key.RightShift);
        // The first match wins, so Q beats E if both are pressed in one frame.
        var by =
            input.WasPressed(Key.Q) || input.WasPressed(PadButton.LeftBumper) ? -1
            : input.WasPressed(Key.E) || input.WasPressed(PadButton.RightBumper) ? 1
            : input.WasPressed(Key.Tab)
                ? isShifted ? -1
                    : 1
            : 0;
        // Stops while a text field is edited, so that typing a Q switches nothing. Beside wraps
        // around: with four tabs and the first selected, -1 gives (0 - 1 + 4) % 4 = 3, the last.
        if (by == 0 || Host.Ui.EditedField != null || TabButton.Beside(Tabs, by) is var tab && !Host.Ui.CanReach(tab))
            return;
        Host.Ui.ShowFocus();
        // Focus follows when it was already in the tab row; elsewhere it stays put.
        if (Host.Ui.Focused?.Transform.Parent == tab.Transform.Parent)
            Host.Ui.Focused = tab;
        tab.Submit();
    }

    protected override void OnEnabled() => Host.Ui.Stepped += OpenFocusedTab;

    protected override void OnDisabled() => Host.Ui.Stepped -= OpenFocusedTab;

    private void OpenFocusedTab()
    {
        // Skips the chosen tab, which would otherwise be submitted again. Tabs must be direct
        // children of the block to be recognised.
        if (Host.Ui.Focused is Button { IsChosen: false } tab && tab.Transform.Parent == Tabs.Transform)
            tab.Submit();
    }
}
