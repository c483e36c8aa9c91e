namespace Slipline.Engine.Drawing;

/// <summary>Sets the atmosphere of the scene while its object is active.</summary>
public sealed class SceneAtmosphere(Atmosphere atmosphere) : Component
{
    protected override void OnEnabled() => Host.Drawing.Atmosphere = atmosphere;
}
