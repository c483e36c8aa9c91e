using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Rotates an element on real time, so that it also moves in a pause.</summary>
public sealed class SpinAnimation : UiComponent, IUpdate
{
    private const float SecondsPerTurn = 0.9f;

    public void Update() =>
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            -Host.Clock.RealTime % SecondsPerTurn / SecondsPerTurn * MathF.Tau
        );
}
