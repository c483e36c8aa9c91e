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

/// <summary>Answers until there is a picture of drifts on the screen.</summary>
public sealed class DummyDriftTrackerUIService : IDriftTrackerUIService
{
    public void ShowDriftTracker() { }
    public void HideDriftTracker() { }
    public void UpdateDriftPoints(int points) { }
    public void UpdateMultiplier(float multiplier, float multiplierProgress01) { }
    public void AnimateMultiplierPop() { }
    public void UpdateReadyForComboMultiplier(bool isReady) { }
    public void OnPointsMultipliedByTrigger(float multiplier) { }
    public void UpdateLeftTime01(float leftTime01) { }
}
