using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Lays something heavy on some keys and goes away.</summary>
public sealed class KeyHolder(params Key[] keys) : Driver
{
    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        foreach (var key in keys)
            input.Set(key, true);
    }
}

/// <summary>Drives to a good place, and from then on leaves the car to somebody else.</summary>
public sealed class HandoverDriver(Driver first, float seconds, Driver second) : Driver
{
    private float _left = seconds;

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        var wasFirst = _left > 0;
        _left -= TestGame.FrameSeconds;
        if (wasFirst && _left <= 0)
            LetGo(input);
        (_left > 0 ? first : second).Drive(input, car, road);
    }
}
