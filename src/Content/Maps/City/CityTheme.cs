using Slipline.Content.Baking;
using Slipline.Content.Painting;
using Slipline.Content.Skies;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The city's skies, textures, and the cars on the opposite carriageway.</summary>
internal sealed class CityTheme(OppositeCarriageway opposite) : MapTheme
{
    private static readonly Dictionary<DayTime, BakedPicture> Facades = Enum.GetValues<DayTime>()
        .ToDictionary(
            static time => time,
            static time => Picture($"facades-{time.ToString().ToLowerInvariant()}", nameof(FacadePainter), () => FacadePainter.Paint(time))
        );
    private static readonly BakedPicture Posters = Picture("posters", nameof(PosterPainter), PosterPainter.Paint);
    private static readonly BakedPicture Lining = Picture("lining", nameof(BoxTunnel), BoxTunnel.PaintLining);

    public override IEnumerable<IBakedAsset> Baked => [.. Facades.Values, Posters, Lining];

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
        var materials = base.Materials(air);
        var time =
            air.Darkness >= 1 ? DayTime.Night
            : air.Darkness > 0 ? DayTime.Evening
            : DayTime.Day;
        materials[(int)SurfaceKind.Facade] = new("facades")
        {
            Smoothness = 0,
            BaseMap = Facades[time].Open(repeats: true),
            BaseColor = time == DayTime.Evening ? Color.White * (1 / FacadePainter.EveningShade) : Color.White,
            Emission = time == DayTime.Night ? Color.White * 1.25f : Color.Black,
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

    private static BakedPicture Picture(string name, string painter, Func<Texture> paint) =>
        new($"maps/city-{name}", [$"src/Content/Maps/City/{painter}.cs", "src/Content/Maps/Surfaces/Painter.cs"], paint);
}
