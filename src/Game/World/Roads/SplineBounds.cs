namespace Slipline.Game.World;

/// <summary>A range along one axis of the road's own space: metres along it, or metres across it.</summary>
public readonly record struct AxisSplineBounds(float From, float To);

/// <summary>A patch of road: x across it, z along it.</summary>
public readonly record struct FullSplineBounds(AxisSplineBounds AxisX, AxisSplineBounds AxisZ);
