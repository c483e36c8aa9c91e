namespace Slipline.Game.Driving;

/// <summary>How the player's car begins a race.</summary>
public readonly record struct PlayerSpawnParams(bool IsDriftModeTurnedOnWhenSpawn, bool IsNeutralGearWhileCountdown);
