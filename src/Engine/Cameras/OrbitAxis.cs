namespace Slipline.Engine.Cameras;

/// <summary>
/// One axis along which the player can move an orbit camera. With <see cref="Recentres"/> on, it returns to its centre some
/// time after the last push.
/// </summary>
public sealed class OrbitAxis(string name, float value, float min, float max, bool wraps = false)
{
    private float _velocity;
    private float _idle = float.PositiveInfinity;
    private bool _isRecentreRequested;

    public string Name { get; } = name;
    public float Value { get; set; } = value;
    public float Center { get; set; } = value;
    public float Min { get; set; } = min;
    public float Max { get; set; } = max;

    /// <summary>Values beyond one end continue at the other.</summary>
    public bool Wraps { get; set; } = wraps;

    public bool Recentres { get; set; }

    /// <summary>The player has moved the axis, and it has not yet returned to its centre.</summary>
    public bool IsPushed { get; private set; }

    /// <summary>Seconds without a push before the axis returns to its centre.</summary>
    public float RecentringWait { get; set; } = 1;

    /// <summary>Seconds that the return takes.</summary>
    public float RecentringTime { get; set; } = 0.5f;

    /// <summary>Moves the axis by the player's input.</summary>
    public void Push(float by)
    {
        if (by == 0)
            return;
        Value = Clamp(Value + by);
        _velocity = 0;
        _idle = 0;
        _isRecentreRequested = false;
        IsPushed = true;
    }

    /// <summary>Returns to the centre now, even if <see cref="Recentres"/> is off.</summary>
    public void Recentre() => _isRecentreRequested = true;

    /// <summary>Brings a value into the range: wrapped round, or limited to the nearer end.</summary>
    public float Clamp(float value)
    {
        var range = Max - Min;
        if (!Wraps || range <= 0)
            return Math.Clamp(value, Min, Math.Max(Min, Max));
        return value >= Min && value <= Max ? value : value - range * MathF.Floor((value - Min) / range);
    }

    public void Advance(float deltaTime)
    {
        _idle += Math.Max(0, deltaTime);
        if (!_isRecentreRequested && (!Recentres || _idle < RecentringWait))
            return;

        var way = Clamp(Center) - Value;
        var range = Max - Min;
        // Take the short way round. At exactly half a turn the sign decides.
        if (Wraps && MathF.Abs(way) > range / 2)
            way -= range * MathF.Sign(way);
        if (MathF.Abs(way) < 0.001f * MathF.Max(1, range / 100))
        {
            (Value, _velocity, _isRecentreRequested, IsPushed) = (Clamp(Center), 0, false, false);
            return;
        }
        // Damped smoothing visibly arrives after about three smooth times.
        Value = Clamp(Smoothing.Damp(Value, Value + way, ref _velocity, RecentringTime / 3, deltaTime));
    }
}
