namespace Slipline.Engine.Cameras;

/// <summary>
/// The last effect of a camera behind its target. When a wall would come between the two, the camera moves closer at once,
/// keeps its height and looks down more. It moves back slowly, so that a row of houses does not make it pump.
/// </summary>
public sealed class KeepOutOfWalls : CameraEffect
{
    private const float Clearance = 0.5f;
    private const float Nearest = 0.3f;
    private const float FallBackTime = 0.4f;

    /// <summary>Height above the target's position, in metres, of the point that keeps its place on the screen.</summary>
    private const float MiddleHeight = 1.1f;

    private float _closer;
    private float _speed;

    public required int WallLayers { get; init; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (camera.Follow is not { } target || target.SceneObject.IsGone())
            return;
        var above = target.Position with { Y = state.Position.Y };
        var back = state.Position - above;
        var distance = back.Length();
        if (distance <= Nearest)
            return;

        var needed = Host.Physics.RayCast(above, back, distance + Clearance, out var wall, WallLayers)
            ? distance + Clearance - wall.Distance
            : 0;
        if (deltaTime < 0 || needed >= _closer)
            (_closer, _speed) = (needed, 0);
        else
            _closer = Smoothing.Damp(_closer, needed, ref _speed, FallBackTime, deltaTime);
        if (_closer <= 0)
            return;

        var left = MathF.Max(Nearest, distance - _closer);
        var height = state.Position.Y - target.Position.Y - MiddleHeight;
        state.PositionCorrection -= back * (1 - left / distance);
        state.OrientationCorrection *= Angles.About(
            Vector3.UnitX,
            float.RadiansToDegrees(MathF.Atan2(height, left) - MathF.Atan2(height, distance))
        );
    }
}
