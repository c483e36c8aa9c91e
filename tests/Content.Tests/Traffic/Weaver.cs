using Slipline.Engine.Frames;
using Slipline.Engine.Maths;
using Slipline.Engine.Scenes;

namespace Slipline;

/// <summary>A good driver who never brakes: he slides along the road, through the gaps that he sees ahead.</summary>
public sealed class Weaver(TrafficDrive drive, float start) : Component, IFixedUpdate
{
    public const float Home = GapFinder.Home;

    private const float SidewaysSpeed = 6, SecondsBetweenPlans = 0.1f;

    private readonly GapFinder _gaps = new(SidewaysSpeed);
    private float _untilPlan;

    /// <summary>m/s.</summary>
    public float Speed { get; set; }

    /// <summary>Keeps his lane and hits whatever is in it.</summary>
    public bool IsBlind { get; set; }

    public float Distance { get; private set; } = start;
    public float Offset { get; private set; } = Home;

    /// <summary>Seconds for which no way through was to be seen.</summary>
    public float SecondsWithoutGap { get; private set; }

    public void FixedUpdate()
    {
        var seconds = Host.Clock.FixedDeltaTime;
        Distance += Speed * seconds;
        if (!IsBlind && (_untilPlan -= seconds) <= 0)
        {
            if (!_gaps.Plan(drive.Cars, Distance, Offset, Speed)) SecondsWithoutGap += SecondsBetweenPlans;
            _untilPlan = SecondsBetweenPlans;
        }
        Offset = Smoothing.MoveTowards(Offset, _gaps.WantedOffset, SidewaysSpeed * seconds);
        var (position, rotation) = drive.Map.PlaceAt(Distance, Offset);
        Transform.SetPositionAndRotation(position, rotation);
    }
}
