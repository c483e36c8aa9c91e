using Slipline.Content.Baking;
using Slipline.Content.Painting;
using Slipline.Content.Skies;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>
/// The harbour's ground is damp after dusk and mirrors the sky. By night it is wet, and the yards' floodlights reach the containers.
/// </summary>
internal sealed class HarbourTheme : MapTheme
{
    /// <summary>Smoother, it would be white under the floodlights of the cranes.</summary>
    private const float WetAsphalt = 0.35f;

    // The yards have few vertices, so their concrete stays too rough to mirror single lamps sharply.
    private const float DampGround = 0.195f;
    private const float WetConcrete = 0.28f;

    private static readonly Color DampShade = new(0.86f, 0.92f, 1.02f);
    private static readonly BakedPicture Walls = new(
        "maps/harbour-walls",
        ["src/Content/Maps/Harbour/Walls", "src/Content/Maps/Surfaces/Painter.cs", "src/Content/Maps/Surfaces/PanePainter.cs"],
        WallSheet.Paint
    );

    private static readonly Color YardLight = Color.Hex(0xB8C8E0) * 0.25f;

    public override IEnumerable<IBakedAsset> Baked => [Walls];

    public override Atmosphere Light(DayTime time) =>
        time != DayTime.Night
            ? time.Light()
            : time.Light() with
            {
                SunDirection = DaySkies.Towards(60, 15),
                // Brighter, it would throw hard shadows of the containers across the light of the lamps.
                SunColor = Color.Hex(0x8CC4D8) * 0.2f,
                SkyZenith = Color.Hex(0x122A4C),
                SkyHorizon = Color.Hex(0x486E88),
                GroundLight = Color.Hex(0x343C48),
                FogDistance = 3000,
                HasFaintShadows = true,
            };

    public override Material[] Materials(Atmosphere air)
    {
        var materials = base.Materials(air);
        var (asphalt, concrete, paving) = (
            materials[(int)SurfaceKind.Asphalt],
            materials[(int)SurfaceKind.Concrete],
            materials[(int)SurfaceKind.Paint]
        );
        asphalt.BaseMap = MapTextures.Street;
        materials[(int)SurfaceKind.Storehouse].BaseMap = Walls.Open(repeats: true);
        if (air.Darkness >= 1)
        {
            MakeWet(asphalt, WetAsphalt);
            (concrete.Smoothness, concrete.BaseColor) = (WetConcrete, WetShade);
            materials[(int)SurfaceKind.Containers].Emission = YardLight;
        }
        else if (air.Darkness > 0)
        {
            (concrete.Smoothness, concrete.BaseColor) = (DampGround, DampShade);
            asphalt.BaseColor = DampShade;
        }
        (paving.Smoothness, paving.BaseColor) = (concrete.Smoothness, concrete.BaseColor);
        return materials;
    }
}
