namespace Slipline.Engine.Physics;

/// <summary>Surface properties of a collider. Code that checks what a wheel rolls on compares these objects by reference.</summary>
public sealed class SurfaceMaterial(string name)
{
    public static readonly SurfaceMaterial Default = new("Default");

    public string Name { get; } = name;

    /// <summary>Friction of bodies that slide on it; tyres have their own curves. The higher value of the two sides applies.</summary>
    public float Friction { get; init; } = 0.2f;

    /// <summary>0 does not bounce, 1 loses no speed. The higher value of the two sides applies.</summary>
    public float Bounciness { get; init; }
}
