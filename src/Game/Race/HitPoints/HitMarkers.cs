namespace Slipline.Game.Race;

/// <summary>Marks a collider that damages the player's car.</summary>
public sealed class HpHitMarker : Component
{
    public float DamageMultiplier { get; init; } = 1;
}

/// <summary>Marks the colliders of walls.</summary>
public sealed class WallMarker : Component;
