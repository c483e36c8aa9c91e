/*
 * Holds the list of framings and applies one at once with SetState or over time with
 * AnimateMoveToState. Only one move runs at a time: _move belongs to the current one, and a new
 * move, SetState or disabling the component cancels it. A move starts from the values the camera
 * has at that moment, so an interrupted one continues without a jump in distance or offset. Apply
 * is the one place that writes a framing to the rig.
 */
using Slipline.Engine.Cameras;
using Slipline.Engine.Motion;
using Slipline.Game.Garage;

namespace Slipline.Game.Menu;

/// <summary>
/// MenuView is 0, so it is the DefaultState of a rig that sets none.
/// </summary>
public enum StateType
{
    MenuView = 0,
    RimsView = 1,
    StoreView = 2,
    FrontAxleView = 3,
    RearAxleView = 4,
}

/// <summary>A framing of the car in the garage.</summary>
/// <param name="Aside">Metres that the car is moved to the right in the picture, to leave room for a screen's texts.</param>
/// <param name="TableAngle">Degrees at which the turntable is held; without them it keeps turning.</param>
public readonly record struct State(
    StateType StateType,
    float Radius,
    float HorizontalAxisCenter,
    float VerticalAxisCenter,
    Vector3 TargetOffset,
    Vector3 LookAtOffset,
    float Aside = 0,
    float? TableAngle = null
);

/// <summary>The framings of the garage's camera, and the moves between them.</summary>
public sealed class RigMenuCameraState : Component
{
    private CancellationTokenSource? _move;

    public required OrbitBody Orbit { get; init; }
    public required HardLookAt LookAt { get; init; }
    public required CameraOffset Offset { get; init; }
    public Turntable? Turntable { get; init; }
    public float DefaultRecenterTime { get; init; } = 0.3f;
    public StateType DefaultState { get; init; }

    /// <summary>If two have the same type, the first is used.</summary>
    public required IReadOnlyList<State> States { get; init; }

    /// <summary>At once.</summary>
    public void SetState(StateType stateType)
    {
        CancelMove();
        // An unlisted type leaves the framing as it is.
        if (TryGetState(stateType, out var state))
            Apply(state);
        SetRecenterTime(DefaultRecenterTime);
    }

    public void AnimateMoveToState(StateType stateType, float duration, Ease ease, float recenterTime)
    {
        CancelMove();
        _move = new CancellationTokenSource();
        AnimateAsync(stateType, duration, ease, recenterTime, _move.Token).Forget();
    }

    protected override void OnEnabled() => SetState(DefaultState);

    protected override void OnDisabled() => CancelMove();

    private async Task AnimateAsync(StateType stateType, float duration, Ease ease, float recenterTime, CancellationToken cancel)
    {
        if (!TryGetState(stateType, out var target))
            return;
        SetRecenterTime(recenterTime);
        // Read back from the rig, not from the list, because an earlier move may have stopped
        // halfway. The MenuView here has no effect, as only the start's numbers are used.
        var start = new State(
            StateType.MenuView,
            Orbit.Radius,
            Orbit.Horizontal.Center,
            Orbit.Vertical.Center,
            Orbit.TargetOffset,
            LookAt.LookAtOffset,
            -Offset.Offset.X
        );
        // With a duration of 0.4, an elapsed time of 0.1 gives the ease a progress of 0.25. A
        // duration of 0 skips the loop, and with it the division, and goes straight to the target.
        for (var elapsed = 0f; elapsed < duration; elapsed += Host.Clock.DeltaTime)
        {
            var t = ease.At(Math.Clamp(elapsed / duration, 0, 1));
            // The angles are not blended here: the orbit moves them by its recentring.
            Apply(
                target with
                {
                    Radius = float.Lerp(start.Radius, target.Radius, t),
                    TargetOffset = Vector3.Lerp(start.TargetOffset, target.TargetOffset, t),
                    LookAtOffset = Vector3.Lerp(start.LookAtOffset, target.LookAtOffset, t),
                    Aside = float.Lerp(start.Aside, target.Aside, t),
                }
            );
            await Host.Tasks.Frames();
            // Checked right after the wait, so that a cancelled move does not write over the one
            // that replaced it.
            if (cancel.IsCancellationRequested)
                return;
        }
        // The loop ends before progress reaches 1, so the exact target is set here.
        Apply(target);
        SetRecenterTime(DefaultRecenterTime);
    }

    private bool TryGetState(StateType stateType, out State state)
    {
        foreach (var known in States)
        {
            if (known.StateType != stateType)
                continue;
            state = known;
            return true;
        }
        state = default;
        return false;
    }

    private void Apply(State state)
    {
        // A move calls this every frame. Turntable ignores a repeated null, so its swing back to
        // the best side starts only once.
        Turntable?.HeldAngle = state.TableAngle;
        Orbit.Radius = state.Radius;
        Orbit.TargetOffset = state.TargetOffset;
        Orbit.Horizontal.Center = state.HorizontalAxisCenter;
        Orbit.Vertical.Center = state.VerticalAxisCenter;
        LookAt.LookAtOffset = state.LookAtOffset;
        // The camera shifts left to move the car right: an Aside of 0.5 becomes an X of -0.5.
        // AnimateAsync turns the sign back when it reads its start.
        Offset.Offset = new Vector3(-state.Aside, 0, 0);
    }

    private void SetRecenterTime(float seconds) =>
        Orbit.Horizontal.RecentringTime = Orbit.Vertical.RecentringTime = Orbit.Radial.RecentringTime = seconds;

    private void CancelMove()
    {
        // Cancel comes first because a disposed source can no longer be cancelled. The running
        // move still sees the cancellation through its token.
        _move?.Cancel();
        _move?.Dispose();
        _move = null;
    }
}
