/*
 * Looks up top speed, engine torque and brake torque for the selected car skin and hands them to
 * the car controller when the view's components are registered. SetDependencies has to be called
 * first, since both services are null until then.
 */
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>Applies the bought upgrades to the player's car.</summary>
public sealed class CarStatsRegistrarAndApplier : EntityViewComponentRegistrar
{
    private IStatInfoService _statInfoService = null!;
    private IPlayerCarSkinController _carSkinController = null!;

    public void SetDependencies(IStatInfoService statInfoService, IPlayerCarSkinController carSkinController) =>
        (_statInfoService, _carSkinController) = (statInfoService, carSkinController);

    public override void RegisterComponents(GameEntity entity)
    {
        var car = SceneObject.Require<ICarController>();
        var hash = _carSkinController.GetSelectedSkinHash();
        var maxSpeed = _statInfoService.GetStatValueForCar(StatType.MaxSpeed, hash);
        car.SetMaxSpeedKmh(maxSpeed);
        // The controller takes km/h but the entity stores metres per second, so 180 km/h is stored
        // as 50.
        entity.ReplaceMaxSpeed(((float)maxSpeed).FromKMHToMeterPerSecond());
        car.SetMaxEngineTorque(_statInfoService.GetStatValueForCar(StatType.Torque, hash));
        car.SetBrakeTorque(_statInfoService.GetStatValueForCar(StatType.Brake, hash));
    }

    public override void UnregisterComponents(GameEntity entity) { }
}
