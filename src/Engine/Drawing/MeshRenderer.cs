namespace Slipline.Engine.Drawing;

/// <summary>Draws a mesh at its object's position, with one material for each part of the mesh.</summary>
public sealed class MeshRenderer : Component
{
    public Mesh? Mesh { get; set; }

    /// <summary>A simpler mesh for the distance, with the same material slots. Null: the near mesh is always drawn.</summary>
    public Mesh? FarMesh { get; set; }

    /// <summary>Distance from the camera, in metres, at which <see cref="FarMesh"/> takes over.</summary>
    public float FarFrom
    {
        get => UsesFarMesh ? field : float.PositiveInfinity;
        set;
    } = 40;

    /// <summary>Off: the near mesh is drawn at any distance.</summary>
    public bool UsesFarMesh { get; set; } = true;

    /// <summary>Replaces the mesh while the camera is close to a given point, as for a cockpit.</summary>
    public CloseUp? CloseUp { get; set; }

    /// <summary>A finer mesh in studio light, with the same material slots. Null: the usual meshes are drawn there too.</summary>
    public Mesh? StudioMesh { get; set; }

    /// <summary>Distance from the camera, in metres, beyond which nothing is drawn.</summary>
    public float VisibleTo { get; set; } = 5000;

    public Material[] Materials { get; set; } = [];
    public bool CastsShadow { get; set; } = true;

    /// <summary>The mesh that casts the shadow. Null: the simplest mesh that is drawn.</summary>
    public Mesh? ShadowMesh { get; set; }

    /// <summary>Marks an object that moves with the camera, such as the player's own car. Motion blur leaves it sharp.</summary>
    public bool MovesWithViewer { get; set; }

    /// <summary>Marks an object that motion blur leaves sharp, although the camera passes it.</summary>
    public bool StaysSharp { get; set; }

    /// <summary>The renderer's note of the lighting for which the shaders are ready.</summary>
    public object? PreparedFor { get; set; }

    protected override void OnEnabled() => Host.Drawing.Renderers.Add(this);

    protected override void OnDisabled() => Host.Drawing.Renderers.Remove(this);
}

/// <summary>A mesh for a camera that is close to a point, with the same material slots as the usual one.</summary>
/// <param name="Around">In the object's own space.</param>
public sealed record CloseUp(Mesh Mesh, float Within, Vector3 Around = default);
