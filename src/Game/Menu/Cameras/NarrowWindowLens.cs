using Slipline.Engine.Cameras;

namespace Slipline.Game.Menu;

/// <summary>In a window narrower than 16:9 the camera sees more above and below, instead of losing the car at the side.</summary>
public sealed class NarrowWindowLens : Component, IUpdate
{
    private const float FramedAspect = 16f / 9;

    private float _framedFieldOfView;

    public required VirtualCamera Camera { get; init; }

    public void Update()
    {
        var screen = Host.Input.ScreenSize;
        var widening = MathF.Max(1, FramedAspect * screen.Y / MathF.Max(screen.X, 1));
        var half = MathF.Atan(MathF.Tan(float.DegreesToRadians(_framedFieldOfView / 2)) * widening);
        Camera.Lens = Camera.Lens with { FieldOfView = 2 * float.RadiansToDegrees(half) };
    }

    protected override void OnWake() => _framedFieldOfView = Camera.Lens.FieldOfView;
}
