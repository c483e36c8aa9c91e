namespace Slipline.Game.World;

/// <summary>A point of a railway line. Its distance is measured along the road, like the player's.</summary>
public readonly record struct Waypoint(float DistanceAtSpline, Vector3 Position, Vector3 Direction);
