using Slipline.Engine.Entities;
using Slipline.Game.Driving;
using Slipline.Game.World.Roads;

namespace Slipline.Game.World.Traffic;

public static class BackgroundCarExtensions
{
    /// <summary>Metres of a lane that a driver looks ahead.</summary>
    private const float ChangeRoadLineDistance = 97.22222f;

    private const float RoomBeside = 11;
    private const float SecondsToChange = 1.5f;

    /// <summary>Whether the lane ends soon, or is none at all.</summary>
    public static bool IsLineChangeRequired(this IRoadLinesInfoProvider roadLinesInfoProvider, float distanceAtSpline, DirectionAlongSpline direction, RoadLine roadLine) =>
        direction == DirectionAlongSpline.ForwardAlongSpline
            ? !roadLinesInfoProvider.HasRoadLineAtRange(distanceAtSpline, distanceAtSpline + ChangeRoadLineDistance, direction, roadLine)
            : !roadLinesInfoProvider.HasRoadLineAtRange(distanceAtSpline - ChangeRoadLineDistance, distanceAtSpline, direction, roadLine);

    public static void SetBehaviour(this GameEntity backgroundCar, BackgroundCarPhysicsConfigEntity config)
    {
        if (backgroundCar.hasSimpleCarController) backgroundCar.SimpleCarController.SetBehaviour(config.BehaviourType);
        backgroundCar.UpdateAutoControlConfig(config.AutoControlConfig);
    }

    /// <summary>Whether nobody drives where the car would come to in another lane of its direction, nor closes in on that place.</summary>
    public static bool HasRoomInLine(this GameEntity backgroundCar, Group<GameEntity> cars, RoadLine line)
    {
        var way = backgroundCar.TargetMovingDirectionAlongSpline == DirectionAlongSpline.ForwardAlongSpline ? 1 : -1;
        foreach (var other in cars)
        {
            if (other == backgroundCar || !other.hasSpeed || other.CurrentRoadLine != line || other.TargetMovingDirectionAlongSpline != backgroundCar.TargetMovingDirectionAlongSpline) continue;
            var ahead = way * (other.SplineTravelDistanceInLoop - backgroundCar.SplineTravelDistanceInLoop);
            var closing = MathF.Max(0, ahead > 0 ? backgroundCar.Speed - other.Speed : other.Speed - backgroundCar.Speed);
            if (MathF.Abs(ahead) < RoomBeside + closing * SecondsToChange) return false;
        }
        return true;
    }

    /// <summary>Lanes count from the road's edge, so a lower number is farther to the right.</summary>
    public static void ChangeRoadLine(this GameEntity backgroundCar, RoadLine changeRoadLine)
    {
        if (backgroundCar.hasCarLightsController && backgroundCar.hasCurrentRoadLine)
            backgroundCar.CarLightsController.TurnOnTurnLights(isRightSide: backgroundCar.CurrentRoadLine >= changeRoadLine);
        backgroundCar.ReplaceCurrentRoadLine(changeRoadLine).isChangingLine = true;
    }

    public static void CompleteRoadLineChange(this GameEntity backgroundCar)
    {
        if (backgroundCar.hasCarLightsController) backgroundCar.CarLightsController.TurnOffTurnLights();
        backgroundCar.isChangingLine = false;
    }
}
