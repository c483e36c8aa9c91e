using Slipline.Engine.Cameras;
using Slipline.Game.Scoring;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Pushes the camera away from a car that was passed closely, and rolls it a little.</summary>
public sealed class RigCarClosePassNudge : RigCarEffect, IRigCarCamera
{
    private const float Seconds = 0.45f;

    /// <summary>Strength of the first pass of a row, as a share of the full strength.</summary>
    private const float FirstShare = 0.55f;

    private ClosePassWatcher? _passes;
    private float _dynamicMultiplier = 1;
    private float _push;
    private float _time = Seconds;

    /// <summary>Metres and degrees, at the end of a long row.</summary>
    public required float Offset { get; init; }
    public required float Roll { get; init; }

    public void SetDependencies(MetaContext meta, GameContext game) => _passes = new ClosePassWatcher(meta, game);

    public void SetDynamicMultiplier(float dynamicMultiplier) => _dynamicMultiplier = Math.Clamp(dynamicMultiplier, 0, 1);

    protected override void Restart()
    {
        _passes?.Skip();
        _time = Seconds;
    }

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        _time += deltaTime;
        // A push that is still running has to end first, or the camera would jump.
        if (_passes?.TakeNewPass() is { } pass && _time >= Seconds)
        {
            _push = -pass.Side * float.Lerp(FirstShare, 1, pass.Strength01);
            _time = 0;
        }
        if (_time >= Seconds)
            return;

        // Moves out quickly and back slowly.
        var left = 1 - _time / Seconds;
        var amount = _push * _dynamicMultiplier * MathF.Sin(MathF.PI * left * left);
        state.Move(EffectSpace.Camera, car, new Vector3(Offset * amount, 0, 0));
        state.Turn(EffectSpace.Camera, car, new Vector3(0, 0, -Roll * amount));
    }
}
