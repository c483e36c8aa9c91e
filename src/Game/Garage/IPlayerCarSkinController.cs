namespace Slipline.Game.Garage;

/// <summary>The catalogue of cars, the owned ones and the selected one.</summary>
public interface IPlayerCarSkinController
    : ISkinControllerCore<PlayerCarSkinConfigEntity>,
        ISkinControllerSelector<PlayerCarSkinConfigEntity>
{
    PlayerCarPriceSkinUnlocker CarPriceSkinUnlocker { get; }
    PlayerCarVipSkinUnlocker VipCarSkinUnlocker { get; }
    PlayerCarGrantedSkinUnlocker GrantedCarSkinUnlocker { get; }
    int GetNeededMoneyCountToBuyFirstCar();
}
