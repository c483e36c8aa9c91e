namespace Slipline.Engine.Physics;

/// <summary>What a collider's surface is made of. Whoever asks what a wheel rolls on compares the object itself.</summary>
public sealed class SurfaceMaterial(string name)
{
    public static readonly SurfaceMaterial Default = new("Default");

    public string Name { get; } = name;

    /// <summary>Of bodies that slide on it; tyres have their own curves. The rougher of two sides counts.</summary>
    public float Friction { get; init; } = 0.2f;

    /// <summary>0 stays where it falls, 1 loses nothing. The livelier of two sides counts.</summary>
    public float Bounciness { get; init; }
}
