namespace Slipline.Game.Driving;

/// <summary>The controls and instruments of the driver on the screen. Invisible ones go on being read.</summary>
public interface ICarMobileInputHUD
{
    Task PrewarmAsync();
    void SetIsVisible(bool isVisible);
    void Show();
    Task ShowWithFadeAsync(float duration);
    void Hide();
    Task HideWithFadeAsync(float duration);
}
