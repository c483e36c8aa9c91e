/*
 * Gives the canyon its ground pictures, light and trains by overriding what MapTheme offers.
 * Grounds is the one list behind both Baked, which names the pictures to bake, and Materials,
 * which opens them, so a ground added there reaches both.
 */
using Slipline.Content.Baking;
using Slipline.Content.Painting;
using Slipline.Content.Skies;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The canyon's clear skies, its rock and sand, and its freight trains.</summary>
internal sealed class CanyonTheme : MapTheme
{
    /// <summary>
    /// Each kind is also an index into the materials, so it must have an entry in the array from
    /// the base class.
    /// </summary>
    private static readonly (SurfaceKind Kind, BakedPicture Picture)[] Grounds =
    [
        (SurfaceKind.Rock, Picture("strata", DesertPainter.Strata)),
        (SurfaceKind.Land, Picture("sand", DesertPainter.Sand)),
        (SurfaceKind.Scrub, Picture("sagebrush", DesertPainter.Sagebrush)),
    ];

    /// <summary>Clean steel would be a plain blue stripe under this sky.</summary>
    private static readonly Color DustySteel = new(1.04f, 0.88f, 0.72f);

    public override IEnumerable<IBakedAsset> Baked => Grounds.Select(static ground => ground.Picture);

    public override TrainService Train => FreightTrain.Service;

    /// <summary>
    /// Starts from the common light of the time of day and replaces only the values named here. The
    /// last arm takes any time other than day and night.
    /// </summary>
    public override Atmosphere Light(DayTime time) =>
        time switch
        {
            DayTime.Day => time.Light() with
            {
                SunDirection = DaySkies.Towards(200, 50),
                GroundLight = Color.Hex(0x947C6C),
                Clouds = 0.4f,
                FogDistance = 8000,
            },
            DayTime.Night => time.Light() with
            {
                // Low ahead at the start, so that rocks stand dark against the sky with bright edges.
                SunDirection = DaySkies.Towards(38, 17),
                SunColor = Color.Hex(0xB4CCFF) * 0.9f,
                GroundLight = Color.Hex(0x343A58),
                SkyZenith = Color.Hex(0x101A40),
                SkyHorizon = Color.Hex(0x50649C),
                Clouds = 0.25f,
                FogDistance = 5000,
            },
            _ => time.Light() with
            {
                SunDirection = DaySkies.Towards(228, 14),
                SkyZenith = Color.Hex(0x44609C),
                GroundLight = Color.Hex(0x8C6C64),
                Darkness = 0.25f,
            },
        };

    /// <summary>
    /// The base class makes the materials first; this puts the canyon's pictures and rail colour
    /// into them.
    /// </summary>
    public override Material[] Materials(Atmosphere air)
    {
        var materials = base.Materials(air);
        foreach (var (kind, picture) in Grounds)
            materials[(int)kind].BaseMap = picture.Open(repeats: true);
        materials[(int)SurfaceKind.Rail].BaseColor = DustySteel;
        return materials;
    }

    /// <summary>
    /// The paths are plain strings that the compiler does not check, so moving or renaming a
    /// painter's source means changing them here too. A name such as "strata" becomes
    /// "maps/canyon-strata".
    /// </summary>
    private static BakedPicture Picture(string name, Func<Texture> paint) =>
        new($"maps/canyon-{name}", ["src/Content/Maps/Canyon/DesertPainter.cs", "src/Content/Maps/Surfaces/Painter.cs"], paint);
}
