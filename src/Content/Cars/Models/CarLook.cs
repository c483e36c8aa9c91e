/*
 * Decides how each surface of a car takes the light. Materials returns one new material for each
 * slot, and other code finds them by slot number: BakedLivery swaps the paint, and CarLamps takes
 * the glass of each lamp. The mirror glass and windscreen reflections are not slots but single
 * static arrays, shared by whatever uses them.
 */
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>Creates the materials of a car's body, one for each slot. Cars do not share them, since paint and lamps change for each car.</summary>
public static class CarLook
{
    /// <summary>
    /// BakedLivery.MaterialOf uses this too, so that a livery shines just like the factory paint.
    /// </summary>
    public const float PaintSmoothness = 0.88f;
    public const float AccentSmoothness = 0.72f;
    public const float TrafficSmoothness = 0.86f;

    /// <summary>The emission of the tail lamps while the car does not brake.</summary>
    public static readonly Color TailLight = Color.Hex(0xFF2014) * 0.85f;

    /// <summary>The material of cockpits and the driver's gear, with the colours in the vertices.</summary>
    public static Material CabinMaterial() =>
        new("cabin")
        {
            BaseMap = CabinGrain.Map,
            Smoothness = 0.06f,
            IsInCabin = true,
        };

    /// <summary>
    /// One instance for all users: a change to this material at run time would show in each mirror
    /// that has it.
    /// </summary>
    public static readonly Material[] MirrorGlass = [new("mirror glass") { BaseColor = Color.Hex(0xE6ECF0), IsRearView = true }];

    /// <summary>The material of the reflections on the windscreen, lit like the dashboard.</summary>
    public static readonly Material[] WindscreenReflections =
    [
        new("windscreen reflections")
        {
            // Without smoothness the layer adds no gloss of its own over the view of the road.
            Smoothness = 0,
            Surface = Surface.Transparent,
            IsInCabin = true,
        },
    ];

    /// <summary>
    /// Enum.GetValues sorts by value, so a material's index equals its slot only while CarSlot
    /// counts up from 0 without gaps: with values 0, 1 and 3, the third material would sit at index
    /// 2 and a lookup by slot 3 would miss it. A new slot becomes a turn lamp until it gets its own
    /// case. Head and brake lamps start with an emission, while reverse and turn lamps start dark.
    /// The prints texture is passed in once and used by several slots, so altering its pixels
    /// affects them all.
    /// </summary>
    public static Material[] Materials(Color paint, Color accent, Texture prints) =>
        [
            .. Enum.GetValues<CarSlot>()
                .Select(slot =>
                    slot switch
                    {
                        CarSlot.Paint => new Material("paint")
                        {
                            BaseColor = paint,
                            Smoothness = PaintSmoothness,
                            HasCoat = true,
                        },
                        CarSlot.Accent => new("accent")
                        {
                            BaseColor = accent,
                            Smoothness = AccentSmoothness,
                            HasCoat = true,
                        },
                        CarSlot.Trim => new("trim") { Smoothness = 0.06f },
                        CarSlot.Metal => new("metal")
                        {
                            BaseColor = Color.Hex(0xC6C9CF),
                            Metallic = 0.85f,
                            Smoothness = 0.85f,
                        },
                        CarSlot.Glass => new("glass")
                        {
                            BaseColor = new(0.03f, 0.04f, 0.05f, 0.5f),
                            Smoothness = 0.93f,
                            Surface = Surface.Transparent,
                        },
                        CarSlot.Print => new("print") { BaseMap = prints, Smoothness = 0.06f },
                        CarSlot.Sticker => new("sticker")
                        {
                            BaseMap = prints,
                            Smoothness = 0.06f,
                            Surface = Surface.Transparent,
                            IsDecal = true,
                        },
                        CarSlot.Display => new("display") { BaseMap = prints, IsPrelit = true },
                        CarSlot.Cabin => CabinMaterial(),
                        CarSlot.HeadLamp => new("head lamp")
                        {
                            BaseMap = prints,
                            Smoothness = 0.9f,
                            Emission = Color.Hex(0xF4F6FF) * 1.35f,
                        },
                        CarSlot.BrakeLamp => new("brake lamp")
                        {
                            BaseMap = prints,
                            BaseColor = Color.Hex(0xC01010),
                            Smoothness = 0.85f,
                            Emission = TailLight,
                        },
                        CarSlot.ReverseLamp => new("reverse lamp")
                        {
                            BaseMap = prints,
                            BaseColor = Color.Hex(0xC8CACE),
                            Smoothness = 0.9f,
                        },
                        _ => new("turn lamp")
                        {
                            BaseMap = prints,
                            BaseColor = Color.Hex(0xF08A18),
                            Smoothness = 0.9f,
                        },
                    }
                ),
        ];
}
