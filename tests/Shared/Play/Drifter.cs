using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Drives in S-bends across the road, and starts a drift with the handbrake in each.</summary>
public sealed class Drifter : Driver
{
    private const float Kmh = 75,
        Width = 3.5f,
        SecondsToEachSide = 2.2f,
        SecondsOnTheHandbrake = 0.4f;

    private float _time;

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        _time += TestGame.FrameSeconds;
        Follow(input, car, road, (int)(_time / SecondsToEachSide) % 2 == 0 ? Width : -Width);
        Hold(input, car, Kmh);
        input.Set(Key.Space, _time % SecondsToEachSide < SecondsOnTheHandbrake && car.CarController.SpeedKmh > Kmh / 2);
    }
}
