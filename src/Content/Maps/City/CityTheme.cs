/*
 * Gives the city its light, baked textures and materials for each time of day, and starts the
 * oncoming cars. Light fills an Atmosphere, and Materials reads the Darkness in it to choose
 * between day and lit facades and to scale the glow of windows and posters. The pictures are
 * static, so all instances share them.
 */
using Slipline.Content.Baking;
using Slipline.Content.Painting;
using Slipline.Content.Skies;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The city's skies, textures, and the cars on the opposite carriageway.</summary>
internal sealed class CityTheme(OppositeCarriageway opposite) : MapTheme
{
    /// <summary>
    /// Static fields are set in the order they are written, so this must stay above Facades and
    /// LitFacades; below them, Picture would get null and its Select would throw.
    /// </summary>
    private static readonly string[] FacadeSources = [nameof(FacadePainter), nameof(FacadeStyle), nameof(RoomPainter), nameof(ShopPainter)];
    private static readonly BakedPicture Facades = Picture("facades", static () => FacadePainter.Paint(isDark: false), FacadeSources);
    private static readonly BakedPicture LitFacades = Picture("facades-lit", static () => FacadePainter.Paint(isDark: true), FacadeSources);
    private static readonly BakedPicture Posters = Picture("posters", PosterPainter.Paint, nameof(PosterPainter));
    private static readonly BakedPicture Lining = Picture("lining", BoxTunnel.PaintLining, nameof(BoxTunnel));

    /// <summary>Walls are darker and cooler than the low sun would make them, so that lit windows stand out.</summary>
    private static readonly Color DuskShade = new(0.6f, 0.62f, 0.72f);

    public override IEnumerable<IBakedAsset> Baked => [Facades, LitFacades, Posters, Lining];

    /// <summary>
    /// Every time but Day and Night takes the last arm, whose Darkness of 0.45 makes Materials use
    /// lit facades on dry asphalt.
    /// </summary>
    public override Atmosphere Light(DayTime time) =>
        time switch
        {
            DayTime.Day => time.Light() with
            {
                SunDirection = DaySkies.Towards(165, 50),
                GroundLight = Color.Hex(0x8A8886),
                FogDistance = 3400,
            },
            // The city's lights colour the haze above it.
            DayTime.Night => time.Light() with
            {
                SunColor = Color.Hex(0x9CB8E4) * 0.3f,
                SkyZenith = Color.Hex(0x141A3E),
                SkyHorizon = Color.Hex(0x64487C),
                GroundLight = Color.Hex(0x484058),
                FogDistance = 2400,
                HasFaintShadows = true,
            },
            _ => time.Light() with
            {
                SunDirection = DaySkies.Towards(205, 13),
                GroundLight = Color.Hex(0x7C6868),
                FogDistance = 3200,
                Darkness = 0.45f,
            },
        };

    public override Material[] Materials(Atmosphere air)
    {
        // Asphalt is changed in place, while facades, signs and tiles get new materials, so
        // whatever the base set on those three is lost.
        var materials = base.Materials(air);
        materials[(int)SurfaceKind.Asphalt].BaseMap = MapTextures.Street;
        if (air.Darkness >= 1)
            MakeWet(materials[(int)SurfaceKind.Asphalt]);
        // The dark painting multiplies unlit places by DarkShade, and the tint makes up for it: 1
        // / (0.6 * 0.6) is about 2.8, which lifts DuskShade to about (1.67, 1.72, 2). Emission is
        // 0 at Darkness 0, about 0.91 at 0.45 and 1.35 at 1.
        materials[(int)SurfaceKind.Facade] = new("facades")
        {
            Smoothness = 0,
            BaseMap = (air.Darkness > 0 ? LitFacades : Facades).Open(repeats: true),
            BaseColor = air.Darkness > 0 ? DuskShade * (1 / (FacadePainter.DarkShade * FacadePainter.DarkShade)) : Color.White,
            Emission = Color.Hex(0xFFF0DC) * (1.35f * MathF.Sqrt(air.Darkness)),
        };
        materials[(int)SurfaceKind.LitSign] = new("posters")
        {
            IsPrelit = true,
            BaseMap = Posters.Open(),
            BaseColor = Color.White * float.Lerp(0.9f, 1.2f, air.Darkness),
        };
        materials[(int)SurfaceKind.Tiles] = new("lining")
        {
            IsPrelit = true,
            BaseMap = Lining.Open(),
            BaseColor = Color.White * 1.5f,
        };
        return materials;
    }

    public override void AddMoving(RoadLayout road, SceneObject to, Material[] materials) =>
        new SceneObject("oncoming cars", to).Add(new OncomingCars(road, opposite, materials));

    /// <summary>
    /// Turns class names into source paths, so a painter must lie in this folder under its class's
    /// name.
    /// </summary>
    private static BakedPicture Picture(string name, Func<Texture> paint, params string[] painters) =>
        new(
            $"maps/city-{name}",
            [.. painters.Select(static painter => $"src/Content/Maps/City/{painter}.cs"), "src/Content/Maps/Surfaces/Painter.cs"],
            paint
        );
}
