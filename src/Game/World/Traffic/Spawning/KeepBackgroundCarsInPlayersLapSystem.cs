using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// Moves traffic to the player's lap when a short cut across a yard changes the lap count. Cars a lap away would not brake
/// for the player, and would prevent new ones.
/// </summary>
public sealed class KeepBackgroundCarsInPlayersLapSystem(GameContext game, IRaceMapSelector maps) : IExecuteSystem
{
    /// <summary>Slightly more than the half lap at which cars can appear.</summary>
    private const float MaxLapsAway = 0.55f;

    private readonly Group<GameEntity> _references = game.GetGroup(TrafficReference.Matcher);
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineTravelLoopsCount)
    );

    public void Execute()
    {
        if (_references.First is not { } reference || maps.GetCurrentRaceMap()?.MapSpline is not { } road)
            return;
        foreach (var car in _cars)
        {
            var away = (car.SplineTotalTravelDistance - reference.SplineTotalTravelDistance) / road.SplineLengthFloat;
            if (MathF.Abs(away) < MaxLapsAway)
                continue;
            var laps = (int)MathF.Round(away);
            car.ReplaceSplineTravelLoopsCount(car.SplineTravelLoopsCount - laps)
                .ReplaceSplineTotalTravelDistance(car.SplineTotalTravelDistance - laps * road.SplineLengthFloat);
        }
    }
}
