namespace Slipline.Engine.Maths;

/// <summary>A pair of whole numbers: a cell, a size in pixels, a range.</summary>
public readonly record struct Vector2Int(int X, int Y);
