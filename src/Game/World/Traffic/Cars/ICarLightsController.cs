namespace Slipline.Game.World;

/// <summary>The lights by which a traffic car tells what it is about to do.</summary>
public interface ICarLightsController
{
    void Initialize();
    void TearDown();

    /// <summary>The horn of the road.</summary>
    void FlashHeadlights();

    void TurnOnTurnLights(bool isRightSide);
    void TurnOffTurnLights();
}
