namespace Slipline.Content.Maps.Workshop;

/// <summary>The colours of the land: soil beside the road, sand at the sea, rock where it is steep.</summary>
internal sealed class LandPaint(RoadLayout road)
{
    private const float SoilReach = 190;
    private const float FieldLength = 150;

    private static readonly Color Gravel = Color.Hex(0x9C9284);
    private static readonly Color Sand = Color.Hex(0xE2CB98);
    private static readonly Color WetSand = Color.Hex(0xA8925F);
    private static readonly Color Rock = Color.Hex(0x9B8B7A);
    private static readonly Color RedRock = Color.Hex(0xB08A66);
    private static readonly Color HighRock = Color.Hex(0x8F949C);
    private static readonly Color Snow = Color.Hex(0xF2F4F7);
    private static readonly Color Woods = Color.Hex(0x48612F);
    private static readonly Color[] Crops = [Color.Hex(0xD9B44C), Color.Hex(0x8FA645), Color.Hex(0xC79A3C), Color.Hex(0x6F9440), Color.Hex(0xA5784A), Color.Hex(0xE0C468)];

    /// <summary>The colour at a corner of a triangle whose middle and slope are given.</summary>
    public Color At(Vector3 point, Vector3 middle, Vector3 normal)
    {
        var (distance, offset) = road.Find(middle.X, middle.Z);
        var beside = MathF.Abs(offset) - road.HalfWidth;
        var above = point.Y - road.Plan.Land.SeaLevel;

        var patches = Unevenness.Rough(point.X / 90, point.Z / 90, 3, 3);
        var country = Color.Lerp(Color.Hex(0x8D9A4A), Color.Hex(0xB0A35A), LandForm.Smooth(-0.6f, 0.6f, patches));
        country = Color.Lerp(country, Woods, LandForm.Smooth(0.05f, 0.3f, Unevenness.Rough(point.X / 260, point.Z / 260, 3, 9)) * LandForm.Smooth(60, 200, beside));
        var soil = SoilColor(road.StretchAt(distance).Soil, distance, offset, point, patches);
        var color = Color.Lerp(soil, country, LandForm.Smooth(SoilReach * 0.55f, SoilReach, beside + 30 * patches));

        var rock = Color.Lerp(Color.Lerp(Rock, RedRock, LandForm.Smooth(-0.4f, 0.5f, patches)), HighRock, LandForm.Smooth(60, 160, above));
        color = Color.Lerp(color, rock * (0.9f + 0.2f * Dice.Roll((int)middle.X, (int)middle.Z)), LandForm.Smooth(0.84f, 0.7f, normal.Y));
        color = Color.Lerp(color, Snow, LandForm.Smooth(230, 290, above + 25 * patches) * LandForm.Smooth(0.5f, 0.75f, normal.Y));
        color = Color.Lerp(Color.Lerp(WetSand, Sand, LandForm.Smooth(0.2f, 1.4f, above)), color, LandForm.Smooth(1.6f, 4, above + patches));
        if (beside < 2.4f && road.StretchAt(distance).Bed is RoadBed.Ground or RoadBed.Street) color = Gravel;
        return color * (0.95f + 0.1f * Dice.Roll((int)(middle.X * 3), (int)(middle.Z * 3), 8));
    }

    private static Color SoilColor(Soil soil, float distance, float offset, Vector3 point, float patches) => soil switch
    {
        Soil.Heath => Color.Lerp(Color.Hex(0xA79A58), Color.Hex(0x8C6F6B), LandForm.Smooth(0, 0.6f, patches)),
        Soil.Forest => Color.Lerp(Color.Hex(0x4E5E2E), Color.Hex(0x6B6A38), LandForm.Smooth(-0.5f, 0.6f, patches)),
        Soil.Fields => Crops[(int)(Dice.Roll((int)(distance / FieldLength), offset < 0 ? -1 : MathF.Abs(offset) > 95 ? 2 : 1, 21) * Crops.Length)],
        Soil.Town => Color.Hex(0xA9A08E),
        Soil.Sand => Color.Lerp(Sand, Color.Hex(0xB5B26A), LandForm.Smooth(0.05f, 0.4f, patches)),
        Soil.Concrete => Color.Hex(0x9A9893),
        _ => Color.Lerp(Color.Hex(0x7F9A3E), Color.Hex(0xA7A24C), LandForm.Smooth(-0.5f, 0.5f, patches + Unevenness.At(point.X / 20, point.Z / 20) * 0.3f)),
    };
}
