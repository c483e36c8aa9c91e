using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>An icon that is lit while another object is active.</summary>
internal sealed class StatusLamp : Component, IUpdate
{
    private static readonly Color Unlit = Color.White.WithAlpha(0.4f);

    public required Image Lamp { get; init; }
    public required SceneObject Source { get; init; }

    public void Update() => Lamp.Color = Source.ActiveSelf ? Theme.Text : Unlit;
}
