using Slipline.Engine.Cameras;
using Slipline.Engine.Motion;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>
/// Moves the car to the right of the picture while the result or the repair offer covers the left. Runs on real time, since
/// the race stands still.
/// </summary>
public sealed class RigCarResultFraming : RigCarEffect, IRigCarCamera
{
    private const float SecondsIn = 1.3f,
        SecondsOut = 0.5f;

    /// <summary>Degrees round the car, and degrees that the view turns left and down.</summary>
    private const float Swing = 24,
        TurnAside = 19,
        TurnDown = 3;

    /// <summary>The view narrows to this many degrees, since speed has widened it.</summary>
    private const float FieldOfView = 52;

    private IFullScreenUIService? _ui;
    private float _progress;

    public void SetDependencies(IFullScreenUIService ui) => _ui = ui;

    public void SetDynamicMultiplier(float dynamicMultiplier) { }

    protected override void Restart() => _progress = 0;

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var isShown = _ui != null && (_ui.IsShown<FinishScreen>() || _ui.IsShown<ReviveScreen>());
        _progress = Smoothing.MoveTowards(_progress, isShown ? 1 : 0, Host.Clock.UnscaledDeltaTime / (isShown ? SecondsIn : SecondsOut));
        if (_progress <= 0)
            return;

        // Stops the streaks, which would hang frozen in the picture.
        for (var i = 0; i < SceneObject.Components.Count; i++)
            (SceneObject.Components[i] as RigCarAirStreaks)?.ResetCameraState();
        var amount = Ease.SineInOut.At(_progress);
        var fromCar = state.Position - car.Transform.Position;
        state.PositionCorrection += Vector3.Transform(fromCar, Angles.About(Vector3.UnitY, Swing * amount)) - fromCar;
        var orientation =
            Angles.About(Vector3.UnitY, (Swing - TurnAside) * amount) * state.Orientation * Angles.About(Vector3.UnitX, TurnDown * amount);
        state.OrientationCorrection = Quaternion.Inverse(state.RawOrientation) * orientation;
        state.Widen(MathF.Min(0, FieldOfView - state.Lens.FieldOfView) * amount);
    }
}
