namespace Slipline.Game.Modes;

/// <summary>Lets the player pick a mode.</summary>
public interface IGameModeSelectorUIService
{
    void ShowUIFromMenu();
    Task AnimateSlideShowAsync();
    Task AnimateSlideHideAsync();
}
