using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Turns on real time, so that waiting looks alive in a pause, too.</summary>
public sealed class SpinAnimation : UiComponent, IUpdate
{
    private const float SecondsPerTurn = 0.9f;

    public void Update() =>
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            -Host.Clock.RealTime % SecondsPerTurn / SecondsPerTurn * MathF.Tau
        );
}
