using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Names a key or a button of the pad, whichever the player has in his hands.</summary>
public sealed class DeviceCaption : UiComponent, IUpdate
{
    public required Label Label { get; init; }
    public required string ForKeys { get; init; }
    public required string ForPad { get; init; }

    public void Update() => Label.Text = Host.Input.IsByPad ? ForPad : ForKeys;

    protected override void OnEnabled() => Update();
}
