/*
 * Builds one material for each kind of surface, and lets the darkness of the atmosphere decide how
 * strongly lamps, signs and windows glow and how smooth the asphalt is. For walks the enum and
 * hands each kind with that darkness to Make, which holds the whole table in one switch. Nothing
 * is kept between calls: each call creates new materials, so a theme can alter those it receives,
 * as HarbourTheme does with asphalt and concrete, without touching another call's result.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The material of each <see cref="SurfaceKind"/> at a time of day.</summary>
internal static class MapMaterials
{
    /// <summary>
    /// Enum.GetValues sorts by value, so a material's position equals (int)kind only while the enum
    /// counts up from 0 without gaps or duplicates. HarbourTheme finds materials by that cast; a
    /// gap would shift all later kinds to wrong places.
    /// </summary>
    public static Material[] For(Atmosphere air) => [.. Enum.GetValues<SurfaceKind>().Select(kind => Make(kind, air.Darkness))];

    /// <summary>
    /// Darkness must not be negative, or the square root below gives NaN and spoils each glow that
    /// uses it. The root lifts low values: at 0.25 it is 0.5, so a lamp emits 0.9 times its colour
    /// instead of 0.45, and neon gets 1.1. At 0 lamps, lit signs and lit windows emit nothing,
    /// while neon keeps 0.75.
    /// </summary>
    private static Material Make(SurfaceKind kind, float dark)
    {
        var name = kind.ToString();
        // Lamps are brighter than the light at dusk suggests, or the sky would outshine them.
        var on = MathF.Sqrt(dark);
        // Arms are tried from the top, so the guarded Facade must stay before the plain one. It
        // applies only from darkness 1: at 0.9 a facade still has its unlit texture, and asphalt
        // the middle smoothness of 0.195. Storehouse gets no texture here because HarbourTheme
        // sets its own. A kind without an arm falls through to the last one and is drawn matt and
        // untextured, with no error to show that its entry is missing.
        return kind switch
        {
            SurfaceKind.Land => new(name) { Smoothness = 0.02f, BaseMap = MapTextures.Land },
            SurfaceKind.Scrub => new(name) { Smoothness = 0, BaseMap = MapTextures.Scrub },
            SurfaceKind.Fields => new(name) { Smoothness = 0, BaseMap = MapTextures.Fields },
            SurfaceKind.Rock => new(name) { Smoothness = 0, BaseMap = MapTextures.Rock },
            // Asphalt is smoother at dusk, where it gleams towards the low sun, and at night, so that it reflects the lamps like a damp road.
            SurfaceKind.Asphalt => new(name)
            {
                Smoothness = dark switch
                {
                    <= 0 => 0.16f,
                    < 1 => 0.195f,
                    _ => 0.26f,
                },
                BaseMap = MapTextures.Asphalt,
            },
            SurfaceKind.Satin => new(name) { Smoothness = 0.42f },
            SurfaceKind.Rail => new(name) { Smoothness = 0.26f, BaseMap = MapTextures.Rail },
            SurfaceKind.Leaves => new(name) { Smoothness = 0, BaseMap = MapTextures.Leaves },
            SurfaceKind.Plants => new(name)
            {
                Smoothness = 0,
                BaseMap = MapTextures.Plants,
                IsFoliage = true,
                TwoSided = true,
            },
            SurfaceKind.Cloth => new(name) { Smoothness = 0, TwoSided = true },
            SurfaceKind.Containers => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Containers },
            SurfaceKind.Stone => new(name) { Smoothness = 0.05f, BaseMap = MapTextures.Stone },
            SurfaceKind.Storehouse => new(name) { Smoothness = 0.05f },
            SurfaceKind.Plaster => new(name) { Smoothness = 0, BaseMap = MapTextures.Plaster },
            SurfaceKind.Tiles => new(name)
            {
                Smoothness = 0,
                BaseMap = MapTextures.Tunnel,
                BaseColor = Color.White * 0.3f,
                Emission = Color.White,
            },
            SurfaceKind.Boulder => new(name) { Smoothness = 0, BaseMap = MapTextures.Boulder },
            SurfaceKind.Ribbed => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Ribs },
            SurfaceKind.Concrete => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Concrete },
            SurfaceKind.Paint => new(name)
            {
                Smoothness = 0.1f,
                BaseMap = MapTextures.Paving,
                IsDecal = true,
            },
            // Walls are dark on the lit texture, since the material emits all of it.
            SurfaceKind.Facade when dark >= 1 => new(name)
            {
                Smoothness = 0,
                BaseMap = MapTextures.LitFacade,
                Emission = Color.Hex(0xFFD6A4),
            },
            SurfaceKind.Facade => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Facade },
            SurfaceKind.Sign => new(name) { Smoothness = 0.1f, BaseMap = MapTextures.Signs },
            SurfaceKind.LitSign => new(name)
            {
                Smoothness = 0.1f,
                BaseMap = MapTextures.Signs,
                Emission = Color.White * (0.75f * on),
            },
            SurfaceKind.Glass => new(name) { BaseColor = Color.Hex(0x223040), Smoothness = 0.9f },
            SurfaceKind.LitWindow => new(name)
            {
                BaseColor = Color.Hex(0x2A3038),
                BaseMap = MapTextures.Panes,
                Smoothness = 0.8f,
                Emission = Color.Hex(0xFFC476) * (1.2f * on),
            },
            SurfaceKind.Lamp => new(name) { Smoothness = 0, Emission = Color.Hex(0xFFD9A0) * (1.8f * on) },
            SurfaceKind.Neon => new(name) { IsPrelit = true, BaseColor = Color.White * float.Lerp(0.75f, 1.45f, on) },
            SurfaceKind.AlwaysLit => new(name) { Smoothness = 0, Emission = Color.Hex(0xFFE2B0) * 1.4f },
            SurfaceKind.RedLight => new(name) { Smoothness = 0, Emission = Color.Hex(0xFF3020) * 1.5f },
            SurfaceKind.GreenLight => new(name)
            {
                Smoothness = 0,
                BaseColor = Color.Black,
                Emission = Color.Hex(0x30E878) * 1.2f,
            },
            SurfaceKind.Sea => new(name)
            {
                Smoothness = 0.9f,
                BaseMap = MapTextures.Waves,
                HasWaves = true,
            },
            SurfaceKind.Foam => new(name) { Surface = Surface.Transparent, Smoothness = 0 },
            _ => new(name) { Smoothness = 0 },
        };
    }
}
