using Slipline.Engine.Cameras;

namespace Slipline.Game.Foundation;

/// <summary>How long a camera is under way, and how far it has come at each share of that time.</summary>
public sealed record AnimationBlendConfigEntity(float Duration, Curve EaseCurve);

/// <summary>
/// Moves a camera from where another one stood to where an end camera is, which may move itself, and which may be replaced on
/// the way.
/// </summary>
public sealed class VirtualCamerasBlend(ITimeService timeService, VirtualCamera targetCamera, VirtualCamera from, VirtualCamera to)
{
    private readonly WorldPoint _startPoint = new(from.Transform);
    private readonly float _startFov = from.Lens.FieldOfView;
    private readonly VirtualCamerasBlendEndTarget _endTarget = new(timeService, to);
    private AnimationBlendConfigEntity? _animationBlendConfig;
    private CancellationTokenSource? _cancellationToken;

    /// <summary>Game seconds since the move began.</summary>
    public float AnimationTime { get; private set; }

    /// <summary>Begins anew from the start, and ends the move under way. The wait ends with the move, however that ends.</summary>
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

    /// <summary>The camera stays where it has got to.</summary>
    public void FinishBlend()
    {
        _cancellationToken?.CancelAndDispose();
        _cancellationToken = null;
    }

    public void ReplaceEndTarget(VirtualCamera endTarget, float blendDuration) => _endTarget.ReplaceEndTarget(endTarget, blendDuration);

    /// <summary>Of the move that has begun last.</summary>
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
