using Slipline.Engine.Entities;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Where the player stands, as the elimination rule would judge it now.</summary>
/// <param name="Place">Counted from 1.</param>
/// <param name="Margin">Metres along the road by which the player is ahead of the hindmost opponent, without the head start.</param>
/// <param name="MetresToGate">To the next gate that the player has not passed.</param>
/// <param name="IsGateFinish">That gate is the finish.</param>
public readonly record struct EliminationStanding(int Place, int CarsCount, float Margin, float MetresToGate, bool IsGateFinish)
{
    public bool IsLast => Place == CarsCount;

    /// <summary>Null unless the player and an opponent are on the road.</summary>
    public static EliminationStanding? Read(GameLifecycleEntity race, Group<GameEntity> cars)
    {
        float? playerDistance = null;
        foreach (var car in cars)
            if (car.isPlayer)
                playerDistance = car.SplineTotalTravelDistance;
        if (playerDistance is not { } player || cars.Count < 2)
            return null;

        var place = 1;
        var margin = float.MinValue;
        foreach (var car in cars)
        {
            if (car.isPlayer)
                continue;
            var lead = player - car.SplineTotalTravelDistance;
            margin = MathF.Max(margin, lead);
            if (lead + ProcessEliminationModeSystem.PlayerFora < 0)
                place++;
        }

        var gates = race.EliminationDistancesAtSpline;
        var next = 0;
        while (next < gates.Length - 1 && gates[next] < player)
            next++;
        return new(place, cars.Count, margin, MathF.Max(0, gates[next] - player), next == gates.Length - 1);
    }
}
