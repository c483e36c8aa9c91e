using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

/// <summary>Drives the waving of a flag's material by real time, so that it goes on while the game is paused.</summary>
public sealed class UnscaledFlagMaterialTime(Material? material) : Component, IUpdate
{
    public void Update() => material?.FlagTime = Host.Clock.RealTime;

    protected override void OnEnabled() => Update();
}
