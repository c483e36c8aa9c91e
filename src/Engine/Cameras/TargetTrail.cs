/*
 * Trails a target by storing how far behind it the camera's anchor is, and subtracting that lag
 * from the target's current pose. Follow measures movement and turn against the previous call, so
 * a negative delta time has to come first: it clears the lag, where otherwise the move would count
 * from the world's origin.
 */
namespace Slipline.Engine.Cameras;

/// <summary>A target's position and heading, smoothed for a camera that trails behind it.</summary>
internal struct TargetTrail
{
    /// <summary>
    /// Kept in world axes between calls, so a turn of the target alone does not swing it round.
    /// </summary>
    private Vector3 _lag;
    private float _headingLag;
    private Vector3 _lastPosition;
    private float _lastHeading;

    /// <summary>The target's own heading, in degrees.</summary>
    public float Heading { get; private set; }

    /// <summary>The smoothed heading, in degrees.</summary>
    public float TrailingHeading { get; private set; }
    public Vector3 Position { get; private set; }

    public void Follow(Transform target, bool turns, Vector3 followTime, float turnTime, float deltaTime)
    {
        var position = target.Position;
        Heading = turns ? Angles.Heading(target.Rotation) : 0;
        if (deltaTime < 0)
            (_lag, _headingLag) = (Vector3.Zero, 0);
        else
        {
            _headingLag = Smoothing.Lag(_headingLag, Angles.Delta(_lastHeading, Heading), turnTime, deltaTime);
            var turn = Angles.FromEuler(0, Heading, 0);
            var back = Quaternion.Inverse(turn);
            // Smoothed along the target's current heading, so that each follow time acts on its
            // own direction.
            var lag = Vector3.Transform(_lag, back);
            var move = Vector3.Transform(position - _lastPosition, back);
            _lag = Vector3.Transform(
                new Vector3(
                    Smoothing.Lag(lag.X, move.X, followTime.X, deltaTime),
                    Smoothing.Lag(lag.Y, move.Y, followTime.Y, deltaTime),
                    Smoothing.Lag(lag.Z, move.Z, followTime.Z, deltaTime)
                ),
                turn
            );
        }
        (_lastPosition, _lastHeading) = (position, Heading);
        (Position, TrailingHeading) = (position - _lag, Heading - _headingLag);
    }
}
