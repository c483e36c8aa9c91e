namespace Slipline.Engine.Drawing;

/// <summary>A fading ribbon of light behind a moving object.</summary>
public sealed class Trail : Component, ILateUpdate
{
    private const int MaxPoints = 64;

    private readonly (Vector3 Position, float Time)[] _points = new (Vector3, float)[MaxPoints];
    private int _newest;

    public Color Color { get; set; } = Color.Hex(0xFF2818);
    public float Width { get; set; } = 0.12f;
    public float Seconds { get; set; } = 0.35f;

    /// <summary>Whether the ribbon grows. What has been drawn fades in any case.</summary>
    public bool Emits { get; set; } = true;

    public int Count { get; private set; }

    /// <summary>The points of the ribbon, the newest first, and the rest of each one's life, 1 to 0.</summary>
    public (Vector3 Position, float Left) this[int index]
    {
        get
        {
            var (position, time) = _points[(_newest - index + MaxPoints) % MaxPoints];
            return (position, Math.Clamp(1 - (Host.Clock.Time - time) / Seconds, 0, 1));
        }
    }

    public void Clear() => Count = 0;

    public void LateUpdate()
    {
        while (Count > 0 && this[Count - 1].Left <= 0)
            Count--;
        if (!Emits || Host.Clock.DeltaTime <= 0)
            return;
        var position = Transform.Position;
        // After a jump, such as a teleport, a new ribbon begins.
        if (Count > 0 && Vector3.DistanceSquared(position, this[0].Position) > 15 * 15)
            Clear();
        _newest = (_newest + 1) % MaxPoints;
        _points[_newest] = (position, Host.Clock.Time);
        Count = Math.Min(Count + 1, MaxPoints);
    }

    protected override void OnEnabled()
    {
        Clear();
        Host.Drawing.Trails.Add(this);
    }

    protected override void OnDisabled() => Host.Drawing.Trails.Remove(this);
}
