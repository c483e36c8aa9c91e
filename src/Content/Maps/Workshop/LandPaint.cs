/*
 * Picks a surface for each land triangle and a colour for each of its corners, from the soil of
 * the road stretch found for the spot, the height above the sea and the steepness. LandSurface
 * asks CoverAt first and hands the result to At with the same middle, since the colour rules
 * depend on the surface. At then layers soil, distant country, rock, snow, sand and gravel, and
 * each later layer covers the earlier ones.
 */
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>Chooses the surface and the colour of the land: soil beside the road, sand at the sea, rock on steep slopes.</summary>
internal sealed class LandPaint(RoadLayout road)
{
    private const float VergeReach = 2.4f;
    private const float GrassReach = 32;
    private const float SoilReach = 260;
    private const float FieldsReach = 900;
    private const float FieldLength = 160;
    private const float MaxFieldHeight = 62;
    private const float MaxBeachHeight = 8;
    /// <summary>
    /// Metres above the sea, like the other height limits here, so a plan with another sea level
    /// keeps the same bands.
    /// </summary>
    private const float SnowLine = 270;

    /// <summary>The upward component of the normal below which the land is bare rock.</summary>
    private const float Steep = 0.66f;

    /// <summary>The same for wooded slopes, which roots hold.</summary>
    private const float SteepForest = 0.3f;

    private static readonly Color Gravel = Color.Hex(0x857A6A);
    private static readonly Color Sand = Color.Hex(0xD4B894);
    private static readonly Color WetSand = Color.Hex(0x94784C);
    private static readonly Color Rock = Color.Hex(0x8A7C6C);
    private static readonly Color RedRock = Color.Hex(0x9C7856);
    private static readonly Color HighRock = Color.Hex(0x74767E);
    private static readonly Color Snow = Color.Hex(0xF2F4F7);
    private static readonly Color Woods = Color.Hex(0x44602F);
    private static readonly Color[] Crops = [Color.Hex(0xC49C3C), Color.Hex(0x74903A), Color.Hex(0xB88C38), Color.Hex(0xCCAC50)];

    /// <summary>How much steeper the land is than soil can lie: above 0, it is bare rock.</summary>
    public float SteepnessAt(Vector3 point, Vector3 normal) =>
        road.StretchAt(road.Find(point.X, point.Z).Distance).Soil switch
        {
            Soil.Paved => -1,
            Soil.Forest => SteepForest - normal.Y,
            _ => Steep - normal.Y,
        };

    /// <summary>The surface of a triangle, from its middle.</summary>
    public SurfaceKind CoverAt(Vector3 middle, bool isBare)
    {
        var (distance, beside) = Locate(middle);
        var (above, soil) = (middle.Y - road.Plan.Land.SeaLevel, road.StretchAt(distance).Soil);
        // Tested before bareness, so that steep paved land stays concrete.
        if (soil == Soil.Paved)
            return SurfaceKind.Concrete;
        // From 220 m up even level land is rock, the height at which At has faded its colour fully
        // to rock.
        if (isBare || above > SnowLine - 50)
            return SurfaceKind.Rock;
        if (beside < GrassReach || above < 3 || soil == Soil.Sand && beside < SoilReach / 2)
            return SurfaceKind.Land;
        // The limits on distance and height apply to both soils; past them, fields and meadows
        // turn to scrub as well.
        return soil is Soil.Fields or Soil.Meadow && beside < FieldsReach && above < MaxFieldHeight
            ? SurfaceKind.Fields
            : SurfaceKind.Scrub;
    }

    /// <summary>The vertex colour of a triangle's corner.</summary>
    public Color At(Vector3 point, Vector3 normal, Vector3 middle, SurfaceKind cover)
    {
        // A plan's tint replaces all the colouring below, snow and gravel included.
        if (road.Plan.Land.Tint is { } tint)
            return tint(point, cover);
        if (cover == SurfaceKind.Fields)
            return Color.White;
        var (distance, beside) = Locate(point);
        var above = point.Y - road.Plan.Land.SeaLevel;
        // One noise value shifts several borders below, so that they waver instead of following
        // straight lines or contours.
        var patches = TerrainNoise.Rough(point.X / 90, point.Z / 90, 3, 3);

        var country = Color.Lerp(Color.Hex(0x647C40), Color.Hex(0x8A824C), Ramp(patches, -0.6f, 0.6f));
        country = Color.Lerp(country, Woods, Ramp(TerrainNoise.Rough(point.X / 260, point.Z / 260, 3, 9), -0.15f, 0.25f));
        var soil = road.StretchAt(distance).Soil;
        var isSeaward = road.Find(point.X, point.Z).Offset > 0 && above < MaxBeachHeight;
        // A crop is chosen by the triangle's middle, so its three corners agree. Other soils use
        // the corner's own place, so neighbouring triangles blend.
        var own = soil == Soil.Fields ? CropAt(middle) : SoilColor(soil, point, patches, isSeaward);
        // Soil gives way to country between 78 and 260 m from the asphalt. Patches of 0.5 bring
        // that 15 m closer.
        var color = Color.Lerp(own, country, Ramp(beside + 30 * patches, SoilReach * 0.3f, SoilReach));

        var rock = Color.Lerp(Color.Lerp(Rock, RedRock, Ramp(patches, -0.4f, 0.5f)), HighRock, Ramp(above, 60, 160));
        // These ramps run downwards, as a smaller normal.Y is steeper. Rock surfaces are fully
        // rock-coloured at 0.8, while other ground gets at most 0.6 of it, at 0.62.
        var bare = cover == SurfaceKind.Rock ? Ramp(normal.Y, 1.02f, 0.8f) : 0.6f * Ramp(normal.Y, 0.88f, 0.62f);
        // The stronger of steepness and height counts; height alone starts to show at 150 m.
        color = Color.Lerp(color, rock, MathF.Max(bare, Ramp(above, SnowLine - 120, SnowLine - 50)));
        color = Color.Lerp(color, Snow, Ramp(above + 40 * patches, SnowLine, SnowLine + 40));
        // Leaves before sand and gravel, so rock at the shore stays rock, only darker towards the
        // waterline.
        if (cover == SurfaceKind.Rock)
            return color * float.Lerp(0.55f, 1, Ramp(above, 0, 6));
        // Applies to every soil that gets here: wet sand at the water, dry from 1.4 m, gone by 4
        // m.
        color = Color.Lerp(Color.Lerp(WetSand, Sand, Ramp(above, 0.2f, 1.4f)), color, Ramp(above + patches, 1.6f, 4));
        // Both the triangle and the corner must be near the asphalt. In a triangle between the
        // mesher's rows at 0 and 2.2 m, only the corners at the edge become gravel.
        return Locate(middle).Beside < VergeReach && beside < 1 && road.StretchAt(distance).Bed == RoadBed.Ground ? Gravel : color;
    }

    private (float Distance, float Beside) Locate(Vector3 point)
    {
        var (distance, offset) = road.Find(point.X, point.Z);
        return (distance, MathF.Abs(offset) - road.HalfWidth);
    }

    private Color CropAt(Vector3 middle)
    {
        var (distance, offset) = road.Find(middle.X, middle.Z);
        // A field is 160 m of road on one side: 400 m along is number 2. The roll must stay below
        // 1, or the index would pass the end of Crops; 0.6 picks index 2.
        return Crops[(int)(PositionRandom.Roll((int)(distance / FieldLength), MathF.Sign(offset), 21) * Crops.Length)];
    }

    private static Color SoilColor(Soil soil, Vector3 point, float patches, bool isSeaward)
    {
        // Ferns, heather and flowers grow in patches of their own, a few car lengths wide.
        var growth = TerrainNoise.At(point.X / 44, point.Z / 44, 31);
        // Patches set the base between lush and dry. Growth above 0.12 adds the high colour and
        // below -0.12 the low one, never both, and at least a quarter of the base remains.
        Color Grown(uint lush, uint dry, uint high, uint low) =>
            Color.Lerp(
                Color.Lerp(
                    Color.Lerp(Color.Hex(lush), Color.Hex(dry), Ramp(patches, -0.5f, 0.5f)),
                    Color.Hex(high),
                    0.75f * Ramp(growth, 0.12f, 0.5f)
                ),
                Color.Hex(low),
                0.75f * Ramp(growth, -0.12f, -0.5f)
            );
        // The guarded Town arm must come before the plain one, or beaches in town would never show
        // sand. Meadow takes the last arm.
        return soil switch
        {
            Soil.Heath => Grown(0x6C7840, 0x94804E, high: 0x8C6878, low: 0x4C6834),
            Soil.Forest => Grown(0x3E542A, 0x5A6230, high: 0x84783C, low: 0x6C9040),
            Soil.Town when isSeaward => Color.Lerp(Sand * (1 + 0.14f * growth), Color.Hex(0x98A068), 0.7f * Ramp(growth, 0.2f, 0.5f)),
            Soil.Town => Grown(0x8C8C54, 0x9C9070, high: 0xA8A060, low: 0x6C8444),
            Soil.Sand => Color.Lerp(Sand * (1 + 0.12f * growth), Color.Hex(0xA8A060), Ramp(patches, 0.1f, 0.6f)),
            _ => Grown(0x587A38, 0x7C8842, high: 0xB0A048, low: 0x44682C),
        };
    }
}
