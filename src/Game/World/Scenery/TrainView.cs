/*
 * Places the wagons along a waypoint line, each a fixed distance behind the one before. OnShown
 * sets the direction and the sideways offset, and makes the next MoveTo set rotations at once.
 * Later moves turn the wagons gradually.
 */
namespace Slipline.Game.World;

/// <summary>The visible wagons of a train, which follow the first one along the line.</summary>
public sealed class TrainView(Transform[] wagons, float distanceBetweenWagons) : Component
{
    private static readonly Quaternion TurnedRound = Angles.About(Vector3.UnitY, 180);

    private bool _isRotationInitialized;
    private float _offsetX;
    private int _directionSign = 1;
    private Quaternion _directionRotation = Quaternion.Identity;

    /// <summary>How quickly wagons turn into a bend.</summary>
    public float RotationInterpolationSpeed { get; init; } = 5;

    public void OnShown(DirectionAlongSpline direction, float offsetX)
    {
        var isForward = direction == DirectionAlongSpline.ForwardAlongSpline;
        (_isRotationInitialized, _offsetX) = (false, offsetX);
        (_directionSign, _directionRotation) = isForward ? (1, Quaternion.Identity) : (-1, TurnedRound);
    }

    public void MoveTo(WaypointSpline line, float distanceAtSpline)
    {
        // The share of the remaining turn made in this frame, at most 1 so that a long frame does
        // not overshoot. Speed 5 and 0.02 seconds give 0.1.
        var turn = MathF.Min(1, RotationInterpolationSpeed * Host.Clock.DeltaTime);
        for (var i = 0; i < wagons.Length; i++)
        {
            // Behind means a smaller distance when running forward and a larger one when running
            // backward. With 20 between wagons and the first at 100, wagon 2 is at 60 or at 140.
            var point = line.GetPointAt(distanceAtSpline - distanceBetweenWagons * _directionSign * i, _offsetX);
            var rotation = point.rotation * _directionRotation;
            wagons[i]
                .SetPositionAndRotation(
                    point.position,
                    _isRotationInitialized ? Quaternion.Slerp(wagons[i].Rotation, rotation, turn) : rotation
                );
        }
        // Set after the loop, so that every wagon takes its first rotation directly.
        _isRotationInitialized = true;
    }
}
