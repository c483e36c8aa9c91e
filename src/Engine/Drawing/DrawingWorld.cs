namespace Slipline.Engine.Drawing;

/// <summary>Everything that the renderer draws. It reads this after each frame.</summary>
public sealed class DrawingWorld
{
    public List<MeshRenderer> Renderers { get; } = [];

    /// <summary>Hidden ones that a race may show. The renderer prepares them while the loading curtain is closed.</summary>
    public List<MeshRenderer> Upcoming { get; } = [];

    /// <summary>Set while a closed curtain hides the scene, which the renderer then prepares in place of drawing it.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Set by the renderer while the scene is not ready to be shown without long frames.</summary>
    public bool IsPreparing { get; set; }
    public List<ParticleEmitter> Particles { get; } = [];
    public List<Trail> Trails { get; } = [];
    public List<Lamp> Lamps { get; } = [];
    public List<Cabin> Cabins { get; } = [];
    public DebugDrawing Debug { get; } = new();

    public Atmosphere Atmosphere { get; set; } = new();
    public Viewpoint Viewpoint { get; set; } = new(new Vector3(0, 2, -6), Quaternion.Identity, 60);
    public Quality Quality { get; set; } = Quality.High;
    public PictureEffects Effects { get; } = new();

    /// <summary>The cabin that the viewer looks out of, or null outside.</summary>
    public Cabin? CabinOfViewer
    {
        get
        {
            foreach (var cabin in Cabins)
            {
                if (Vector3.Distance(cabin.Transform.Position, Viewpoint.Position) < Cabin.Reach)
                    return cabin;
            }
            return null;
        }
    }

    /// <summary>Factor of the sunlight: below 1 in a tunnel, above 1 just after it.</summary>
    public float SunIntensity { get; set; } = 1;

    /// <summary>
    /// Particles never move more slowly than at this share of real time, whatever the time scale. Above 0, none hangs in the air
    /// while the game stands still.
    /// </summary>
    public float MinParticleTimeScale { get; set; }

    /// <summary>Strength of all reflections; 1 is normal.</summary>
    public float ReflectionIntensity { get; set; } = 1;
}

public enum Quality
{
    Low,
    Medium,
    High,
}

/// <summary>The position and lens that a frame is drawn from. The field of view is vertical, in degrees.</summary>
public readonly record struct Viewpoint(Vector3 Position, Quaternion Rotation, float FieldOfView, float Near = 0.1f, float Far = 5000);
