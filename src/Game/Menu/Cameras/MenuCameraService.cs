/*
 * Translates menu events into camera moves on the rig of the loaded scenes. The two rig components
 * are looked up on first use and kept until they are gone. If no scene has them, the calls do
 * nothing, so callers need not know whether the garage is loaded.
 */
using Slipline.Engine.Motion;
using Slipline.Game.Garage;

namespace Slipline.Game.Menu;

public sealed class MenuCameraService(SceneManager scenes) : IMenuCameraService
{
    private const float StoreSeconds = 1;
    private const float RimsSeconds = 0.4f;
    private const float RimsRecenterTime = 0.5f;

    private RigMenuCameraState? _state;
    private RigMenuCameraCentering? _centering;

    /// <summary>
    /// A component kept from an unloaded scene counts as gone, which makes the next call search
    /// again.
    /// </summary>
    private RigMenuCameraState? State => _state.IsGone() ? _state = scenes.FindInScenes<RigMenuCameraState>() : _state;
    private RigMenuCameraCentering? Centering =>
        _centering.IsGone() ? _centering = scenes.FindInScenes<RigMenuCameraCentering>() : _centering;

    public void OnEnterStore() => MoveForStore(StateType.StoreView);

    public void OnExitStore() => MoveForStore(StateType.MenuView);

    public void EnterRimsCameraAngle() => State?.AnimateMoveToState(StateType.RimsView, RimsSeconds, Ease.Linear, RimsRecenterTime);

    public void EnterAxleCameraAngle(WheelAxisType axis) =>
        State?.AnimateMoveToState(
            axis == WheelAxisType.Front ? StateType.FrontAxleView : StateType.RearAxleView,
            RimsSeconds,
            Ease.SineOut,
            RimsRecenterTime
        );

    /// <summary>
    /// Goes back to the store's framing, not the menu's; OnExitStore does the latter.
    /// </summary>
    public void ExitRimsCameraAngle() => State?.AnimateMoveToState(StateType.StoreView, RimsSeconds, Ease.Linear, RimsRecenterTime);

    public void RecenterCamera() => Centering?.Recenter();

    public void ForceRecenterCamera() => Centering?.ForceRecenter();

    public void DisableAutomaticRecentering() => Centering?.DisableAutomaticRecentering();

    public void EnableAutomaticRecentering() => Centering?.EnableAutomaticRecentering();

    private void MoveForStore(StateType view)
    {
        // The state is needed here as a value, since the recentring time comes from the rig
        // itself.
        if (State is { } state)
            state.AnimateMoveToState(view, StoreSeconds, Ease.SineOut, state.DefaultRecenterTime);
    }
}
