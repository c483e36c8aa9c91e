namespace Slipline.Game.World;

/// <summary>The lights by which a traffic car announces what it will do.</summary>
public interface ICarLightsController
{
    void Initialize();
    void TearDown();

    /// <summary>Warns another driver.</summary>
    void FlashHeadlights();

    void TurnOnTurnLights(bool isRightSide);
    void TurnOffTurnLights();
}
