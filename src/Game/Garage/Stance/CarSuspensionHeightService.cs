/*
 * Binds the generic axle setting to suspension distance: the base classes do the trying and
 * saving, and this code supplies the default and the save key.
 */
namespace Slipline.Game.Garage;

/// <summary>Suspension travel in metres, which raises and lowers the body.</summary>
public interface ICarSuspensionHeightService : ICarWheelAxisModificationService<float>;

public interface ICarSuspensionHeightDataSaver : ICarWheelAxisModificationDataSaver<float>;

public sealed class CarSuspensionHeightService(IPlayerCarSkinController cars, ICarSuspensionHeightDataSaver saver)
    : CarWheelAxisModificationService<float>(cars, saver),
        ICarSuspensionHeightService;

public sealed class CarSuspensionHeightDataSaver(ISaveLoad saveLoad, IPlayerCarSkinController cars)
    : CarWheelAxisModificationDataSaver<float>(saveLoad),
        ICarSuspensionHeightDataSaver
{
    /// <summary>
    /// The default comes from the car's own config and is the same for both axles, since axis is
    /// not used.
    /// </summary>
    public override float FindDefaultValueForAxis(int carHash, WheelAxisType axis) =>
        cars.FindSkinSettingsByHash(carHash).Config.SuspensionDistance;

    protected override string GetSavedDataKey() => "cr.ax.susp";
}
