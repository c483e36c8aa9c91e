/*
 * Gives the pose and field of view at which a camera blend ends, read live from two cameras so
 * that moving ones are followed. The owner calls CheckBlendStartAtAnimationTime and then
 * BlendEndTargetsIfAny in each step: the first may start a replacement, the second advances it. At
 * the end it calls FinishBlending, which leaves the last camera in full effect.
 */
using Slipline.Engine.Cameras;

namespace Slipline.Game.Foundation;

/// <summary>
/// The end pose of a <see cref="VirtualCamerasBlend"/>. After a replacement it blends from the old end camera to the new one.
/// </summary>
internal sealed class VirtualCamerasBlendEndTarget(ITimeService timeService, VirtualCamera endTarget)
{
    private readonly List<VirtualCamerasBlendEndTargetRequest> _requests = [];
    private VirtualCamera _before = endTarget;
    private VirtualCamera _last = endTarget;
    private bool _isBlendingEndTargets;
    private float _duration;
    private float _currentDuration;
    private float _lerp01;

    /// <summary>
    /// Outside a replacement the share is 1, which selects _last alone. Before the first
    /// replacement both fields hold the same camera.
    /// </summary>
    private float Share => _isBlendingEndTargets ? _lerp01.Clamp(0, 1) : 1;

    public Vector3 Position => Vector3.Lerp(_before.Transform.Position, _last.Transform.Position, Share);
    public Quaternion Rotation => Quaternion.Lerp(_before.Transform.Rotation, _last.Transform.Rotation, Share);
    public float Fov => float.Lerp(_before.Lens.FieldOfView, _last.Lens.FieldOfView, Share);

    public void ReplaceEndTarget(VirtualCamera endTarget, float blendDuration)
    {
        (_before, _last) = (_last, endTarget);
        _isBlendingEndTargets = true;
        _duration = blendDuration;
        _currentDuration = 0;
        _lerp01 = 0;
    }

    public void ReplaceEndTargetAtAnimationTime(float animationTime, VirtualCamera endTarget, float blendDuration) =>
        _requests.Add(new(blendDuration, animationTime, endTarget));

    /// <summary>Checks only the latest request. Earlier ones wait until it has started.</summary>
    public void CheckBlendStartAtAnimationTime(float animationTime)
    {
        if (_requests.Count == 0 || animationTime <= _requests[^1].AtAnimationTime)
            return;
        var request = _requests.PopLast();
        ReplaceEndTarget(request.EndTarget, request.BlendDuration);
    }

    public void BlendEndTargetsIfAny()
    {
        if (!_isBlendingEndTargets)
            return;
        _currentDuration += timeService.DeltaTime;
        // With a duration of 2 and frames of 0.5 seconds, the share goes 0.25, 0.5, 0.75, and the
        // fourth frame clears the flag, which makes it 1. A duration of zero ends on the first
        // call.
        _isBlendingEndTargets = _currentDuration < _duration;
        _lerp01 = _duration > 0 ? _currentDuration / _duration : 1;
    }

    public void FinishBlending() => _isBlendingEndTargets = false;
}

internal readonly record struct VirtualCamerasBlendEndTargetRequest(float BlendDuration, float AtAnimationTime, VirtualCamera EndTarget);
