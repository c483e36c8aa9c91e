namespace Slipline.Game.Scoring;

/// <summary>Shows the current drift. It is called in every physics step, so repeated calls must change nothing.</summary>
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
