namespace Slipline;

/// <summary>Moves the player along the road without braking, through the gaps ahead.</summary>
public sealed class Weaver(TrafficDrive drive, float start) : Component, IFixedUpdate
{
    private const float SidewaysSpeed = 6,
        SecondsBetweenPlans = 0.1f;

    private readonly GapFinder _gaps = new(Lanes.Of(drive.Map.Hash), SidewaysSpeed, sideMargin: 0.35f, fineness: 2);
    private float _untilPlan;

    /// <summary>In m/s.</summary>
    public float Speed { get; set; }

    /// <summary>Keeps to this line, in metres to the right of the road's centre, and hits everything on it. Null: looks for gaps.</summary>
    public float? Line { get; set; }

    public float Distance { get; private set; } = start;
    public float Offset { get; private set; } = Lanes.Of(drive.Map.Hash).Home;

    public void FixedUpdate()
    {
        var seconds = Host.Clock.FixedDeltaTime;
        Distance += Speed * seconds;
        if (Line == null && (_untilPlan -= seconds) <= 0)
        {
            _gaps.Plan(drive.Cars, Distance, Offset, Speed);
            _untilPlan = SecondsBetweenPlans;
        }
        Offset = Smoothing.MoveTowards(Offset, Line ?? _gaps.WantedOffset, SidewaysSpeed * seconds);
        var (position, rotation) = drive.Map.PlaceAt(Distance, Offset);
        Transform.SetPositionAndRotation(position, rotation);
    }
}
