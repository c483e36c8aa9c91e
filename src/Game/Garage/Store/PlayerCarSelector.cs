/*
 * Runs the try-on of cars in the store and passes selection, saving and unlocking on to
 * IPlayerCarSkinController. Between StartSelection and one of the two Finish methods, the
 * controller's SkinSelected event drives RespawnCar, which loads the car into the preview. Each
 * start needs one finish, or the handler stays subscribed and the next start makes it run twice
 * for each selection. Only the latest load counts: a new selection cancels the one before it
 * through the shared token source.
 */
using Slipline.Game.Config;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Tries cars on in the garage, and selects and unlocks them for the store.</summary>
public interface IPlayerCarSelector
{
    event Action? onStartSpawnCar;
    event Action? onFinishSpawnCar;

    SelectedCarUIEntity CalculateCarUIEntityAtIndex(int carIndex);
    SelectedCarUIEntity CalculateSelectedCarUIEntity();

    /// <summary>Starts to show each newly selected car in the garage.</summary>
    void StartSelection();

    /// <summary>Ends the try-on and shows the saved car again.</summary>
    void FinishSelectionWithResetTrySkin();
    void FinishSelectionWithSaveTrySkin();

    bool TrySkinAtIndex(int carIndex);
    bool TrySaveSkinSelection();

    /// <summary>Unlocks the selected car. The caller has taken the price.</summary>
    bool TryBuySkinForPrice();

    bool HasSavedSelectedSkinHash { get; }
    int GetSavedSelectedSkinHash();
    int GetSelectedSkinHash();
    int GetSelectedSkinLocalIndex();
}

public sealed class PlayerCarSelector(
    IPlayerCarSkinController cars,
    IPlayerPerformancePoints points,
    IFullScreenUIService ui,
    IPlayerCarPreview preview,
    IDrevantAnalytics analytics,
    IRemoteConfigService remoteConfig,
    IPrizeCarRaces prizeRaces
) : IPlayerCarSelector
{
    /// <summary>
    /// Belongs to the latest load, and is replaced on each selection.
    /// </summary>
    private CancellationTokenSource? _spawnCarCancellationToken;

    public event Action? onStartSpawnCar;
    public event Action? onFinishSpawnCar;

    public bool HasSavedSelectedSkinHash => cars.HasSavedSelectedSkin();

    public int GetSavedSelectedSkinHash() => cars.GetSavedSelectedSkinHash();

    public int GetSelectedSkinHash() => cars.GetSelectedSkinHash();

    public int GetSelectedSkinLocalIndex() => cars.GetSelectedSkinLocalIndex();

    public SelectedCarUIEntity CalculateCarUIEntityAtIndex(int carIndex) => Describe(cars.FindSkinHashAtIndex(carIndex));

    public SelectedCarUIEntity CalculateSelectedCarUIEntity() => Describe(cars.GetSelectedSkinHash());

    public void StartSelection()
    {
        // Subscribed before the first car is tried on, so that the selection made below reaches
        // RespawnCar too.
        cars.SkinSelected += RespawnCar;
        if (!cars.HasSavedSelectedSkin() && !cars.IsRequestedTrySkin())
            TrySkinAtIndex(0);
    }

    public void FinishSelectionWithResetTrySkin()
    {
        // The reset comes before unsubscribing, so that RespawnCar still handles the selection it
        // causes and the tried car does not stay in the preview.
        cars.RequestResetSkinToActual();
        cars.SkinSelected -= RespawnCar;
    }

    /// <summary>
    /// Only stops listening. The tried car is stored by TrySaveSkinSelection, which is a separate
    /// call.
    /// </summary>
    public void FinishSelectionWithSaveTrySkin() => cars.SkinSelected -= RespawnCar;

    public bool TrySkinAtIndex(int carIndex) => cars.RequestTrySkinByHash(cars.FindSkinHashAtIndex(carIndex));

    public bool TrySaveSkinSelection() => cars.TrySaveSelectedSkinByHash(cars.GetSelectedSkinHash());

    public bool TryBuySkinForPrice()
    {
        // Read once, so that the unlock, the saved selection and the analytics report concern the
        // same car. If the unlock fails, nothing is saved or reported.
        var carHash = cars.GetSelectedSkinHash();
        if (!cars.CarPriceSkinUnlocker.TryForceUnlockSkinByHash(carHash))
            return false;
        cars.TrySaveSelectedSkinByHash(carHash);
        analytics.ReportCarBuy(carHash);
        return true;
    }

    private SelectedCarUIEntity Describe(int carHash) =>
        SelectedCarUIEntity.Create(cars, carHash, points, remoteConfig) with
        {
            PrizeRaceNumber = prizeRaces.FindRaceNumber(carHash),
        };

    private void RespawnCar(int carHash)
    {
        // Also needed when there is no new car to load, because an older load would otherwise
        // still be running after the preview was emptied. The older load can check its token after
        // the source is disposed, and sees it as cancelled.
        _spawnCarCancellationToken?.Cancel();
        _spawnCarCancellationToken?.Dispose();
        _spawnCarCancellationToken = new CancellationTokenSource();
        if (!cars.HasSkinWithHash(carHash))
        {
            // A player without a car has left the store.
            preview.RemoveCar();
            ui.InstantHide<LoadingIndicatorScreen>();
            return;
        }
        RespawnCarAsync(carHash, _spawnCarCancellationToken.Token).Forget();
    }

    private async Task RespawnCarAsync(int carHash, CancellationToken cancel)
    {
        // Starts and finishes do not pair up: two quick selections raise this event twice, but
        // onFinishSpawnCar once, for the second load.
        onStartSpawnCar?.Invoke();
        ui.InstantShow<LoadingIndicatorScreen, LoadingIndicatorScreenConfigEntity>(LoadingIndicatorScreenConfigEntity.NoInputBlock);
        // The finally block also runs when the spawn throws, so a failed load does not leave the
        // loading indicator on screen.
        try
        {
            await preview.TrySpawnCarAsync(carHash, cancel);
        }
        finally
        {
            // A later load has replaced this one and ends the loading state.
            if (!cancel.IsCancellationRequested)
            {
                ui.InstantHide<LoadingIndicatorScreen>();
                onFinishSpawnCar?.Invoke();
            }
        }
    }
}
