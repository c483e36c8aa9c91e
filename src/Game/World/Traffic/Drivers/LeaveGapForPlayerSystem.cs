using System.Runtime.InteropServices;
using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// Two cars side by side block the road. Where the player or an opponent would reach both at once, one of them speeds up a
/// little and the other slows down, so that a gap opens in time.
/// </summary>
public sealed class LeaveGapForPlayerSystem(GameContext game, IRoadLinesInfoProvider roadLines) : IExecuteSystem
{
    /// <summary>Seconds that a good driver needs to change lanes between the two cars.</summary>
    private const float SecondsToSwing = 1.1f;

    /// <summary>Metres that the cars themselves take.</summary>
    private const float CarLengths = 11;

    /// <summary>m/s. Below it the player only follows, and the different speeds of the lanes open the gap.</summary>
    private const float MinClosing = 5;

    /// <summary>The largest change of a car's speed, as a share.</summary>
    private const float Share = 0.16f;

    private readonly Group<GameEntity> _racers = game.GetGroup(TrafficReference.Racers);
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.CurrentRoadLine,
            GameMatcher.TargetMovingDirectionAlongSpline,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.LineSpeedMultiplier
        )
    );
    private readonly List<Meeting> _meetings = [];

    public void Execute()
    {
        if (_racers.Count == 0)
            return;
        _meetings.Clear();
        foreach (var car in _cars)
        {
            var (distance, direction) = (car.SplineTotalTravelDistance, car.TargetMovingDirectionAlongSpline);
            var pace = roadLines.GetRoadLineSpeedAtDistance(distance, direction, car.CurrentRoadLine) * car.LineSpeedMultiplier;
            if (pace <= 0)
                continue;
            car.ReplaceTargetSpeed(pace);
            if (car.isMovingSameDirectionAsPlayer)
                _meetings.Add(new(car, car.CurrentRoadLine, direction.Way() * distance, pace));
        }

        var meetings = CollectionsMarshal.AsSpan(_meetings);
        foreach (var meeting in meetings)
        {
            var way = 0f;
            foreach (var racer in _racers)
                way += WayOut(
                    meeting,
                    meetings,
                    meeting.Car.TargetMovingDirectionAlongSpline.Way() * racer.SplineTotalTravelDistance,
                    racer.Speed
                );
            meeting.Car.ReplaceTargetSpeed(meeting.Pace * (1 + Share * Math.Clamp(way, -1, 1)));
        }
    }

    /// <summary>From 1 (speed up) to -1 (slow down).</summary>
    private static float WayOut(Meeting car, ReadOnlySpan<Meeting> others, float racerPlace, float racerSpeed)
    {
        if (car.Place <= racerPlace)
            return 0;
        var way = 0f;
        foreach (var other in others)
        {
            var closing = racerSpeed - MathF.Max(car.Pace, other.Pace);
            if (Math.Abs(other.Line - car.Line) != 1 || closing < MinClosing || other.Place <= racerPlace)
                continue;
            var seconds = (MathF.Min(car.Place, other.Place) - racerPlace) / closing;
            var lead = (car.Place - other.Place + (car.Pace - other.Pace) * seconds) / (CarLengths + closing * SecondsToSwing);
            // Full strength up to half of the wanted gap.
            if (MathF.Abs(lead) < 1)
                way += MathF.CopySign(MathF.Min(1, 2 * (1 - MathF.Abs(lead))), lead);
        }
        return Math.Clamp(way, -1, 1);
    }

    /// <param name="Place">Metres along the road, growing in the car's direction of travel.</param>
    /// <param name="Pace">The car's own speed in m/s.</param>
    private readonly record struct Meeting(GameEntity Car, RoadLine Line, float Place, float Pace);
}
