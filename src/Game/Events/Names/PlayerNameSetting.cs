using Slipline.Engine.Ui;

namespace Slipline.Game.Events;

/// <summary>Connects a text field in the settings to the player's name. An empty entry keeps the old name.</summary>
public sealed class PlayerNameSetting : UiComponent
{
    private IPlayerUserNameService _names = null!;

    public required TextField Field { get; init; }

    public void SetDependencies(IPlayerUserNameService names) => _names = names;

    protected override void OnWake() => Field.Committed += Rename;

    protected override void OnEnabled() => Field.Text = _names.GetUserName();

    private void Rename(string name)
    {
        if (!string.IsNullOrWhiteSpace(name))
            _names.SetUserName(name.Trim());
        Field.Text = _names.GetUserName();
    }
}
