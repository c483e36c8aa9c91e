using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Shows one of two parts: for keys and mouse or for the pad, whichever the player used last.</summary>
public sealed class DeviceSwitch : UiComponent, IUpdate
{
    public required SceneObject ForKeys { get; init; }
    public required SceneObject ForPad { get; init; }

    public void Update()
    {
        ForKeys.SetActive(!Host.Input.IsByPad);
        ForPad.SetActive(Host.Input.IsByPad);
    }
}
