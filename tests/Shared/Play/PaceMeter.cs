using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Measures the pace of a driver. Repairs the car after every hit, since races with opponents have no damage.</summary>
public sealed class PaceMeter(Driver driver) : Driver
{
    /// <summary>Seconds within which further damage counts as the same hit.</summary>
    private const float HitLasts = 1;

    private float? _start;
    private float _metres;
    private float _seconds;
    private float _lastHit = float.MinValue;

    public float MeanKmh => _metres / _seconds * 3.6f;
    public float TopKmh { get; private set; }
    public int Hits { get; private set; }

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        _start ??= car.SplineTotalTravelDistance;
        _metres = car.SplineTotalTravelDistance - _start.Value;
        _seconds += TestGame.FrameSeconds;
        TopKmh = car.CarController.MaxSpeedKmh;
        driver.Drive(input, car, road);
        if (car.Hp >= car.MaxHp)
            return;

        if (_seconds - _lastHit > HitLasts)
            Hits++;
        _lastHit = _seconds;
        car.ReplaceHp(car.MaxHp);
    }
}
