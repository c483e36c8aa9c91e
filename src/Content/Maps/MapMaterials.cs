using Slipline.Content.Maps.Workshop;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>What each <see cref="Stuff"/> looks like in the light of a time of day.</summary>
internal static class MapMaterials
{
    public static Material[] For(Atmosphere air) => [.. Enum.GetValues<Stuff>().Select(stuff => Make(stuff, air.Darkness))];

    private static Material Make(Stuff stuff, float dark)
    {
        var name = stuff.ToString();
        // What is switched on at dusk has to hold its own against the sky.
        var on = MathF.Sqrt(dark);
        return stuff switch
        {
            Stuff.Land => new(name) { Smoothness = 0.02f, BaseMap = MapTextures.Land },
            Stuff.Scrub => new(name) { Smoothness = 0, BaseMap = MapTextures.Scrub },
            Stuff.Fields => new(name) { Smoothness = 0, BaseMap = MapTextures.Fields },
            Stuff.Rock => new(name) { Smoothness = 0, BaseMap = MapTextures.Rock },
            // At night the dew lies on it and mirrors the lamps.
            Stuff.Asphalt => new(name) { Smoothness = dark < 1 ? 0.16f : 0.26f, BaseMap = MapTextures.Asphalt },
            Stuff.Satin => new(name) { Smoothness = 0.42f },
            Stuff.Leaves => new(name) { Smoothness = 0, BaseMap = MapTextures.Leaves },
            Stuff.Plants => new(name) { Smoothness = 0, BaseMap = MapTextures.Plants, IsFoliage = true },
            Stuff.Cloth => new(name) { Smoothness = 0, TwoSided = true },
            Stuff.Containers => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Containers },
            Stuff.Stone => new(name) { Smoothness = 0.05f, BaseMap = MapTextures.Stone },
            Stuff.Plaster => new(name) { Smoothness = 0, BaseMap = MapTextures.Plaster },
            Stuff.Tiles => new(name) { Smoothness = 0, BaseMap = MapTextures.Tunnel, BaseColor = Color.White * 0.3f, Emission = Color.White },
            Stuff.Ribbed => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Ribs },
            Stuff.Concrete => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Concrete },
            Stuff.Paint => new(name) { Smoothness = 0.1f, IsDecal = true },
            // The lit map's walls are dark, or they would shine with the windows.
            Stuff.Facade when dark >= 1 => new(name) { Smoothness = 0, BaseMap = MapTextures.LitFacade, Emission = Color.Hex(0xFFD6A4) },
            Stuff.Facade => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Facade },
            Stuff.Sign => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Signs },
            Stuff.LitSign => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Signs, Emission = Color.White * (0.75f * on) },
            Stuff.Glass => new(name) { BaseColor = Color.Hex(0x223040), Smoothness = 0.9f },
            Stuff.LitWindow => new(name) { BaseColor = Color.Hex(0x2A3038), Smoothness = 0.8f, Emission = Color.Hex(0xFFC476) * (1.2f * on) },
            Stuff.Lamp => new(name) { Smoothness = 0, Emission = Color.Hex(0xFFD9A0) * (1.8f * on) },
            Stuff.AlwaysLit => new(name) { Smoothness = 0, Emission = Color.Hex(0xFFE2B0) * 1.4f },
            Stuff.RedLight => new(name) { Smoothness = 0, Emission = Color.Hex(0xFF3020) * 1.5f },
            Stuff.GreenLight => new(name) { Smoothness = 0, BaseColor = Color.Black, Emission = Color.Hex(0x30E878) * 1.2f },
            Stuff.Sea => new(name) { Smoothness = 0.9f, BaseMap = MapTextures.Waves, HasWaves = true },
            Stuff.Foam => new(name) { Surface = Surface.Transparent, Smoothness = 0 },
            _ => new(name) { Smoothness = 0 },
        };
    }
}
