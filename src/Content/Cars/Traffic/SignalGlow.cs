namespace Slipline.Content.Cars;

/// <summary>Keeps the glow of a signal the same size on the screen when its car is far away: that is where the player needs to read it.</summary>
/// <param name="size">Its scale from close by.</param>
/// <param name="growsFrom">Metres from the camera.</param>
internal sealed class SignalGlow(float size, float growsFrom) : Component, ILateUpdate
{
    private const float GrowsUntil = 130;

    public void LateUpdate() =>
        Transform.LocalScale = new(
            size * Math.Clamp(Vector3.Distance(Host.Drawing.Viewpoint.Position, Transform.Position), growsFrom, GrowsUntil) / growsFrom
        );
}
