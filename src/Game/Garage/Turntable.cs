using Slipline.Engine.Motion;

namespace Slipline.Game.Garage;

/// <summary>Carries the car in the garage, which stands under its object and turns with it.</summary>
public sealed class Turntable : Component, IUpdate
{
    private const float DegreesPerSecond = 4,
        HomewardSpeed = 4,
        ReleaseSeconds = 0.8f,
        BestSide = 40;

    private float _angle;
    private Tween? _swing;

    /// <summary>Degrees to which it turns and where it waits, for a close look. Let go, it shows the car's best side and goes round again.</summary>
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

    /// <summary>Shows the car from all sides in one swing, which ends on its best one.</summary>
    public void Spin(float seconds) => SwingToBestSide(360, seconds);

    /// <summary>By the shortest way: cars are best compared from one side.</summary>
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
