/*
 * Steers cars in two proportional steps. The first system turns the sideways distance from the
 * target position into a target heading, and the second turns the angle between that and the car's
 * own heading into steering input from -1 to 1. AutoControlForwardDirection carries the result
 * between them, so the first has to run before the second, as AutoControlFeature adds them.
 */
using Slipline.Engine.Entities;
using Slipline.Game.World;

namespace Slipline.Game.Driving;

/// <summary>Calculates the target heading: the road's direction, turned towards the target position.</summary>
public sealed class CalculateAutoControlForwardDirectionSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.AutoControl,
            GameMatcher.TargetMovingDirectionAlongSpline,
            GameMatcher.SplineForward,
            GameMatcher.SplineOffsetX,
            GameMatcher.SplineTargetOffsetX,
            GameMatcher.MaxOffsetXForMaxTurnAngle,
            GameMatcher.MaxTurnAngle
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var most = car.MaxOffsetXForMaxTurnAngle;
            // With limits of 4 m and 20 degrees, a car at 3 m whose target is 1 m gets 2 / 4 * 20
            // = 10 degrees, negated below when it travels along the spline. Beyond 4 m the angle
            // stays at 20.
            var yaw = Math.Clamp(car.SplineOffsetX - car.SplineTargetOffsetX, -most, most) / most * car.MaxTurnAngle;
            if (car.TargetMovingDirectionAlongSpline == DirectionAlongSpline.ForwardAlongSpline)
                yaw = -yaw;
            car.ReplaceAutoControlForwardDirection(Vector3.Transform(car.SplineForward, Angles.About(Vector3.UnitY, yaw)));
        }
    }
}

public sealed class CalculateSteerInputSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.AutoControl,
            GameMatcher.Forward,
            GameMatcher.AutoControlForwardDirection,
            GameMatcher.MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            // Heights are dropped so that a slope does not count as a steering error.
            var angle = Angles.Signed(car.Forward with { Y = 0 }, car.AutoControlForwardDirection with { Y = 0 }, Vector3.UnitY);
            var most = car.MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput;
            // With a limit of 30 degrees, 15 give half lock, and 30 or more give full lock.
            car.ReplaceSteerInput(Math.Clamp(angle, -most, most) / most);
        }
    }
}
