namespace Slipline.Game.Driving;

/// <summary>The on-screen driving controls and instruments. Hidden controls are still read.</summary>
public interface ICarMobileInputHUD
{
    Task PrewarmAsync();
    void SetIsVisible(bool isVisible);
    void Show();
    Task ShowWithFadeAsync(float duration);
    void Hide();
    Task HideWithFadeAsync(float duration);
}
