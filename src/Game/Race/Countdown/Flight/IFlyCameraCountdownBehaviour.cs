namespace Slipline.Game.Race;

/// <summary>The camera flight that opens a race.</summary>
public interface IFlyCameraCountdownBehaviour
{
    /// <summary>Seconds.</summary>
    float GetTotalAnimationDuration();

    /// <summary>It was started and has come to its end.</summary>
    bool IsCompleted();
}
