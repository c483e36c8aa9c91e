namespace Slipline.Engine.Drawing;

public enum Surface
{
    Opaque,

    /// <summary>Opaque with holes, where the map's alpha is low.</summary>
    AlphaTested,

    /// <summary>Glass, marks on the ground: what is behind shines through by alpha. Reflections stay.</summary>
    Transparent,

    /// <summary>Only adds light: beams, halos.</summary>
    Glow,
}

/// <summary>How a surface looks. Everything may change while the game runs; renderers that share a material change together.</summary>
public sealed class Material(string name)
{
    private Dictionary<string, float>? _floats;

    public string Name { get; } = name;
    public Color BaseColor { get; set; } = Color.White;

    /// <summary>Coloured by <see cref="BaseColor"/>. On opaque surfaces its alpha is the share of <see cref="Smoothness"/>: wet spots, worn paint.</summary>
    public Texture? BaseMap { get; set; }

    /// <summary>What <see cref="BaseMap"/> may change to during a race. The renderer uploads them in advance, behind the loading curtain.</summary>
    public IReadOnlyList<Texture> LaterMaps { get; set; } = [];

    /// <summary>0 for paint, plastic and stone, 1 for bare metal.</summary>
    public float Metallic { get; set; }

    /// <summary>0 is matt, 1 a mirror.</summary>
    public float Smoothness { get; set; } = 0.3f;

    /// <summary>Light that the surface gives off by itself; above 1 it blooms.</summary>
    public Color Emission { get; set; } = Color.Black;

    public Surface Surface { get; set; }

    /// <summary>Alpha thins an opaque surface out in a fine raster: ghost cars.</summary>
    public bool Dithers { get; set; }

    /// <summary>Drawn from both sides: leaves, flags, fences.</summary>
    public bool TwoSided { get; set; }

    /// <summary>Pictures of plants: cut out with a sharp edge along the map's alpha. They neither throw shadows nor take any.</summary>
    public bool IsFoliage { get; set; }

    /// <summary>Lies flat on another surface and wins against it: skid marks, painted signs.</summary>
    public bool IsDecal { get; set; }

    /// <summary>A prelit floor that shows the mirrored scene, if the place has one.</summary>
    public bool Mirrors { get; set; }

    /// <summary>A car's paint: colour that deepens towards the edges, under a clear lacquer.</summary>
    public bool HasCoat { get; set; }

    /// <summary>Its light is painted on: it shows its colours as they are, and costs little.</summary>
    public bool IsPrelit { get; set; }

    /// <summary>Inside a car, if it is matt: lit softly through the windows, without the shadow map, which is too coarse so near the eye.</summary>
    public bool IsInCabin { get; set; }

    /// <summary>Water: the map holds the slopes of its waves, which drift.</summary>
    public bool HasWaves { get; set; }

    /// <summary>Seconds on the clock of a waving flag, which waves more the farther a point is from the mast (its map's u). 0: it is stiff.</summary>
    public float FlagTime { get; set; }

    public Material Copy()
    {
        var copy = (Material)MemberwiseClone();
        copy._floats = _floats == null ? null : new(_floats);
        return copy;
    }

    /// <summary>For helpers that know a colour only by its name: "baseColor" or "emissionColor".</summary>
    public Color GetColor(string property) =>
        property switch
        {
            "baseColor" => BaseColor,
            "emissionColor" => Emission,
            _ => throw Unknown(property, "colour"),
        };

    /// <inheritdoc cref="GetColor"/>
    public void SetColor(string property, Color value)
    {
        switch (property)
        {
            case "baseColor":
                BaseColor = value;
                break;
            case "emissionColor":
                Emission = value;
                break;
            default:
                throw Unknown(property, "colour");
        }
    }

    /// <summary>"metallic", "smoothness", "surface" (1 is see-through), "_FlagTime", or whatever was set under this name before.</summary>
    public float GetFloat(string property) =>
        property switch
        {
            "metallic" => Metallic,
            "smoothness" => Smoothness,
            "surface" => Surface is Surface.Transparent or Surface.Glow ? 1 : 0,
            "_FlagTime" => FlagTime,
            _ => _floats != null && _floats.TryGetValue(property, out var value) ? value : throw Unknown(property, "number"),
        };

    /// <inheritdoc cref="GetFloat"/>
    public void SetFloat(string property, float value)
    {
        switch (property)
        {
            case "metallic":
                Metallic = value;
                break;
            case "smoothness":
                Smoothness = value;
                break;
            case "surface":
                Surface = value > 0.5f ? Surface.Transparent : Surface.Opaque;
                break;
            case "_FlagTime":
                FlagTime = value;
                break;
            default:
                (_floats ??= [])[property] = value;
                break;
        }
    }

    private ArgumentException Unknown(string property, string kind) => new($"The material \"{Name}\" has no {kind} \"{property}\".");
}
