using Slipline.Engine.Cameras;

namespace Slipline.Game.Foundation;

/// <summary>The duration of a camera move in seconds, and its progress (0 to 1) over the share of that time.</summary>
public sealed record AnimationBlendConfigEntity(float Duration, Curve EaseCurve);

/// <summary>Moves a camera from one camera's pose to another's. The end camera may move, and may be replaced during the blend.</summary>
public sealed class VirtualCamerasBlend(ITimeService timeService, VirtualCamera targetCamera, VirtualCamera from, VirtualCamera to)
{
    private readonly WorldPoint _startPoint = new(from.Transform);
    private readonly float _startFov = from.Lens.FieldOfView;
    private readonly VirtualCamerasBlendEndTarget _endTarget = new(timeService, to);
    private AnimationBlendConfigEntity? _animationBlendConfig;
    private CancellationTokenSource? _cancellationToken;

    /// <summary>Game seconds since the start of the blend.</summary>
    public float AnimationTime { get; private set; }

    /// <summary>
    /// Restarts from the start pose and cancels a running blend. The task ends with the blend, also when that is cancelled.
    /// </summary>
    public async Task BlendAsync(AnimationBlendConfigEntity animationBlendConfig)
    {
        FinishBlend();
        _animationBlendConfig = animationBlendConfig;
        _cancellationToken = new CancellationTokenSource();
        var token = _cancellationToken.Token;
        var duration = animationBlendConfig.Duration;
        AnimationTime = 0;
        Blend01(0);
        while (AnimationTime < duration && !token.IsCancellationRequested)
        {
            _endTarget.CheckBlendStartAtAnimationTime(AnimationTime);
            _endTarget.BlendEndTargetsIfAny();
            AnimationTime += timeService.DeltaTime;
            await FrameTasks.Current.Frames(1, token);
            if (!token.IsCancellationRequested)
                Blend01(AnimationTime.Clamp(0, duration) / duration);
        }
        if (token.IsCancellationRequested)
            return;
        _endTarget.FinishBlending();
        Blend01(1);
    }

    /// <summary>Cancels the blend. The camera keeps its present pose.</summary>
    public void FinishBlend()
    {
        _cancellationToken?.CancelAndDispose();
        _cancellationToken = null;
    }

    public void ReplaceEndTarget(VirtualCamera endTarget, float blendDuration) => _endTarget.ReplaceEndTarget(endTarget, blendDuration);

    /// <summary>Replaces the end camera that many seconds before the running blend ends.</summary>
    public void ReplaceEndTargetBeforeAnimationFinish(float timeBeforeAnimationFinish, VirtualCamera endTarget, float blendDuration) =>
        _endTarget.ReplaceEndTargetAtAnimationTime(_animationBlendConfig!.Duration - timeBeforeAnimationFinish, endTarget, blendDuration);

    private void Blend01(float blend01)
    {
        var share = _animationBlendConfig!.EaseCurve.Evaluate(blend01).Clamp(0, 1);
        targetCamera.Transform.SetPositionAndRotation(
            Vector3.Lerp(_startPoint.position, _endTarget.Position, share),
            Quaternion.Lerp(_startPoint.rotation, _endTarget.Rotation, share)
        );
        targetCamera.Lens = targetCamera.Lens with { FieldOfView = float.Lerp(_startFov, _endTarget.Fov, share) };
    }
}
