namespace Slipline.Game.Scoring;

public interface ICloseCallRewardUIService
{
    /// <param name="multiplier">The pass's place in its row, from 0.</param>
    void NotifyAboutCloseCall(int reward, int multiplier);
}

/// <summary>Gives no notice of its own: the label of close passes says it all.</summary>
public sealed class CloseCallRewardUIService : ICloseCallRewardUIService
{
    public void NotifyAboutCloseCall(int reward, int multiplier) { }
}
