namespace Slipline.Engine.Physics;

/// <summary>A wheel's contact with the ground.</summary>
/// <param name="Load">In N.</param>
/// <param name="ForwardSlip">-1 for a locked wheel, 0 for a rolling one, 1 for a wheel that spins on the spot.</param>
/// <param name="SidewaysSlip">Angle in radians between the wheel's direction and its motion; positive when it slides to the right.</param>
public readonly record struct WheelHit(Collider Collider, Vector3 Point, Vector3 Normal, float Load, float ForwardSlip, float SidewaysSlip);
