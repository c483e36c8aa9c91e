/*
 * Binds the generic axle setting to wheel offset, leaving tries and saving to the base classes.
 */
namespace Slipline.Game.Garage;

/// <summary>Wheel offset: how far each wheel moves outwards, in metres.</summary>
public interface ICarWheelOffsetService : ICarWheelAxisModificationService<float>;

public interface ICarWheelOffsetDataSaver : ICarWheelAxisModificationDataSaver<float>;

public sealed class CarWheelOffsetService(IPlayerCarSkinController cars, ICarWheelOffsetDataSaver saver)
    : CarWheelAxisModificationService<float>(cars, saver),
        ICarWheelOffsetService;

public sealed class CarWheelOffsetDataSaver(ISaveLoad saveLoad)
    : CarWheelAxisModificationDataSaver<float>(saveLoad),
        ICarWheelOffsetDataSaver
{
    /// <summary>
    /// Zero for each car and axle, so without a saved value no outward move is requested.
    /// </summary>
    public override float FindDefaultValueForAxis(int carHash, WheelAxisType axis) => 0;

    /// <summary>
    /// Values already saved are found by this key, so changing it would lose them.
    /// </summary>
    protected override string GetSavedDataKey() => "cr.ax.ofst";
}
