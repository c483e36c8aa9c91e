namespace Slipline.Game.Race;

/// <summary>The camera flight that opens a race.</summary>
public interface IFlyCameraCountdownBehaviour
{
    /// <summary>Seconds.</summary>
    float GetTotalAnimationDuration();

    /// <summary>True once the flight was started and has ended.</summary>
    bool IsCompleted();
}
