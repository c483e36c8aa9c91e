using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

/// <summary>Animates a flag's material by real time, so that it keeps waving while the game is paused.</summary>
public sealed class UnscaledFlagMaterialTime(Material? material) : Component, IUpdate
{
    public void Update() => material?.FlagTime = Host.Clock.RealTime;

    protected override void OnEnabled() => Update();
}
