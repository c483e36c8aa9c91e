namespace Slipline.Engine.Drawing;

/// <summary>What is done to the finished picture. Low quality leaves all of it out.</summary>
public sealed class PictureEffects
{
    /// <summary>Bright things shine beyond their edges.</summary>
    public bool Bloom { get; set; } = true;

    /// <summary>The world smears while the viewer turns.</summary>
    public bool MotionBlur { get; set; }

    /// <summary>The edges of the picture rush past; the middle stays sharp.</summary>
    public bool RadialBlur { get; set; }

    /// <summary>How strong the radial blur is now, 0 to 1.</summary>
    public float RadialBlurIntensity
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    }

    /// <summary>Where the rush comes from: 0, 0 is the middle of the picture, 1, 1 its top right corner.</summary>
    public Vector2 RadialBlurCenter { get; set; }
}
