using Slipline.Content.Skies;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The harbour's nights: rain has left the ground wet, so that it mirrors the lamps, and the yards' floodlights reach the containers.</summary>
internal sealed class HarbourTheme : MapTheme
{
    /// <summary>Rough enough to be lit for each vertex, and smooth enough to mirror lamps.</summary>
    private const float WetGround = 0.28f;

    private static readonly Color WetShade = Color.White * 0.82f;
    private static readonly Color YardLight = Color.Hex(0xB8C8E0) * 0.25f;

    public override Atmosphere Light(DayTime time) =>
        time != DayTime.Night
            ? time.Light()
            : time.Light() with
            {
                SunDirection = DaySkies.Towards(60, 15),
                SunColor = Color.Hex(0x8CC4D8) * 0.52f,
                SkyZenith = Color.Hex(0x122A4C),
                SkyHorizon = Color.Hex(0x486E88),
                GroundLight = Color.Hex(0x343C48),
                FogDistance = 3000,
                HasFaintShadows = true,
            };

    public override Material[] Materials(Atmosphere air)
    {
        var materials = base.Materials(air);
        materials[(int)SurfaceKind.Asphalt].BaseMap = MapTextures.Street;
        if (air.Darkness < 1)
            return materials;
        foreach (var ground in (ReadOnlySpan<SurfaceKind>)[SurfaceKind.Asphalt, SurfaceKind.Concrete])
        {
            materials[(int)ground].Smoothness = WetGround;
            materials[(int)ground].BaseColor = WetShade;
        }
        materials[(int)SurfaceKind.Containers].Emission = YardLight;
        return materials;
    }
}
