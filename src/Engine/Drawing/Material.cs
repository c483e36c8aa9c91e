namespace Slipline.Engine.Drawing;

public enum Surface
{
    Opaque,

    /// <summary>Opaque, with holes where the map's alpha is low.</summary>
    AlphaTested,

    /// <summary>Alpha-blended, such as glass and marks on the ground. Reflections keep their full strength.</summary>
    Transparent,

    /// <summary>Additive, such as light beams and halos.</summary>
    Glow,
}

/// <summary>How a surface looks. All values may change while the game runs, for every renderer that shares the material.</summary>
public sealed class Material(string name)
{
    private Dictionary<string, float>? _floats;

    public string Name { get; } = name;
    public Color BaseColor { get; set; } = Color.White;

    /// <summary>
    /// Multiplied by <see cref="BaseColor"/>. On opaque surfaces its alpha scales <see cref="Smoothness"/>, for wet spots
    /// and worn paint.
    /// </summary>
    public Texture? BaseMap { get; set; }

    /// <summary>
    /// Textures that may replace <see cref="BaseMap"/> during a race. The renderer uploads them in advance, behind the
    /// loading curtain.
    /// </summary>
    public IReadOnlyList<Texture> LaterMaps { get; set; } = [];

    /// <summary>0 for paint, plastic and stone, 1 for bare metal.</summary>
    public float Metallic { get; set; }

    /// <summary>0 is matt, 1 a mirror.</summary>
    public float Smoothness { get; set; } = 0.3f;

    /// <summary>Light that the surface emits; values above 1 bloom.</summary>
    public Color Emission { get; set; } = Color.Black;

    public Surface Surface { get; set; }

    /// <summary>
    /// Blends an opaque surface by the alpha of <see cref="BaseColor"/>, as for ghost cars. All fading surfaces are drawn
    /// as one layer, so that neither the inside nor the far side of a car shows through.
    /// </summary>
    public bool Fades { get; set; }

    /// <summary>Set on materials that may start to fade during a race, so that the renderer prepares the shaders for it.</summary>
    public bool MayFade { get; set; }

    /// <summary>Draws both sides, for leaves, flags and fences.</summary>
    public bool TwoSided { get; set; }

    /// <summary>Marks textures of plants, which are cut out along the map's alpha. They neither cast nor receive shadows.</summary>
    public bool IsFoliage { get; set; }

    /// <summary>Lies flat on another surface and is drawn over it, such as skid marks and painted signs.</summary>
    public bool IsDecal { get; set; }

    /// <summary>A prelit floor that reflects the scene, if the atmosphere has a <see cref="Atmosphere.MirrorHeight"/>.</summary>
    public bool Mirrors { get; set; }

    /// <summary>The glass of a car's mirror: the map's coordinates are places in the picture of what is behind.</summary>
    public bool IsRearView { get; set; }

    /// <summary>Car paint: the colour deepens towards the edges, under a clear coat.</summary>
    public bool HasCoat { get; set; }

    /// <summary>The lighting is part of the map: the shader shows the colours unchanged, which is cheap.</summary>
    public bool IsPrelit { get; set; }

    /// <summary>
    /// Inside a car. Matt surfaces are lit softly through the windows, without the shadow map, which is too coarse so near
    /// the camera.
    /// </summary>
    public bool IsInCabin { get; set; }

    /// <summary>Wet ground fills half the picture. Only a graphics card lights each of its pixels, however smooth it is.</summary>
    public bool IsWetGround { get; set; }

    /// <summary>Water: the map holds the slopes of its drifting waves.</summary>
    public bool HasWaves { get; set; }

    /// <summary>Clock of a waving flag, in seconds. Points farther from the mast (the map's u) wave more. 0 keeps it stiff.</summary>
    public float FlagTime { get; set; }

    public Material Copy()
    {
        var copy = (Material)MemberwiseClone();
        copy._floats = _floats == null ? null : new(_floats);
        return copy;
    }

    /// <summary>Reads a colour by its property name: "baseColor" or "emissionColor".</summary>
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

    /// <summary>
    /// Reads "metallic", "smoothness", "surface" (1 is transparent), "_FlagTime", or any value that was set under this
    /// name.
    /// </summary>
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
