namespace Slipline.Engine.Drawing;

/// <summary>Brings a place's light with it: while its object is on, the game is lit so.</summary>
public sealed class SceneAtmosphere(Atmosphere atmosphere) : Component
{
    protected override void OnEnabled() => Host.Drawing.Atmosphere = atmosphere;
}
