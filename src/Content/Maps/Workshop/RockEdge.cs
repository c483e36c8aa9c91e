namespace Slipline.Content.Maps;

/// <summary>A corner of the land as it is painted. Where its bareness is above 0, the land is rock.</summary>
internal readonly record struct LandCorner(Vector3 At, Vector3 Normal, float Steepness, float Bareness);

/// <summary>
/// Splits the land's triangles where soil meets rock, so that the border is a broken line across them instead of their straight
/// sides. Each side of a triangle is split by a rule that knows nothing but its two ends: neighbours stay joined.
/// </summary>
/// <param name="coarseness">Multiplies the longest sides. All vertices lie on the sides of the whole triangles, so that land of any coarseness joins.</param>
internal sealed class RockEdge(RoadLayout road, LandPaint paint, float coarseness = 1)
{
    /// <summary>Metres from the road's line beyond which triangles stay whole. Around a yard, all of them do: walls hide the land.</summary>
    private readonly float _reach = road.Plan.Yard == null ? 260 : 0;

    /// <summary>Metres: the longest side along the border beside the road.</summary>
    private const float MaxBesideRoad = 4.2f;

    /// <summary>The longest side farther away, as a share of the distance to the road.</summary>
    private const float MaxByDistance = 0.26f;

    /// <summary>
    /// Metres: the longest side anywhere. Headlands far from the road are seen across the water, from where longer ones would look like
    /// wedges.
    /// </summary>
    private const float MaxSide = 14;

    /// <summary>How far the border strays from the line of equal steepness.</summary>
    private const float Stray = 0.06f;

    /// <summary>Metres: the size of the border's bays.</summary>
    private const float BaySize = 5;

    public LandCorner Corner(Vector3 at, Vector3 normal) => Corner(at, normal, paint.SteepnessAt(at, normal));

    public IEnumerable<(LandCorner A, LandCorner B, LandCorner C)> Split(LandCorner a, LandCorner b, LandCorner c)
    {
        // The last case turns the triangle until its split sides come first.
        var (ab, bc, ca) = (SplitOf(a, b), SplitOf(b, c), SplitOf(c, a));
        return (ab, bc, ca) switch
        {
            (null, null, null) => [(a, b, c)],
            ({ } p, null, null) => [.. Split(a, p, c), .. Split(p, b, c)],
            ({ } p, { } q, null) => [.. Split(a, p, c), .. Split(p, q, c), .. Split(p, b, q)],
            ({ } p, { } q, { } r) => [.. Split(a, p, r), .. Split(p, b, q), .. Split(r, q, c), .. Split(p, q, r)],
            _ => Split(b, c, a),
        };
    }

    /// <summary>The corner that divides a side: its middle while it is long and the border may cross it, then the border itself.</summary>
    private LandCorner? SplitOf(LandCorner a, LandCorner b)
    {
        var middle = (a.At + b.At) / 2;
        var away = MathF.Abs(road.Find(middle.X, middle.Z).Offset);
        if (away > _reach || MathF.Min(a.Steepness, b.Steepness) > Stray || MathF.Max(a.Steepness, b.Steepness) < -Stray)
            return null;
        if (Vector3.Distance(a.At, b.At) > coarseness * Math.Clamp(away * MaxByDistance, MaxBesideRoad, MaxSide))
            return Corner(middle, Vector3.Normalize(a.Normal + b.Normal), (a.Steepness + b.Steepness) / 2);
        if (a.Bareness * b.Bareness >= 0)
            return null;
        // From the soil to the rock, so that both neighbours find the same point.
        var (soil, rock) = a.Bareness < 0 ? (a, b) : (b, a);
        var share = soil.Bareness / (soil.Bareness - rock.Bareness);
        return new(
            Vector3.Lerp(soil.At, rock.At, share),
            Vector3.Normalize(Vector3.Lerp(soil.Normal, rock.Normal, share)),
            float.Lerp(soil.Steepness, rock.Steepness, share),
            Bareness: 0
        );
    }

    private static LandCorner Corner(Vector3 at, Vector3 normal, float steepness)
    {
        // Rock faces are tall, so height shifts the bays as well.
        var bays = TerrainNoise.Rough((at.X + at.Y) / BaySize, (at.Z - at.Y) / BaySize, 3, 31);
        return new(at, normal, steepness, steepness + Stray * Math.Clamp(bays, -1, 1));
    }
}
