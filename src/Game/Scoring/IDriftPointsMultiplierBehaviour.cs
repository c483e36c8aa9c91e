namespace Slipline.Game.Scoring;

/// <summary>What a drift gate shows when the player drives through it.</summary>
public interface IDriftPointsMultiplierBehaviour
{
    /// <summary>It multiplied the points of a drift.</summary>
    void AnimateGranted();

    /// <summary>There was nothing to multiply.</summary>
    void AnimateDenied();
}
