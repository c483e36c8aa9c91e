using Slipline.Engine.Entities;
using Slipline.Game.World;

namespace Slipline.Game.Developer;

/// <summary>
/// Draws the steering of every car that steers itself: green is the road's direction on the target line, red the heading.
/// </summary>
public sealed class AutoControlGizmosSystem(GameContext game) : IExecuteSystem
{
    private const float Length = 3;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.Transform,
            GameMatcher.AutoControl,
            GameMatcher.SplinePoint,
            GameMatcher.SplineForward,
            GameMatcher.TargetMovingDirectionAlongSpline,
            GameMatcher.AutoControlForwardDirection,
            GameMatcher.SplineOffsetX,
            GameMatcher.SplineTargetOffsetX
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            Draw(car, car.SplineTargetOffsetX, car.SplineForward, new Color(0, 1, 0));
            Draw(car, car.SplineOffsetX, car.AutoControlForwardDirection, new Color(1, 0, 0));
        }
    }

    private static void Draw(GameEntity car, float offsetX, Vector3 direction, Color color)
    {
        // SplineForward points in the car's direction of travel, but offsets always count to the right of the road.
        var isBackward = car.TargetMovingDirectionAlongSpline == DirectionAlongSpline.BackwardAlongSpline;
        var start = car.SplinePoint + SplineMaths.RightOf(car.SplineForward) * (isBackward ? -offsetX : offsetX);
        start.Y = car.Transform.Position.Y;
        GizmosDrawer.Color = color;
        GizmosDrawer.DrawLine(start, start + direction * Length);
    }
}
