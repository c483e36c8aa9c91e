namespace Slipline.Game.Scoring;

/// <summary>Shows the drift in progress. It is told in every physics step, so it must not mind repeated calls.</summary>
public interface IDriftTrackerUIService
{
    void ShowDriftTracker();
    void HideDriftTracker();
    void UpdateDriftPoints(int points);
    void UpdateMultiplier(float multiplier, float multiplierProgress01);
    void AnimateMultiplierPop();
    void UpdateReadyForComboMultiplier(bool isReady);
    void OnPointsMultipliedByTrigger(float multiplier);
    void UpdateLeftTime01(float leftTime01);
}
