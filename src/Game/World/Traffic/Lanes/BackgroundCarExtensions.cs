using Slipline.Game.Driving;

namespace Slipline.Game.World;

public static class BackgroundCarExtensions
{
    /// <summary>Metres that a driver looks ahead for the end of the lane.</summary>
    private const float ChangeRoadLineDistance = 97.22222f;

    /// <summary>Whether the lane ends soon, or does not exist.</summary>
    public static bool IsLineChangeRequired(
        this IRoadLinesInfoProvider roadLinesInfoProvider,
        float distanceAtSpline,
        DirectionAlongSpline direction,
        RoadLine roadLine
    ) =>
        direction == DirectionAlongSpline.ForwardAlongSpline
            ? !roadLinesInfoProvider.HasRoadLineAtRange(distanceAtSpline, distanceAtSpline + ChangeRoadLineDistance, direction, roadLine)
            : !roadLinesInfoProvider.HasRoadLineAtRange(distanceAtSpline - ChangeRoadLineDistance, distanceAtSpline, direction, roadLine);

    public static void SetBehaviour(this GameEntity backgroundCar, BackgroundCarPhysicsConfigEntity config)
    {
        if (backgroundCar.hasSimpleCarController)
            backgroundCar.SimpleCarController.SetBehaviour(config.BehaviourType);
        backgroundCar.UpdateAutoControlConfig(config.AutoControlConfig);
    }

    /// <summary>Lanes count from the road's edge, so a lower number is farther to the right.</summary>
    public static void ChangeRoadLine(this GameEntity backgroundCar, RoadLine changeRoadLine)
    {
        if (backgroundCar.hasCarLightsController && backgroundCar.hasCurrentRoadLine)
            backgroundCar.CarLightsController.TurnOnTurnLights(isRightSide: backgroundCar.CurrentRoadLine >= changeRoadLine);
        backgroundCar.ReplaceCurrentRoadLine(changeRoadLine).isChangingLine = true;
        if (backgroundCar.hasSignalDuration)
            backgroundCar.RemoveSignalDuration();
    }

    /// <summary>Changes lanes without hurry: the car signals for some seconds first.</summary>
    public static void SignalRoadLineChange(this GameEntity backgroundCar, RoadLine changeRoadLine, float seconds)
    {
        backgroundCar.ChangeRoadLine(changeRoadLine);
        backgroundCar.AddSignalDuration(seconds);
    }

    public static void CompleteRoadLineChange(this GameEntity backgroundCar)
    {
        if (backgroundCar.hasCarLightsController)
            backgroundCar.CarLightsController.TurnOffTurnLights();
        backgroundCar.isChangingLine = false;
        if (backgroundCar.hasSignalDuration)
            backgroundCar.RemoveSignalDuration();
    }

    /// <summary>1 if distances along the road grow in the direction, else -1.</summary>
    internal static int Way(this DirectionAlongSpline direction) => direction == DirectionAlongSpline.ForwardAlongSpline ? 1 : -1;

    /// <summary>m/s by which a car's distance along the road grows, whatever its rotation. For traffic and for the player.</summary>
    internal static float SpeedAlongRoad(this GameEntity car)
    {
        var speed = car.hasSimpleCarController ? car.SimpleCarController.Speed : car.Speed;
        var way = car.hasTargetMovingDirectionAlongSpline ? car.TargetMovingDirectionAlongSpline.Way() : 1;
        return way * speed * (car.hasForward && car.hasSplineForward ? Vector3.Dot(car.Forward, car.SplineForward) : 1);
    }
}
