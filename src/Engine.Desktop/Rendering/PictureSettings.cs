using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>The rendering features of a quality level.</summary>
/// <param name="RoughestMirror">Materials less smooth than this get no reflections, and are cheaper to draw.</param>
internal sealed record PictureSettings(bool HasFinish, uint ShadowSize, LitSwitches Lit, int GlowShrink, float Detail, float RoughestMirror)
{
    /// <summary>Pixels. Enlarged from less, distant cars and thin posts would break up.</summary>
    private const int MinEnlargedHeight = 450;

    private static readonly PictureSettings Low = new(false, 1024, LitSwitches.Tone, 0, 0.55f, 0.45f) { RoughestByPixel = 0.45f };
    private static readonly PictureSettings EnlargedLow = Low with { IsEnlarged = true, ShadowSize = 768, Detail = 0.45f };
    private static readonly PictureSettings Medium = new(true, 1280, LitSwitches.None, 8, 0.68f, 0.15f) { HasSpeedSmear = true };
    private static readonly PictureSettings High = new(true, 1664, LitSwitches.SoftShadows, 4, 1, 0.15f);
    private static readonly PictureSettings GenerousMedium = Medium with
    {
        Detail = 1.5f,
        ShadowSize = 2048,
        Lit = LitSwitches.SoftShadows,
        RoughestByPixel = 0.15f,
        IsSmooth = true,
        HasFaintShadows = true,
        LightsWetGroundByPixel = true,
    };
    private static readonly PictureSettings ShowroomMedium = Medium with { IsSmooth = true };
    private static readonly PictureSettings ShowroomHigh = High with { IsSmooth = true };
    private static readonly PictureSettings GenerousHigh = High with
    {
        Detail = 1.5f,
        ShadowSize = 4096,
        RoughestByPixel = 0.15f,
        IsSmooth = true,
        HasFaintShadows = true,
        LightsWetGroundByPixel = true,
    };

    /// <summary>What is less smooth than this, such as asphalt, is lit for each vertex in place of each pixel.</summary>
    public float RoughestByPixel { get; private init; } = 0.29f;

    /// <summary>Otherwise it is lit for each vertex, although it is smooth.</summary>
    public bool LightsWetGroundByPixel { get; private init; }

    /// <summary>Multisampling instead of an edge filter.</summary>
    public bool IsSmooth { get; private init; }

    /// <summary>Has <see cref="PictureEffects.SpeedSmear"/> in place of the radial blur.</summary>
    public bool HasSpeedSmear { get; private init; }

    /// <summary>Also draws shadows that hardly show.</summary>
    public bool HasFaintShadows { get; private init; }

    /// <summary>The scene is drawn smaller than the window and enlarged. Without a GPU, most of the time goes into pixels.</summary>
    public bool IsEnlarged { get; private init; }

    /// <param name="hasTime">True with a GPU, or for a still picture.</param>
    /// <param name="isStudio">A single car stands still and is seen from close by, where every jagged edge shows.</param>
    public static PictureSettings Of(Quality quality, bool hasTime, bool isStudio) =>
        quality switch
        {
            Quality.Low => hasTime || isStudio ? Low : EnlargedLow,
            Quality.Medium when hasTime => GenerousMedium,
            Quality.Medium => isStudio ? ShowroomMedium : Medium,
            _ when hasTime => GenerousHigh,
            _ => isStudio ? ShowroomHigh : High,
        };

    /// <summary>The size in which the scene is drawn for a window.</summary>
    public (int Width, int Height) SceneSize(int width, int height)
    {
        var drawn = Math.Max(height * 5 / 8, MinEnlargedHeight);
        return IsEnlarged && drawn < height ? (width * drawn / height, drawn) : (width, height);
    }

    /// <summary>A studio's light comes from all over its ceiling, and throws no sharp shadows.</summary>
    public bool HasShadows(Atmosphere air) => !air.IsStudio && (HasFaintShadows || !air.HasFaintShadows);
}
