using Slipline.Engine.Entities;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>
/// Three drivers of different skill, who set the balance of the races. They use all lanes of a highway, avoid traffic and opponents,
/// and brake only where they see no gap. Use a new driver for each race.
/// </summary>
public sealed class RacingDriver(RacingDriver.Skill skill) : Driver
{
    /// <summary>Seconds by which the car follows its target line late.</summary>
    private const float Lag = 0.3f;

    /// <summary>Length of a plan in seconds.</summary>
    private const float Sight = 3.5f;

    /// <summary>Distance between the cars' sides, in metres, below which braking is better than passing.</summary>
    private const float MinSideDistance = 0.15f;

    // In km/h.
    private const float SpeedStep = 10;
    private const float Slowest = 30;
    private const float SteersByAngleBelow = 60;

    /// <summary>Distance from the planned path, in metres, from which the next plan starts at the car.</summary>
    private const float ReplanDistance = 1.2f;

    // Sideways acceleration in m/s² per metre off the line, and per m/s of sideways speed.
    private const float Stiffness = 9;
    private const float Damping = 5;

    /// <summary>Steering per m/s² of the target acceleration, per missing m/s², and its growth per second while it is missing.</summary>
    private const float SteerAhead = 0.06f;
    private const float SteerBack = 0.04f;
    private const float SteerTrim = 0.02f;

    private Group<GameEntity>? _traffic;
    private GapFinder? _gaps;
    private float _sincePlan = float.MaxValue;
    private float _kmh;
    private float _trim;

    public Skill Ability => skill;

    /// <summary>A very good player with hardly any crashes.</summary>
    public static RacingDriver Bold() =>
        new(new(Reaction: 0.25f, static top => top, SidewaysSpeed: 3.6f, SideMargin: 0.5f, Grip: 13, Daring: 0.15f));

    public static RacingDriver Middling() =>
        new(new(Reaction: 0.35f, static top => top * 0.9f, SidewaysSpeed: 3.2f, SideMargin: 0.6f, Grip: 9, Daring: 0.05f));

    /// <summary>Stays below 140 km/h in a car with a top speed of 170, and below 196 in one with 330.</summary>
    public static RacingDriver Beginner() =>
        new(new(Reaction: 0.45f, static top => 80.5f + top * 0.35f, SidewaysSpeed: 2.6f, SideMargin: 0.7f, Grip: 7, Daring: 0));

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        var gaps = _gaps ??= CreateGaps(road);
        _sincePlan += TestGame.FrameSeconds;
        if (_sincePlan >= skill.Reaction)
            Plan(gaps, car, road);

        var line = gaps.OffsetAfter(_sincePlan);
        if (car.CarController.SpeedKmh < SteersByAngleBelow)
            Follow(input, car, road, gaps.OffsetAfter(_sincePlan + Lag));
        else
            Track(input, car, road, line, (gaps.OffsetAfter(_sincePlan + Lag) - line) / Lag);
        Hold(input, car, _kmh);
    }

    private GapFinder CreateGaps(IRaceMapSpline road)
    {
        var game = Contexts.sharedInstance.game;
        _traffic = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.View, GameMatcher.SplineOffsetX));
        return new GapFinder(Lanes.Of(road), skill.SidewaysSpeed, MinSideDistance, fineness: 2, Sight)
        {
            Daring = skill.Daring,
            Delay = Lag / 2,
            Comfort = (skill.SideMargin - MinSideDistance, Lag),
            Haste = 0.3f,
            Rivals = game.GetGroup(
                GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineOffsetX, GameMatcher.Speed)
            ),
        };
    }

    private void Plan(GapFinder gaps, GameEntity car, IRaceMapSpline road)
    {
        var planned = gaps.OffsetAfter(_sincePlan);
        var from = MathF.Abs(planned - car.SplineOffsetX) < ReplanDistance + skill.SidewaysSpeed * Lag ? planned : car.SplineOffsetX;
        var now = car.CarController.SpeedKmh;
        _sincePlan = 0;
        _kmh = MathF.Min(skill.MaxKmh(car.CarController.MaxSpeedKmh), SpeedForTheBends(car, road, skill.Grip));
        while (!gaps.Plan(_traffic!, car.SplineTotalTravelDistance, from, now / 3.6f, _kmh / 3.6f) && _kmh > Slowest)
            _kmh = _kmh > now + 2 * SpeedStep ? now + SpeedStep : _kmh - SpeedStep;
    }

    /// <summary>
    /// Steers for the sideways acceleration that the bend and the line require. Aiming at a point ahead reacts too slowly
    /// at 300 km/h.
    /// </summary>
    private void Track(InputState input, GameEntity car, IRaceMapSpline road, float line, float lineSpeed)
    {
        var (velocity, at) = (car.Rigidbody.Velocity, car.SplineTravelDistanceInLoop);
        var speed = velocity.Length();
        var forward = road.CalculatePointAtDistance(at, Vector3.Zero).Forward;
        var right = new Vector3(forward.Z, 0, -forward.X);
        var bend = Vector3.Dot(road.CalculatePointAtDistance(at + speed * Lag, Vector3.Zero).Forward, right) * speed / Lag;
        var wanted = bend + Stiffness * (line - car.SplineOffsetX) + Damping * (lineSpeed - Vector3.Dot(velocity, right));
        var missing = wanted - car.Rigidbody.AngularVelocity.Y * speed;
        _trim = Math.Clamp(_trim + missing * SteerTrim * TestGame.FrameSeconds, -0.3f, 0.3f);
        Steer(input, wanted * SteerAhead + missing * SteerBack + _trim);
    }

    /// <param name="Reaction">Seconds between two plans.</param>
    /// <param name="MaxKmh">Highest speed in km/h, from the car's top speed.</param>
    /// <param name="SidewaysSpeed">Sideways speed in lane changes, in m/s.</param>
    /// <param name="SideMargin">Distance to other cars' sides, in metres.</param>
    /// <param name="Grip">Highest sideways acceleration in bends, in m/s².</param>
    /// <param name="Daring">See <see cref="GapFinder.Daring"/>.</param>
    public sealed record Skill(float Reaction, Func<float, float> MaxKmh, float SidewaysSpeed, float SideMargin, float Grip, float Daring);
}
