namespace Slipline.Engine.Maths;

/// <summary>A pair of whole numbers, such as a grid cell, a size in pixels or a range.</summary>
public readonly record struct Vector2Int(int X, int Y);
