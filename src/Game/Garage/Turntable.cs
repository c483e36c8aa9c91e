using Slipline.Engine.Motion;

namespace Slipline.Game.Garage;

/// <summary>Carries the car in the garage, which stands under its object and turns with it.</summary>
public sealed class Turntable : Component, IUpdate
{
    private const float DegreesPerSecond = 4, HomewardSpeed = 3, BestSide = 18;

    private float _angle;

    /// <summary>Off, it turns back to where it began and waits there: for a close look at a wheel.</summary>
    public bool IsTurning { get; set; } = true;

    /// <summary>Shows the car from all sides in one swing, which ends on its best one.</summary>
    public void Spin(float seconds) =>
        Host.Tweens.Play(Tween.Between(_angle, BestSide + (_angle > 180 ? 720 : 360), seconds, angle => _angle = angle).Eased(Ease.CubicInOut).For(SceneObject));

    public void Update()
    {
        var seconds = Host.Clock.DeltaTime;
        if (IsTurning) _angle = Angles.Wrap360(_angle + DegreesPerSecond * seconds);
        else
        {
            var home = _angle > 180 ? 360 : 0;
            _angle += (home - _angle) * MathF.Min(1, HomewardSpeed * seconds);
        }
        Transform.LocalRotation = Angles.FromEuler(0, _angle, 0);
    }
}
