using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>The root of the driving HUD. Only the objects below <see cref="Root"/> are activated and deactivated.</summary>
public sealed class CarMobileInputHUDHolder : Component
{
    public required SceneObject Root { get; init; }
    public required CanvasGroup CanvasGroup { get; init; }
    public required CarMobileInputReader CarMobileInputReader { get; init; }
    public required CarDashboardUI CarDashboardUI { get; init; }

    public void Show() => Root.SetActive(true);

    public void Hide() => Root.SetActive(false);
}
