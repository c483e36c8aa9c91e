using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Game.Services;

/// <summary>The VIP club. Members get exclusive cars, free test drives and no ads.</summary>
public interface IVipClubService
{
    event Action? onVipActivated;

    bool IsVipActivated { get; }
    void ActiveVip();
}

public sealed class VipClubService(
    ISecureSaveLoad saveLoad,
    INoAdsService noAds,
    IPlayerCarSkinController cars,
    IMissionsAggregator missions
) : IVipClubService, IFirstPassLoader
{
    private const string SaveKey = "vip_club";

    public event Action? onVipActivated;

    public int LoadPriority => 50003;
    public bool IsVipActivated => saveLoad.GetBool(SaveKey, false);

    /// <summary>Unlocks the members' cars that a new version of the game has added.</summary>
    public Task LoadAsync()
    {
        if (IsVipActivated)
            cars.VipCarSkinUnlocker.UnlockAllVipCars();
        return Task.CompletedTask;
    }

    public void ActiveVip()
    {
        if (IsVipActivated)
            return;
        saveLoad.SetBool(SaveKey, true);
        noAds.RemoveAds();
        cars.VipCarSkinUnlocker.UnlockAllVipCars();
        // The player may have joined for the car that is being tried on.
        cars.TrySaveSelectedSkinByHash(cars.GetSelectedSkinHash());
        missions.IncrementValue_WithoutSave(MissionType.BecomeVIP, 1);
        missions.SaveChanges();
        onVipActivated?.Invoke();
    }
}
