namespace Slipline.Content.Damage;

/// <summary>A place where a hit has pushed a car's body in, in the car's own space.</summary>
/// <param name="Place">The middle of the hit.</param>
/// <param name="Push">The horizontal direction of the hit, of length 1.</param>
/// <param name="Start">The distance along the push at which the body begins.</param>
/// <param name="HalfWidth">Metres to either side that give way as much as the middle.</param>
/// <param name="Depth">Metres.</param>
internal readonly record struct Dent(Vector3 Place, Vector3 Push, float Start, float HalfWidth, float Depth)
{
    /// <summary>Metres over which the dent runs out along the push, at least.</summary>
    private const float MinLength = 1.25f;

    /// <summary>Metres over which the dent runs out to either side, at least.</summary>
    private const float MinSide = 0.5f;

    /// <summary>Metres above the dent's middle up to which it keeps its depth.</summary>
    private const float Flat = 0.25f;

    /// <summary>Metres above that over which it runs out.</summary>
    private const float Rise = 0.75f;

    /// <summary>Folds in the metal upwards, relative to the depth.</summary>
    private const float FoldUp = 0.17f;

    /// <summary>Folds in the metal to the side, relative to the depth.</summary>
    private const float FoldAside = 0.11f;

    /// <summary>Folds in the metal along the push, relative to the depth.</summary>
    private const float FoldAlong = 0.2f;

    /// <summary>How far a bonnet or a boot lid buckles upwards, relative to the depth.</summary>
    private const float Buckle = 0.55f;

    /// <summary>Metres above the road from which metal buckles like a lid.</summary>
    private const float MinLidHeight = 0.6f;

    /// <summary>How close the folds of a lid are.</summary>
    private const float FoldsOfLid = 1.6f;

    /// <summary>The length of a very deep dent, relative to its depth: in a shorter one the metal would pass through itself.</summary>
    private const float LengthOfDeep = 2.6f;

    /// <summary>The reach of a very deep dent to either side, relative to its depth: the whole end of the car gives way.</summary>
    private const float SideOfDeep = 1.2f;

    /// <summary>How far a lid buckles over a very deep dent, relative to its depth.</summary>
    private const float BuckleOfDeep = 0.95f;

    /// <summary>How far the wings bow out over the front wheels, relative to the depth.</summary>
    private const float WingBow = 0.3f;

    /// <summary>Metres from the car's middle at which the bow begins.</summary>
    private const float InsideWing = 0.55f;

    /// <summary>Metres from the car's middle from which the bow is complete.</summary>
    private const float OutsideWing = 0.78f;

    /// <summary>The end of the bow, relative to the dent's length.</summary>
    private const float WingEnd = 1.4f;

    /// <summary>Metres above the road from which folds grow shallow.</summary>
    private const float FoldsTo = 0.95f;

    /// <summary>Metres above the road from which there are no folds: an open bonnet only buckles.</summary>
    private const float SmoothFrom = 1.15f;

    /// <summary>Metres: half the width of the bare line along a crease.</summary>
    private const float HalfCrease = 0.011f;

    /// <summary>Metres between two creases, upwards.</summary>
    private const float CreaseUp = 0.37f;

    /// <summary>Metres between two creases, along the push.</summary>
    private const float CreaseAlong = 0.59f;

    /// <summary>Metres by which the metal folds before a crease begins to lose its paint.</summary>
    private const float WearsCrease = 0.04f;

    /// <summary>Metres by which it folds until the crease has lost all its paint.</summary>
    private const float BaresCrease = 0.14f;

    /// <summary>Metres by which metal gives way where the other side has rubbed off as much paint as it can.</summary>
    private const float FullyRubbed = 0.2f;

    /// <summary>Share of the grain that stays painted along a flank.</summary>
    private const float PaintedFlank = 0.57f;

    /// <summary>Share of the grain that stays painted at the ends, which are pushed in and hardly rubbed.</summary>
    private const float PaintedEnd = 0.74f;

    /// <summary>Cosine of the largest angle between two hits that make one dent.</summary>
    private const float SameWay = 0.7f;

    /// <summary>Share of its radius on which a small dent is as deep as in its middle.</summary>
    private const float Bottom = 0.2f;

    /// <summary>Metres around the place within which a small dent lies, or 0 for a hit that crumples a whole end or side.</summary>
    public float Radius { get; init; }

    /// <summary>Share of the folds that the metal has. Large panels without a frame bend more than they fold.</summary>
    public float Folding { get; init; } = 1;

    /// <summary>How sharply a bonnet's buckle is folded, from 0 to 1: for what the driver sees of it over the dashboard.</summary>
    public float LidFolds { get; init; }

    private float Length => Radius > 0 ? Radius : MathF.Max(MinLength, Depth * LengthOfDeep);
    private float Side => MathF.Max(MinSide, Depth * SideOfDeep);
    public Vector3 Aside => new(Push.Z, 0, -Push.X);

    /// <summary>The dent after a second hit in the same place: what the first one has pushed in stays so.</summary>
    public Dent Over(Dent first)
    {
        if (Vector3.Dot(Push, first.Push) < SameWay)
            return this;
        var apart = Vector3.Dot(first.Place - Place, Aside);
        var (from, to) = (MathF.Min(-HalfWidth, apart - first.HalfWidth), MathF.Max(HalfWidth, apart + first.HalfWidth));
        return this with { Place = Place + Aside * ((from + to) / 2), HalfWidth = (to - from) / 2 };
    }

    /// <summary>Whether a ball may touch the dent.</summary>
    public bool Reaches(Vector3 point, float radius) =>
        (Radius == 0 || Vector3.Distance(point, Place) < Radius + Length + radius)
        && Vector3.Dot(point, Push) - Start < Length * (Push.Z < 0 ? WingEnd : 1) + radius
        && MathF.Abs(Vector3.Dot(point - Place, Aside)) < HalfWidth + Side + radius
        && point.Y - Place.Y < Flat + Rise + radius;

    /// <summary>Where a point of the whole body is after the hit.</summary>
    public Vector3 Move(Vector3 point)
    {
        var along = (Vector3.Dot(point, Push) - Start) / Length;
        if (along >= WingEnd)
            return point;
        var aside = Vector3.Dot(point - Place, Aside);
        var share = ShareOf(point, aside);
        if (share <= 0)
            return point;
        point += Vector3.UnitX * (share * BowOfWing(point, along));
        if (along >= 1)
            return point;
        var left = 1 - MathF.Max(along, 0);
        var (rough, phases) = FoldsAt(point, along, aside);
        var rise = left * share * LidBuckle(point.Y, along) * (1 + LidFolds * Fold(phases.Z * FoldsOfLid + along));
        var folds = FoldingAt(point.Y, left * share);
        return point
            + Push * (share * left * left * (0.7f + 0.6f * rough) + folds * FoldAlong * Fold(phases.Z))
            + Aside * (folds * FoldAside * Fold(phases.X))
            + Vector3.UnitY * (rise + folds * FoldUp * Fold(phases.Y));
    }

    /// <summary>
    /// The phases of the folds to the side, upwards and along the push. Metal has a crease wherever one is a multiple of a half.
    /// </summary>
    private Vector3 FoldsAt(Vector3 point) =>
        FoldsAt(point, (Vector3.Dot(point, Push) - Start) / Length, Vector3.Dot(point - Place, Aside)).Phases;

    /// <summary>Metres by which the metal folds, at most.</summary>
    private float FoldingAt(float height, float givesWay) => Folding * givesWay * Smoothing.Ramp(height, SmoothFrom, FoldsTo);

    /// <summary>How much of the paint is off at a point of the whole body: on sharp creases, and where the other side has rubbed.</summary>
    public float BareAt(Vector3 point)
    {
        var (left, aside) = (LeftAt(point), Vector3.Dot(point - Place, Aside));
        var share = ShareOf(point, aside);
        if (left * share <= 0)
            return 0;
        var phases = FoldsAt(point);
        var toCrease = MathF.Min(ToMultiple(phases.Y) * CreaseUp, ToMultiple(phases.Z - 0.5f) * CreaseAlong);
        var crease =
            Smoothing.Ramp(toCrease, HalfCrease, HalfCrease * 0.3f)
            * Smoothing.Ramp(FoldingAt(point.Y, left * share), WearsCrease, BaresCrease);
        // Scratches run along the car.
        var across = point.X * 20 + point.Y * 34;
        var grain = Noise.At(across, point.Z * 3.5f) * 0.6f + Noise.At(across * 2.1f, point.Z * 9) * 0.4f;
        var painted = float.Lerp(PaintedFlank, PaintedEnd, Push.Z * Push.Z);
        var rubbed = Smoothing.Ramp(left * left * left * share, 0, FullyRubbed) * Smoothing.Ramp(grain, painted, painted + 0.09f);
        return MathF.Max(crease, rubbed);

        static float ToMultiple(float phase) => MathF.Abs(phase - MathF.Round(phase));
    }

    /// <summary>Metres by which a point of the whole body is pushed in.</summary>
    public float GivesWayAt(Vector3 point) => LeftAt(point) * ShareOf(point, Vector3.Dot(point - Place, Aside));

    /// <summary>Falls from 1 at the front of the dent to 0 at its end.</summary>
    private float LeftAt(Vector3 point) => Math.Clamp(1 - (Vector3.Dot(point, Push) - Start) / Length, 0, 1);

    private (float Rough, Vector3 Phases) FoldsAt(Vector3 point, float along, float aside)
    {
        var (rough, other) = (Noise.At(aside * 1.9f + 7, point.Y * 1.6f), Noise.At(aside * 1.7f, along * 2 + 3));
        return (rough, new(point.Y * 2.6f + other * 1.6f, along * 3.4f + rough * 1.6f, aside * 1.7f + other * 1.4f));
    }

    /// <summary>Metres by which a point gives way if it is at the front of the dent.</summary>
    private float ShareOf(Vector3 point, float aside) =>
        Radius > 0
            ? Depth * Smoothing.Ramp(new Vector2(aside, point.Y - Place.Y).Length(), Radius, Radius * Bottom)
            : Depth * Smoothing.Ramp(MathF.Abs(aside), HalfWidth + Side, HalfWidth) * Smoothing.Ramp(point.Y - Place.Y, Flat + Rise, Flat);

    /// <summary>Metal that is hit from the side does not rise.</summary>
    private float LidBuckle(float height, float along) =>
        MathF.Max(Buckle, Depth * BuckleOfDeep)
        * Push.Z
        * Push.Z
        * Smoothing.Ramp(height, MinLidHeight, MinLidHeight + 0.2f)
        * MathF.Sin(MathF.PI * Math.Clamp(along * 1.3f, 0, 1));

    /// <summary>Metal that is pushed back from the nose gives way outwards, away from the wheel.</summary>
    private float BowOfWing(Vector3 point, float along) =>
        WingBow
        * MathF.Max(0, -Push.Z)
        * MathF.Sign(point.X)
        * Smoothing.Ramp(MathF.Abs(point.X), InsideWing, OutsideWing)
        * Smoothing.Ramp(along, 0.1f, 0.5f)
        * Smoothing.Ramp(along, WingEnd, 0.9f);

    /// <summary>Sharp folds: a triangular wave from -1 to 1.</summary>
    private static float Fold(float at) => MathF.Abs(at - MathF.Floor(at) - 0.5f) * 4 - 1;
}
