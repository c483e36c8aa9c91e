using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The coast's skies. Haze from the sea sets its hills and headlands apart, one behind the other.</summary>
internal sealed class CoastTheme : MapTheme
{
    public override Atmosphere Light(DayTime time) => time.Light() with { FogDistance = time == DayTime.Night ? 3000 : 4200 };

    public override Material[] Materials(Atmosphere air)
    {
        var materials = base.Materials(air);
        materials[(int)SurfaceKind.Land].BaseMap = MapTextures.Hillside;
        return materials;
    }
}
