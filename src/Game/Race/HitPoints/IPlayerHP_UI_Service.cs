namespace Slipline.Game.Race;

/// <summary>Tells the screen how the player's car is doing.</summary>
public interface IPlayerHP_UI_Service
{
    void SetHpVisible(bool isVisible);
}
