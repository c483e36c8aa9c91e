namespace Slipline.Engine.Drawing;

/// <summary>Shows a mesh at its object's place, one material per part of the mesh.</summary>
public sealed class MeshRenderer : Component
{
    public Mesh? Mesh { get; set; }

    /// <summary>A simpler shape for the distance, with the same material slots. None: the near one is always shown.</summary>
    public Mesh? FarMesh { get; set; }

    /// <summary>Metres from the camera at which <see cref="FarMesh"/> takes over.</summary>
    public float FarFrom
    {
        get => UsesFarMesh ? field : float.PositiveInfinity;
        set;
    } = 40;

    /// <summary>False: the near mesh is shown at any distance.</summary>
    public bool UsesFarMesh { get; set; } = true;

    /// <summary>Replaces the mesh while the camera is near one place of it: a cockpit.</summary>
    public CloseUp? CloseUp { get; set; }

    /// <summary>Metres from the camera beyond which nothing is drawn.</summary>
    public float VisibleTo { get; set; } = 5000;

    public Material[] Materials { get; set; } = [];
    public bool CastsShadow { get; set; } = true;

    /// <summary>What throws the shadow, where that is not the simplest shape that is shown.</summary>
    public Mesh? ShadowMesh { get; set; }

    /// <summary>Goes along with the camera, like the player's own car: speed never blurs it.</summary>
    public bool MovesWithViewer { get; set; }

    /// <summary>Where the renderer notes for which light it has made the shaders ready.</summary>
    public object? PreparedFor { get; set; }

    protected override void OnEnabled() => Host.Drawing.Renderers.Add(this);

    protected override void OnDisabled() => Host.Drawing.Renderers.Remove(this);
}

/// <summary>A shape for a camera within so many metres of a place, with the same material slots as the usual one.</summary>
/// <param name="Around">In the object's own space.</param>
public sealed record CloseUp(Mesh Mesh, float Within, Vector3 Around = default);
