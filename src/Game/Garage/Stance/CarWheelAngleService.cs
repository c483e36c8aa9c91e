/*
 * Binds the generic axle setting to camber, with tries kept in the base service and saved values
 * in the base saver.
 */
namespace Slipline.Game.Garage;

/// <summary>Camber in degrees. Positive leans the top of a wheel inwards.</summary>
public interface ICarWheelAngleService : ICarWheelAxisModificationService<float>;

public interface ICarWheelAngleDataSaver : ICarWheelAxisModificationDataSaver<float>;

public sealed class CarWheelAngleService(IPlayerCarSkinController cars, ICarWheelAngleDataSaver saver)
    : CarWheelAxisModificationService<float>(cars, saver),
        ICarWheelAngleService;

public sealed class CarWheelAngleDataSaver(ISaveLoad saveLoad) : CarWheelAxisModificationDataSaver<float>(saveLoad), ICarWheelAngleDataSaver
{
    /// <summary>
    /// An axle without a saved value stands upright, whatever the car.
    /// </summary>
    public override float FindDefaultValueForAxis(int carHash, WheelAxisType axis) => 0;

    protected override string GetSavedDataKey() => "cr.ax.angl";
}
