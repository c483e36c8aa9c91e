namespace Slipline.Engine.Drawing;

/// <summary>Everything there is to see. The renderer reads it after each frame.</summary>
public sealed class DrawingWorld
{
    public List<MeshRenderer> Renderers { get; } = [];
    public List<ParticleEmitter> Particles { get; } = [];
    public List<Trail> Trails { get; } = [];
    public List<Lamp> Lamps { get; } = [];
    public DebugDrawing Debug { get; } = new();

    public Atmosphere Atmosphere { get; set; } = new();
    public Viewpoint Viewpoint { get; set; } = new(new Vector3(0, 2, -6), Quaternion.Identity, 60);
    public Quality Quality { get; set; } = Quality.High;
    public PictureEffects Effects { get; } = new();

    /// <summary>Darker in a tunnel, brighter behind it: the sun's light is multiplied by this.</summary>
    public float SunIntensity { get; set; } = 1;

    /// <summary>How strongly things mirror their surroundings, against the normal 1.</summary>
    public float ReflectionIntensity { get; set; } = 1;
}

public enum Quality
{
    Low,
    Medium,
    High,
}

/// <summary>Where the picture is taken from. The field of view is vertical, in degrees.</summary>
public readonly record struct Viewpoint(Vector3 Position, Quaternion Rotation, float FieldOfView, float Near = 0.1f, float Far = 5000);
