using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

public abstract class IGameModeSelectionButton : Component
{
    public abstract void Initialize();
    public abstract void DisableButtonsClick();
    public abstract void EnableButtonsClick();
    public abstract void OnShown();
}

/// <summary>Leads into one mode. Where the game does not have that mode yet, it says so and refuses.</summary>
public class GameModeSelectionButton : IGameModeSelectionButton
{
    private IGameModeSelector _selector = null!;
    private IReadOnlyList<IGameMode> _modes = [];
    private bool _isClickEnabled;

    public required GameModeHash GameModeHash { get; init; }
    public required ExtendedButton Button { get; init; }
    public SceneObject? ComingSoonHolder { get; init; }

    public bool HasMode => _modes.Any(mode => mode.GameModeHash == GameModeHash);

    protected virtual bool IsOpen => HasMode;

    public void SetDependencies(IGameModeSelector selector, IReadOnlyList<IGameMode> modes) => (_selector, _modes) = (selector, modes);

    public override void Initialize()
    {
        Button.Clicked += Click;
        Button.TakesFocus = HasMode;
        ComingSoonHolder?.SetActive(!HasMode);
    }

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
