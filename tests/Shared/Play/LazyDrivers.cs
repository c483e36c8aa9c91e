using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Holds some keys and does nothing else.</summary>
public sealed class KeyHolder(params Key[] keys) : Driver
{
    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        foreach (var key in keys)
            input.Set(key, true);
    }
}

/// <summary>Lets one driver start, and another take over after some seconds.</summary>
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
