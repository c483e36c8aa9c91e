namespace Slipline.Engine.Drawing;

/// <summary>Post-processing effects. Low quality skips them all.</summary>
public sealed class PictureEffects
{
    /// <summary>Lets bright areas glow beyond their edges.</summary>
    public bool Bloom { get; set; } = true;

    /// <summary>Blurs the scene while the camera turns.</summary>
    public bool MotionBlur { get; set; }

    /// <summary>Share of a turn of the camera that blurs the scene: less keeps a crash sharp while the camera swings.</summary>
    public float TurnBlur { get; set; } = 1;

    /// <summary>Blurs the edges of the screen outward at speed; the middle stays sharp.</summary>
    public bool RadialBlur { get; set; }

    /// <summary>Strength of the radial blur, 0 to 1.</summary>
    public float RadialBlurIntensity
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    }

    /// <summary>Smears what the viewer passes at quality levels without <see cref="RadialBlur"/>.</summary>
    public bool SpeedSmear { get; set; } = true;

    /// <summary>How far the viewer moves while a frame is exposed, in metres. What it passes is smeared along that way.</summary>
    public Vector3 Motion { get; set; }
}
