/*
 * Draws, for debugging, what traffic cars know about the car ahead of them. The base class loops
 * over a group of cars, skips those with a wide gap or far from the camera, and draws an arrow and
 * a text for the rest. The two subclasses choose the group, the colour and, through DataOf, the
 * component to read.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Entities;
using Slipline.Game.World;

namespace Slipline.Game.Developer;

/// <summary>Draws an arrow over the gap ahead of each traffic car, with the gap and the closing speed that the car reacts to.</summary>
public abstract class DrawGizmosFrontCarDataSystem(Group<GameEntity> cars, DrawingWorld drawing, Color color) : IExecuteSystem
{
    private const float MaxGap = 80;

    /// <summary>Metres from the camera. Farther away, the texts would overlap.</summary>
    private const float DrawDistance = 70;
    private const float ArrowHeight = 0.6f;
    private const float TextHeight = 2.4f;

    public void Execute()
    {
        // Set on every run, because other gizmo systems change the same static colour.
        GizmosDrawer.Color = color;
        foreach (var car in cars)
        {
            var (gap, closingSpeed) = DataOf(car);
            if (gap > MaxGap || Vector3.Distance(car.Transform.Position, drawing.Viewpoint.Position) > DrawDistance)
                continue;
            // Half the car's length along its own Z axis leads to its front: 2 m ahead of the
            // centre for a car of 4 m. From there the arrow is as long as the gap.
            var nose = car.Transform.TransformPoint(new Vector3(0, ArrowHeight, car.Size3D.Z / 2));
            GizmosDrawer.DrawArrow(nose, car.Transform.Forward * gap, arrowHeadLength: 0.8f);
            var text = FormattableString.Invariant($"{gap:0} m, {closingSpeed:0.0} m/s");
            GizmosDrawer.DrawText(car.Transform.Position + Vector3.UnitY * TextHeight, text);
        }
    }

    /// <summary>
    /// Runs for each car in the group, so the group's matcher must include the component that is
    /// read here.
    /// </summary>
    protected abstract FrontCarData DataOf(GameEntity car);
}

public sealed class DrawGizmosFrontPlayerCarDataSystem(GameContext game, DrawingWorld drawing)
    : DrawGizmosFrontCarDataSystem(
        game.GetGroup(GameMatcher.AllOf(GameMatcher.FrontPlayerCarData, GameMatcher.Transform, GameMatcher.Size3D)),
        drawing,
        new Color(1, 0.6f, 0)
    )
{
    protected override FrontCarData DataOf(GameEntity car) => car.FrontPlayerCarData;
}

public sealed class DrawGizmosFrontBackgroundCarDataSystem(GameContext game, DrawingWorld drawing)
    : DrawGizmosFrontCarDataSystem(
        game.GetGroup(GameMatcher.AllOf(GameMatcher.FrontBackgroundCarData, GameMatcher.Transform, GameMatcher.Size3D)),
        drawing,
        new Color(0, 1, 1)
    )
{
    protected override FrontCarData DataOf(GameEntity car) => car.FrontBackgroundCarData;
}
