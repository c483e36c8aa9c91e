namespace Slipline.Game.Scoring;

public interface ICloseCallRewardUIService
{
    /// <param name="multiplier">The number of the pass in its combo, from 0.</param>
    void NotifyAboutCloseCall(int reward, int multiplier);
}

/// <summary>Does nothing, as the label of close passes already shows the combo.</summary>
public sealed class CloseCallRewardUIService : ICloseCallRewardUIService
{
    public void NotifyAboutCloseCall(int reward, int multiplier) { }
}
