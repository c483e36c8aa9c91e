namespace Slipline.Engine.Maths;

/// <summary>Smooth changes of values. Those that follow a moving target give the same motion at any frame rate.</summary>
public static class Smoothing
{
    /// <summary>Smoothstep from 0 to 1 between two positions, which may be in either order.</summary>
    public static float Ramp(float at, float from = 0, float to = 1)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>
    /// Critically damped spring: starts and arrives smoothly, and never overshoots. It takes about three smooth times to
    /// arrive.
    /// </summary>
    public static float Damp(
        float value,
        float target,
        ref float velocity,
        float smoothTime,
        float deltaTime,
        float maxSpeed = float.PositiveInfinity
    )
    {
        if (deltaTime <= 0)
            return value;
        smoothTime = MathF.Max(0.0001f, smoothTime);
        var rate = 2 / smoothTime;
        var most = maxSpeed * smoothTime;
        var distance = Math.Clamp(value - target, -most, most);
        var goal = value - distance;
        var pull = (velocity + rate * distance) * deltaTime;
        var fade = MathF.Exp(-rate * deltaTime);
        velocity = (velocity - rate * pull) * fade;
        var result = goal + (distance + pull) * fade;
        if (target - value > 0 != result > target)
            return result;
        velocity = 0;
        return target;
    }

    public static Vector3 Damp(
        Vector3 value,
        Vector3 target,
        ref Vector3 velocity,
        float smoothTime,
        float deltaTime,
        float maxSpeed = float.PositiveInfinity
    )
    {
        if (deltaTime <= 0)
            return value;
        smoothTime = MathF.Max(0.0001f, smoothTime);
        var rate = 2 / smoothTime;
        var distance = value - target;
        var most = maxSpeed * smoothTime;
        if (distance.LengthSquared() > most * most)
            distance *= most / distance.Length();
        var goal = value - distance;
        var pull = (velocity + rate * distance) * deltaTime;
        var fade = MathF.Exp(-rate * deltaTime);
        velocity = (velocity - rate * pull) * fade;
        var result = goal + (distance + pull) * fade;
        if (Vector3.Dot(target - value, result - target) <= 0)
            return result;
        velocity = Vector3.Zero;
        return target;
    }

    /// <summary>The same for an angle in degrees, along the shortest way.</summary>
    public static float DampAngle(
        float value,
        float target,
        ref float velocity,
        float smoothTime,
        float deltaTime,
        float maxSpeed = float.PositiveInfinity
    ) => Damp(value, value + Angles.Delta(value, target), ref velocity, smoothTime, deltaTime, maxSpeed);

    public static float MoveTowards(float value, float target, float most) =>
        MathF.Abs(target - value) <= most ? target : value + MathF.Sign(target - value) * most;

    /// <summary>
    /// The remaining distance to a moving target, when 99 % of a distance is closed in the given time. It assumes that the
    /// target moves evenly within the frame, so that a follower keeps an even distance when frame times vary.
    /// </summary>
    public static float Lag(float lag, float targetMove, float time, float deltaTime)
    {
        if (time <= 0.0001f)
            return 0;
        if (deltaTime <= 0)
            return lag + targetMove;
        var rate = 4.60517f / time;
        var steady = targetMove / (rate * deltaTime);
        return steady + (lag - steady) * MathF.Exp(-rate * deltaTime);
    }
}
