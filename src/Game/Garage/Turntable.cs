using Slipline.Engine.Motion;

namespace Slipline.Game.Garage;

/// <summary>Turns the garage car, which is a child of its object.</summary>
public sealed class Turntable : Component, IUpdate
{
    private const float DegreesPerSecond = 4;
    private const float HomewardSpeed = 4;
    private const float ReleaseSeconds = 0.8f;
    private const float BestSide = 40;

    private float _angle;
    private Tween? _swing;

    /// <summary>
    /// Angle in degrees to hold for a close view. When it is set to null, the table returns to the car's best side and
    /// keeps turning.
    /// </summary>
    public float? HeldAngle
    {
        get;
        set
        {
            if (value != null)
                _swing?.Kill();
            else if (field != null)
                ShowBestSide(ReleaseSeconds);
            field = value;
        }
    }

    /// <summary>Turns once round and ends on the car's best side.</summary>
    public void Spin(float seconds) => SwingToBestSide(360, seconds);

    /// <summary>Returns to the best side by the shortest way, so that cars are compared from the same side.</summary>
    public void ShowBestSide(float seconds) => SwingToBestSide(0, seconds);

    public void Update()
    {
        var seconds = Host.Clock.DeltaTime;
        var turn = HeldAngle is { } held ? Angles.Delta(_angle, held) * MathF.Min(1, HomewardSpeed * seconds) : DegreesPerSecond * seconds;
        _angle = Angles.Wrap360(_angle + turn);
        Transform.LocalRotation = Angles.FromEuler(0, _angle, 0);
    }

    private void SwingToBestSide(float detour, float seconds)
    {
        _swing?.Kill();
        var end = BestSide + (_angle > BestSide + 180 ? 360 : 0) + detour;
        _swing = Host.Tweens.Play(Tween.Between(_angle, end, seconds, angle => _angle = angle).Eased(Ease.CubicInOut).For(SceneObject));
    }
}
