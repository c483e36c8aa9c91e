using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Chooses the cheapest shader that shows a material in the light of a frame.</summary>
/// <param name="Always">The switches that the quality level and the scene require of every shader.</param>
/// <param name="HasShadows">Whether the sun or the moon throws shadows.</param>
internal readonly record struct MaterialSwitches(LitSwitches Always, PictureSettings Settings, bool HasShadows)
{
    private const LitSwitches NeedsEveryPixel =
        LitSwitches.Coat
        | LitSwitches.AlphaTested
        | LitSwitches.Transparent
        | LitSwitches.Glow
        | LitSwitches.Flag
        | LitSwitches.Waves
        | LitSwitches.Prelit;

    /// <summary>Switches that make no difference to a material that brings its own lighting.</summary>
    private const LitSwitches AboutLight =
        LitSwitches.Lamps | LitSwitches.Beam | LitSwitches.Shadows | LitSwitches.SoftShadows | LitSwitches.Matt | LitSwitches.Dull;

    private const float MinMetal = 0.12f;
    private const float DullBelow = 0.2f;

    public static MaterialSwitches For(Atmosphere air, PictureSettings settings, bool hasLamps = false)
    {
        var always = settings.Lit;
        if (hasLamps || air.Darkness > 0)
            always |= LitSwitches.Lamps;
        if (air.IsStudio)
            always |= LitSwitches.Studio;
        if (Headlight.ShowsIn(air))
            always |= LitSwitches.Beam;
        return new(always, settings, settings.HasShadows(air));
    }

    /// <summary>
    /// The same everywhere in a scene, also where neither shadows nor the light of lamps reach: changing the shader costs more than
    /// looking them up in vain, and each has to be compiled.
    /// </summary>
    public LitSwitches Of(Material material)
    {
        var switches = Always | Own(material);
        if (HasShadows && material is { IsFoliage: false, IsInCabin: false, HasWaves: false })
            switches |= LitSwitches.Shadows;
        if ((switches & (LitSwitches.Glow | LitSwitches.Prelit)) != 0)
            switches &= ~AboutLight;
        var isRough = material.Smoothness < Settings.RoughestByPixel && material.Metallic < MinMetal;
        var isPlainGround = material.IsWetGround && !Settings.LightsWetGroundByPixel;
        // A studio has thin rings of light. Between two vertices, their reflections would be lost.
        var mirrorsStudio = (switches & LitSwitches.Studio) != 0 && (switches & LitSwitches.Matt) == 0;
        if ((isRough || isPlainGround) && (switches & NeedsEveryPixel) == 0 && !mirrorsStudio && (!material.TwoSided || material.IsFoliage))
            switches |= LitSwitches.ByCorners;
        return switches;
    }

    private LitSwitches Own(Material material)
    {
        var switches = material.Surface switch
        {
            Surface.AlphaTested => LitSwitches.AlphaTested,
            Surface.Transparent => LitSwitches.Transparent,
            Surface.Glow => LitSwitches.Glow,
            _ => LitSwitches.None,
        };
        if (material.FlagTime != 0)
            switches |= LitSwitches.Flag;
        if (material.IsFoliage)
            switches |= Settings.IsSmooth ? LitSwitches.Foliage | LitSwitches.SoftLeaves : LitSwitches.Foliage;
        if (material.HasCoat)
            switches |= LitSwitches.Coat;
        if (material.IsPrelit || material.Mirrors || material.IsRearView)
            switches |= LitSwitches.Prelit;
        if (material.IsRearView)
            switches |= LitSwitches.RearView;
        if (material.IsInCabin)
            switches |= LitSwitches.Cabin;
        if (material.HasWaves)
            switches |= LitSwitches.Waves;
        if (material.Mirrors)
            switches |= LitSwitches.Mirror;
        else if (material.Smoothness < Settings.RoughestMirror && material.Metallic < MinMetal)
            switches |= LitSwitches.Matt;
        else if (material.Smoothness < DullBelow)
            switches |= LitSwitches.Dull;
        if (material.BaseMap != null)
            switches |= LitSwitches.Map;
        return switches;
    }
}
