using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// A short cut across a yard counts as a lap won or lost. Traffic goes along with it: a car that believes itself a lap away
/// would neither brake for the player nor ever make room for new ones.
/// </summary>
public sealed class KeepBackgroundCarsInPlayersLapSystem(GameContext game, IRaceMapSelector maps) : IExecuteSystem
{
    /// <summary>A little more than the half lap at which cars may appear.</summary>
    private const float MostLapsAway = 0.55f;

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
            if (MathF.Abs(away) < MostLapsAway)
                continue;
            var laps = (int)MathF.Round(away);
            car.ReplaceSplineTravelLoopsCount(car.SplineTravelLoopsCount - laps)
                .ReplaceSplineTotalTravelDistance(car.SplineTotalTravelDistance - laps * road.SplineLengthFloat);
        }
    }
}
