namespace Slipline.Engine.Drawing;

public enum Surface { Opaque, AlphaTested, Transparent }

/// <summary>How a surface looks. Everything may change while the game runs; renderers that share a material change together.</summary>
public sealed class Material(string name)
{
    public string Name { get; } = name;
    public Color BaseColor { get; set; } = Color.White;
    public Texture? BaseMap { get; set; }

    /// <summary>0 for paint, plastic and stone, 1 for bare metal.</summary>
    public float Metallic { get; set; }

    /// <summary>0 is matt, 1 a mirror.</summary>
    public float Smoothness { get; set; } = 0.3f;

    /// <summary>Light that the surface gives off by itself; above 1 it blooms.</summary>
    public Color Emission { get; set; } = Color.Black;

    public Surface Surface { get; set; }

    /// <summary>Drawn from both sides: leaves, flags, fences.</summary>
    public bool TwoSided { get; set; }

    public Material Copy() => new(Name)
    {
        BaseColor = BaseColor, BaseMap = BaseMap, Metallic = Metallic, Smoothness = Smoothness,
        Emission = Emission, Surface = Surface, TwoSided = TwoSided,
    };
}
