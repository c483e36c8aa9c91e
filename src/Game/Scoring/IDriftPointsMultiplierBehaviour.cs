namespace Slipline.Game.Scoring;

/// <summary>The animations of a drift gate when the player drives through it.</summary>
public interface IDriftPointsMultiplierBehaviour
{
    /// <summary>The gate has multiplied the points of a drift.</summary>
    void AnimateGranted();

    /// <summary>There was no drift to multiply.</summary>
    void AnimateDenied();
}
