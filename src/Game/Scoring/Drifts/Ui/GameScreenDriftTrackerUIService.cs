/*
 * Forwards the calls of the drift systems to the DriftTrackerInfoUIHolder of the game screen. The
 * holder is looked up on first use and kept, and looked up again once it is destroyed.
 */
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Scoring;

/// <summary>Shows drifts on the race HUD.</summary>
public sealed class GameScreenDriftTrackerUIService(IFullScreenUIService fullScreenUIService) : IDriftTrackerUIService
{
    private DriftTrackerInfoUIHolder? _cachedHolder;

    /// <summary>
    /// The game screen must exist whenever a method here is called, since a null from FindUI is not
    /// handled. A plain null check on the cache would go on using the holder of a destroyed screen.
    /// </summary>
    private DriftTrackerInfoUIHolder Holder =>
        _cachedHolder is { IsDestroyed: false } holder
            ? holder
            : _cachedHolder = fullScreenUIService.FindUI<GameScreen>()!.DriftTrackerHolder;

    public void ShowDriftTracker() => Holder.UpdateDriftViewVisibility(true);

    public void HideDriftTracker() => Holder.UpdateDriftViewVisibility(false);

    public void UpdateDriftPoints(int points) => Holder.UpdateDriftPoints(points);

    public void UpdateMultiplier(float multiplier, float multiplierProgress01) =>
        Holder.UpdateMultiplierLabel(multiplier, multiplierProgress01);

    public void AnimateMultiplierPop() => Holder.AnimateMultiplierPop();

    public void UpdateReadyForComboMultiplier(bool isReady) => Holder.UpdateReadyForCombo(isReady);

    public void OnPointsMultipliedByTrigger(float multiplier) => Holder.AnimatePointsMultipliedByTrigger(multiplier);

    public void UpdateLeftTime01(float leftTime01) => Holder.UpdateDriftLeftDurationProgress01(leftTime01);
}
