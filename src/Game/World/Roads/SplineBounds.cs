namespace Slipline.Game.World;

/// <summary>A range along one axis of road space: metres along the road, or across it.</summary>
public readonly record struct AxisSplineBounds(float From, float To);

/// <summary>An area of road: x across it, z along it.</summary>
public readonly record struct FullSplineBounds(AxisSplineBounds AxisX, AxisSplineBounds AxisZ);
