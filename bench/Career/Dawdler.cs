using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>Drives slowly until the last sixth of the first stretch, and then like the bold driver.</summary>
internal sealed class Dawdler : Driver
{
    private const float ShareOfPace = 0.7f;

    private readonly RacingDriver _driver;
    private readonly float _wakesUpAt;
    private bool _isAwake;

    /// <param name="pace">Of the fastest opponent, in km/h.</param>
    public Dawdler(RaceConfigEntity race, float pace)
    {
        _wakesUpAt = race.SplineSpawnOffset + race.EliminationDistances[0] * 5 / 6;
        _driver = new(RacingDriver.Bold().Ability with { MaxKmh = top => _isAwake ? top : pace * ShareOfPace });
    }

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        _isAwake = car.SplineTotalTravelDistance > _wakesUpAt;
        _driver.Drive(input, car, road);
    }
}
