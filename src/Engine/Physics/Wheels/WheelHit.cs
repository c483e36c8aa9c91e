namespace Slipline.Engine.Physics;

/// <summary>Where a wheel touches the ground.</summary>
/// <param name="Load">In N.</param>
/// <param name="ForwardSlip">-1 is a locked wheel, 0 a rolling one, 1 one that spins on the spot.</param>
/// <param name="SidewaysSlip">The angle in radians between where the wheel points and where it goes; positive when it slides to the right.</param>
public readonly record struct WheelHit(Collider Collider, Vector3 Point, Vector3 Normal, float Load, float ForwardSlip, float SidewaysSlip);
