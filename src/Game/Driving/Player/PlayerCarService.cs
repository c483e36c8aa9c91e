/*
 * Reports whether a player car exists by counting a group. A player entity without a CarController
 * does not count.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

public interface IPlayerCarService
{
    /// <summary>Whether the player's car is on a road.</summary>
    bool HasPlayers { get; }
}

public sealed class PlayerCarService(GameContext game) : IPlayerCarService
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));

    public bool HasPlayers => _players.Count > 0;
}
