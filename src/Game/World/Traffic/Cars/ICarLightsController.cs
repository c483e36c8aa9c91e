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

    /// <summary>Lets all indicators blink for some seconds, as a warning after a crash.</summary>
    void TurnOnHazardLights(float seconds);
}
