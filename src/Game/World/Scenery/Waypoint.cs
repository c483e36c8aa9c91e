namespace Slipline.Game.World;

/// <summary>A point of a railway line; its distance is measured along the road, as the player's is.</summary>
public readonly record struct Waypoint(float DistanceAtSpline, Vector3 Position, Vector3 Direction);
