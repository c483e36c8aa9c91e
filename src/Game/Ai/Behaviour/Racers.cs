using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

/// <summary>
/// Reads the opponent that a behaviour belongs to, and the player. A value is null while a car or a component is missing, so
/// every comparison with it is false.
/// </summary>
public sealed class Racers(GameContext game, int botId)
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.Player);

    public GameEntity? Bot => game.GetEntityWithId(botId) is { isPvpBot: true } bot ? bot : null;
    public GameEntity? Player => _players.First;

    /// <summary>Metres by which the opponent leads.</summary>
    public float? BotLead => RoadDistance(Bot) - RoadDistance(Player);

    public float? BotTravelDistance => Bot is { hasTravelDistance: true } bot ? bot.TravelDistance : null;
    public float? BotSecondsAhead => Bot is { hasTimeAfterPlayer: true } bot ? bot.TimeAfterPlayer : null;
    public float? BotSecondsBehind => Bot is { hasTimeBeforePlayer: true } bot ? bot.TimeBeforePlayer : null;
    public float? BotTempValue => Bot is { hasAITempValue: true } bot ? bot.AITempValue : null;

    // In m/s.
    public float? BotTargetSpeed => Bot is { hasTargetSpeed: true } bot ? bot.TargetSpeed : null;
    public float? PlayerSpeed => Player is { hasSpeed: true } player ? player.Speed : null;
    public float? PlayerMaxSpeed => Player is { hasMaxSpeed: true } player ? player.MaxSpeed : null;

    public float? BotKmh => Bot is { hasSpeedKmh: true } bot ? bot.SpeedKmh : null;
    public float? BotTargetKmh => BotTargetSpeed?.FromMeterPerSecondToKMH();
    public float? PlayerKmh => Player is { hasSpeedKmh: true } player ? player.SpeedKmh : null;
    public float? PlayerMaxKmh => PlayerMaxSpeed?.FromMeterPerSecondToKMH();

    private static float? RoadDistance(GameEntity? car) =>
        car is { hasSplineTotalTravelDistance: true } ? car.SplineTotalTravelDistance : null;
}
