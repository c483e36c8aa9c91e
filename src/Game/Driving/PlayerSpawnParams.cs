namespace Slipline.Game.Driving;

/// <summary>The state in which the player's car starts a race.</summary>
public readonly record struct PlayerSpawnParams(bool IsDriftModeTurnedOnWhenSpawn, bool IsNeutralGearWhileCountdown);
