namespace Slipline.Game.Garage;

/// <summary>The player's cars: which there are, which he owns, and which he drives.</summary>
public interface IPlayerCarSkinController
    : ISkinControllerCore<PlayerCarSkinConfigEntity>,
        ISkinControllerSelector<PlayerCarSkinConfigEntity>
{
    PlayerCarPriceSkinUnlocker CarPriceSkinUnlocker { get; }
    PlayerCarVipSkinUnlocker VipCarSkinUnlocker { get; }
    PlayerCarGrantedSkinUnlocker GrantedCarSkinUnlocker { get; }
    int GetNeededMoneyCountToBuyFirstCar();
}
