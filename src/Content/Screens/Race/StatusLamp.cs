using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>An icon that shows only while another object is active.</summary>
internal sealed class StatusLamp : Component, IUpdate
{
    public required Image Lamp { get; init; }
    public required SceneObject Source { get; init; }

    public void Update() => Lamp.Color = Theme.Text.WithAlpha(Source.ActiveSelf ? 1 : 0);
}
