/*
 * Defines what the mode selection screen needs from its buttons, and a button that enters its mode
 * through IGameModeSelector. The screen calls Initialize, then switches clicks off and on around
 * its animations.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

public abstract class IGameModeSelectionButton : Component
{
    public abstract void Initialize();
    public abstract void DisableButtonsClick();
    public abstract void EnableButtonsClick();
    public abstract void OnShown();
}

/// <summary>Enters one mode when clicked.</summary>
public class GameModeSelectionButton : IGameModeSelectionButton
{
    private IGameModeSelector _selector = null!;
    /// <summary>
    /// False at first, so clicks are ignored until EnableButtonsClick is called.
    /// </summary>
    private bool _isClickEnabled;

    public required GameModeHash GameModeHash { get; init; }
    public required ExtendedButton Button { get; init; }

    /// <summary>
    /// A subclass can return false to lock the mode. A click then shakes the button and enters
    /// nothing.
    /// </summary>
    protected virtual bool IsOpen => true;

    public void SetDependencies(IGameModeSelector selector) => _selector = selector;

    /// <summary>
    /// Call this once, since a second call would add a second handler and one click would enter the
    /// mode twice.
    /// </summary>
    public override void Initialize() => Button.Clicked += Click;

    public override void DisableButtonsClick() => _isClickEnabled = false;

    public override void EnableButtonsClick() => _isClickEnabled = true;

    public override void OnShown() { }

    private void Click()
    {
        if (!_isClickEnabled)
            return;
        if (IsOpen)
            _selector.EnterGameMode(GameModeHash);
        else
            Button.Shake();
    }
}
