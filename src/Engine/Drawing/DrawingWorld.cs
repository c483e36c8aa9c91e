namespace Slipline.Engine.Drawing;

/// <summary>Everything there is to see. The renderer reads it after each frame.</summary>
public sealed class DrawingWorld
{
    public List<MeshRenderer> Renderers { get; } = [];
    public Atmosphere Atmosphere { get; set; } = new();
    public Viewpoint Viewpoint { get; set; } = new(new Vector3(0, 2, -6), Quaternion.Identity, 60);
}

/// <summary>Where the picture is taken from. The field of view is vertical, in degrees.</summary>
public readonly record struct Viewpoint(Vector3 Position, Quaternion Rotation, float FieldOfView, float Near = 0.1f, float Far = 5000);

/// <summary>Sun, sky and fog of a place at one time of day.</summary>
public sealed record Atmosphere
{
    /// <summary>From the ground to the sun.</summary>
    public Vector3 SunDirection { get; init; } = Vector3.Normalize(new Vector3(-0.5f, 0.35f, 0.6f));
    public Color SunColor { get; init; } = Color.Hex(0xFFD9A0) * 2.2f;
    public Color SkyZenith { get; init; } = Color.Hex(0x6E8FB8);
    public Color SkyHorizon { get; init; } = Color.Hex(0xF0C48C);
    public Color GroundLight { get; init; } = Color.Hex(0x5A4A3C);

    /// <summary>Metres at which a thing is about two thirds hidden by haze.</summary>
    public float FogDistance { get; init; } = 900;

    /// <summary>0 by day, 1 at night: lamps and windows light up with it.</summary>
    public float Darkness { get; init; }
}
