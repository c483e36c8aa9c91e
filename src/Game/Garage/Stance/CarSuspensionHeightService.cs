namespace Slipline.Game.Garage;

/// <summary>The travel of the springs in metres; the body sinks and rises with it.</summary>
public interface ICarSuspensionHeightService : ICarWheelAxisModificationService<float>;

public interface ICarSuspensionHeightDataSaver : ICarWheelAxisModificationDataSaver<float>;

public sealed class CarSuspensionHeightService(IPlayerCarSkinController cars, ICarSuspensionHeightDataSaver saver)
    : CarWheelAxisModificationService<float>(cars, saver),
        ICarSuspensionHeightService;

public sealed class CarSuspensionHeightDataSaver(ISaveLoad saveLoad, IPlayerCarSkinController cars)
    : CarWheelAxisModificationDataSaver<float>(saveLoad),
        ICarSuspensionHeightDataSaver
{
    public override float FindDefaultValueForAxis(int carHash, WheelAxisType axis) =>
        cars.FindSkinSettingsByHash(carHash).Config.SuspensionDistance;

    protected override string GetSavedDataKey() => "cr.ax.susp";
}
